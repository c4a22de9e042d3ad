/*
 * Shows the appreciation found on the last report card that `lastReported` picks from the summary,
 * with its author and date. A problem, a text and the absence of one are told apart, in that
 * order, so a failed reading is never presented as a missing appreciation.
 */
import RateReview from '@mui/icons-material/RateReviewOutlined';
import ThumbUp from '@mui/icons-material/ThumbUpOutlined';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { lastReported } from '../../../../core/rules/grades';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { dateFr } from '../../../format/dates';
import { Card2 } from '../../../kit/cards';
import { Nothing } from '../../../kit/notices';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import type { KnownSummary } from '../family_grades';

/** What the main teacher writes on the last report card. */
export const AppreciationCard = memo(({ summary, problem }: KnownSummary) => {
  // There may be no such period, or one without a `bulletin`: the empty object then leaves all
  // three fields undefined, and the card says that nothing is published.
  const { mainAppreciation, mainTeacher, publishedAt } = lastReported(summary)?.bulletin ?? {};
  // Without the teacher's name, the line under the words falls back to "Professeur principal".
  return (
    <Card2 icon={RateReview} title="Appréciations des enseignants">
      {problem ? (
        <Unavailable problem={problem} />
      ) : text(mainAppreciation) ? (
        <Words>
          <ThumbUp />
          <div>
            {text(mainAppreciation)}
            <small>{`${text(mainTeacher) || 'Professeur principal'} - ${dateFr(text(publishedAt))}`}</small>
          </div>
        </Words>
      ) : (
        <Nothing>Aucune appréciation publiée pour le moment.</Nothing>
      )}
    </Card2>
  );
});

/**
 * The icon keeps its size while the words take what is left; `minWidth: 0` lets a long unbroken
 * word wrap instead of widening the card.
 */
const Words = styled('div')({
  display: 'flex',
  alignItems: 'flex-start',
  gap: 10,
  padding: 12,
  borderRadius: 12,
  backgroundColor: StatusColors.confirmeBg,
  color: PK.ink,
  lineHeight: 1.45,
  '& > svg': { flex: 'none', color: StatusColors.confirmeFg },
  '& > div': { minWidth: 0, overflowWrap: 'anywhere' },
  '& small': { display: 'block', marginTop: 4, color: PK.body, fontSize: 12.5 },
});
