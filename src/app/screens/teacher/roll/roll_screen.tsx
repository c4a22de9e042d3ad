import Check from '@mui/icons-material/Check';
import EventBusy from '@mui/icons-material/EventBusy';
import { styled } from '@mui/material/styles';
import { useCallback, useState } from 'react';
import { isoDay } from '../../../../core/rules/days';
import { libelle } from '../../../../core/rules/edition';
import type { LocalClass } from '../../../../core/sync/reference_items';
import { RollService } from '../../../../core/sync/roll_service';
import { counted } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ActionBar } from '../../../kit/action_bar';
import { Primary } from '../../../kit/buttons';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { EmptyState } from '../../../kit/notices';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { MTop2 } from '../../../kit/top_bar';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { countOf, type MarkStatus, marked, startingMarks } from '../../../shared/roll_call/marks';
import { RollList } from '../../../shared/roll_call/roll_list';
import { SyncBar } from '../../../shared/sync/sync_bar';
import type { AppState } from '../../../state/app_state';
import { useObservable } from '../../../use_observable';
import { type HalfDay, halfDayName, halfDayOf, openingHalfDay } from './half_day';
import { RollHead } from './roll_head';
import { useGate } from './use_gate';

interface RollScreenProps {
  app: AppState;
  schoolClass: LocalClass;
  /** The half-day to open on, where the day has it. */
  slot?: string;
}

const WIDTH = 820;

/** The roll call of a class for a half-day: kept on the device, sent as soon as the school can be reached. */
export function RollScreen({ app, schoolClass, slot: asked }: RollScreenProps) {
  const { outbox, teacherEdition } = useObservable(app);
  const page = usePage();
  const navigator = useNavigator();
  const snack = useSnack();
  const saving = useAction(snack.error);
  const lastRoll = ({ day, slot }: HalfDay) =>
    slot && outbox ? new RollService(outbox).last(schoolClass.id, day, slot) : null;
  const studentIds = schoolClass.students.map(({ id }) => id);
  const sheetOf = (halfDay: HalfDay, opening: number) => ({
    ...halfDay,
    marks: startingMarks(studentIds, lastRoll(halfDay)),
    opening,
  });

  const [sheet, setSheet] = useState(() =>
    sheetOf(openingHalfDay(schoolClass, isoDay(new Date()), asked), 1),
  );
  const { day, slot, marks, opening } = sheet;
  const { seenAtGate, gateNote } = useGate(app, schoolClass.id, sheet, opening);
  const open = (halfDay: HalfDay) => setSheet(sheetOf(halfDay, opening + 1));
  const mark = useCallback(
    (studentId: string, status: MarkStatus) =>
      setSheet((now) => ({ ...now, marks: marked(now.marks, studentId, status) })),
    [],
  );

  const save = async (slot: string) => {
    const agreed = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Valider l’appel ?"
        text={
          <Lines>
            {`${schoolClass.code} · ${dateFr(day)} · ${halfDayName(slot)}
${counted(countOf(marks, 'PRESENT'), 'présent')}, ${countOf(marks, 'EN_RETARD')} en retard, ${counted(countOf(marks, 'ABSENT'), 'absent')}.
Une absence est seulement proposée : la vie scolaire la confirme avant toute information des familles.`}
          </Lines>
        }
        confirm="Valider"
        testIds={{ confirm: 'confirm-roll' }}
      />,
    );
    if (!agreed) return;
    await saving.run(
      () => app.sync.saveRoll(schoolClass, day, marks, slot),
      () =>
        snack.show(
          'Appel enregistré sur l’appareil (chiffré). Envoi automatique dès que le serveur est joignable.',
        ),
    );
  };

  return (
    <PageColumn>
      <MTop2
        title={`Appel · ${schoolClass.code}`}
        subtitle={`${schoolClass.students.length} ${libelle(teacherEdition, 'eleves')}`}
        onBack={() => void page.back()}
      />
      <SyncBar app={app} />
      <PageBody>
        <Sides>
          <RollHead
            {...{ schoolClass, day, slot, marks, gateNote }}
            last={lastRoll(sheet)}
            onDay={(chosen) => open(halfDayOf(schoolClass, chosen))}
            onSlot={(chosen) => chosen !== slot && open({ day, slot: chosen })}
            onAllPresent={() => setSheet({ ...sheet, marks: startingMarks(studentIds, null) })}
          />
          {slot === null ? (
            <EmptyState
              icon={EventBusy}
              title="Pas de cours ce jour"
              text="Pas de cours ce jour selon les règles horaires. Choisissez une autre date ci-dessus."
            />
          ) : (
            <RollList
              students={schoolClass.students}
              marks={marks}
              noteOf={({ id }) => (seenAtGate?.has(id) ? '🚪 Vu au portail' : '')}
              onMark={mark}
              testId="mark"
            />
          )}
        </Sides>
      </PageBody>
      <ActionBar maxWidth={WIDTH}>
        <Primary
          icon={Check}
          label={`Valider l’appel (${marks.length})`}
          busy={saving.busy}
          onTap={slot !== null && (() => void save(slot))}
          data-testid="save-roll"
        />
      </ActionBar>
    </PageColumn>
  );
}

const Sides = styled('div')({
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: WIDTH,
  margin: '0 auto',
  padding: '12px 12px 4px',
  // A phone held sideways: pupils are in sight from the first moment.
  '@media (max-height: 480px) and (min-width: 560px)': {
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 2fr) minmax(0, 3fr)',
    alignItems: 'start',
    gap: 12,
  },
});

const Lines = styled('p')({ margin: 0, whiteSpace: 'pre-line' });
