/*
 * Shows the roster of one session with a mark for each student, and saves the roll through
 * `app.sync`. What was known on opening stays fixed, and `sessionState` judges by it at each
 * render whether the marks can be edited. A changed mark goes to the page state and, while the
 * session is uncalled, to a draft on the device. Saving drops that draft and closes the page. If
 * no roll can be taken and none exists, a reason takes the place of the list.
 */
import Check from '@mui/icons-material/Check';
import History from '@mui/icons-material/History';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { RosterStudent, TeachingSession } from '../../../../core/server/endpoints/teaching_day';
import { objects, text } from '../../../../core/server/readers';
import { rollPayload } from '../../../../core/sync/roll_service';
import { ds, joined } from '../../../format/texts';
import { ActionBar } from '../../../kit/action_bar';
import { Primary } from '../../../kit/buttons';
import { Fields } from '../../../kit/fields/fields';
import { Scroll } from '../../../kit/layout';
import { AcadInfo } from '../../../kit/notices';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { MTop2 } from '../../../kit/top_bar';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { MarkCounts } from '../../../shared/roll_call/mark_counts';
import { type MarkStatus, marked } from '../../../shared/roll_call/marks';
import { RollList } from '../../../shared/roll_call/roll_list';
import type { AppState } from '../../../state/app_state';
import { formDraft, saveFormDraft } from '../../../state/form_drafts';
import { StatusColors } from '../../../theme/status_colors';
import { useNow } from '../../../use_now';
import { useStable } from '../../../use_stable';
import { firstMarks, isUncalled, sessionState } from './session_state';
import { hoursOf, rollLabel, sheetTitle } from './session_words';

interface AcadRollPageProps {
  app: AppState;
  session: TeachingSession;
  /** When the device asked for it. */
  asked: number;
}

/**
 * Shared by the list and the action bar, so that their edges line up.
 */
const WIDTH = 820;

/** The roll call of a session: kept on the device, sent as soon as the school can be reached. */
export function AcadRollPage({ app, session, asked }: AcadRollPageProps) {
  const page = usePage();
  const snack = useSnack();
  const saving = useAction(snack.error);
  const now = useNow();
  const id = ds(session.id);
  // The initializer runs once, so a roll that is queued or sent while the page is open doesn't
  // change what the marks started from.
  const [known] = useState(() => ({ session, asked, queued: app.sync.lastSessionRoll(id) }));
  // The time of the server goes before that of the device when the sync engine has it. A session
  // then begins, and its correction ends, by the clock of the school, even on a phone that runs
  // ahead. As this is worked out at each render, a limit can pass while the page is open.
  const { canTake, readOnly, reason } = sessionState(known, new Date(), app.syncEngine?.serverTime ?? now);
  const [students] = useState(() => objects<RosterStudent>(session.roster).map(calledOf));
  // The session id is part of the key, so the drafts of two sessions don't mix.
  const draft = `appel-seance:${id}`;
  // A draft counts only while the roll is open and uncalled; otherwise the marks start from the
  // school's or from those of the queued roll.
  const [marks, setMarks] = useState(() => firstMarks(known, readOnly, formDraft(app, draft)));
  const mark = useStable((studentId: string, status: MarkStatus) => {
    // Kept in a variable because `marks` holds the old list until the next render, and the draft
    // must get the new one.
    const changed = marked(marks, studentId, status);
    setMarks(changed);
    // Changes to a roll that was already called live in the page state alone until they are saved.
    if (isUncalled(known)) saveFormDraft(app, draft, rollPayload(changed).marks);
  });
  const save = () =>
    saving.run(
      () => app.sync.saveSessionRoll(rollLabel(session), id, marks),
      () => {
        // This comes after the save: dropping the draft earlier would lose the marks if saving
        // failed.
        saveFormDraft(app, draft, null);
        snack.show('Appel enregistré sur le téléphone : il est envoyé dès que la connexion le permet.');
        page.close();
      },
    );

  return (
    <PageColumn>
      <MTop2
        title={sheetTitle(session)}
        subtitle={joined(hoursOf(session), text(session.target))}
        onBack={() => void page.back()}
      />
      <PageBody>
        <Scroll maxWidth={WIDTH} padding="4px 12px">
          {canTake || session.roll != null ? (
            <>
              <Counted>
                <MarkCounts marks={marks} />
              </Counted>
              {readOnly && session.roll != null && (
                <AcadInfo icon={History} bg={StatusColors.infoBg} fg={StatusColors.infoFg}>
                  Appel déjà enregistré. Pour une correction, adressez-vous à la scolarité.
                </AcadInfo>
              )}
              <Fields sending={saving.busy}>
                <RollList
                  students={students}
                  marks={marks}
                  noteOf={({ note }) => note}
                  onMark={mark}
                  disabled={readOnly}
                  testId="acad-roll"
                />
              </Fields>
            </>
          ) : (
            <AcadInfo icon={InfoOutlined} data-testid="acad-roll-reason">
              {reason || 'Appel impossible pour cette séance.'}
            </AcadInfo>
          )}
        </Scroll>
      </PageBody>
      {!readOnly && (
        <ActionBar maxWidth={WIDTH}>
          <Primary
            icon={Check}
            label="Enregistrer l’appel"
            busy={saving.busy}
            onTap={() => void save()}
            data-testid="acad-roll-save"
          />
        </ActionBar>
      )}
    </PageColumn>
  );
}

const Counted = styled('div')({ marginBottom: 12 });

/**
 * The note shows one thing at a time: a justification that was handed in hides the matricule, and
 * anything other than true leaves the matricule in place.
 */
const calledOf = ({ studentId, lastName, firstNames, matricule, justified }: RosterStudent) => ({
  id: ds(studentId),
  lastName: text(lastName),
  firstNames: text(firstNames),
  note: justified === true ? 'justificatif déposé' : ds(matricule),
});
