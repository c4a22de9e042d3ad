/*
 * Composes the first screen of a lecturer's home from data that was loaded before. The record in
 * me feeds the hero, the next session, the week and the hours, while the notifications add their
 * unread count to the list of things to do. Several cards depend on the person or the day: a
 * missing profile, the right to validate, a running period and cancelled sessions each bring one
 * in. Navigation leaves through open, which gets the name of a place.
 */
import Checklist from '@mui/icons-material/Checklist';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import WarningAmber from '@mui/icons-material/WarningAmber';
import Button from '@mui/material/Button';
import { periodOn } from '../../../../../core/rules/school_years';
import type { Lecturer } from '../../../../../core/server/endpoints/lecturer';
import { count, isObject, object } from '../../../../../core/server/readers';
import { Pair } from '../../../../kit/layout';
import { AcadInfo } from '../../../../kit/notices';
import { FirstStepsCard } from '../../../../shared/first_steps/first_steps_card';
import { StaffTodoCard } from '../../../../shared/staff_home/staff_todo_card';
import type { AppState } from '../../../../state/app_state';
import { StatusColors } from '../../../../theme/status_colors';
import { CardColumn } from '../card_column';
import type { Place } from '../home/places';
import type { LecturerData } from '../lecturer_data';
import { HoursCard } from './hours_card';
import { LecturerHero } from './lecturer_hero';
import { lecturerTodo } from './lecturer_todo';
import { NextSessionCard } from './next_session_card';
import { PeriodBanner } from './period_banner';
import { WeekCard } from './week_card';

interface LecturerDashboardProps {
  app: AppState;
  data: LecturerData;
  /**
   * Leads to another part of the home. The cards get it wrapped with a fixed place, or whole where
   * they choose the place themselves.
   */
  open: (place: Place) => void;
}

/** What a lecturer sees first: the next session, what waits, the hours and the pay. */
export function LecturerDashboard({ app, data, open }: LecturerDashboardProps) {
  const { me, today, notifications, intentions } = data;
  const teacher = object<Lecturer>(me.teacher);
  // An exact match: a lecturer without a category is treated as permanent in the hours card and
  // the banner, and the notice about the incomplete profile appears as well.
  const adjunct = teacher.category === 'VACATAIRE';
  // Anything but an object becomes null, so periodOn and the hero have one form of « no year » to
  // deal with.
  const year = isObject(me.year) ? me.year : null;
  // Depends on the day handed in with the data, not on the clock, so the hero, the week and the
  // banner agree on the date. Without a period the banner is left out.
  const period = periodOn(today, year);
  // Above 0 it brings in the notice at the bottom, which states this number.
  const replaced = count(me.cancelledReplaced);
  // The unread count goes in because unread messages belong to the same list. The answer may be
  // missing when notifications failed to load; the rest of the list is still built, and the
  // problem is passed to the card separately. Each row names a target, which is replaced by a
  // click handler before the card gets it.
  const { rows, clear } = lecturerTodo(me, count(notifications.answer?.unread));
  return (
    <CardColumn>
      <FirstStepsCard
        app={app}
        schoolId={app.academyStaff?.schoolId}
        shortcuts={{
          // The keys are the names of the first steps, the values the places of this home. The two
          // sets differ: etats and service both lead to heures, where statements and service are
          // found together.
          contrat: () => open('contrat'),
          seances: () => open('seances'),
          etats: () => open('heures'),
          service: () => open('heures'),
          appel: () => open('appel'),
          notes: () => open('notes'),
        }}
      />
      <LecturerHero teacher={teacher} year={year} period={period} today={today} />
      {!teacher.category && (
        <AcadInfo icon={WarningAmber} data-testid="vac-profile-missing">
          Profil d’enseignant à compléter par le département : vos séances sont enregistrées, l’état de
          service sera préparé dès que le grade et le département seront renseignés.
        </AcadInfo>
      )}
      {app.academyValidator && (
        <Button
          variant="outlined"
          startIcon={<Checklist />}
          onClick={() => open('validation')}
          data-testid="vac-quick-validation"
          sx={{ alignSelf: 'flex-start', minHeight: 44 }}
        >
          Notes à valider (ma mention)
        </Button>
      )}
      <Pair
        left={<NextSessionCard me={me} open={open} />}
        right={
          <StaffTodoCard
            title="À faire"
            rows={rows.map(({ target, ...row }) => ({ ...row, onAction: () => open(target) }))}
            clear={clear}
            // Grades may wait too.
            onlySome
            // Whoever may not read notifications has none to read.
            problem={notifications.problem === 'refused' ? null : notifications.problem}
          />
        }
      />
      <Pair
        leftFlex={1}
        rightFlex={1}
        left={<WeekCard me={me} today={today} onDetail={() => open('seances')} />}
        right={<HoursCard me={me} adjunct={adjunct} onDetail={() => open('heures')} />}
      />
      {period && (
        <PeriodBanner
          period={period}
          today={today}
          adjunct={adjunct}
          agenda={me.agenda}
          moment={intentions.answer?.moment}
        />
      )}
      {replaced > 0 && (
        <AcadInfo icon={InfoOutlined} bg={StatusColors.infoBg} fg={StatusColors.infoFg}>
          {`Une séance annulée n’est jamais perdue : ${replaced} séance(s) annulée(s) ou non faite(s) cette année ; rattrapée, une séance compte une seule fois. Une question ? Écrivez au département depuis « Messages ».`}
        </AcadInfo>
      )}
    </CardColumn>
  );
}
