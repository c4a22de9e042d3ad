import { page } from './page_on_demand';

const MissingPage = page(() => import('./kit/missing_page'), 'MissingPage');

/** What stands in the list of a space for a page that is still to be built. */
export const missing = (name: string) => () => <MissingPage name={name} />;
