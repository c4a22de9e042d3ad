/*
 * Draws a wide button that looks like a search field but takes no text: a tap anywhere on it calls
 * `onTap`, and the caller decides where that leads.
 */
import AutoAwesome from '@mui/icons-material/AutoAwesomeOutlined';
import Search from '@mui/icons-material/Search';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { alpha, fgc, PK, PRIMARY } from '../../../theme/palette';

/** Leads to the page where a head writes what is to be done. */
export function AskBar({ onTap }: { onTap: () => void }) {
  return (
    <Bar data-testid="ask-bar" onClick={onTap}>
      <AutoAwesome />
      <span>Que voulez-vous faire ?</span>
      <Search />
    </Bar>
  );
}

/**
 * The text takes all the free width, which pushes the search icon to the right edge.
 */
const Bar = styled(ButtonBase)({
  gap: 10,
  width: '100%',
  minHeight: 52,
  padding: '0 14px',
  border: `1.5px solid ${alpha(fgc(PRIMARY), 0.35)}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  color: fgc(PRIMARY),
  '& > span:first-of-type': { flex: 1, color: PK.text2, fontSize: 15.5, fontWeight: 600, textAlign: 'left' },
  '& > svg': { fontSize: 21 },
});
