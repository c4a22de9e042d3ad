import { carrApply, carrOffer } from '../../../../core/server/endpoints/careers';
import { useForm } from '../../../exchange/use_form';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import {
  APPLICATION_MEMBERS,
  type applicationBody,
  applicationKey,
  NOTHING_WRITTEN,
  type WrittenApplication,
} from './application';

type SentApplication = ReturnType<typeof applicationBody>;

/** The letter of an application and the CV that goes with it, kept until that has arrived. */
export function useApplication(app: AppState, offerId: string) {
  const page = usePage();
  return useForm<WrittenApplication, SentApplication, unknown>(app, applicationKey(offerId), {
    ...APPLICATION_MEMBERS,
    blank: () => NOTHING_WRITTEN,
    post: carrApply,
    look: async (api) => (await carrOffer(api, offerId)).applicationStatus != null,
    after: () => page.close(),
  });
}
