import { styled } from '@mui/material/styles';
import { markOf } from '../../../../core/rules/grades';
import type { Grade } from '../../../../core/server/endpoints/grades';
import { numberOrNull } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { gradeText } from '../../../format/grades';
import { PK } from '../../../theme/palette';
import { gradeColor } from './grade_tones';

interface GradeMarkProps {
  grade: Grade;
  /** In place of the one of how good it is. */
  color?: string;
}

/** A mark on its scale, or why there is none. */
export function GradeMark({ grade, color = gradeColor(grade) }: GradeMarkProps) {
  if (grade.kind !== 'NOTE') return <Words>{gradeText(grade)}</Words>;
  return (
    <Mark>
      <b style={{ color }}>{num(markOf(grade))}</b>
      {` /${num(numberOrNull(grade.maxScore))}`}
    </Mark>
  );
}

const Words = styled('b')({ color: PK.ink, fontSize: '0.9em' });

const Mark = styled('span')({
  color: PK.muted,
  fontSize: '0.8em',
  whiteSpace: 'nowrap',
  '& > b': { fontSize: '1.25em', fontWeight: 800 },
});
