import RadioOn from '@mui/icons-material/RadioButtonChecked';
import RadioOff from '@mui/icons-material/RadioButtonUnchecked';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { gameBlue, gameInk } from '../../../shared/game/game_colors';
import { PK, tonec } from '../../../theme/palette';

interface ChallengeOptionProps {
  title: string;
  about: string;
  selected: boolean;
  onTap: () => void;
  'data-testid': string;
}

/** A challenge that the duel can be about. */
export function ChallengeOption({ title, about, selected, onTap, ...keyed }: ChallengeOptionProps) {
  return (
    <Option {...keyed} aria-pressed={selected} onClick={onTap}>
      {selected ? <RadioOn sx={{ color: gameBlue }} /> : <RadioOff sx={{ color: PK.muted }} />}
      <span>
        <b>{title}</b>
        <small>{about}</small>
      </span>
    </Option>
  );
}

const Option = styled(ButtonBase)({
  gap: 12,
  justifyContent: 'flex-start',
  width: '100%',
  minHeight: 56,
  padding: '10px 14px',
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  color: gameInk,
  textAlign: 'left',
  '&[aria-pressed=true]': { backgroundColor: tonec('#EFF3FF') },
  '& > span': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', fontSize: 15, fontWeight: 800 },
  '& small': { color: PK.sub, fontSize: 13 },
});
