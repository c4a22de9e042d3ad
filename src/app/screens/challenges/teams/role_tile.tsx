/*
 * Draws one selectable role as a full-width toggle button. The tile keeps no state of its own: the
 * caller says whether it is chosen and is called on a press. That one flag picks the radio icon
 * and also sets aria-pressed, from which the styles take the pink fill and icon colour.
 */
import RadioButtonChecked from '@mui/icons-material/RadioButtonChecked';
import RadioButtonUnchecked from '@mui/icons-material/RadioButtonUnchecked';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { IconTile } from '../../../kit/icon_tile';
import { gameMuted } from '../../../shared/game/game_colors';
import { fillc, PK } from '../../../theme/palette';
import { type Role, teamPink, teamPinkBg } from './team_roles';

interface RoleTileProps {
  role: Role;
  chosen: boolean;
  onTap: () => void;
}

/** One role to choose from. */
export function RoleTile({ role, chosen, onTap }: RoleTileProps) {
  return (
    <Tile aria-pressed={chosen} onClick={onTap} data-testid={`equipe-mon-role-${role.code}`}>
      <IconTile icon={role.icon} color={teamPink} background={teamPinkBg} size={42} />
      <span>
        <b>{role.label}</b>
        {role.skill}
      </span>
      {chosen ? <RadioButtonChecked /> : <RadioButtonUnchecked />}
    </Tile>
  );
}

/**
 * The stretch goes to the second span that is a direct child, so adding, removing or reordering
 * spans in RoleTile changes which one fills the row.
 */
const Tile = styled(ButtonBase)({
  gap: 12,
  width: '100%',
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  color: gameMuted,
  fontSize: 14,
  textAlign: 'left',
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', color: teamPink, fontSize: 16, fontWeight: 800 },
  '&[aria-pressed=true]': { backgroundColor: fillc('#FDF2F8') },
  '&[aria-pressed=true] > svg': { color: teamPink },
});
