/*
 * Offers the welcome presentation again and the contact for help, both from `app.welcome`, without
 * asking for a session.
 */
import Slideshow from '@mui/icons-material/Slideshow';
import SupportAgent from '@mui/icons-material/SupportAgent';
import { useDestinations } from '../../destinations';
import { useNavigator, usePage, useRootNavigator } from '../../navigation/navigator';
import { showHelpContact } from '../../shared/connection/help_contact';
import type { AppState } from '../../state/app_state';
import { Sec, SetCard, SetRow } from './set_card';

/** The help that needs no account. */
export function GuideSection({ app }: { app: AppState }) {
  // Decides both whom the subtitle names and which contact is shown, so the two agree.
  const { academy } = app.welcome;
  const navigator = useNavigator();
  // The presentation is pushed on the root navigator, whereas the contact uses the nearest one.
  const root = useRootNavigator();
  return (
    <>
      <Sec>AIDE</Sec>
      <SetCard>
        <SetRow
          icon={Slideshow}
          title="Revoir la présentation"
          subtitle="Les 3 pages d’accueil de l’application"
          data-testid="replay-welcome"
          onTap={() => void root.push(<Presentation app={app} />)}
        />
        <SetRow
          icon={SupportAgent}
          title="Aide et contact"
          subtitle={academy ? 'Service de la scolarité' : 'Secrétariat de l’établissement'}
          data-testid="open-help"
          onTap={() => void showHelpContact(navigator, academy)}
        />
      </SetCard>
    </>
  );
}

/**
 * A component of its own so that `usePage` is called inside the pushed page: `onDone` then closes
 * the presentation, not the settings below it.
 */
function Presentation({ app: { welcome } }: { app: AppState }) {
  const { PresentationScreen } = useDestinations();
  const page = usePage();
  return <PresentationScreen {...welcome.presentation} onDone={() => page.close()} />;
}
