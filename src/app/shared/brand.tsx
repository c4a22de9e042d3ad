/*
 * Draws the marks of the establishment and of the product. The establishment's header and square
 * take their letters and colours from what the caller hands in, while the product's mark is made
 * of fixed words, tints and shapes. Both squares share one styled box whose corners follow its
 * size, and each sets its inner measures in proportion to a square of 40. The product's glyph is a
 * single path, put together as text when the module loads and exported so that it can be drawn
 * elsewhere too.
 */
import { styled } from '@mui/material/styles';
import { accentColor, type Branding, primaryColor } from '../../core/rules/branding';
import { drawnText, fewLines } from '../kit/cut_text';
import { onColor } from '../theme/branding';
import { alpha, fgc, fillc, PK, pfill, tonec } from '../theme/palette';

/** The establishment's name in its colours, over the whole width. */
export function BrandHeader({ branding, subtitle }: { branding: Branding; subtitle: string }) {
  const [primary, accent] = [primaryColor(branding), accentColor(branding)];
  // Spreading the name splits it by code point, where name[0] would cut a character made of two
  // code units in half. An empty name leaves the square without a letter. A subtitle equal to the
  // name is left out, so the same words do not stand twice.
  return (
    <Band sx={{ backgroundColor: primary, color: onColor(primary) }}>
      <BandContent>
        <Initial aria-hidden sx={{ backgroundColor: accent, color: onColor(accent) }}>
          {[...branding.name][0]?.toUpperCase()}
        </Initial>
        <div>
          <Name data-testid="brand-name">{branding.name}</Name>
          {subtitle !== branding.name && (
            <Subtitle sx={{ color: alpha(onColor(primary), 0.8) }}>{subtitle}</Subtitle>
          )}
        </div>
      </BandContent>
    </Band>
  );
}

const Band = styled('div')({ padding: '4px 20px 20px' });

/**
 * The band's colour runs over the full width while its content stays centred within 560 px.
 */
const BandContent = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  maxWidth: 560,
  margin: '0 auto',
});

const Initial = styled('span')({
  ...drawnText,
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 44,
  height: 44,
  borderRadius: 12,
  fontSize: 22,
  fontWeight: 800,
});

const Name = styled('div')({
  ...fewLines(2),
  fontSize: 22,
  fontWeight: 700,
});

const Subtitle = styled('div')({ fontSize: 13 });

interface EdBrandProps {
  academy: boolean;
  large?: boolean;
  /** On a background that is dark by day too. */
  onDark?: boolean;
}

/** The product's own mark and name, with the edition's. */
export function EdBrand({ academy, large = false, onDark = false }: EdBrandProps) {
  return (
    <Mark sx={{ gap: large ? '11px' : '9px' }}>
      <TorquelinLogo size={large ? 40 : 32} />
      <span>
        <Word sx={{ fontSize: large ? 18 : 14.5, color: onDark ? '#FFFFFF' : PK.navy }}>TORQUELIN</Word>
        {academy && (
          <Edition sx={{ fontSize: large ? 11 : 9.5, color: onDark ? fgc('#B9A8FF') : tonec('#5E46B0') }}>
            ACADEMY
          </Edition>
        )}
      </span>
    </Mark>
  );
}

const Mark = styled('span')({ display: 'inline-flex', alignItems: 'center' });
const Word = styled('span')({
  display: 'block',
  fontWeight: 800,
  letterSpacing: '0.03em',
  lineHeight: 1.05,
});
const Edition = styled('span')({
  display: 'block',
  fontWeight: 700,
  letterSpacing: '0.26em',
  lineHeight: 1.2,
});

/** The product's mark: an arch, a door and a star in a tinted square. */
export function TorquelinLogo({ size }: { size: number }) {
  const colours = [fillc('#3B82F6'), fillc('#7C5CFF')].join(', ');
  // The padding keeps 7 parts in 40: 7 px at size 40 and 5.6 px at size 32. The box includes its
  // padding, so the glyph shrinks and the square keeps the size asked for.
  return (
    <Square
      aria-hidden
      sx={{
        width: size,
        height: size,
        padding: `${(7 * size) / 40}px`,
        background: `linear-gradient(to bottom right, ${colours})`,
      }}
    >
      <svg aria-hidden viewBox="0 0 100 100" fill="#FFFFFF">
        <path
          transform="translate(50 52) scale(0.92) translate(-50 -54)"
          fillRule="evenodd"
          d={PRODUCT_GLYPH}
        />
      </svg>
    </Square>
  );
}

/** An arch on the ground line 94, from its left side to the same distance right of the middle. */
function arch(left: number, shoulder: number): string {
  // The radius is half the width, so the arc is a half circle that meets both sides. A left side
  // at 14 gives a radius of 36, a right side at 86 and a top at 14; with 36 and a shoulder at 62
  // they are 14, 64 and 48.
  const radius = 50 - left;
  return `M${left} 94V${shoulder}A${radius} ${radius} 0 0 1 ${50 + radius} ${shoulder}V94Z`;
}

/**
 * Centred on 50, 30, with tips 9.5 away and inner corners 2.7 away on each axis. It lies inside
 * the outer arch and above the door, whose top is at 48, so the even-odd rule cuts it out as a
 * hole. Moved down into the door, it would be filled instead.
 */
const STAR = 'M50 20.5L52.7 27.3L59.5 30L52.7 32.7L50 39.5L47.3 32.7L40.5 30L47.3 27.3Z';

/** On a grid of 100 by 100, filled by the even-odd rule. */
export const PRODUCT_GLYPH = `${arch(14, 50)}${arch(36, 62)}${STAR}`;

/** Corners follow the size: 12 for a square of 40. */
const Square = styled('span')({
  ...drawnText,
  display: 'inline-grid',
  placeItems: 'center',
  boxSizing: 'border-box',
  flex: 'none',
  borderRadius: '30%',
  '& svg': { width: '100%', height: '100%' },
});

interface SchoolSquareProps {
  letter: string;
  color: string;
  size: number;
}

/** An establishment's initial in its colour. */
export function SchoolSquare({ letter, color, size }: SchoolSquareProps) {
  // The letter is hidden from assistive technology, so it cannot stand alone for the
  // establishment's name.
  return (
    <Square
      aria-hidden
      sx={{
        width: size,
        height: size,
        backgroundColor: pfill(color),
        color: '#FFFFFF',
        fontSize: (18 * size) / 40,
        fontWeight: 800,
        lineHeight: 1,
      }}
    >
      {letter}
    </Square>
  );
}

/** A school building, drawn in lines. */
export function SchoolIcon({ size, color }: { size: number; color: string }) {
  // Everything is drawn on a grid of 24, so the lines grow with the size: a stroke of 2 is 4 px
  // wide at size 48.
  return (
    <svg
      aria-hidden
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <path d="M14 22V18A2 2 0 0 0 10 18V22" />
      <path d="M18 10L22 12V20A2 2 0 0 1 20 22H4A2 2 0 0 1 2 20V12L6 10" />
      <path d="M18 5V22M6 5V22M4 6L12 2L20 6" />
      <circle cx={12} cy={9} r={2} />
    </svg>
  );
}
