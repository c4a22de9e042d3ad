/*
 * Runs the roll call of one class from the choice of a half-day to its recording. The sheet and
 * its changes come from `useRollSheet`, the arrivals from `useGate`. The head changes the day, the
 * slot or all marks, the list changes a single mark, and the new sheet then feeds the counts, the
 * list and the button. Recording takes a slot, a day that is not to come and a confirmation.
 */
import Check from '@mui/icons-material/Check';
import EventBusy from '@mui/icons-material/EventBusy';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import { libelle } from '../../../../core/rules/edition';
import { classLabel, type LocalClass } from '../../../../core/sync/reference_items';
import { counted } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ActionBar } from '../../../kit/action_bar';
import { Primary } from '../../../kit/buttons';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { SIDEWAYS } from '../../../kit/low_window';
import { EmptyState } from '../../../kit/notices';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { MTop2 } from '../../../kit/top_bar';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { countOf } from '../../../shared/roll_call/marks';
import { RollList } from '../../../shared/roll_call/roll_list';
import { SyncBar } from '../../../shared/sync/sync_bar';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { useObservable } from '../../../use_observable';
import { daysOf, halfDayName } from './half_day';
import { RollHead } from './roll_head';
import { useGate } from './use_gate';
import { useRollSheet } from './use_roll_sheet';

interface RollScreenProps {
  app: AppState;
  schoolClass: LocalClass;
  /** The half-day to open on, where the day has it. */
  slot?: string;
}

/**
 * Shared by the content and the action bar, so that their edges line up on a wide screen.
 */
const WIDTH = 820;

/** The roll call of a class for a half-day: kept on the device, sent as soon as the school can be reached. */
export function RollScreen({ app, schoolClass, slot: asked }: RollScreenProps) {
  // The engine may be absent; the device's own clock then stands in for the school's.
  const { teacherEdition, syncEngine } = useObservable(app);
  const page = usePage();
  const navigator = useNavigator();
  const snack = useSnack();
  const saving = useAction(snack.error);
  // The slot asked for counts only when the sheet is first made. Changing the day later picks a
  // slot anew.
  const { sheet, last, ...roll } = useRollSheet(app, schoolClass, asked);
  // The day is compared below as text, which works because ISO dates sort like the days they name.
  // An empty day is never later than today: there it is the null slot that holds the button back.
  const { day, slot, marks } = sheet;
  // The opening number is part of what is asked, so a half-day that is opened again is a new
  // question even though its day and slot are the same.
  const { seenAtGate, gateNote } = useGate(app, schoolClass.id, sheet, sheet.opening);
  // By the school's clock: that of a phone may be a day behind.
  const toCome = day > isoDay(syncEngine?.serverTime ?? new Date());

  // Takes the slot as a parameter because that of the sheet may be null: the button has ruled this
  // out before it calls. Day and marks are those of the draw in which it was tapped, so what the
  // dialog sums up is exactly what gets recorded.
  const save = async (slot: string) => {
    const agreed = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Valider l’appel ?"
        text={
          <Lines>
            {`${classLabel(schoolClass)} · ${dateFr(day)} · ${halfDayName(slot)}
${counted(countOf(marks, 'PRESENT'), 'présent')}, ${countOf(marks, 'EN_RETARD')} en retard, ${counted(countOf(marks, 'ABSENT'), 'absent')}.
Une absence est seulement proposée : la vie scolaire la confirme avant toute information des familles.`}
          </Lines>
        }
        confirm="Valider"
        testIds={{ confirm: 'confirm-roll' }}
      />,
    );
    // Closing the dialog without an answer counts as a no. The marks stay in the sheet, and
    // nothing is recorded.
    if (!agreed) return;
    // The follow-up is passed separately from the saving, since it drops the draft: done any
    // earlier, a failed recording would leave the marks without a copy.
    await saving.run(
      () => app.sync.saveRoll(schoolClass, day, marks, slot),
      () => {
        // From here on the recorded call is what a reopened sheet starts from, so the draft has
        // served its purpose.
        roll.recorded();
        snack.show(
          'Appel enregistré sur l’appareil (chiffré). Envoi automatique dès que le serveur est joignable.',
        );
      },
    );
  };

  // The empty day is tested before the null slot because it has a null slot too. The other way
  // round, lists that have run out would read as a day without lessons. The head stays above in
  // all three cases, so that another day can be chosen.
  return (
    <PageColumn>
      <MTop2
        title={`Appel · ${classLabel(schoolClass)}`}
        subtitle={`${schoolClass.students.length} ${libelle(teacherEdition, 'eleves')}`}
        onBack={() => void page.back()}
      />
      <SyncBar app={app} />
      <PageBody>
        <Sides>
          <RollHead
            {...{ schoolClass, day, slot, marks, last, gateNote }}
            onDay={roll.chooseDay}
            onSlot={roll.chooseSlot}
            onAllPresent={roll.allPresent}
          />
          {day === '' ? (
            <EmptyState
              icon={EventBusy}
              title="Pas de liste pour aujourd’hui"
              text={`Les listes de cet appareil s’arrêtent au ${dateFr(daysOf(schoolClass).at(-1))}. Synchronisez dès que le réseau revient, puis rouvrez cet appel. Pour un jour passé, choisissez sa date ci-dessus.`}
            />
          ) : slot === null ? (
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
              onMark={roll.mark}
              testId="mark"
            />
          )}
        </Sides>
      </PageBody>
      <ActionBar maxWidth={WIDTH}>
        {toCome && (
          <ToCome>
            À l’horloge de l’établissement, ce jour n’est pas encore venu : l’appel se fait le jour même.
          </ToCome>
        )}
        <Primary
          icon={Check}
          label={`Valider l’appel (${marks.length})`}
          busy={saving.busy}
          onTap={slot !== null && !toCome && (() => void save(slot))}
          data-testid="save-roll"
        />
      </ActionBar>
    </PageColumn>
  );
}

/**
 * On a low, wide window the head stands beside the list instead of above it. At the full 820px,
 * the padding takes 24 and the gap 12; the remaining 784 are shared 2 to 3, about 314 for the head
 * and 470 for the pupils. The zero minimum keeps long content from widening a column.
 */
const Sides = styled('div')({
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: WIDTH,
  margin: '0 auto',
  padding: '12px 12px 4px',
  // Pupils are in sight from the first moment.
  [`${SIDEWAYS} and (min-width: 560px)`]: {
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 2fr) minmax(0, 3fr)',
    alignItems: 'start',
    gap: 12,
  },
});

const ToCome = styled('p')({ color: PK.muted, fontSize: 13 });

/**
 * Keeps the line breaks of the dialog's text, which would otherwise run together into one
 * paragraph.
 */
const Lines = styled('p')({ margin: 0, whiteSpace: 'pre-line' });
