/*
 * Registers the connection pages by name, each behind an `import()` that keeps its code out of the
 * first load.
 */
import type { ComponentType } from 'react';
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';
import type { ConnectStagesProps } from './connect_stages';

interface ConnectPages {
  FirstRunFlow: Page<{ fromInside?: boolean }>;
  ConnectStages: ComponentType<ConnectStagesProps>;
  SetupScreen: Page<{ onBack?: () => void }>;
}

/**
 * Adds these pages to the type of the shared destinations, so other screens can name them without
 * importing them.
 */
declare module '../../destinations' {
  interface Destinations extends ConnectPages {}
}

export const pages: ConnectPages = {
  FirstRunFlow: page(() => import('./first_run_flow'), 'FirstRunFlow'),
  ConnectStages: page<'ConnectStages', ConnectStagesProps>(() => import('./connect_stages'), 'ConnectStages'),
  SetupScreen: page(() => import('./setup_screen'), 'SetupScreen'),
};
