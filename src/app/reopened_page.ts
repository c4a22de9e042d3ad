import { parseJson } from '../core/server/readers';

/** A page of the application, by its name, and what it is given beside the application. */
export interface ReopenedPage {
  name: string;
  given: object;
}

const PLACE = 'reopened-page';

/** Whether this start has replaced an outdated page: were it outdated too, another one would change nothing. */
export const hasReplaced = sessionStorage.getItem(PLACE) !== null;

/** Says what the next start opens over the home: nothing where the home is enough. */
export function reopenNext(page: ReopenedPage | null): void {
  sessionStorage.setItem(PLACE, JSON.stringify(page));
}

/** What this start opens over the home. Whoever asks again gets nothing. */
export function takeReopened(): ReopenedPage | null {
  const left = sessionStorage.getItem(PLACE);
  sessionStorage.removeItem(PLACE);
  return parseJson(left) as ReopenedPage | null;
}
