/*
 * Adds the settings screen to the typed destinations, with its code behind a dynamic import.
 */
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface SettingsPages {
  SettingsScreen: Page;
}

declare module '../../destinations' {
  interface Destinations extends SettingsPages {}
}

export const pages: SettingsPages = {
  SettingsScreen: page(() => import('./settings_screen'), 'SettingsScreen'),
};
