import { styled } from '@mui/material/styles';
import { drawnText } from '../cut_text';

const Place = styled('span')({ display: 'block', containerType: 'inline-size', lineHeight: 1.2 });
const Line = styled('span')({ ...drawnText, whiteSpace: 'nowrap' });

/** How wide a bold character is, on average, for a font size of 1. */
const CHARACTER = 0.62;

/** One line of bold text, made smaller where the place is too narrow for it. */
export function FitText({ text, size }: { text: string; size: number }) {
  const widest = 100 / (CHARACTER * Math.max(1, text.length));
  return (
    <Place>
      <Line sx={{ fontSize: `min(${size}px, ${widest.toFixed(1)}cqw)` }}>{text}</Line>
    </Place>
  );
}
