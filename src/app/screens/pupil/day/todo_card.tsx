import CalendarToday from '@mui/icons-material/CalendarTodayOutlined';
import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { hhmm, isoDay } from '../../../../core/rules/days';
import { problemAmong } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { capFirst } from '../../../format/texts';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { todoLook } from '../../../shared/todo/todo_look';
import { AllDone, TodoHead } from '../../../shared/todo/todo_marks';
import { PK } from '../../../theme/palette';
import type { PupilDay } from './pupil_day';
import { type StudentTodoEntry, studentTodo } from './student_todo';

/** The tests of the week and the homework for tomorrow. */
export function TodoCard({ day, big = false }: { day: PupilDay; big?: boolean }) {
  const { calendar, homework, now } = day;
  const entries = studentTodo(calendar.answer, homework.answer, hhmm(now), isoDay(now));
  const problem = problemAmong(calendar, homework);
  // Where the school shows no homework, there is none to do.
  const known = problem === null || problem === 'refused';
  // Tests lead to the homework section too, like the link in the heading.
  const open = () => day.open('devoirs');
  // "Rien à faire" is a promise to the pupil, so it needs both an empty list and reads that can be
  // relied on. After another failure an empty list shows the problem instead.
  return (
    <Card2 data-testid="student-todo" data-today>
      <TodoHead title="À faire" count={entries.length}>
        {big && <SeeAll onTap={open} />}
      </TodoHead>
      {known && entries.length === 0 && (
        <AllDone data-testid="student-todo-empty">Rien à faire pour demain</AllDone>
      )}
      <Rows>
        {entries.map((entry, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two tests may read the same
          <TodoRow key={place} entry={entry} big={big} onTap={open} />
        ))}
      </Rows>
      {!known && <Unavailable problem={problem} />}
    </Card2>
  );
}

interface TodoRowProps {
  entry: StudentTodoEntry;
  big: boolean;
  onTap: () => void;
}

function TodoRow({ entry: { kind, title, detail, when }, big, onTap }: TodoRowProps) {
  const { icon, background, ring, ink } = todoLook[kind];
  // Homework has no distance, so away stays undefined and no tag is drawn.
  const away = when && (
    <Tag label={big ? capFirst(when) : when} tone={{ background: ring, foreground: ink }} />
  );
  // The tag with the distance has two places: at the end of a big row, or before the detail in a
  // small one. React would write data-big="false" for a false value, and the [data-big] styles
  // would still match; undefined leaves the attribute out.
  return (
    <Row
      data-testid={`student-todo-${kind}`}
      data-big={big || undefined}
      start={<IconTile icon={icon} color={ink} background={ring} size={big ? 44 : 36} />}
      title={title}
      text={
        <Detail data-big={big || undefined}>
          {big ? kind === 'controle' && <CalendarToday /> : away}
          {detail}
        </Detail>
      }
      end={
        <>
          {big && away}
          <ChevronRight />
        </>
      }
      onClick={onTap}
      style={{ backgroundColor: background }}
    />
  );
}

/**
 * The minimum of 0 lets long titles shrink with the card instead of widening it.
 */
const Rows = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 8 });

const Row = styled(ListRow)({
  columnGap: 10,
  minHeight: 52,
  padding: '8px 10px',
  borderRadius: 14,
  '& b': { fontSize: 14.5 },
  '&[data-big]': { minHeight: 68, '& b': { fontSize: 15.5 }, '& small': { fontSize: 13.5 } },
});

const Detail = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '2px 6px',
  color: PK.body,
  // An icon stays beside its words; a tag may stand above them.
  '&[data-big]': { flexWrap: 'nowrap' },
  '& > svg': { flex: 'none', fontSize: 14 },
});
