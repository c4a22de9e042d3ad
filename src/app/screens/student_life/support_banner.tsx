/*
 * Draws a tappable note with the caller's words, which pushes the support page onto the navigator
 * in reach.
 */
import Support from '@mui/icons-material/SupportOutlined';
import { useDestinations } from '../../destinations';
import { useNavigator } from '../../navigation/navigator';
import { LifeNote } from '../../shared/life/life_pieces';
import type { AppState } from '../../state/app_state';
import { fgc, fillc } from '../../theme/palette';

/** Leads to those to whom a student can turn. */
export function SupportBanner({ app, text }: { app: AppState; text: string }) {
  const navigator = useNavigator();
  // The page comes from the destinations and not from an import, so this banner doesn't depend on
  // the page's module directly.
  const { VieSupportPage } = useDestinations();
  return (
    <LifeNote
      icon={Support}
      fg={fgc('#8A4B0F')}
      bg={fillc('#FDF0E2')}
      onTap={() => void navigator.push(<VieSupportPage app={app} />)}
      data-testid="vie-bandeau-soutien"
    >
      {text}
    </LifeNote>
  );
}
