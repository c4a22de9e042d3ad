import { page } from './page_on_demand';
import type { AppState } from './state/app_state';

/* What stands in the list of a space for a home or a page that is still to be built. */

const MissingHome = page(() => import('./root/missing_home'), 'MissingHome');
const MissingPage = page(() => import('./kit/missing_page'), 'MissingPage');

export const missingHome =
  (name: string) =>
  ({ app }: { app: AppState }) => <MissingHome app={app} name={name} />;
export const missing = (name: string) => () => <MissingPage name={name} />;
