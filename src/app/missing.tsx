import { page } from './page_on_demand';
import type { AppState } from './state/app_state';

/* What stands in the list of a space for a home, a page, or a part of a page that is still to be built. */

const MissingHome = page(() => import('./root/missing_home'), 'MissingHome');
const MissingPage = page(() => import('./kit/missing_page'), 'MissingPage');
const MissingPart = page(() => import('./kit/missing_page'), 'MissingPart');

export const missingHome =
  (name: string) =>
  ({ app }: { app: AppState }) => <MissingHome app={app} name={name} />;
export const missing = (name: string) => () => <MissingPage name={name} />;
export const missingPart = (name: string) => () => <MissingPart name={name} />;
