import { styled } from '@mui/material/styles';
import { fgc, pagec, tonec } from '../../theme/palette';

/** The colours and measures that the question and the presentation share. */
export const INK = fgc('#0D1846');
export const GREY = fgc('#4A5368');
export const BLUE = tonec('#2350F0');
export const LINK = fgc('#1F55F0');

export const WIDE = '@media (min-width: 900px)';
export const SMALL_PHONE = '@media (max-width: 379.98px)';

/** A mask for what scrolls: shows that there is more below. */
export const FADING_OUT = 'linear-gradient(#000 calc(100% - 12px), transparent)';

const BRAND_GRADIENT = 'linear-gradient(to right, #2350F0, #7B3CF2)';

export const Backdrop = styled('main')({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  overflow: 'hidden',
  // What is drawn behind the content stands at -1.
  isolation: 'isolate',
  background: `linear-gradient(${pagec('#F7F8FE')}, ${pagec('#F1F2FC')})`,
});

/** A word in the colours of the product. */
export const GradText = styled('span')({
  backgroundImage: BRAND_GRADIENT,
  backgroundClip: 'text',
  color: 'transparent',
});

/** Lines of a title, each made smaller where it doesn't fit. */
export const Title = styled('h1')({
  margin: 0,
  color: INK,
  fontSize: 29.5,
  fontWeight: 700,
  letterSpacing: '-0.004em',
  lineHeight: 1.12,
  [SMALL_PHONE]: { fontSize: 27 },
  [WIDE]: { fontSize: 42 },
});
