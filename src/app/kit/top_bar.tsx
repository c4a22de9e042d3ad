/*
 * Draws a page header with a title, an optional line under it and an optional back button. The
 * caller supplies what going back does, and a missing or false `onBack` leaves the button out.
 * Attributes for the header come from `useBarOf`, which is given the title.
 */
import ArrowBack from '@mui/icons-material/ArrowBack';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { PK } from '../theme/palette';
import { oneLine } from './cut_text';
import { useBarOf } from './tablet_embed';

interface MTop2Props {
  title: string;
  subtitle?: string;
  /** Without it there is no way back. */
  onBack?: (() => void) | false;
  /** Where that leads, for who asks. */
  back?: string;
}

/** A compact title bar, for pages that decide themselves what going back means. */
export function MTop2({ title, subtitle, onBack, back = 'Retour' }: MTop2Props) {
  return (
    <Bar {...useBarOf(title)}>
      {onBack && (
        <Tooltip title={back}>
          <IconButton data-testid="mtop-back" onClick={onBack} sx={{ color: PK.iconInk }}>
            <ArrowBack />
          </IconButton>
        </Tooltip>
      )}
      <div>
        <h1>{title}</h1>
        {subtitle && <p>{subtitle}</p>}
      </div>
    </Bar>
  );
}

/**
 * Without a button the text block is an only child and gets 8px more, so it starts 16px from the
 * edge. Its zero minimum width lets the subtitle be cut instead of widening the bar.
 */
const Bar = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  flex: 'none',
  minHeight: 40,
  margin: 'calc(4px + env(safe-area-inset-top)) 8px 8px',
  '& > div': { minWidth: 0 },
  '& > div:only-child': { marginLeft: 8 },
  '& h1': { margin: 0, fontSize: 17, fontWeight: 700, color: PK.ink },
  '& p': {
    margin: 0,
    ...oneLine,
    fontSize: 12,
    color: PK.text3,
  },
});
