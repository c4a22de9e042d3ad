/*
 * Draws the card of one subject: its icon, its name above its grades, and its average in a tinted
 * box. The caller's wide flag decides where dates and coefficients go: with each grade, or
 * gathered on one line under the list. Row is also a size container, so the styles inside it
 * answer to the width of the card and not to that of the window.
 */
import { styled } from '@mui/material/styles';
import type { Grade } from '../../../../core/server/endpoints/grades';
import { numberOrNull, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { oneLine, wholeWords } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import type { SubjectGrades } from '../../../shared/grades/by_subject';
import { subjectLook } from '../../../shared/subject_look';
import { PK } from '../../../theme/palette';
import { GradeMark } from './grade_mark';
import { averageTone } from './grade_tones';

interface SubjectCardProps extends SubjectGrades {
  /** Of the report card; null while there is none. */
  average: number | null;
  wide: boolean;
}

/** The grades of one subject, beside its average. */
export function SubjectCard({ subject, grades, average, wide }: SubjectCardProps) {
  // A false flag is passed as undefined because React would write data-wide with the text false,
  // and the selector in Row matches the attribute whatever its value. A grade whose id gives no
  // text is keyed by its place in the list.
  return (
    <Card2 padding="12px">
      <Row data-wide={wide || undefined}>
        <IconTile {...subjectLook(subject)} size={wide ? 52 : 40} />
        <div>
          <b>{subject}</b>
          <Grades>
            {grades.map((grade, place) => (
              <li key={ds(grade.id) || place}>
                <span>{text(grade.title)}</span>
                {wide && <small>{dateAndWeight(grade)}</small>}
                <GradeMark grade={grade} />
              </li>
            ))}
          </Grades>
          {!wide && <Dates>{grades.map(dateAndWeight).join('  ·  ')}</Dates>}
        </div>
        <Average subject={subject} average={average} />
      </Row>
    </Card2>
  );
}

const dateAndWeight = ({ heldOn, coefficient }: Grade) =>
  `${dateFr(text(heldOn))} · coef. ${num(numberOrNull(coefficient))}`;

function Average({ subject, average }: Pick<SubjectCardProps, 'subject' | 'average'>) {
  // averageTone receives null too, so it has to return colours for a subject without an average.
  // The test below is for null and not for falsiness, so an average of 0 is shown as a mark.
  const { background, foreground } = averageTone(average);
  return (
    <Box data-testid={`avg-${subject}`} style={{ color: foreground, backgroundColor: background }}>
      <small>Moyenne</small>
      {average === null ? <b>Au bulletin</b> : <b>{`${num(average)} /20`}</b>}
    </Box>
  );
}

/**
 * The selectors go by position among the child divs, so adding or moving one changes what they
 * style. Inline-size containment keeps long titles and dates from widening the middle column; the
 * name alone counts. In the wide layout, a row 400px across gives 30cqw = 120px for the average,
 * within its bounds of 92 and 128.
 */
const Row = styled('div')({
  display: 'flex',
  // The average goes below a subject whose name it would cut.
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  containerType: 'inline-size',
  '& > div:first-of-type': { ...wholeWords, minWidth: '7.5em' },
  '& > div:first-of-type > b': { color: PK.ink, fontSize: 15, fontWeight: 800 },
  '& > div:first-of-type > :not(b)': { contain: 'inline-size' },
  '& > div:last-of-type': { width: 92, marginLeft: 'auto' },
  '&[data-wide]': { gap: 14, '& > div:last-of-type': { width: 'clamp(92px, 30cqw, 128px)' } },
});

/**
 * In a narrow card, order 1 and the full width push the date onto a line of its own, after the
 * mark. From 560px of container width it returns to its place between title and mark.
 */
const Grades = styled('ul')({
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > li': { display: 'flex', flexWrap: 'wrap', alignItems: 'baseline', gap: '0 10px', paddingTop: 4 },
  '& span:first-of-type': { ...oneLine, flex: '1 1 4em', color: PK.body, fontSize: 14 },
  '& small': { order: 1, width: '100%', color: PK.muted, fontSize: 12.5 },
  '@container (min-width: 560px)': { '& small': { order: 0, width: 'auto' } },
});

/**
 * The value pre keeps the double spaces around the dots that separate the dates. It stands after
 * oneLine so that it wins over a whiteSpace set there.
 */
const Dates = styled('small')({
  ...oneLine,
  display: 'block',
  marginTop: 4,
  color: PK.muted,
  fontSize: 12,
  whiteSpace: 'pre',
});

/**
 * The minimum outranks the width that Row sets, so a long word widens the box instead of spilling
 * out.
 */
const Box = styled('div')({
  flex: 'none',
  boxSizing: 'border-box',
  minWidth: 'min-content',
  padding: '8px 4px',
  borderRadius: 12,
  textAlign: 'center',
  '& > small': { display: 'block', fontSize: 12 },
  '& > b': { fontSize: 14, fontWeight: 800 },
});
