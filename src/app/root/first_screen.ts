/*
 * Turns the state of the device into the name of one screen. firstScreen goes through what stands
 * in the way of a home, in order, and leaves the choice to homeOf once nothing does. Both only
 * read the facts they are given, so they must be called again when the state changes.
 */
import { type Destinations, type Home, homes } from '../destinations';
import type { AppState } from '../state/app_state';

export type FirstScreen =
  | 'SplashScreen'
  | 'StorageErrorPage'
  | Home
  | keyof Pick<
      Destinations,
      | 'ProfileChoiceScreen'
      | 'AddProfileScreen'
      | 'FirstRunFlow'
      | 'EnrollScreen'
      | 'LoginScreen'
      | 'AdminLoginScreen'
    >;

/**
 * Just the fields read below, so a plain object can take the place of a whole AppState.
 */
type Facts = Pick<
  AppState,
  | 'ready'
  | 'isNew'
  | 'storageError'
  | 'configured'
  | 'mode'
  | 'signedIn'
  | 'academy'
  | 'academyResponsable'
  | 'academyTeacher'
> & {
  profiles: { askProfile: boolean; adding: boolean };
  api: { deviceToken: string | null } | null;
  adminPage: object | null;
  direction: object | null;
};

/** What the application shows first, from what the device knows now: the first test that holds decides. */
export function firstScreen(app: Facts): FirstScreen {
  if (!app.ready) return app.isNew ? 'FirstRunFlow' : 'SplashScreen';
  if (app.storageError !== null) return 'StorageErrorPage';
  if (app.profiles.askProfile) return 'ProfileChoiceScreen';
  if (app.profiles.adding) return 'AddProfileScreen';
  if (!app.configured) return 'FirstRunFlow';
  // A null api counts as having no token, and this test comes before signedIn: a signed-in
  // `portail` device without a token still gets EnrollScreen.
  if (app.mode === 'portail' && !app.api?.deviceToken) return 'EnrollScreen';
  if (!app.signedIn) return app.adminPage ? 'AdminLoginScreen' : 'LoginScreen';
  return homeOf(app);
}

export const isHome = (screen: FirstScreen): screen is Home => homes.some((home) => home === screen);

/** Where a sign-in leads. */
export function homeOf(app: Facts): Home {
  switch (app.mode) {
    case 'parent':
      return app.academy ? 'GuarantorHome' : 'ParentHome';
    case 'eleve':
      return app.academy ? 'AcademyStudentHome' : 'StudentHome';
    case 'enseignant':
      // With both academy flags set, this one wins; direction counts only when neither is.
      if (app.academyResponsable) return 'AcadResponsableHome';
      if (app.academyTeacher) return 'VacataireHome';
      return app.direction ? 'DirectionHome' : 'TeacherHome';
    default:
      return 'GateScreen';
  }
}
