/*
 * Shows the stage that a `FirstRun` is at and gives it its means to reach the person: the camera
 * page, the certificate question and short messages. Presses become calls on the flow, whose
 * notifications render the next stage.
 */
import { useEffect, useState } from 'react';
import { useDestinations } from '../../destinations';
import { useSnack } from '../../navigation/messenger_host';
import { useBackGuard, useNavigator, usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { FirstRun } from './first_run';

interface FirstRunFlowProps {
  app: AppState;
  /** Opened over the application, to change establishment. */
  fromInside?: boolean;
}

/** Loaded apart: the first question of a new device must not wait for it. */
const connecting = () => import('./connect_stages');

/** From the first start to a device that knows its establishment. */
export function FirstRunFlow({ app, fromInside = false }: FirstRunFlowProps) {
  const { welcome } = useObservable(app);
  const page = usePage();
  const navigator = useNavigator();
  const snack = useSnack();
  const { QuestionScreen, PresentationScreen, ConnectStages } = useDestinations();
  // Built once and kept across renders: a later change of `fromInside` doesn't reach it.
  const [flow] = useState(
    () =>
      new FirstRun(app, fromInside, {
        scan: async () => (await connecting()).scanWelcomeQr(navigator, app.welcome.academy),
        approve: async (proposal) => (await connecting()).confirmCertificate(navigator, proposal),
        tell: (text) => snack.show(text),
      }),
  );
  useObservable(flow);
  // The function that `show` returns is the effect's cleanup, so unmounting stops the listener and
  // makes a late scan result go unused.
  useEffect(() => flow.show(() => page.close()), [flow, page]);
  useBackGuard(
    flow.atStart
      ? null
      : () => {
          flow.back();
          // Keeps the page open, since `back` has already dealt with the gesture.
          return false;
        },
  );

  switch (flow.stage) {
    case 'question':
      return <QuestionScreen onChoice={(edition) => flow.choose(edition)} onSkip={() => flow.endWelcome()} />;
    case 'presentation':
      return <PresentationScreen {...welcome.presentation} onDone={() => flow.endWelcome()} />;
    default:
      return <ConnectStages app={app} flow={flow} fromInside={fromInside} />;
  }
}
