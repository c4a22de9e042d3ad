/*
 * Makes the profile screens available among the destinations, each behind a dynamic import so that
 * its module is fetched separately.
 */
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface ProfilesPages {
  ProfileChoiceScreen: Page;
  AddProfileScreen: Page;
  ProfilesScreen: Page;
}

/**
 * Merged into the shared interface, so that `useDestinations` knows these names by type.
 */
declare module '../../destinations' {
  interface Destinations extends ProfilesPages {}
}

export const pages: ProfilesPages = {
  ProfileChoiceScreen: page(() => import('./profile_choice_screen'), 'ProfileChoiceScreen'),
  AddProfileScreen: page(() => import('./add_profile_screen'), 'AddProfileScreen'),
  ProfilesScreen: page(() => import('./profiles_screen'), 'ProfilesScreen'),
};
