/*
 * Draws a dashed card that acts as a button for adding a profile, in an ordinary or a large size.
 * A single prop, `onTap`, both carries the action and disables the card when it is `false`.
 */
import Add from '@mui/icons-material/Add';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { DashedOutline } from '../../kit/dashed_outline';
import { PK } from '../../theme/palette';

interface AddProfileCardProps {
  /** `false` while it can't be used. */
  onTap: (() => void) | false;
  /**
   * Becomes a `data-large` attribute that the styles select on; `false` is turned into undefined,
   * as React would otherwise write "false" and the selector would still match.
   */
  large?: boolean;
  'data-testid': string;
}

/** Among the profiles of the device, the place of the next one. */
export function AddProfileCard({ onTap, large, ...keyed }: AddProfileCardProps) {
  return (
    <Card {...keyed} data-large={large || undefined} disabled={!onTap} onClick={onTap || undefined}>
      <DashedOutline radius={16} />
      <Add />
      <span>
        <strong>Ajouter un profil</strong>
        QR code ou code de l’établissement
      </span>
    </Card>
  );
}

/**
 * With `border-box`, the icon's drawing stays at 22 pixels in both sizes: 40 less twice 9, and 54
 * less twice 16. Only the tile around it grows.
 */
const Card = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: 12,
  width: '100%',
  padding: 12,
  borderRadius: 16,
  backgroundColor: PK.surface,
  color: PK.text3,
  fontSize: 12,
  textAlign: 'left',
  '& > .MuiSvgIcon-root': {
    boxSizing: 'border-box',
    flex: 'none',
    width: 40,
    height: 40,
    padding: 9,
    borderRadius: 12,
    backgroundColor: PK.brand50,
    color: PK.brand600,
  },
  '& strong': { display: 'block', color: PK.brand600, fontSize: 14, fontWeight: 700 },
  '&[data-large]': {
    padding: '18px 16px',
    '& > .MuiSvgIcon-root': { width: 54, height: 54, padding: 16, borderRadius: 15 },
    '& strong': { fontSize: 16 },
  },
});
