import { carrApply, carrOffer } from '../../../../core/server/endpoints/careers';
import { useForm } from '../../../exchange/use_form';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { careersFailure } from '../careers_pieces';
import { type applicationBody, NOTHING_WRITTEN, type WrittenApplication } from './application';

type SentApplication = ReturnType<typeof applicationBody>;

/**
 * The letter of an application and the CV that goes with it, kept until that has arrived. Who leaves during the send loses nothing by a failure: the
 * offer's page tells of it.
 */
export function useApplication(app: AppState, offerId: string) {
  const page = usePage();
  const snack = useSnack();
  return useForm<WrittenApplication, SentApplication, unknown>(app, `candidature:${offerId}`, {
    blank: () => NOTHING_WRITTEN,
    letter: 'text',
    choices: ['typed', 'cv'],
    post: carrApply,
    look: async (api) => (await carrOffer(api, offerId)).applicationStatus != null,
    after: () => page.close(),
    left: (failure) => page.from?.inFront && snack.show(careersFailure(failure)),
  });
}
