/*
 * Shows, for each subject of the last report card, its average, that of the class and the
 * teacher's appreciation. The card picks the report card out of the summary once, then draws a
 * problem, a waiting text or the rows from it. With neither a problem nor a report card, the
 * waiting text stands alone.
 */
import BarChart from '@mui/icons-material/BarChart';
import { styled } from '@mui/material/styles';
import { lastReported } from '../../../../core/rules/grades';
import type { SubjectResult } from '../../../../core/server/endpoints/grades';
import { numberOrNull, objects, text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { num } from '../../../format/amounts';
import { Card2 } from '../../../kit/cards';
import { FactRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';
import { PK } from '../../../theme/palette';
import type { KnownSummary } from '../family_grades';

/** What the last report card says of each subject. */
export function AveragesCard({ summary, problem }: KnownSummary) {
  // Undefined without a summary as well as without a report card, so both cases end in the same
  // waiting text below.
  const reportCard = lastReported(summary)?.bulletin;
  return (
    <Card2 icon={BarChart} title="Moyennes du dernier bulletin">
      {problem && <Unavailable problem={problem} />}
      {!problem && !reportCard && (
        <Nothing>Les moyennes figurent ici dès la publication d’un bulletin par l’établissement.</Nothing>
      )}
      {objects<SubjectResult>(reportCard?.subjects).map(({ name, appreciation, ...averages }) => (
        <FactRow
          key={text(name)}
          title={text(name)}
          text={text(appreciation)}
          end={<Average>{averageText(averages)}</Average>}
        />
      ))}
    </Card2>
  );
}

/**
 * An average of 12 in a class at 11 reads "12 / 20  (classe 11)". Without a class average the
 * bracket is dropped whole.
 */
function averageText({ average, classAverage }: SubjectResult): string {
  const own = `${num(numberOrNull(average))} / 20`;
  const ofClass = numberOrNull(classAverage);
  return ofClass === null ? own : `${own}  (classe ${num(ofClass)})`;
}

/**
 * `pre-wrap` keeps the two spaces that `averageText` puts before the bracket; HTML would otherwise
 * fold them into one.
 */
const Average = styled('b')({ color: PK.ink, whiteSpace: 'pre-wrap' });
