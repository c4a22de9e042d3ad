import { styled } from '@mui/material/styles';
import { tonec } from '../../theme/palette';

const [WIDTH, HEIGHT] = [262, 296];

/** One bracket, at the top left; the others are its reflections. */
const BRACKET = 'M2 38V16A14 14 0 0 1 16 2H38';

/** Shows where to hold a QR code, over the camera's image; the parent is positioned. */
export function Viewfinder() {
  return (
    <Frame aria-hidden viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
      {[
        '',
        `translate(${WIDTH} 0) scale(-1 1)`,
        `translate(0 ${HEIGHT}) scale(1 -1)`,
        `translate(${WIDTH} ${HEIGHT}) scale(-1 -1)`,
      ].map((reflection) => (
        <path
          key={reflection}
          d={BRACKET}
          transform={reflection}
          fill="none"
          stroke="#FFFFFF"
          strokeWidth={4}
          strokeLinecap="round"
        />
      ))}
      <ScanLine x={14} y={0.58 * HEIGHT - 1} width={WIDTH - 28} height={2} />
    </Frame>
  );
}

/** A little above the middle, where the hand holds the phone. */
const Frame = styled('svg')({
  position: 'absolute',
  left: '50%',
  top: '35%',
  transform: 'translate(-50%, -35%)',
  // Above the words at the foot of a low picture.
  height: `min(${HEIGHT}px, 100% - 130px)`,
  overflow: 'visible',
  // Seen on a white sheet of paper too.
  filter: 'drop-shadow(0 0 2px rgb(11 18 32 / 0.6))',
  pointerEvents: 'none',
});

const ScanLine = styled('rect')({
  fill: tonec('#60A5FA'),
  filter: `drop-shadow(0 0 4px ${tonec('#60A5FA')})`,
});
