/*
 * Draws a full-size screen in a column: emblem, name and tagline in the middle, a moving bar and
 * the version at the bottom. It takes no props and waits for nothing, so its markup depends on
 * constants alone. The movement is pure CSS and needs no script once drawn.
 */
import { keyframes, styled } from '@mui/material/styles';
import { useId } from 'react';
import { PRODUCT_GLYPH } from '../shared/brand';
import { fgc, fillc } from '../theme/palette';
import { VERSION } from '../version';

/** Shown while the application opens its store: the build draws it into the page itself, before any script. */
export function SplashScreen() {
  return (
    <Place data-testid="splash">
      <Middle>
        <Emblem />
        <Word>TORQUELIN</Word>
        <Tagline>L’intelligence au service de l’éducation</Tagline>
      </Middle>
      <Track aria-hidden>
        <Segment />
      </Track>
      <Version data-testid="splash-version">{VERSION}</Version>
    </Place>
  );
}

function Emblem() {
  // The path refers to its gradient by id, and ids are shared by the whole document: a generated
  // one keeps two emblems from using each other's.
  const gradient = useId();
  return (
    <svg aria-hidden width={118} height={118} viewBox="0 0 100 100">
      <defs>
        <linearGradient id={gradient} gradientUnits="userSpaceOnUse" x1="0" y1="14" x2="0" y2="94">
          <stop offset="0" stopColor="#3B82F6" />
          <stop offset="1" stopColor="#7C5CFF" />
        </linearGradient>
      </defs>
      <path d={PRODUCT_GLYPH} fill={`url(#${gradient})`} fillRule="evenodd" />
    </svg>
  );
}

const Place = styled('main')({
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  paddingBottom: 8,
  background: `linear-gradient(${fillc('#0F1E3D')}, ${fillc('#0B1730')})`,
});

/**
 * Takes all the height that the bar and the version leave, which pushes these to the bottom. The
 * padding of 30 lifts the centred content by 15 px.
 */
const Middle = styled('div')({
  flex: 1,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  paddingBottom: 30,
});

const Word = styled('h1')({
  margin: '18px 0 0',
  color: '#FFFFFF',
  fontSize: 31,
  fontWeight: 800,
  letterSpacing: 1.86,
  lineHeight: 1,
});

const Tagline = styled('p')({ margin: '14px 0 0', color: fgc('#C5D0E3'), fontSize: 13, textAlign: 'center' });

// Moved, not placed: the page's own thread is busy meanwhile.
const sweep = keyframes({ from: { transform: 'translateX(-29px)' }, to: { transform: 'translateX(72px)' } });

/**
 * Clips the segment, which starts and ends each round outside: from -29 px, its own width, to 72
 * px, the width of this track. Change one of these widths and the keyframes must follow.
 */
const Track = styled('div')({
  position: 'relative',
  width: 72,
  height: 3,
  marginBottom: 20,
  borderRadius: 2,
  overflow: 'hidden',
  background: fillc('#FFFFFF29'),
});

const Segment = styled('div')({
  position: 'absolute',
  width: 29,
  height: 3,
  borderRadius: 2,
  background: 'linear-gradient(to right, #3B82F6, #7C5CFF)',
  animation: `${sweep} 1200ms linear infinite`,
});

/**
 * The last two digits of the colour are its opacity: 99 is 153 of 255, or 60%.
 */
const Version = styled('p')({ margin: 0, color: fgc('#C5D0E399'), fontSize: 11 });
