/*
 * Shows the link that a message carries as a tile, and supplies the hook that opens it. The two
 * are joined by the caller: the function from `useOpenLink` fits the tile's `onTap`, which is
 * given the link back unchanged. Both split on the same test, `kind === 'MISSION'`, so what the
 * tile announces and what opens agree only while these tests stay alike.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import DirectionsWalk from '@mui/icons-material/DirectionsWalk';
import Schedule from '@mui/icons-material/Schedule';
import Support from '@mui/icons-material/SupportOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useDestinations } from '../../../destinations';
import { ds } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { useNavigator, useRootNavigator } from '../../../navigation/navigator';
import { lifeAccent, lifeInk, lifeMuted } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { fillc, linec, PK, tonec } from '../../../theme/palette';

export interface WordLink {
  /** "MISSION"; anything else is the page of those to whom one can turn. */
  kind?: unknown;
  /**
   * The fields come as unknown values, so they go through `ds` before they are shown or passed on
   * as text.
   */
  title?: unknown;
  /**
   * Shown for a mission only, and only if `ds` gives a text that is not empty; a value shown as 5
   * reads "5 min".
   */
  minutes?: unknown;
  /** Of the mission. */
  code?: unknown;
}

/** Opens what a message leads to. */
export function useOpenLink(app: AppState): (link: WordLink) => void {
  const { VieMissionPage, VieSupportPage } = useDestinations();
  const navigator = useNavigator();
  // Beside a menu there is little room to play.
  const root = useRootNavigator();
  // A mission is pushed on the root navigator, the support page on the one around the caller. A
  // link with a missing or unfamiliar kind also ends at the support page, so each link leads
  // somewhere.
  return ({ kind, code }) =>
    void (kind === 'MISSION'
      ? root.push(<VieMissionPage app={app} code={ds(code)} />)
      : navigator.push(<VieSupportPage app={app} />));
}

interface MdjLinkProps {
  link: WordLink;
  onTap: (link: WordLink) => void;
}

export function MdjLink({ link, onTap }: MdjLinkProps) {
  const mission = link.kind === 'MISSION';
  return (
    <Tile data-testid="mdj-lien" onClick={() => onTap(link)}>
      <IconTile
        icon={mission ? DirectionsWalk : Support}
        color={lifeAccent}
        background={tonec('#ECEBFB')}
        size={42}
      />
      <span>
        <small>
          {mission ? 'Le jeu de la vie' : 'Soutien'}
          {mission && ds(link.minutes) && (
            <Minutes>
              <Schedule />
              {`${ds(link.minutes)} min`}
            </Minutes>
          )}
        </small>
        <b>{ds(link.title)}</b>
      </span>
      <ChevronRight sx={{ color: PK.faint }} />
    </Tile>
  );
}

/**
 * The `nth-of-type` rule applies to the second span among the button's direct children, so adding
 * or removing a span before the text changes which element takes the free width. `minWidth: 0`
 * lets that element shrink below its content's width, so a long title can break.
 */
const Tile = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: 12,
  width: '100%',
  padding: 12,
  border: `1px solid ${linec('#DCD8F5')}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  color: lifeInk,
  textAlign: 'left',
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0 },
  '& small': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    color: lifeMuted,
    fontSize: 13,
    fontWeight: 600,
  },
  '& b': { display: 'block', marginTop: 2, fontSize: 15.5, overflowWrap: 'anywhere' },
});

const Minutes = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: 4,
  padding: '2px 8px',
  borderRadius: 20,
  backgroundColor: fillc('#ECEBFB'),
  color: lifeAccent,
  '& > svg': { fontSize: 14 },
});
