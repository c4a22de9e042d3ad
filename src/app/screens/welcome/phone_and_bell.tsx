/*
 * Draws a still picture in one SVG of 300 by 180 units, hidden from screen readers. PhoneAndBell
 * owns the gradients and places the parts; Book, Plant and Phone each draw around an origin of
 * their own and are moved into place by a transform. What comes later covers what came before, so
 * the order runs from the discs and the shadow to the phone in front.
 */
import { styled } from '@mui/material/styles';
import { useId } from 'react';
import { WIDE } from './look';

/** A phone whose bell rings, between books and a plant. */
export function PhoneAndBell() {
  // Keeps the gradient ids apart from those of other drawings on the page. Plant and Phone don't
  // know it: they receive the finished url(...) as their fill.
  const id = useId();
  return (
    <Drawing aria-hidden viewBox="0 0 300 180">
      <defs>
        <radialGradient id={`${id}shadow`}>
          <stop offset="0" stopColor="#4A3FB0" stopOpacity={0.34} />
          <stop offset="1" stopColor="#4A3FB0" stopOpacity={0} />
        </radialGradient>
        <linearGradient id={`${id}leaf`} x2="0" y2="1">
          <stop offset="0" stopColor="#4FD38A" />
          <stop offset="1" stopColor="#16864F" />
        </linearGradient>
        <linearGradient id={`${id}body`} x2="1" y2="1">
          <stop offset="0" stopColor="#2F4FC4" />
          <stop offset="1" stopColor="#111C5C" />
        </linearGradient>
        <linearGradient id={`${id}bell`} x2="0" y2="1">
          <stop offset="0" stopColor="#9B6BFF" />
          <stop offset="1" stopColor="#6D3CF0" />
        </linearGradient>
      </defs>
      <circle cx={86} cy={92} r={54} fill="#E9E3FF" />
      <circle cx={216} cy={84} r={60} fill="#EFE6FE" />
      <circle cx={150} cy={74} r={66} fill="#E3E5FF" opacity={0.85} />
      <ellipse cx={150} cy={168} rx={136} ry={11} fill={`url(#${id}shadow)`} />
      <Book x={22} y={146} width={92} cover="#7B4FE8" spine="#5B33C4" />
      <Book x={30} y={126} width={80} cover="#3F74F5" spine="#2450C8" />
      <Plant leaf={`url(#${id}leaf)`} />
      <Phone body={`url(#${id}body)`} bell={`url(#${id}bell)`} />
    </Drawing>
  );
}

/**
 * Every book is 20 high, so the upper one, at y = 126, ends at 146, where the lower one begins.
 * The pages run from 4 to 16 and leave a strip of cover above and below.
 */
function Book(look: { x: number; y: number; width: number; cover: string; spine: string }) {
  const { x, y, width, cover, spine } = look;
  return (
    <g transform={`translate(${x} ${y})`}>
      <rect width={width} height={20} rx={5} fill={cover} />
      <path d={`M12 4H${width}V16H12Q8 10 12 4Z`} fill="#FFFFFF" />
      <path d={`M13 8H${width}M13 12H${width}`} stroke="#CBD3EE" strokeWidth={1} />
      <path d="M5 0H10V20H5A5 5 0 0 1 0 15V5A5 5 0 0 1 5 0Z" fill={spine} />
    </g>
  );
}

/**
 * The origin is where the leaves meet, at the pot's rim, so that each can turn about its foot.
 * Every other leaf is scaled to 0.86, and its 58 units of height become about 50. The pot comes
 * after the leaves to hide their feet.
 */
function Plant({ leaf }: { leaf: string }) {
  return (
    <g transform="translate(244 132)">
      {[-74, -46, -17, 14, 44, 72].map((turn, i) => (
        <g key={turn} transform={`rotate(${turn}) scale(${i % 2 ? 1 : 0.86})`}>
          <path d="M0 2C-13-16-11-40 0-58C11-40 13-16 0 2Z" fill={leaf} />
          <path d="M0 0V-48" stroke="#0F6B3D" strokeWidth={1.2} opacity={0.6} />
        </g>
      ))}
      <path d="M-18 4H18L14 34Q13 37 10 37H-10Q-13 37-14 34Z" fill="#FFFFFF" />
      <path d="M6 4H18L14 34Q13 37 10 37H2Z" fill="#DFE4F6" />
      <rect x={-21} y={-2} width={42} height={9} rx={3} fill="#F4F6FF" />
      <g fill="#8FC4FF">
        <circle cx={-20} cy={-76} r={3} />
        <circle cx={4} cy={-84} r={4} />
        <circle cx={24} cy={-72} r={2.5} />
      </g>
    </g>
  );
}

/**
 * The origin is the middle of the body, which runs from -40 to 40 and from -76 to 76, so the phone
 * tilts about its centre. The first rectangle is its shadow, shifted by 2 and 4; the screen lies 5
 * inside the edge.
 */
function Phone({ body, bell }: { body: string; bell: string }) {
  return (
    <g transform="translate(150 88) rotate(9.7)">
      <rect x={-38} y={-72} width={80} height={152} rx={15} fill="#2A2390" opacity={0.16} />
      <rect x={-40} y={-76} width={80} height={152} rx={15} fill={body} />
      <rect x={-35} y={-71} width={70} height={142} rx={11} fill="#FFFFFF" />
      <path d="M-8-64H8" stroke="#C4CBE6" strokeWidth={2.5} strokeLinecap="round" />
      <g transform="translate(0 -29) scale(1.25)">
        <path d="M-14 9C-9 4-10-2-9-7A9 9 0 0 1 9-7C10-2 9 4 14 9Z" fill={bell} />
        <circle cy={-17} r={2.2} fill="#7B4FE8" />
        <path d="M-4.5 11.5H4.5A4.5 4.5 0 0 1-4.5 11.5Z" fill="#FFB13B" />
        <path
          d="M-17-9L-21-12M-18-2H-23M17-9L21-12M18-2H23"
          stroke="#B99BFF"
          strokeWidth={2}
          strokeLinecap="round"
        />
      </g>
      {[8, 29, 50].map((y) => (
        <g key={y} transform={`translate(-27 ${y})`} strokeWidth={4} strokeLinecap="round">
          <circle cx={5} cy={4} r={5.5} fill="#A9CBFF" />
          <path d="M18 0H50" stroke="#C9D2EE" />
          <path d="M18 8H38" stroke="#E3E8F7" />
        </g>
      ))}
    </g>
  );
}

/**
 * The picture keeps its ratio: 150 high, it is 250 wide and centred in a wider place. In a
 * narrower one, the width sets the scale and space is left above and below.
 */
const Drawing = styled('svg')({ display: 'block', width: '100%', height: 150, [WIDE]: { height: 200 } });
