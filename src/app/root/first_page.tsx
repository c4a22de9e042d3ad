import { useEffect } from 'react';
import { type Destinations, useDestinations } from '../destinations';
import { useSnack } from '../navigation/messenger_host';
import type { AppState } from '../state/app_state';
import { useObservable } from '../use_observable';
import { firstScreen } from './first_screen';
import { SplashScreen } from './splash_screen';
import { StorageErrorPage } from './storage_error_page';
import { useLeftPlace } from './use_left_place';
import { usePagesAhead } from './use_pages_ahead';
import { useProfileSnack } from './use_profile_snack';

/** Shows the screen that the state of the device calls for; screens at this place never navigate themselves. */
export function FirstPage({ app }: { app: AppState }) {
  useObservable(app);
  const pages = useDestinations();
  const screen = firstScreen(app);
  useWelcomeMark(app);
  usePagesAhead(app, screen);
  useNotices(app, app.ready && app.configured);
  useLeftPlace(screen);

  if (screen === 'SplashScreen') return <SplashScreen />;
  if (screen === 'StorageErrorPage') return <StorageErrorPage app={app} />;
  if (screen === 'AdminLoginScreen') return <BoundAdminLogin app={app} pages={pages} />;
  if (screen === 'LoginScreen') {
    // Another server or establishment is another sign-in: nothing typed for the previous one may stay.
    return <pages.LoginScreen key={`${app.serverUrl} ${app.tenant}`} app={app} />;
  }
  const Screen = pages[screen];
  return <Screen app={app} />;
}

function BoundAdminLogin({ app, pages }: { app: AppState; pages: Destinations }) {
  const { adminPage, serverUrl } = app;
  if (!adminPage || !serverUrl) return null;
  return (
    <pages.AdminLoginScreen
      key={`${serverUrl} ${adminPage.tenant} ${adminPage.school}`}
      app={app}
      located={{ serverUrl, page: adminPage }}
    />
  );
}

/** A device that already serves someone has nothing to be welcomed to. */
function useWelcomeMark(app: AppState): void {
  const known = app.configured || app.profiles.list.length > 0 || Boolean(app.api?.deviceToken);
  useEffect(() => {
    if (known && !app.welcome.seen) app.welcome.markSeen();
  }, [app, known]);
}

/** Shows once what the state has to say; before the device is configured, the first-run flow says it. */
function useNotices(app: AppState, ready: boolean): void {
  const snack = useSnack();
  const { notice } = app;
  useEffect(() => {
    if (!ready || notice === null) return;
    snack.show(notice);
    app.clearNotice();
  }, [app, ready, notice, snack]);
  useProfileSnack(app, ready);
}
