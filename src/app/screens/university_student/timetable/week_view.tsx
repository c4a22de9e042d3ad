/*
 * Lays out one day of a week: the notice of a kept copy, the chips to change day, a warning for
 * overlaps, then the lessons. All of it is derived from the props at each render; the chosen day
 * belongs to the caller and changes through onDay. A day without lessons reads in two ways:
 * outside the week held, the timetable is unavailable; inside it, there is no class.
 */
import CloudOff from '@mui/icons-material/CloudOffOutlined';
import EventBusy from '@mui/icons-material/EventBusy';
import WarningAmber from '@mui/icons-material/WarningAmberRounded';
import { styled } from '@mui/material/styles';
import { addDaysIso, localIso } from '../../../../core/rules/days';
import type { PortalWeek } from '../../../../core/server/endpoints/portal_studies';
import { text } from '../../../../core/server/readers';
import { shortDateTimeFr } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Scroll } from '../../../kit/layout';
import { AcadInfo, EmptyState, Nothing } from '../../../kit/notices';
import { DayChips } from '../../../shared/timetable/day_chips';
import { lessonsOf } from '../../../shared/timetable/lessons';
import { fillc, PK } from '../../../theme/palette';
import { clashing } from './clashes';

interface WeekViewProps {
  week: PortalWeek;
  /** When it was kept; null for what the university has just said. */
  savedAt: Date | null;
  /**
   * In the same form as the lessons' dates, since the two are compared as strings. It may lie
   * outside the week while another is being fetched.
   */
  day: string;
  onDay: (day: string) => void;
}

/** One day of a week, with what overlaps in it. */
export function WeekView({ week, savedAt, day, onDay }: WeekViewProps) {
  // Ten characters hold the year, month and day, and drop a time that follows. Without a week in
  // the answer, the chosen day takes this place and the chips start from it.
  const monday = text(week.week).slice(0, 10) || day;
  const lessons = lessonsOf({ sessions: week.sessions });
  const sunday = addDaysIso(monday, 6);
  // Sunday gets a chip when it is chosen or has a lesson; otherwise the six chips end on Saturday.
  const seven = day === sunday || lessons.some(({ date }) => date === sunday);
  const ofDay = lessons.filter(({ date }) => date === day);
  // clashing compares times and not dates, so it must be given a single day: else 08:00 on Monday
  // would clash with 08:00 on Tuesday. It returns the same objects, which lets the rows find
  // themselves with includes.
  const clashes = clashing(ofDay);
  return (
    <Scroll maxWidth={760}>
      {savedAt && (
        <AcadInfo icon={CloudOff} data-testid="acad-edt-copy">
          {`Hors ligne : copie de l’emploi du temps enregistrée le ${shortDateTimeFr(localIso(savedAt))}. Elle peut avoir changé.`}
        </AcadInfo>
      )}
      <DayChips
        days={Array.from({ length: seven ? 7 : 6 }, (_, place) => addDaysIso(monday, place))}
        day={day}
        onDay={onDay}
      />
      {clashes.length > 0 && (
        <AcadInfo icon={WarningAmber} data-testid="acad-clash">
          {`${clashes[0]!.start} : deux séances en même temps (${[...new Set(clashes.map(({ subject }) => subject))].join(' et ')}). Signalez-le à votre responsable de mention.`}
        </AcadInfo>
      )}
      {ofDay.length > 0 && (
        <Panel>
          {ofDay.map((lesson, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two lessons may be the same in everything.
            <Row key={place} data-clash={clashes.includes(lesson)}>
              <time>
                <b>{lesson.start}</b>
                {lesson.end}
              </time>
              <div>
                <b>{lesson.cancelled ? `Annulé - ${lesson.subject}` : lesson.subject}</b>
                <small>{joined(lesson.room, lesson.teacher)}</small>
              </div>
            </Row>
          ))}
        </Panel>
      )}
      {ofDay.length === 0 && (day < monday || day > sunday) && (
        <Nothing>Emploi du temps indisponible pour le moment.</Nothing>
      )}
      {ofDay.length === 0 && monday <= day && day <= sunday && (
        <EmptyState
          icon={EventBusy}
          title="Aucun cours ce jour-là"
          text="Les séances publiées de votre promotion apparaissent ici."
        />
      )}
    </Scroll>
  );
}

/**
 * React writes data-clash as the text "true" or "false", so the selector must name the value: the
 * attribute is there on every row.
 */
const Row = styled('div')({
  display: 'flex',
  gap: 12,
  minHeight: 56,
  padding: '8px 6px',
  color: PK.muted,
  fontSize: 12.5,
  '& + &': { borderTop: `1px solid ${PK.line}` },
  '&[data-clash=true]': { borderRadius: 10, backgroundColor: fillc('#FEF2F2') },
  '& > time': { flex: 'none', minWidth: 52 },
  '& > div': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: PK.ink, fontSize: 14.5 },
  '& small': { fontSize: 'inherit' },
});
