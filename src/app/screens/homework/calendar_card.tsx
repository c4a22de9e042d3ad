/*
 * Draws one month of a child's calendar, with counts and the lines of the selected day. The page
 * holds the month and the day; a null month means the school's current one, whose answer the page
 * passes in. For another month the card makes its own request, and its answer or problem takes the
 * place of the page's. `monthOf` then sorts the answer into lists, from which the dots, the counts
 * and the lines are all made.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Divider from '@mui/material/Divider';
import { styled } from '@mui/material/styles';
import { type HomeworkCalendar, homeworkCalendar } from '../../../core/server/endpoints/homework';
import { text } from '../../../core/server/readers';
import { useReloadTime } from '../../exchange/load_frame';
import type { OptionalRead, Problem } from '../../exchange/optional_read';
import { Unavailable } from '../../exchange/unavailable';
import { usePageLoad } from '../../exchange/use_page_load';
import { longDay } from '../../format/dates';
import { shiftMonth } from '../../kit/calendar/month';
import { MonthGrid } from '../../kit/calendar/month_grid';
import { MonthHead } from '../../kit/calendar/month_head';
import { Card2 } from '../../kit/cards';
import { Legend } from '../../kit/figures/legend';
import { Nothing, StaleBanner } from '../../kit/notices';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { CONTROL, DUE, EVENT, GIVEN, linesOf, marksOf, monthOf } from './calendar_days';

interface Shown {
  today: string;
  day: string | null;
  /**
   * Gets null when the selected day is touched again, which closes its lines.
   */
  onDay: (day: string | null) => void;
  onMonth: (month: string) => void;
}

interface CalendarCardProps extends Omit<Shown, 'onMonth'> {
  app: AppState;
  studentId: string;
  /** The school's current month. */
  calendar: OptionalRead<HomeworkCalendar>;
  /** Another one, which the card reads by itself. */
  month: string | null;
  /**
   * Gets null on a return to the current month, so that the page's own answer is used again.
   */
  onMonth: (month: string | null) => void;
}

/** The month of a child: homework, tests and events. Turning it leaves the rest of the page as it is. */
export function CalendarCard({ app, studentId, calendar, month, onMonth, ...days }: CalendarCardProps) {
  // Called even when `month` is null, since hooks must run in the same order on each render; its
  // result is then ignored.
  const other = useOtherMonth(app, studentId, month);
  // Without a month in the answer, the day gives it: '2025-03-05' becomes '2025-03'.
  const current = text(calendar.answer?.month) || days.today.slice(0, 7);
  const { answer, problem } = month === null ? calendar : other;
  return (
    <Card2 icon={CalendarMonth} title="Mon calendrier">
      {month !== null && other.notice}
      <Month
        month={month ?? current}
        calendar={answer}
        problem={problem}
        onMonth={(to) => onMonth(to === current ? null : to)}
        {...days}
      />
    </Card2>
  );
}

/** Reads it again with the page. `notice` tells how old a copy of it is. */
function useOtherMonth(app: AppState, studentId: string, month: string | null) {
  // With a null month the loader returns null and sends no request.
  const { loading, reload } = usePageLoad(
    app,
    async (api) => month && homeworkCalendar(api, studentId, month),
    String(month),
    useReloadTime(),
  );
  // A load that ended without data counts as waiting, so only a failed one is reported as such.
  if (loading.state !== 'shown' || !loading.data) {
    const problem: Problem = loading.state === 'failed' ? 'failed' : 'waiting';
    return { answer: null, problem, notice: null };
  }
  const { data, savedAt, doubt } = loading;
  // Comes out as `false` when there is no doubt about the data, which React draws as nothing.
  const notice = doubt !== null && (
    <StaleBanner savedAt={savedAt} doubt={doubt} onRetry={() => void reload()} />
  );
  return { answer: data, problem: null, notice };
}

interface MonthProps extends Shown {
  month: string;
  calendar: HomeworkCalendar | null;
  problem: Problem | null;
}

function Month({ month: asked, calendar, problem, today, day, onDay, onMonth }: MonthProps) {
  // The month named by the answer wins over the one asked for, so the heading, the grid and the
  // arrows agree with the data.
  const month = text(calendar?.month) || asked;
  const turns = {
    month,
    onPrevious: () => onMonth(shiftMonth(month, -1)),
    onNext: () => onMonth(shiftMonth(month, 1)),
  };
  // The head stays when there is nothing to show, so that one can still turn to another month.
  // While waiting, the grid is drawn instead, without dots.
  if (!calendar && problem !== 'waiting') {
    return (
      <>
        <MonthHead {...turns} />
        <Nothing>Calendrier indisponible pour le moment.</Nothing>
      </>
    );
  }
  // An empty answer gives four empty lists, so the grid needs no case of its own while the month
  // loads.
  const known = monthOf(calendar ?? {});
  // Homework with a due date is counted twice below, as due and as given: three pieces of which
  // two are dated show 2 and 3.
  const { homework, exams, tests, events } = known;
  return (
    <>
      <MonthGrid
        {...turns}
        today={today}
        markers={marksOf(known)}
        selectedDay={day}
        onDay={(touched) => onDay(touched === day ? null : touched)}
      />
      <Line />
      {calendar ? (
        <>
          <Legend
            color={DUE}
          >{`Devoirs à rendre (${homework.filter(({ dueOn }) => text(dueOn)).length})`}</Legend>
          <Legend color={GIVEN}>{`Devoirs donnés (${homework.length})`}</Legend>
          <Legend color={CONTROL}>{`Évaluations (${exams.length + tests.length})`}</Legend>
          <Legend color={EVENT}>{`Événements (${events.length})`}</Legend>
          {day && <Day day={day} lines={linesOf(known, day)} />}
        </>
      ) : (
        <Unavailable problem="waiting" />
      )}
    </>
  );
}

/**
 * The lines come without ids and may repeat, hence keys by place. They hold no state, so a key
 * that passes to another line does no harm.
 */
function Day({ day, lines }: { day: string; lines: string[] }) {
  return (
    <Lines>
      <Line />
      <b>{longDay(day)}</b>
      {lines.map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two things may read the same
        <p key={place}>{`• ${line}`}</p>
      ))}
      {lines.length === 0 && <Nothing>Rien ce jour-là.</Nothing>}
    </Lines>
  );
}

const Line = styled(Divider)({ margin: '10px 0' });

/**
 * `anywhere` breaks a long word or link in a title that would otherwise widen the card.
 */
const Lines = styled('div')({
  color: PK.body,
  fontSize: 14,
  overflowWrap: 'anywhere',
  '& > b': { color: PK.ink, fontWeight: 800 },
  '& > p': { margin: '4px 0 0' },
});
