/*
 * Wraps the navigator in the theme, the destinations, the camera and the messages, and redraws
 * when the application's state notifies. The page stack and the messenger are created once and
 * outlive a session, so they have to be emptied when the session generation changes. Until that is
 * done FirstPage is not drawn. Touches and keys are caught on their way down to the pages, so the
 * session hears of them even if a page stops the event.
 */
import CssBaseline from '@mui/material/CssBaseline';
import { ThemeProvider } from '@mui/material/styles';
import { useLayoutEffect, useState } from 'react';
import { defaultBranding } from '../../core/rules/branding';
import { type Destinations, DestinationsProvider } from '../destinations';
import { Messenger } from '../navigation/messenger';
import { MessengerHost } from '../navigation/messenger_host';
import { Navigator } from '../navigation/navigator';
import { PageStack } from '../navigation/page_stack';
import { CameraProvider } from '../shared/camera/camera_scanner';
import type { AppState } from '../state/app_state';
import { themeOf } from '../theme/theme';
import { useObservable } from '../use_observable';
import { FirstPage } from './first_page';
import { LongWorkNotice } from './long_work_notice';
import { useLastView } from './stand_in/use_last_view';
import { useStandIn } from './stand_in/use_stand_in';
import { useDayAndNight } from './use_day_and_night';
import { useForeground } from './use_foreground';

interface BrindeloAppProps {
  app: AppState;
  pages: Destinations;
}

/** The one view of the application: its navigator, its messages, its colours, and the screen that comes first. */
export function BrindeloApp({ app, pages }: BrindeloAppProps) {
  useObservable(app);
  const [stack] = useState(() => new PageStack());
  const [messenger] = useState(() => new Messenger());
  useDayAndNight(app);
  useForeground(app);
  useStandIn();
  useLastView(app);
  const cleared = useNewGeneration(app, () => {
    stack.popUntilFirst();
    messenger.clear();
  });

  return (
    <ThemeProvider theme={themeOf(app.branding ?? defaultBranding, app.academy)}>
      <CssBaseline />
      <DestinationsProvider value={pages}>
        <CameraProvider value={app.platform.camera}>
          <MessengerHost messenger={messenger}>
            <div
              onPointerDownCapture={() => app.session.touch()}
              onKeyDownCapture={() => app.session.touch()}
              onClickCapture={() => app.api?.touched()}
            >
              <Navigator stack={stack}>
                {cleared && <FirstPage key={`profil-${app.profiles.activeId ?? '-'}`} app={app} />}
              </Navigator>
            </div>
            <LongWorkNotice work={app.longWork} />
          </MessengerHost>
        </CameraProvider>
      </DestinationsProvider>
    </ThemeProvider>
  );
}

/**
 * After a sign-out nothing of what was shown may stay: pages, dialogs, messages. False until they are gone: under them,
 * the password's field could not take the focus.
 */
function useNewGeneration({ sessionGeneration }: AppState, clear: () => void): boolean {
  // Starts at the current generation, so mounting clears nothing.
  const [seen, setSeen] = useState(sessionGeneration);
  // Has no dependency list: it compares after every render and uses the latest `clear`. With 4
  // seen and 5 current, this render returns false, the effect clears and stores 5, and the next
  // render returns true. As a layout effect, it does so before the browser paints.
  useLayoutEffect(() => {
    if (seen === sessionGeneration) return;
    clear();
    setSeen(sessionGeneration);
  });
  return seen === sessionGeneration;
}
