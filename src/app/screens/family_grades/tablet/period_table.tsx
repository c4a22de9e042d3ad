/*
 * Sets out the grades of the current period as a table, grouped by subject, with the class mean of
 * each evaluation in the last column. The grades come from the child and the means from the
 * summary, and they meet through the id of the grade. Each subject becomes a `tbody` of its own,
 * and the list shows or holds back whole subjects, never half of one. A line under the table tells
 * why class means may be lacking.
 */
import TableChart from '@mui/icons-material/TableChartOutlined';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { ChildGrades, Grade } from '../../../../core/server/endpoints/grades';
import { type JsonObject, numberOrNull, object, objects, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { onlySpoken } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import { LongList } from '../../../kit/long_list';
import { Nothing } from '../../../kit/notices';
import { bySubject, type SubjectGrades } from '../../../shared/grades/by_subject';
import { subjectLook } from '../../../shared/subject_look';
import { PK } from '../../../theme/palette';
import type { KnownSummary } from '../family_grades';
import { GradePill } from './grade_pill';
import { currentPeriod } from './summary';

/** In these proportions. */
const columns = [
  ['Matière', 4],
  ['Évaluations', 4],
  ['Date', 2],
  ['Note', 3],
  ['Coef.', 1],
  ['Moy. classe', 2],
] as const;
/**
 * The shares add up to 16, so "Matière" gets 4 / 16 = 25 % of the width and "Coef." 6.25 %. A
 * column added above changes all the widths by itself.
 */
const WIDTH = columns.reduce((sum, [, share]) => sum + share, 0);

/** The grades of the current period beside the means of the class. A row a grade keeps its columns level. */
export const PeriodTable = memo(({ child, summary, problem }: KnownSummary & { child: ChildGrades }) => {
  // Undefined when the summary is missing or has no periods; the lines below must all bear that.
  const period = currentPeriod(summary);
  // Without a known period the grades are all kept, so a missing summary doesn't empty the table.
  // Ids are compared as text, so that 2 and "2" are the same period.
  const grades = objects<Grade>(child.grades).filter(
    ({ periodId }) => !period || ds(periodId) === ds(period.id),
  );
  // An object even without a period, so that the lookup by grade id finds nothing instead of
  // throwing.
  const means = object(period?.evaluationMeans);
  // The note under the table goes away only when `classStats` is exactly true. Without a period it
  // therefore shows too, and `problem` decides whether the means are called unavailable or
  // unpublished.
  return (
    <Card2 icon={TableChart} title="Détail des notes">
      {grades.length === 0 ? (
        <Nothing>
          Aucune note validée pour la période en cours. Les notes apparaissent ici dès leur validation par
          l’établissement.
        </Nothing>
      ) : (
        <>
          <Place>
            <Table>
              <colgroup>
                {columns.map(([title, share]) => (
                  <col key={title} style={{ width: `${(share / WIDTH) * 100}%` }} />
                ))}
              </colgroup>
              <thead>
                <tr>
                  {columns.map(([title]) => (
                    <th key={title}>{title}</th>
                  ))}
                </tr>
              </thead>
              <LongList of={text(child.studentId)} items={bySubject(grades)} first={4}>
                {(own) => <SubjectRows key={own.subject} {...own} means={means} />}
              </LongList>
            </Table>
          </Place>
          {period?.classStats !== true && (
            <Small>
              {problem
                ? 'Moyennes de classe indisponibles pour le moment.'
                : 'Moyennes de classe non publiées par l’établissement.'}
            </Small>
          )}
        </>
      )}
    </Card2>
  );
});

/**
 * The subject cell spans the rows of its `tbody`, so only the first row holds it: with three
 * grades the first row has six cells and the two others five. Those later rows repeat the subject
 * for screen readers, ahead of the evaluation's title.
 */
function SubjectRows({ subject, grades, means }: SubjectGrades & { means: JsonObject }) {
  return (
    <tbody>
      {grades.map((grade, place) => (
        <tr key={ds(grade.id) || place}>
          {place === 0 && (
            <th scope="rowgroup" rowSpan={grades.length}>
              <Subject>
                <IconTile {...subjectLook(subject)} size={26} />
                {subject}
              </Subject>
            </th>
          )}
          <td>
            {place > 0 && subject && <Spoken>{`${subject} - `}</Spoken>}
            {text(grade.title)}
          </td>
          <td>{dateFr(text(grade.heldOn))}</td>
          <td>
            <GradePill grade={grade} />
          </td>
          <td>{num(numberOrNull(grade.coefficient))}</td>
          <td>{num(numberOrNull(means[ds(grade.id)]))}</td>
        </tr>
      ))}
    </tbody>
  );
}

/**
 * Takes the sideways scrolling on itself, so that a table wider than the card doesn't push the
 * page wider.
 */
const Place = styled('div')({ position: 'relative', overflowX: 'auto' });

/** The subject stands beside the first of its rows alone. */
const Spoken = styled('span')(onlySpoken);

/**
 * The fixed layout takes the widths from the `col` elements and not from the contents, which keeps
 * the columns in place when more subjects are unfolded. At the least width of 84ch the date
 * column, 2 shares of 16, has 10.5ch, padding included.
 */
const Table = styled('table')({
  tableLayout: 'fixed',
  width: '100%',
  // Room for a date, however large the letters; a narrower card scrolls it sideways.
  minWidth: '84ch',
  borderCollapse: 'collapse',
  color: PK.ink,
  fontSize: 13,
  '& th, & td': { padding: '5px 6px 5px 0', overflowWrap: 'break-word', textAlign: 'left' },
  '& th:last-child, & td:last-child': { paddingRight: 0, textAlign: 'right' },
  '& thead th': { color: PK.muted, fontSize: 12, fontWeight: 600 },
  '& tbody': { borderTop: `1px solid ${PK.lineSoft}` },
  '& tbody th': { fontSize: 14, fontWeight: 700, verticalAlign: 'top' },
});

/**
 * `anywhere` also lowers the least width of the text, so a long subject name breaks beside its
 * icon; with `break-word` the flex item would keep the width of its longest word.
 */
const Subject = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  overflowWrap: 'anywhere',
});

const Small = styled('p')({ margin: '10px 0 0', color: PK.muted, fontSize: 12.5 });
