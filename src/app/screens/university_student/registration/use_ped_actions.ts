import { errorMessage } from '../../../../core/server/api_exception';
import {
  type PortalRegistrations,
  portalChoices,
  portalStartPed,
  portalSubmit,
  type UnitRegistration,
} from '../../../../core/server/endpoints/portal_registration';
import { whole } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';
import { withChoices, withStart, withSubmission } from './with_done';

export type PedActions = ReturnType<typeof usePedActions>;

/**
 * What a student does with a registration, one thing at a time. `onTried` reads it again after each, also after a
 * failure: the answer may be lost, and the desk may have changed it meanwhile.
 */
export function usePedActions(app: AppState, onTried: Reload<PortalRegistrations>) {
  const snack = useSnack();
  const sendOnce = useSendOnce();
  const sending = useAction(() => void onTried());

  const act = (
    call: () => Promise<unknown>,
    message: string,
    done: (read: PortalRegistrations) => PortalRegistrations,
  ) =>
    void sending.run(async () => {
      await call();
      snack.show(message);
      await onTried(done);
    });
  const version = ({ rowVersion }: UnitRegistration) => whole(rowVersion);
  return {
    busy: sending.busy,
    error: sending.error === null ? '' : errorMessage(sending.error),
    start: (semester: number) =>
      act(
        () => sendOnce({ semester }, ({ operationId }) => portalStartPed(app.api!, semester, operationId)),
        `Inscription du semestre ${semester} commencée`,
        withStart(semester),
      ),
    save: (registration: UnitRegistration, options: readonly string[]) =>
      act(
        () => portalChoices(app.api!, ds(registration.id), [...options], version(registration)),
        'Choix enregistrés',
        withChoices(registration.id, options),
      ),
    send: (registration: UnitRegistration) =>
      act(
        () =>
          sendOnce({ id: ds(registration.id), rowVersion: version(registration) }, (sent) =>
            portalSubmit(app.api!, sent.id, sent.rowVersion, sent.operationId),
          ),
        'Inscription envoyée à votre responsable',
        withSubmission(registration.id),
      ),
  };
}
