import { useEffect, useState } from 'react';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import { familyAccess } from '../../../../core/server/endpoints/family';
import type { JsonObject } from '../../../../core/server/readers';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';

/** What the other persons attached to the children may see, always as the server last told it. */
export function useFamilyAccess(app: AppState) {
  const snack = useSnack();
  const [access, setAccess] = useState<JsonObject | null>(null);
  const reading = useAction();
  const read = () => reading.run(() => familyAccess(app.api!), setAccess);
  const changing = useAction((failure) => {
    snack.show(errorMessage(failure));
    // The change may have reached the server, and only its answer been lost: never show as closed what is open.
    if (failure instanceof ApiException && failure.offline) void read();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once; then after each change, and when asked.
  useEffect(() => void read(), []);
  return {
    access,
    /** Of the last read. */
    error: reading.error,
    busy: reading.busy || changing.busy,
    read,
    change: (send: () => Promise<unknown>) =>
      changing.run(async () => {
        await send();
        await read();
      }),
  };
}
