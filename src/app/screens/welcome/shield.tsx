/*
 * Draws the picture as two layers, a ground that is stretched to any shape and a drawing that
 * keeps its proportions. SVG paints in the order written, and this gives the ring its depth: the
 * upper half comes before the shield and the lower half after it. Both layers are absolutely
 * placed, so the parent must be positioned and have a size.
 */
import { styled } from '@mui/material/styles';
import { useId } from 'react';

/**
 * Centred on 0,0 so that scaling shrinks it evenly towards the middle: at 0.87 the half width goes
 * from 60 to 52.2, which leaves a rim of 7.8 at the sides.
 */
const OUTLINE = 'M0-72C20-60 42-54 60-52V0C60 36 34 60 0 72C-34 60-60 36-60 0V-52C-42-54-20-60 0-72Z';
/**
 * The left side of OUTLINE, closed by a straight line down the middle. It lightens half of the
 * face, so both paths must change together.
 */
const LEFT_HALF = 'M0-72V72C-34 60-60 36-60 0V-52C-42-54-20-60 0-72Z';

/** A shield with a padlock, in a ring that passes behind and before it, over soft waves. */
export function Shield() {
  // Gradient ids hold for the whole document; the prefix keeps two shields from using each
  // other's.
  const id = useId();
  return (
    <>
      <Ground viewBox="0 0 100 100" preserveAspectRatio="none">
        <path fill="#FFFFFF73" d="M0 0H46C34 8 36 22 22 28C12 32 6 40 0 40Z" />
        <path fill="#C9B3F766" d="M100 46C88 52 84 66 72 72C60 80 56 92 44 100H100Z" />
        <path fill="#FFFFFF66" d="M0 78C22 66 40 92 62 84C78 78 88 84 100 80V100H0Z" />
      </Ground>
      <Drawing viewBox="-166.7 -94.6 333.4 189.2">
        <defs>
          <linearGradient id={`${id}rim`} x2="1" y2="1">
            <stop offset="0" stopColor="#FFFFFF" />
            <stop offset="1" stopColor="#CFDCFF" />
          </linearGradient>
          <linearGradient id={`${id}face`} x2="1" y2="1">
            <stop offset="0" stopColor="#3D86FF" />
            <stop offset="0.55" stopColor="#2C4CE6" />
            <stop offset="1" stopColor="#4630C9" />
          </linearGradient>
          <linearGradient id={`${id}lock`} x2="0" y2="1">
            <stop offset="0" stopColor="#FFFFFF" />
            <stop offset="1" stopColor="#D5E1FF" />
          </linearGradient>
        </defs>
        <Ring d="M-134 0A134 36 0 0 1 134 0" />
        <g style={{ filter: 'drop-shadow(0 8px 9px #3730A366)' }}>
          <path d={OUTLINE} fill={`url(#${id}rim)`} />
        </g>
        <g transform="scale(0.87)">
          <path d={OUTLINE} fill={`url(#${id}face)`} />
          <path d={LEFT_HALF} fill="#FFFFFF1F" />
        </g>
        <path d="M-15-4V-17A15 15 0 0 1 15-17V-4" fill="none" stroke="#FFFFFF" strokeWidth={8.5} />
        <rect x={-26} y={-5} width={52} height={42} rx={10} fill="#1B237A" opacity={0.3} />
        <rect x={-26} y={-8} width={52} height={42} rx={10} fill={`url(#${id}lock)`} />
        <path d="M0 3A5.5 5.5 0 0 1 3 13L4 23H-4L-3 13A5.5 5.5 0 0 1 0 3Z" fill="#14205A" />
        <Ring d="M134 0A134 36 0 0 1-134 0" />
      </Drawing>
    </>
  );
}

/** Half of the ring: a thin line that glows. */
function Ring({ d }: { d: string }) {
  // Three strokes on one path, wide and faint to thin and nearly opaque, make the glow without a
  // filter. Both halves turn about 0,0 by the same angle, so their ends still meet.
  return (
    <g transform="rotate(-11.5)" fill="none" stroke="#FFFFFF" strokeLinecap="round">
      <path d={d} strokeWidth={11} opacity={0.14} />
      <path d={d} strokeWidth={6} opacity={0.24} />
      <path d={d} strokeWidth={1.8} opacity={0.95} />
    </g>
  );
}

const Ground = styled('svg')({
  position: 'absolute',
  width: '100%',
  height: '100%',
  background: 'linear-gradient(to bottom right, #DCE5FF, #E6E2FD, #E3D3FB)',
});

const Drawing = styled('svg')({ position: 'absolute', width: '100%', height: '100%', overflow: 'visible' });
