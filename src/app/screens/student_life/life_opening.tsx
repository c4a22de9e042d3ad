import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { Icon } from '../../kit/icon';
import { IconTile } from '../../kit/icon_tile';
import { lifeAccent, lifeInk, lifeMuted } from '../../kit/life/life_pieces';
import { linec, PK, solidc } from '../../theme/palette';

interface LifeOpeningProps {
  icon: Icon;
  color: string;
  bg: string;
  title: string;
  children: ReactNode;
}

/** What a page that asks or announces one thing begins with. */
export function LifeOpening({ icon, color, bg, title, children }: LifeOpeningProps) {
  return (
    <Centre>
      <IconTile icon={icon} color={color} background={bg} size={76} />
      <h2>{title}</h2>
      <p>{children}</p>
    </Centre>
  );
}

interface WideButtonProps {
  label: string;
  onTap: () => void;
  icon?: Icon;
  outlined?: boolean;
  busy?: boolean;
  'data-testid'?: string;
}

/** As wide as the page. */
export function WideButton(props: WideButtonProps) {
  const { label, onTap, icon: ButtonIcon, outlined = false, busy, ...keyed } = props;
  const colours = outlined
    ? { borderColor: linec('#D9D0C0'), backgroundColor: PK.surface, color: lifeInk }
    : { '&:not(.Mui-disabled)': { backgroundColor: solidc(lifeAccent), color: '#FFFFFF' } };
  return (
    <Button
      {...keyed}
      fullWidth
      variant={outlined ? 'outlined' : 'contained'}
      startIcon={ButtonIcon && <ButtonIcon />}
      disabled={busy}
      onClick={onTap}
      sx={{ minHeight: 54, borderRadius: '14px', fontSize: 15.5, fontWeight: 700, ...colours }}
    >
      {label}
    </Button>
  );
}

const Centre = styled('div')({
  display: 'grid',
  justifyItems: 'center',
  gap: 10,
  padding: '12px 8px 4px',
  textAlign: 'center',
  '& > h2': { margin: '6px 0 0', fontSize: 21, fontWeight: 800, lineHeight: 1.25 },
  '& > p': { margin: 0, color: lifeMuted },
});
