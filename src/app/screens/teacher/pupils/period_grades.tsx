/*
 * Shows one period of a pupil's record: its title, then for each subject the average and the
 * evaluations behind it, and last the general average if there is one. The averages are displayed
 * as received and not worked out from the evaluations listed.
 */
import { styled } from '@mui/material/styles';
import type { EvaluationRecord, SubjectRecord } from '../../../../core/server/endpoints/taught_pupils';
import { numberOrNull, objects, text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { PK } from '../../../theme/palette';
import { evaluationLine, type FilledPeriod, figure } from './record_texts';

/** What a pupil got in one period. */
export function PeriodGrades({ period }: { period: FilledPeriod }) {
  const { ordinal, name, closed, subjects, general } = period;
  // The test ids combine the subject code with the ordinal, as in "moyenne-FRA-2", because the
  // same subject comes back in several periods on one page.
  return (
    <Period data-testid={`periode-${ds(ordinal)}`}>
      <h3>{`${text(name)}${closed === true ? ' · clôturée' : ''}`}</h3>
      {subjects.map((subject) => (
        <section key={text(subject.code)}>
          <p data-testid={`moyenne-${text(subject.code)}-${ds(ordinal)}`}>
            <Average subject={subject} />
          </p>
          <ul>
            {objects<EvaluationRecord>(subject.evaluations).map((evaluation, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: evaluations come without identifier, and keep no state.
              <li key={place}>{evaluationLine(evaluation)}</li>
            ))}
          </ul>
        </section>
      ))}
      {general && <b>{`Moyenne générale : ${figure(general.average)}`}</b>}
    </Period>
  );
}

/**
 * Rendered inside a paragraph, so it must keep to inline elements.
 */
function Average({ subject: { name, average, averageReason, averageStatus } }: { subject: SubjectRecord }) {
  // Compared with null and not merely tested for truth, so that an average of 0 still counts as
  // known. Without a number, the reason given by the server takes its place, or "non calculée" if
  // there is none. The "provisoire" mark depends on this too, so it never stands beside a reason.
  const known = numberOrNull(average) !== null;
  return (
    <>
      <b>{`${text(name)} · moyenne : `}</b>
      {known ? <strong>{figure(average)}</strong> : text(averageReason) || 'non calculée'}
      {known && averageStatus === 'PROVISOIRE' && <small> (provisoire)</small>}
    </>
  );
}

/**
 * The "section + b" rule reaches only the general average, which is the bold text right after the
 * last subject; the bold subject names sit deeper and stay inline.
 */
const Period = styled(Panel)({
  color: PK.ink,
  overflowWrap: 'anywhere',
  '& h3': { margin: 0, fontSize: 15.5, fontWeight: 800 },
  '& p': { margin: '10px 0 4px' },
  '& strong': { fontWeight: 800 },
  '& small': { color: PK.muted, fontSize: 12 },
  '& ul': { margin: 0, padding: '0 0 0 12px', listStyle: 'none' },
  '& section + b': { display: 'block', marginTop: 10 },
  '& li': { padding: '2px 0', color: PK.body, fontSize: 13 },
});
