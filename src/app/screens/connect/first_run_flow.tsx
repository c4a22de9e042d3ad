import { useEffect, useState } from 'react';
import { useDestinations } from '../../destinations';
import { confirmCertificate } from '../../kit/connection/certificate_dialog';
import { useSnack } from '../../navigation/messenger_host';
import { useBackGuard, useNavigator, usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { CodeView } from './code_view';
import { ConnectView } from './connect_view';
import { FirstRun } from './first_run';
import { NoCodeView } from './no_code_view';
import { scanWelcomeQr } from './welcome_scan_page';

interface FirstRunFlowProps {
  app: AppState;
  /** Opened over the application, to change establishment. */
  fromInside?: boolean;
}

/** From the first start to a device that knows its establishment. */
export function FirstRunFlow({ app, fromInside = false }: FirstRunFlowProps) {
  const { welcome, notice } = useObservable(app);
  const { academy } = welcome;
  const page = usePage();
  const navigator = useNavigator();
  const snack = useSnack();
  const { QuestionScreen, PresentationScreen, AdminEntryScreen, SetupScreen } = useDestinations();
  const [flow] = useState(
    () =>
      new FirstRun(app, fromInside, {
        scan: () => scanWelcomeQr(navigator, app.welcome.academy),
        approve: (proposal) => confirmCertificate(navigator, proposal),
        tell: (text) => snack.show(text),
      }),
  );
  useObservable(flow);
  useEffect(() => flow.show(() => page.close()), [flow, page]);
  useBackGuard(
    flow.atStart
      ? null
      : () => {
          flow.back();
          return false;
        },
  );

  switch (flow.stage) {
    case 'question':
      return <QuestionScreen onChoice={(edition) => flow.choose(edition)} onSkip={() => flow.endWelcome()} />;
    case 'presentation':
      return <PresentationScreen {...welcome.presentation} onDone={() => flow.endWelcome()} />;
    case 'connect':
      return (
        <ConnectView
          flow={flow}
          academy={academy}
          fromInside={fromInside}
          notice={notice}
          onAdministration={() => void navigator.push(<AdminEntryScreen app={app} />)}
        />
      );
    case 'code':
      return <CodeView app={app} flow={flow} academy={academy} />;
    case 'nocode':
      return <NoCodeView academy={academy} onBack={() => flow.back()} />;
    case 'technical':
      return <SetupScreen app={app} onBack={() => flow.back()} />;
  }
}
