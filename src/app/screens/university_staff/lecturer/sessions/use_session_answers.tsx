/*
 * Takes a session from the lecturer's tap to the school's record: a dialog asks for words,
 * useChange sends them, and withSettled brings the home's data up to date. Confirming and
 * reporting share `answer` and differ only in their Outcome and dialog. Whether a change went
 * through can also be judged from the session itself, in the home's data or in the list of its
 * month, which covers an answer that was lost.
 */
import type { ReactNode } from 'react';
import type { ServerVerbs } from '../../../../../core/server/api';
import { isOffline } from '../../../../../core/server/api_exception';
import {
  type GivenSession,
  vacationConfirm,
  vacationNotDone,
  vacationSessions,
} from '../../../../../core/server/endpoints/lecturer';
import { objects, text } from '../../../../../core/server/readers';
import { useChange } from '../../../../exchange/use_change';
import type { Reload } from '../../../../exchange/use_page_load';
import { useWords } from '../../../../exchange/use_words';
import { hdm } from '../../../../format/dates';
import { ds } from '../../../../format/texts';
import { type AskedWords, ReasonDialog } from '../../../../kit/dialogs/reason_dialog';
import { useSnack } from '../../../../navigation/messenger_host';
import type { AppState } from '../../../../state/app_state';
import type { LecturerData } from '../lecturer_data';
import { ConfirmSessionDialog } from './confirm_session_dialog';
import { withSettled } from './session_groups';

interface Outcome {
  status: 'CONFIRMEE' | 'NON_FAITE';
  /** Said once the school has it. */
  done: string;
  /** `words`: what was done in the session, or why it was not held. */
  send: (api: ServerVerbs, id: string, words: string, operationId: string) => Promise<unknown>;
}

const held: Outcome = {
  status: 'CONFIRMEE',
  done: 'Séance confirmée : elle sera comptée dans l’état de service du mois.',
  // vacationConfirm takes the operation id before the words, `send` the other way round. Both are
  // strings, so a swap would still compile. vacationNotDone has the order of `send` and is passed
  // as it is.
  send: (api, id, content, operationId) => vacationConfirm(api, id, operationId, content),
};

const notHeld: Outcome = {
  status: 'NON_FAITE',
  done: 'Séance enregistrée comme non faite.',
  send: vacationNotDone,
};

const OFFLINE = 'Confirmation impossible hors ligne : réessayez dès que le réseau revient.';

/** Asks what became of a session, and tells the school. One at a time. */
export function useSessionAnswers(app: AppState, data: LecturerData, reload: Reload<LecturerData>) {
  const snack = useSnack();
  const { busy, make } = useChange(data, reload, (failure) => {
    // Only a lack of network gets this wording; any other failure is shown as it came, with the
    // school's own words.
    const offline = isOffline(failure);
    return snack.error(offline ? new Error(OFFLINE) : failure);
  });
  const wording = useWords(app);

  const answer = async (
    session: GivenSession,
    { status, done, send }: Outcome,
    dialog: (asked: AskedWords) => ReactNode,
  ) => {
    const id = ds(session.id);
    // The status is part of the key, so words typed to confirm a session don't come back as the
    // reason why it was not held: `CONFIRMEE 12` and `NON_FAITE 12` are kept apart.
    const about = `${status} ${id}`;
    const words = await wording.ask(about, dialog);
    // Only undefined stops here. An empty string goes on, since a session can be confirmed without
    // telling its content.
    if (words === undefined) return;
    // Confirmed from another phone, it may lack what was written here of its content.
    const isWhole = ({ cahier }: GivenSession) => status !== 'CONFIRMEE' || words === '' || cahier === true;
    // A session found `CONFIRMEE` with `cahier` false settles an empty confirmation, but not one
    // sent with `Les suites`.
    const isSettled = (one: GivenSession) =>
      one.id === session.id && one.status === status && one.canConfirm !== true && isWhole(one);
    await make({
      content: { id, status, words },
      send: ({ operationId }) => send(app.api!, id, words, operationId),
      // For the whole home, where another section may be shown by now.
      done: (now) => withSettled(now, session, status),
      isDone: ({ sessions }) => sessions.some(isSettled),
      // Once settled, one of an earlier month is no longer among them.
      proof: async () => {
        // The first seven characters are the year and month: YYYY-MM-DD gives YYYY-MM.
        const month = text(session.date).slice(0, 7);
        const { items } = await vacationSessions(app.api!, app.academyStaff?.schoolId ?? '', month);
        // Not finding it gives null rather than false: no proof, instead of a proof that it
        // failed.
        return objects<GivenSession>(items).some(isSettled) || null;
      },
      arrived: wording.leave(about),
      after: () => snack.show(done),
    });
  };

  return {
    busy,
    confirm: (session: GivenSession) =>
      answer(session, held, (asked) => <ConfirmSessionDialog session={session} {...asked} />),
    reportNotHeld: (session: GivenSession) =>
      answer(session, notHeld, (asked) => (
        <ReasonDialog
          title={`Séance du ${hdm(text(session.date))} non faite`}
          text="La séance n’est pas comptée. Le département pourra prévoir un rattrapage, compté une seule fois."
          help="5 caractères au moins"
          shortest={5}
          {...asked}
          confirm="Enregistrer"
          cancel="Annuler"
          testId="vac-reason"
        />
      )),
  };
}
