import { type FamilyAccess, familyAccess } from '../../../../core/server/endpoints/family_access';
import { usePageLoad } from '../../../exchange/use_page_load';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';

/** What the other persons attached to the children may see, and what changes it. */
export function useFamilyAccess(app: AppState) {
  const snack = useSnack();
  const { loading, reload } = usePageLoad(app, familyAccess);
  const changing = useAction((failure) => {
    snack.error(failure);
    // The change may have reached the school: never show as closed what is open.
    void reload();
  });
  return {
    loading,
    reload,
    busy: changing.busy,
    /** `done`: how the answer of the school looks after that. */
    change: (send: () => Promise<unknown>, done: (access: FamilyAccess) => FamilyAccess) =>
      void changing.run(send, () => void reload(done)),
  };
}
