/*
 * Joins the answers of the home into the rows of the head's to-do card. `directionTodo` chooses
 * the rows and what is clear, then each row is given its tap, and the state of the reads is
 * reduced to the one problem the card shows. The tasks weigh more than the other answers: their
 * failure brings a message of its own.
 */
import { problemAmong } from '../../../exchange/optional_read';
import { StaffTodoCard } from '../../../shared/staff_home/staff_todo_card';
import type { Places } from '../frame/use_places';
import { directionTodo, lateEvaluations } from './direction_todo';
import type { SchoolHomeData } from './home_data';
import type { SchoolFacts } from './school_facts';

interface SchoolTodoProps {
  data: SchoolHomeData;
  facts: SchoolFacts;
  places: Places;
}

/** What waits for the head of a school. */
export function SchoolTodo({ data, facts, places }: SchoolTodoProps) {
  const { tasks, dashboard, check, home, evaluations } = data;
  // Finance comes from the facts and not from the raw dashboard, so it is null for a person
  // without `finance.read`. Late evaluations are counted against the same day as the rest of the
  // home.
  const { rows, clear } = directionTodo({
    tasks: tasks.answer,
    dashboard: dashboard.answer,
    check: check.answer,
    home: home.answer,
    late: lateEvaluations(evaluations.answer, facts.today).length,
    finance: facts.finance,
  });
  // Where a right is missing, nothing waits for this person; the tasks are everybody's.
  const others = [dashboard, check, home, evaluations].filter(({ problem }) => problem !== 'refused');
  // Tasks still being read aren't missing yet, so that state goes through `problemAmong` with the
  // others. A refusal does count as missing here, while it is ignored for the other four answers.
  const missing = tasks.problem !== null && tasks.problem !== 'waiting';
  return (
    <StaffTodoCard
      rows={rows.map((row) => ({
        ...row,
        // The target picks the method of `places` by name. Rows done on a computer have no page,
        // so their title, number included, is passed on.
        onAction: () =>
          row.target === 'computer' ? places.countedOnComputer(row.title) : places[row.target](),
      }))}
      clear={clear}
      problem={missing ? tasks.problem : problemAmong(tasks, ...others)}
      unavailable={missing ? 'Les files à traiter sont indisponibles pour le moment.' : undefined}
    />
  );
}
