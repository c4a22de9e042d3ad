/*
 * Shows one tip from the shared list, chosen by the date in day.now, so it stays the same however
 * often the card is drawn that day.
 */
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import { styled } from '@mui/material/styles';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import type { PupilDay } from './pupil_day';
import { ofDay, tips } from './texts_of_day';

export function TipCard({ day }: { day: PupilDay }) {
  // The no-break spaces keep each French quotation mark on the same line as the word beside it.
  return (
    <Card data-testid="student-tip">
      <Lightbulb />
      <div>
        <h2>Conseil du jour</h2>
        <p>{`«\u00A0${ofDay(tips, day.now)}\u00A0»`}</p>
      </div>
    </Card>
  );
}

const Card = styled('section')({
  display: 'flex',
  gap: 12,
  padding: 16,
  borderRadius: 16,
  backgroundColor: StatusColors.surveillerBg,
  '& > svg': { flex: 'none', color: StatusColors.surveillerFg },
  '& h2': { margin: 0, color: PK.ink, fontSize: 16, fontWeight: 800 },
  '& p': { margin: '4px 0 0', color: PK.body, lineHeight: 1.4 },
});
