/*
 * Turns the student's three steps, starting a semester, saving choices and sending the
 * registration, into changes run by `useChange`. Each one gives the content to send, the server
 * call, the `done` and `isDone` pair from `with_done`, and a message for afterwards.
 */
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type PortalRegistrations,
  portalChoices,
  portalStartPed,
  portalSubmit,
  type UnitRegistration,
} from '../../../../core/server/endpoints/portal_registration';
import { whole } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';
import { saved, started, submitted } from './with_done';

export type PedActions = ReturnType<typeof usePedActions>;

/** What a student does with a registration, one thing at a time. */
export function usePedActions(app: AppState, read: PortalRegistrations, reload: Reload<PortalRegistrations>) {
  const snack = useSnack();
  // One `make` serves all three steps, so `busy` and `error` concern the whole page and not a
  // single registration.
  const { busy, error, make } = useChange(read, reload);
  const version = ({ rowVersion }: UnitRegistration) => whole(rowVersion);
  return {
    busy,
    error: error === null ? '' : errorMessage(error),
    // The semester stands in for an id here, since no registration exists yet.
    start: (semester: number) =>
      make({
        content: { semester },
        send: ({ operationId }) => portalStartPed(app.api!, semester, operationId),
        ...started(semester),
        after: () => snack.show(`Inscription du semestre ${semester} commencée`),
      }),
    save: (registration: UnitRegistration, options: readonly string[]) =>
      make({
        content: { id: ds(registration.id), options: [...options], rowVersion: version(registration) },
        // Reads from `sent` rather than from the arguments, so the call matches the content above,
        // with its id as text and its own copy of the options.
        send: (sent) => portalChoices(app.api!, sent.id, sent.options, sent.rowVersion),
        ...saved(registration.id, options),
        after: () => snack.show('Choix enregistrés'),
      }),
    send: (registration: UnitRegistration) =>
      make({
        content: { id: ds(registration.id), rowVersion: version(registration) },
        send: (sent) => portalSubmit(app.api!, sent.id, sent.rowVersion, sent.operationId),
        ...submitted(registration.id),
        after: () => snack.show('Inscription envoyée à votre responsable'),
      }),
  };
}
