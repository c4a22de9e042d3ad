import { markRatio } from '../../../../core/rules/grades';
import type { Grade } from '../../../../core/server/endpoints/grades';
import { inkc, tonec } from '../../../theme/palette';
import { calloutTones, StatusColors, type Tone } from '../../../theme/status_colors';

const BLUE = tonec('#2563EB');

/** The colour of a mark, by the part of its scale that it reaches. */
export function gradeColor(grade: Grade): string {
  const ratio = markRatio(grade);
  if (ratio === null) return tonec('#6B7280');
  if (ratio >= 0.75) return StatusColors.confirmeFg;
  return ratio >= 0.6 ? BLUE : StatusColors.surveillerFg;
}

/** Of an average out of 20. */
export function averageTone(average: number | null): Tone {
  if (average === null) return { background: tonec('#F1F3F6'), foreground: inkc('#6B7280') };
  if (average >= 15) return calloutTones.confirme;
  return average >= 12 ? { background: StatusColors.infoBg, foreground: BLUE } : calloutTones.surveiller;
}
