/*
 * Sets one text under a fixed heading, beside an icon, in a box with its own colours. It keeps no
 * state and does not test the text, so an empty one would still leave the heading standing.
 */
import Place from '@mui/icons-material/PlaceOutlined';
import { styled } from '@mui/material/styles';
import { fgc, fillc, linec } from '../../theme/palette';

/** What a mission has to do with the student's own days. */
export function RealLife({ text }: { text: string }) {
  return (
    <Box data-testid="vie-vraie-vie">
      <Place />
      <div>
        <b>Dans la vraie vie</b>
        <span>{text}</span>
      </div>
    </Box>
  );
}

const Box = styled('div')({
  display: 'flex',
  gap: 10,
  padding: 14,
  border: `1px solid ${linec('#C5DAF3')}`,
  borderRadius: 18,
  backgroundColor: fillc('#EAF3FD'),
  color: fgc('#2A4670'),
  '& > svg': { flex: 'none', color: fgc('#2563A8') },
  '& b': { display: 'block', marginBottom: 2, color: fgc('#1B2D4F'), fontWeight: 800 },
});
