/*
 * Draws a small page with fixed colours for each look, so that a choice can be seen before it is
 * made.
 */
import { styled } from '@mui/material/styles';
import type { Apparence } from '../../theme/day_night';

/** Written for the look that they stand for, whatever the look in force. */
const COLOURS: Record<Apparence, { page: string; accent: string; bars: string }> = {
  clair: { page: '#F4F6FB', accent: '#3B5BFD', bars: '#DFE3EF' },
  sombre: { page: '#0B1020', accent: '#8B9BFF', bars: '#232C4D' },
  auto: { page: 'linear-gradient(to right, #F4F6FB 50%, #0B1020 50%)', accent: '#6D7CFF', bars: '#8A93B8' },
};

/** A page in miniature. */
export function Preview({ look }: { look: Apparence }) {
  // `background` rather than a plain colour, since « auto » is a gradient split at the middle. The
  // bars paint themselves in the text colour, inherited from the thumbnail unless a bar sets its
  // own, as the accent does.
  const { page, accent, bars } = COLOURS[look];
  return (
    <Thumbnail aria-hidden sx={{ background: page, color: bars }}>
      <Bar sx={{ width: '60%', color: accent }} />
      <Bar />
      <Bar sx={{ width: '80%' }} />
      {look !== 'auto' && <Bar />}
    </Thumbnail>
  );
}

const Thumbnail = styled('span')({
  display: 'flex',
  flexDirection: 'column',
  gap: 4,
  flex: 'none',
  boxSizing: 'border-box',
  width: 58,
  height: 80,
  padding: 8,
  border: '1px solid #8A93B880',
  borderRadius: 10,
});

const Bar = styled('span')({ height: 7, borderRadius: 4, backgroundColor: 'currentColor' });
