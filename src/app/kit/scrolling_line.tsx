import { styled } from '@mui/material/styles';

/** How far the end of the line fades. */
const FADE = 28;

/** Filters or tabs on one line, which scrolls sideways where it is too long: it fades at its edge, so that more follows. */
export const ScrollingLine = styled('div')({
  display: 'flex',
  gap: 8,
  flex: 'none',
  // Room for the frame of the one that has the focus, and for the last one to leave the fading edge.
  margin: '0 -4px',
  padding: `4px ${FADE}px 4px 4px`,
  overflowX: 'auto',
  scrollbarWidth: 'none',
  scrollPaddingInline: FADE,
  maskImage: `linear-gradient(to left, transparent, black ${FADE}px)`,
  '& > *': { flex: 'none' },
});
