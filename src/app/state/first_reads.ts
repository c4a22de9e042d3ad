import { list, parseJson } from '../../core/server/readers';
import type { AppState } from './app_state';

/** The setting that keeps what the home asked its school at its last start. */
export const FIRST_READS = 'first_reads';

/** The home of the signed-in person is about to open: what it will ask leaves now. */
export function readFirst(app: AppState): void {
  const { api } = app;
  const asked = list(parseJson(app.meta(FIRST_READS))) as string[];
  api?.startReads(asked, (now) => {
    // As `stillOpen` says: another account may be open by then.
    if (app.signedIn && app.api === api) app.store?.setMeta(FIRST_READS, JSON.stringify(now));
  });
}
