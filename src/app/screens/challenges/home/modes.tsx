/*
 * Shows the three ways to play as a row of tiles of equal standing. A tile only reports its tap;
 * where that leads is up to the parent.
 */
import Groups from '@mui/icons-material/GroupsOutlined';
import SportsMartialArts from '@mui/icons-material/SportsMartialArtsOutlined';
import TrackChanges from '@mui/icons-material/TrackChangesOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { Icon } from '../../../kit/icon';
import { IconTile } from '../../../kit/icon_tile';
import { gameBlue, gameInk, gameViolet } from '../../../shared/game/game_colors';
import { alpha, PK, tonec } from '../../../theme/palette';

interface ModesProps {
  onSolo: () => void;
  onDuel: () => void;
  onTeam: () => void;
}

/** Alone, against somebody, or together. */
export function Modes({ onSolo, onDuel, onTeam }: ModesProps) {
  return (
    <Row>
      <Mode icon={TrackChanges} color={gameBlue} label="Défi solo" onTap={onSolo} testId="mode-solo" />
      <Mode icon={SportsMartialArts} color={gameViolet} label="Duel" onTap={onDuel} testId="mode-duel" />
      <Mode icon={Groups} color={tonec('#EA7A1A')} label="En équipe" onTap={onTeam} testId="mode-equipe" />
    </Row>
  );
}

/**
 * `color` serves twice, in full for the icon tile and at 8% for the ground behind it, so one value
 * keeps a tile in tune.
 */
interface ModeProps {
  icon: Icon;
  color: string;
  label: string;
  onTap: () => void;
  testId: string;
}

const Mode = ({ icon, color, label, onTap, testId }: ModeProps) => (
  <Tile data-testid={testId} onClick={onTap} style={{ backgroundColor: alpha(color, 0.08) }}>
    <IconTile icon={icon} color={color} size={44} />
    {label}
  </Tile>
);

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 10 });

/**
 * The tiles share the width equally, but none gets narrower than its label, which may not break.
 * Where three don't fit side by side, the row wraps instead of cutting a label off.
 */
const Tile = styled(ButtonBase)({
  flex: '1 1 0',
  flexDirection: 'column',
  gap: 8,
  minWidth: 'min-content',
  padding: '14px 8px',
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  color: gameInk,
  fontSize: 14,
  fontWeight: 700,
  whiteSpace: 'nowrap',
});
