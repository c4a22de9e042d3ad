/*
 * Renders the grade of one defence from its view, choosing between a failed read, a notice that
 * the grade is still to come, and the grade itself with its scale, mention and minutes number. The
 * numeric reading of the grade decides, so a missing one leads to the first two branches. A grade
 * that is shown comes with a notice that it is provisional.
 */
import HourglassEmpty from '@mui/icons-material/HourglassEmpty';
import { styled } from '@mui/material/styles';
import { numberOrNull } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { acadNote, num } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { AcadInfo, Nothing } from '../../../kit/notices';
import { PK } from '../../../theme/palette';
import type { MyDefenseView } from './defense_views';

/** The grade of a defence, once its minutes are signed. */
export function GradeOfDefense({ view }: { view: MyDefenseView }) {
  const { id, minutes, pairRef, planned, problem } = view;
  const scale = numberOrNull(minutes?.scale);
  // Compared with null rather than tested for truth, so that a grade of 0 would still be shown as
  // a grade.
  if (numberOrNull(minutes?.grade) === null) {
    // The grade of who defended alone stands in the answer that failed.
    if (problem && !pairRef && planned.status === 'PV_SIGNE') return <Unavailable problem={problem} />;
    return (
      <Nothing>
        Votre note sera affichée ici après la signature du procès-verbal par le président du jury.
      </Nothing>
    );
  }
  return (
    <>
      <Result>
        <strong data-testid={`defense-grade-value-${id}`}>
          {acadNote(minutes?.grade)}
          {scale !== null && <small>{` / ${num(scale)}`}</small>}
        </strong>
        {minutes?.mention != null && <div>{`Mention : ${ds(minutes.mention)}`}</div>}
        {minutes?.number != null && <div>{`Procès-verbal ${ds(minutes.number)}`}</div>}
      </Result>
      <AcadInfo icon={HourglassEmpty} data-testid={`defense-provisoire-${id}`}>
        Note provisoire : elle devient définitive après la délibération du jury de semestre.
      </AcadInfo>
    </>
  );
}

/**
 * The grade is a direct child, while the scale sits inside it, hence the looser selector for the
 * small text.
 */
const Result = styled('div')({
  marginBottom: 12,
  color: PK.ink,
  '& > strong': { display: 'block', fontSize: 30, fontWeight: 800 },
  '& small': { color: PK.muted, fontSize: 16 },
});
