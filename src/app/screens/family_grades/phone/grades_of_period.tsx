/*
 * Lists the validated grades of one child for one period, as a card for each subject. It holds no
 * state: the chosen periods and the folded subjects come in as props, and a touch sends a new
 * value up through `onView`, which comes back with the next render. Between the heading and the
 * help row, it also says when a period has no grades.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import Star from '@mui/icons-material/Star';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { childName } from '../../../../core/rules/children';
import type { Grade, GradingPeriod } from '../../../../core/server/endpoints/grades';
import { objects, text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { ListRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { Callout, Nothing } from '../../../kit/notices';
import { Segments } from '../../../kit/segments';
import { bySubject } from '../../../shared/grades/by_subject';
import { shownPeriod } from '../../../shared/grades/shown_period';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import type { FamilyGrades } from '../family_grades';
import type { GradesView, LayoutProps } from '../view';
import { WithheldNotice } from '../withheld_notice';
import { SubjectCard } from './subject_card';

/**
 * The parts of `view` come in one by one rather than as a whole: the memo compares each prop, so a
 * change to another part of the view doesn't draw this long list again.
 */
type GradesOfPeriodProps = Pick<LayoutProps, 'child' | 'onView' | 'onHelp'> &
  Pick<FamilyGrades, 'withoutRight'> &
  Pick<GradesView, 'periods' | 'folded'>;

/** The validated grades of a child, one period at a time. */
export const GradesOfPeriod = memo((props: GradesOfPeriodProps) => {
  const { child, withoutRight, periods: chosen, folded, onView, onHelp } = props;
  // Taken from the `child` received, which on the phone can lag a moment behind the one just
  // chosen. The period is looked up and stored under this same key, so it always belongs to the
  // child on show.
  const studentId = text(child.studentId);
  const periods = objects<GradingPeriod>(child.periods);
  // Until the parent picks a period for this child, the second argument is undefined and
  // `shownPeriod` settles which one is shown.
  const period = shownPeriod(child, chosen[studentId]);
  // The comparison is strict, so the period of a grade goes through `ds` just as the values of the
  // segments do.
  const subjects = bySubject(objects<Grade>(child.grades).filter(({ periodId }) => ds(periodId) === period));
  // Subjects are remembered by name, whatever the child or the period. With ["Anglais"] folded,
  // touching "Anglais" gives [] and touching "Mathématiques" gives ["Anglais", "Mathématiques"]. A
  // new array is made each time: changing the old one in place would go unnoticed by the memo.
  const fold = (subject: string) => {
    const others = folded.filter((one) => one !== subject);
    onView({ folded: folded.includes(subject) ? others : [...others, subject] });
  };
  // The choice of period appears from two periods up. The cards use the subject as their key, so
  // `bySubject` must give each subject once.
  return (
    <>
      <Heading>
        <Star />
        {`Notes validées - ${childName(child)}`}
      </Heading>
      {periods.length > 1 && (
        <Periods>
          <Segments
            name="Période"
            items={periods.map(({ id, name }) => ({ value: ds(id), label: text(name) }))}
            selected={period}
            // The shown one isn't a choice: it gives way to the next period once that has grades.
            onSelect={(id) => id !== period && onView({ periods: { ...chosen, [studentId]: id } })}
          />
        </Periods>
      )}
      {subjects.length === 0 && (
        <Panel>
          <Nothing>Aucune note validée pour cette période.</Nothing>
        </Panel>
      )}
      <LongList of={`${studentId} ${period}`} items={subjects} first={3}>
        {({ subject, grades }) => (
          <SubjectCard
            key={subject}
            subject={subject}
            grades={grades}
            open={!folded.includes(subject)}
            onFold={() => fold(subject)}
          />
        )}
      </LongList>
      <Callout kind="aide">
        Seules les notes validées par l’établissement sont affichées. Les moyennes officielles figurent sur le
        bulletin.
      </Callout>
      <Panel sx={{ padding: '6px 14px' }}>
        <ListRow
          start={<Lightbulb sx={{ color: StatusColors.surveillerFg }} />}
          title="Comprendre les notes"
          text="Types d’évaluation, coefficients, moyennes…"
          end={<ChevronRight />}
          onClick={onHelp}
        />
      </Panel>
      <WithheldNotice kids={withoutRight} />
    </>
  );
});

/**
 * A long name may break anywhere instead of overflowing, and the star keeps its size beside it.
 */
const Heading = styled('h2')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: '18px 0 10px',
  color: PK.ink,
  fontSize: 16.5,
  fontWeight: 800,
  overflowWrap: 'anywhere',
  '& > svg': { flex: 'none', color: StatusColors.confirmeFg },
});

/** Where their names don't fit side by side, they go on another line: cut, they would all read alike. */
const Periods = styled('div')({ marginBottom: 12, '&& button': { flexBasis: 'auto' } });
