/*
 * Gives the careers pages their shared colours, failure wording and small pieces, from the error
 * notice to the pills. Fixed colours pass through the palette helpers, while those that depend on
 * an offer or a caller are set as inline styles. Logo and Pill are constants declared below the
 * components that use them, which works because they are read only at render, after the module has
 * loaded.
 */
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { styled } from '@mui/material/styles';
import type { Offer } from '../../../core/server/endpoints/careers';
import { ds } from '../../format/texts';
import { drawnText } from '../../kit/cut_text';
import type { Icon } from '../../kit/icon';
import { InView } from '../../kit/in_view';
import { AcadInfo } from '../../kit/notices';
import { gameInk } from '../../shared/game/game_colors';
import { gameFailure } from '../../shared/game/game_failure';
import { fillc, solidc, tonec } from '../../theme/palette';
import { orgColor } from './offer_looks';

/** The colours that the careers add to those of the games. */
export const careersBlue = tonec('#1D4ED8');
export const careersRed = tonec('#B91C1C');
export const careersGreen = tonec('#166534');
export const careersOrange = tonec('#C2570C');

/**
 * Takes unknown because a caught value can be anything. The choice of words is left to
 * gameFailure, which gets the careers' own sentence for a lost connection.
 */
export const careersFailure = (failure: unknown): string =>
  gameFailure(failure, 'Pas de connexion : réessayez dans un instant.');

/** Why something did not pass, above what it was about. */
export function CareersError({ children }: { children: string }) {
  // The key is the message itself: a different message mounts a new InView and a new alert, while
  // the same message again keeps the one in place.
  return (
    <InView key={children}>
      <div role="alert">
        <AcadInfo icon={ErrorOutline} fg={careersRed} bg={fillc('#FDECEC')} data-testid="opp-erreur">
          {children}
        </AcadInfo>
      </div>
    </InView>
  );
}

/** An organisation, by its initials. */
export function OrgLogo({ offer, size }: { offer: Offer; size: number }) {
  // Corners and letters follow the size, so the logo keeps its proportions: at 50 the radius is 12
  // px and the letters are 17 px.
  return (
    <Logo
      aria-hidden
      style={{
        width: size,
        height: size,
        borderRadius: size * 0.24,
        fontSize: size * 0.34,
        backgroundColor: solidc(orgColor(offer)),
      }}
    >
      {ds(offer.orgInitials, '?')}
    </Logo>
  );
}

interface OfferPillProps {
  label: string;
  ink: string;
  fill: string;
  icon?: Icon;
}

/**
 * The icon is renamed with a capital because JSX takes a lowercase tag for an HTML element.
 * Without an icon the pill holds the label alone.
 */
export function OfferPill({ label, ink, fill, icon: PillIcon }: OfferPillProps) {
  return (
    <Pill style={{ color: ink, backgroundColor: fill }}>
      {PillIcon && <PillIcon />}
      {label}
    </Pill>
  );
}

export const Pills = styled('span')({ display: 'flex', flexWrap: 'wrap', gap: '6px 8px' });

/** In place of a large button that can't be pressed any more: its words are there to be read. */
export const StateBar = styled('div')({
  display: 'flex',
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  gap: 8,
  minHeight: 54,
  padding: '4px 12px',
  borderRadius: 16,
  backgroundColor: tonec('#C9D3EA'),
  color: gameInk,
  fontSize: 16,
  fontWeight: 800,
});

const Logo = styled('span')({
  ...drawnText,
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  color: '#FFFFFF',
  fontWeight: 800,
});

const Pill = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: 5,
  padding: '4px 10px',
  borderRadius: 10,
  fontSize: 13,
  fontWeight: 700,
  '& svg': { flex: 'none', fontSize: 17 },
});
