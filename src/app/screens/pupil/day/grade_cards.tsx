/*
 * Shows the pupil's latest grades in one of two forms, tiles with a trend or rows with the
 * evaluation. Both pick their grades with latestGrades and sit in the same card, Grades, which
 * handles a failed or empty answer for them. Touching a grade, or the link of the card, opens the
 * page « notes ».
 */
import BarChart from '@mui/icons-material/BarChart';
import TrendingDown from '@mui/icons-material/TrendingDown';
import TrendingUp from '@mui/icons-material/TrendingUp';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { evaluationType } from '../../../../core/rules/grades';
import type { Grade } from '../../../../core/server/endpoints/grades';
import { objects, text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { drawnText, oneLine } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import { cutRow, ListRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';
import { subjectLook } from '../../../shared/subject_look';
import { shortSubject } from '../../../shared/timetable/lessons';
import { inkc, PK, PRIMARY } from '../../../theme/palette';
import { GradeMark } from '../grades/grade_mark';
import { gradeTrend, latestGrades } from './latest_grades';
import type { PupilDay } from './pupil_day';
import { AMBER, GREEN } from './tones';

/** The three latest grades, each with its trend. */
export function GradeTiles({ day, big = false }: { day: PupilDay; big?: boolean }) {
  // The trend is worked out against all the grades, not just those on the tiles.
  const all = objects<Grade>(day.grades.answer?.grades);
  // A grade without an id takes its place in the list as key. The big flag becomes undefined when
  // it is off, because React would write false as an attribute and the style for data-big would
  // still match.
  return (
    <Grades day={day}>
      <Tiles>
        {latestGrades(day.grades.answer).map((grade, place) => (
          <Tile key={ds(grade.id) || place} data-big={big || undefined} onClick={() => day.open('notes')}>
            <span>
              <b>{shortSubject(text(grade.subjectName))}</b>
              <Trend of={gradeTrend(grade, all)} />
            </span>
            <Value>
              <GradeMark grade={grade} color={big ? undefined : inkc(PRIMARY)} />
            </Value>
          </Tile>
        ))}
      </Tiles>
    </Grades>
  );
}

/** The four latest grades, each with its evaluation. */
export function GradeList({ day }: { day: PupilDay }) {
  // Asks for four, where the tiles keep the default number. A grade without a title shows the type
  // of its evaluation instead.
  return (
    <Grades day={day}>
      {latestGrades(day.grades.answer, 4).map((grade, place) => (
        <GradeRow
          key={ds(grade.id) || place}
          start={<IconTile {...subjectLook(text(grade.subjectName))} size={38} />}
          title={text(grade.subjectName)}
          text={joined(text(grade.title) || evaluationType(grade.type), dateFr(text(grade.heldOn)))}
          end={<GradeMark grade={grade} />}
          onClick={() => day.open('notes')}
        />
      ))}
    </Grades>
  );
}

/**
 * The children are drawn in any case, so grades still held in the answer appear under the notice
 * of a problem.
 */
function Grades({ day, children }: { day: PupilDay; children: ReactNode }) {
  // The sentence about no grades waits for an answer without a problem; otherwise a failed reading
  // would pass for an empty term.
  const { answer, problem } = day.grades;
  return (
    <Card2
      icon={BarChart}
      plainIcon
      title="Mes dernières notes"
      trailing={<SeeAll onTap={() => day.open('notes')} />}
      data-testid="student-notes"
    >
      {problem && <Unavailable problem={problem} />}
      {!problem && objects(answer?.grades).length === 0 && (
        <Nothing>Pas encore de note validée ce trimestre.</Nothing>
      )}
      {children}
    </Card2>
  );
}

/**
 * Null means that there is no trend to tell, and leaves the tile without an arrow. The titles give
 * the arrows a meaning for those who can't see them.
 */
function Trend({ of }: { of: 1 | -1 | null }) {
  if (of === null) return null;
  return of > 0 ? (
    <TrendingUp titleAccess="en hausse" sx={{ color: GREEN }} />
  ) : (
    <TrendingDown titleAccess="en baisse" sx={{ color: AMBER }} />
  );
}

/**
 * One column for each tile, all of the same width: two grades take a half each, three a third. The
 * minimum of 0 lets a long subject be cut instead of widening its column.
 */
const Tiles = styled('div')({
  display: 'grid',
  gridAutoFlow: 'column',
  gridAutoColumns: 'minmax(0, 1fr)',
  gap: 8,
});

/**
 * The first span holds the subject and the trend, the second the mark. The mark is sized by the
 * width of its own box: in a big tile 24px from 120px of width, and 16px at 80px, since 20cqw is a
 * fifth of that width.
 */
const Tile = styled(ButtonBase)({
  flexDirection: 'column',
  alignItems: 'stretch',
  justifyContent: 'space-between',
  gap: 4,
  minHeight: 68,
  padding: 8,
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  textAlign: 'left',
  '& > span:first-of-type': { display: 'flex', alignItems: 'center', gap: 4 },
  '& > span:first-of-type > b': { ...oneLine, flex: 1, color: PK.body, fontSize: 12.5, fontWeight: 700 },
  '& svg': { fontSize: 18 },
  '&[data-big]': { minHeight: 92 },
  // Once touched, a button ends with the trace of the touch.
  '&[data-big] > span:nth-of-type(2) > span': { fontSize: 'min(24px, 20cqw)' },
});

/** Made smaller where the tile is too narrow for it. */
const Value = styled('span')({
  ...drawnText,
  containerType: 'inline-size',
  '& > *': { fontSize: 'min(17px, 20cqw)' },
  '& > b': { display: 'block', fontSize: 'min(12.5px, 15cqw)', lineHeight: 1.25 },
});

/**
 * The mark gets at most 45% of the row, so a long one can't push out the title. Bold text is cut
 * to one line in the row, but stays inline within the mark.
 */
const GradeRow = styled(ListRow)({
  ...cutRow,
  borderTop: `1px solid ${PK.lineSoft}`,
  '& b': { ...oneLine, fontSize: 14.5 },
  '& > [data-end]': { maxWidth: '45%', '& b': { display: 'inline' } },
});
