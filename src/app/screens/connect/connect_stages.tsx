/*
 * Picks the view for the stage that `flow` is in and gives it what it needs from the application.
 * Views change the stage through `flow`, which brings control back here for the next one. The
 * administration entry is different: it is pushed as a page of its own over this one.
 */
import { useDestinations } from '../../destinations';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { CodeView } from './code_view';
import { ConnectView } from './connect_view';
import type { FirstRun } from './first_run';
import { NoCodeView } from './no_code_view';

export { confirmCertificate } from '../../shared/connection/certificate_dialog';
export { scanWelcomeQr } from './welcome_scan_page';

export interface ConnectStagesProps {
  app: AppState;
  flow: FirstRun;
  fromInside: boolean;
}

/** The ways to an establishment, once the welcome is over. */
export function ConnectStages({ app, flow, fromInside }: ConnectStagesProps) {
  const { welcome, notice } = useObservable(app);
  const { academy } = welcome;
  const navigator = useNavigator();
  const { AdminEntryScreen, SetupScreen } = useDestinations();
  // Called for the subscription alone. The views read `flow` without subscribing, so without this
  // line a new stage, error or busy state would not reach the screen.
  useObservable(flow);

  switch (flow.stage) {
    case 'code':
      return <CodeView app={app} flow={flow} academy={academy} />;
    case 'nocode':
      return <NoCodeView academy={academy} onBack={() => flow.back()} />;
    case 'technical':
      return <SetupScreen app={app} onBack={() => flow.back()} />;
    default:
      return (
        <ConnectView
          flow={flow}
          academy={academy}
          fromInside={fromInside}
          notice={notice}
          onAdministration={() => void navigator.push(<AdminEntryScreen app={app} />)}
        />
      );
  }
}
