/*
 * Offers shortcuts as a grid of tiles in a `HomeCard`, one tile for each action, in the order the
 * caller gives. The number of columns follows the width of the card and not that of the window.
 * One tile may be set off by its key, which changes its colours but not its place.
 */
import Bolt from '@mui/icons-material/BoltOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { unbroken } from '../../format/texts';
import type { Icon } from '../../kit/icon';
import { IconTile } from '../../kit/icon_tile';
import { atMost } from '../../kit/layout';
import { fgc, mixc, PK, PRIMARY } from '../../theme/palette';
import { HomeCard } from './home_card';

/** One thing that a member of the staff does often. */
export interface QuickAction {
  /**
   * Has to be unique in the list: it is the React key, part of the test id and what `highlight` is
   * compared with.
   */
  key: string;
  icon: Icon;
  title: string;
  text: string;
  /**
   * Runs on a click anywhere on the tile, since the whole tile is the button.
   */
  onTap: () => void;
}

/** The first six of them; nothing without any. `highlight`: the key of the one to set off. */
export function QuickCard({ actions, highlight }: { actions: readonly QuickAction[]; highlight?: string }) {
  if (actions.length === 0) return null;
  // Actions after the sixth are dropped, so the order of the list matters, and a `highlight` that
  // names one of those sets off nothing.
  return (
    <HomeCard icon={Bolt} title="Accès rapide" data-testid="acces-rapide">
      <Measured>
        <Tiles>
          {actions.slice(0, 6).map(({ key, icon, title, text, onTap }) => (
            <Tile key={key} data-testid={`geste-${key}`} data-first={key === highlight} onClick={onTap}>
              <IconTile icon={icon} color={fgc(PRIMARY)} size={32} />
              <b>{title}</b>
              <small>{unbroken(text)}</small>
            </Tile>
          ))}
        </Tiles>
      </Measured>
    </HomeCard>
  );
}

/**
 * Container queries look at an ancestor, never at the element they style. `Tiles` therefore needs
 * this wrapper to measure itself against.
 */
const Measured = styled('div')({ containerType: 'inline-size' });

/**
 * Six tiles take three rows in a narrow card, two from 520px and a single one from 860px.
 */
const Tiles = styled('div')({
  display: 'grid',
  gap: 8,
  gridTemplateColumns: atMost(2),
  '@container (min-width: 520px)': { gridTemplateColumns: atMost(3) },
  '@container (min-width: 860px)': { gridTemplateColumns: atMost(6) },
});

/**
 * React writes `data-first` as the text "true" or "false", so the attribute is there even on plain
 * tiles and the selector has to compare its value.
 */
const Tile = styled(ButtonBase)({
  flexDirection: 'column',
  alignItems: 'flex-start',
  justifyContent: 'flex-start',
  gap: 5,
  padding: 10,
  border: `1px solid ${PK.border}`,
  borderRadius: 14,
  backgroundColor: PK.surface2,
  textAlign: 'left',
  overflowWrap: 'anywhere',
  '& > b': { color: PK.ink, fontSize: 13.5 },
  '& > small': { color: PK.text3, fontSize: 12 },
  '&[data-first=true]': { borderColor: mixc('#7C5CF6', 0.4), backgroundColor: mixc('#7C5CF6', 0.08) },
});
