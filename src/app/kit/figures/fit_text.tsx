import { styled } from '@mui/material/styles';

const LENGTH = { syntax: '"<length>"', inherits: 'true', initialValue: '0px' };

const Place = styled('span')({
  display: 'block',
  containerType: 'inline-size',
  lineHeight: 1.2,
  '--zero': '1ch',
  '--em': '1em',
  // Both in pixels: browsers of 2023 compare the bare numbers, whatever their units.
  '@property --zero': LENGTH,
  '@property --em': LENGTH,
});

/** How wide a bold character is, on average, next to a digit. */
const CHARACTER = 1.08;

/** A digit's part of the font size: more where people enlarge texts, which `em` alone doesn't tell. */
const DIGIT = 'tan(atan2(var(--zero), var(--em)))';

const Line = styled('span')({
  whiteSpace: 'nowrap',
  // Browsers of 2022 can't measure a digit: there it is taken for one of the usual letters.
  '--digit': '0.58',
  '@supports (opacity: tan(atan2(1px, 1px)))': { '--digit': DIGIT },
});

/** One line of bold text, made smaller where the place is too narrow for it. */
export function FitText({ text, size }: { text: string; size: number }) {
  const digits = (CHARACTER * Math.max(1, text.length)).toFixed(1);
  return (
    <Place>
      <Line sx={{ fontSize: `min(${size}px, 100cqw / (${digits} * var(--digit)))` }}>{text}</Line>
    </Place>
  );
}
