import { useEffect, useRef } from 'react';
import { ApiException, errorMessage, isOffline } from '../../../core/server/api_exception';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { useSnack } from '../../navigation/messenger_host';
import { useCovered, useStillHere } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useOpenDownloaded } from './open_downloaded';

interface Touched {
  which: string;
  opening?: Promise<void>;
}

/** The document touched last, wherever it stands: only that one opens. */
let last: Touched | null = null;

/**
 * Opens a document that the server hands to the signed-in account alone, once however often it is touched, and says so
 * until it is there. `which` tells it from others opened by the same function. `offline`: what is said without network,
 * in place of the failure's own words.
 */
export function useOpenProtected(
  app: AppState,
  offline?: string,
): (load: () => Promise<DownloadedFile>, which?: string) => Promise<void> {
  const open = useOpenDownloaded(app);
  const stillHere = useStillHere();
  const covered = useCovered();
  const snack = useSnack();
  const awaited = useRef<Touched>(null);
  const endWaiting = useRef(() => {});
  // Nothing will open for a person who has gone on.
  useEffect(() => (covered ? undefined : () => endWaiting.current()), [covered]);

  const tell = (failure: unknown) => {
    if (offline && isOffline(failure)) snack.show(offline);
    else if (failure instanceof ApiException) snack.error(failure, { plain: true });
    else snack.show(`Document indisponible : ${errorMessage(failure)}`);
  };
  const begin = async (touched: Touched, load: () => Promise<DownloadedFile>) => {
    try {
      const file = await load();
      if (touched === last) await open(file);
    } catch (failure) {
      if (touched === last && stillHere()) tell(failure);
    }
    if (awaited.current === touched) awaited.current = null;
  };
  return (load, which = '') => {
    const touched: Touched = awaited.current?.which === which ? awaited.current : { which };
    awaited.current = last = touched;
    touched.opening ??= begin(touched, load);
    endWaiting.current = snack.show('Ouverture du document…', { until: touched.opening });
    return touched.opening;
  };
}
