/*
 * Lists pieces of advice for a pupil. The newest report card found in the summary goes to
 * studentAdvice, which also accepts null, so the card is drawn even before any summary or report
 * card exists.
 */
import Insights from '@mui/icons-material/Insights';
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { lastReported } from '../../../../core/rules/grades';
import type { ChildSummary } from '../../../../core/server/endpoints/grades';
import { CardHeader } from '../../../kit/headings';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { studentAdvice } from './student_advice';

/** What the last report card advises, and what always helps. */
export const AdviceCard = memo(({ summary }: { summary: ChildSummary | null }) => {
  // The text of each piece of advice is its React key, so no two may read the same. As the
  // component is memoised, it is drawn again for a new summary object, not for one changed in
  // place.
  return (
    <Card data-testid="notes-advice">
      <CardHeader>
        <Insights />
        <h2>Conseils pour progresser</h2>
        <Lightbulb sx={{ color: StatusColors.surveillerFg }} />
      </CardHeader>
      <ul>
        {studentAdvice(lastReported(summary)?.bulletin ?? null).map(({ color, text }) => (
          <li key={text}>
            <i style={{ backgroundColor: color }} />
            {text}
          </li>
        ))}
      </ul>
    </Card>
  );
});

/**
 * The dot is 10 high beside lines of 14 × 1.4 = 19.6, so a top margin of 0.3em, about 4, sets it
 * near the middle of the first line.
 */
const Card = styled('section')({
  padding: 16,
  borderRadius: 16,
  backgroundColor: StatusColors.infoBg,
  color: StatusColors.infoFg,
  '& > ul': { display: 'grid', gap: 10, margin: 0, padding: 0, listStyle: 'none' },
  '& li': {
    display: 'flex',
    gap: 10,
    color: PK.ink,
    fontSize: 14,
    lineHeight: 1.4,
    overflowWrap: 'anywhere',
  },
  '& li > i': { flex: 'none', width: 10, height: 10, marginTop: '0.3em', borderRadius: '50%' },
});
