/*
 * Draws a grade as a tag, its text and its colour both worked out from that one grade.
 */
import { markRatio } from '../../../../core/rules/grades';
import type { Grade } from '../../../../core/server/endpoints/grades';
import { gradeText } from '../../../format/grades';
import { Tag } from '../../../kit/marks';

/** A grade, in the colour of how good it is. */
export function GradePill({ grade }: { grade: Grade }) {
  return <Tag label={gradeText(grade)} kind={kindOf(markRatio(grade))} />;
}

/**
 * A limit belongs to the better side: 0.75 is a success and 0.5 an info.
 */
function kindOf(ratio: number | null): string {
  if (ratio === null) return '';
  if (ratio >= 0.75) return 'success';
  return ratio >= 0.5 ? 'info' : 'warning';
}
