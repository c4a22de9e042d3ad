/*
 * Declares the two administration screens and adds them to the shared Destinations type, so that
 * other screens can reach them without importing them. The dynamic imports leave their code
 * unloaded until needed.
 */
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';
import type { LocatedAdminPage } from '../../state/admin_pages';

interface AdministrationPages {
  /** Leads heads and administrative staff to their establishment's own sign-in page. */
  AdminEntryScreen: Page;
  AdminLoginScreen: Page<{ located: LocatedAdminPage; pushed?: boolean; username?: string }>;
}

declare module '../../destinations' {
  interface Destinations extends AdministrationPages {}
}

export const pages: AdministrationPages = {
  AdminEntryScreen: page(() => import('./admin_entry_screen'), 'AdminEntryScreen'),
  AdminLoginScreen: page(() => import('./admin_login_screen'), 'AdminLoginScreen'),
};
