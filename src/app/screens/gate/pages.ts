/*
 * Gives the two gate pages their names among the `Destinations`, each behind a function that
 * imports its module when called.
 */
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface GatePages {
  EnrollScreen: Page;
  GateScreen: Page;
}

declare module '../../destinations' {
  interface Destinations extends GatePages {}
}

export const pages: GatePages = {
  EnrollScreen: page(() => import('./enroll_screen'), 'EnrollScreen'),
  GateScreen: page(() => import('./gate_screen'), 'GateScreen'),
};
