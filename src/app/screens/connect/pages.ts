import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface ConnectPages {
  FirstRunFlow: Page<{ fromInside?: boolean }>;
  SetupScreen: Page<{ onBack?: () => void }>;
}

declare module '../../destinations' {
  interface Destinations extends ConnectPages {}
}

export const pages: ConnectPages = {
  FirstRunFlow: page(() => import('./first_run_flow'), 'FirstRunFlow'),
  SetupScreen: page(() => import('./setup_screen'), 'SetupScreen'),
};
