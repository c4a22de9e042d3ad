/*
 * Shows one child's tasks and carries a tap on one to the place that deals with it. `useTodo`
 * supplies a single value that stands for loading, failure or the list, and `CardOfChild` picks
 * what to draw from it. `Items` shows the first rows and, with five or more, a button to a sheet
 * with them all. A target chosen in the card or in the sheet goes through the same `open`
 * function, so both lead to the same places.
 */
import Button from '@mui/material/Button';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import type { Child } from '../../../core/rules/children';
import { text } from '../../../core/server/readers';
import { useDestinations } from '../../destinations';
import { Panel } from '../../kit/cards';
import { Nothing } from '../../kit/notices';
import { useNavigator } from '../../navigation/navigator';
import { useGoParent } from '../../shared/parent_space/parent_sections';
import { AllDone, TodoHead } from '../../shared/todo/todo_marks';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import type { TodoItem, TodoTarget } from './todo/todo_items';
import { TodoList, TodoSheet } from './todo/todo_list';
import { useTodo } from './todo/use_todo';

const TITLE = 'À faire cette semaine';
/** How many rows the card shows before it offers the whole list. */
const FIRST = 4;

interface TodoCardProps {
  app: AppState;
  child: Child;
}

/** What a family has to do this week for one of its children. */
export function TodoCard({ app, child }: TodoCardProps) {
  // The key makes React mount a new card when the child changes, so no hook state of one child
  // carries over to the next.
  return <CardOfChild key={text(child.studentId)} app={app} child={child} />;
}

function CardOfChild({ app, child }: TodoCardProps) {
  const todo = useTodo(app, child);
  // Null means still loading and a string means it can't be shown; both count as no items here.
  const items = Array.isArray(todo) ? todo : [];
  return (
    <Panel data-testid={`todo-${text(child.studentId)}`} data-today>
      <div data-testid="todo-card">
        <TodoHead title={TITLE} count={items.length} />
        {todo === null && <CircularProgress size={24} aria-label="Chargement" />}
        {typeof todo === 'string' && (
          <Nothing>
            {`Indisponible${todo === 'offline' ? ' hors ligne' : ''} : rien n’est affiché à la place.`}
          </Nothing>
        )}
        {todo?.length === 0 && <AllDone data-testid="todo-empty">Rien à faire cette semaine</AllDone>}
        {items.length > 0 && <Items app={app} child={child} items={items} />}
      </div>
    </Panel>
  );
}

interface ItemsProps extends TodoCardProps {
  items: readonly TodoItem[];
}

function Items({ app, child, items }: ItemsProps) {
  const navigator = useNavigator();
  const open = useOpenTodoTarget(app, child);
  const showAll = async () => {
    const target = await navigator.sheet<TodoTarget>(<TodoSheet title={TITLE} items={items} />);
    if (target) open(target);
  };
  // Splitting an empty text gives one empty string, so a child without first names is called by
  // `name` instead.
  const [firstName] = text(child.firstNames).trim().split(/\s+/);
  const name = firstName || text(child.name);
  return (
    <>
      <About>{`Pour ${name} · ce qui demande votre attention`}</About>
      <TodoList items={items.slice(0, FIRST)} onOpen={open} />
      {items.length > FIRST && (
        <Button data-testid="todo-all" onClick={() => void showAll()} sx={{ fontWeight: 700 }}>
          {`Tout voir (${items.length})`}
        </Button>
      )}
    </>
  );
}

/** Leads to where a thing is done for this child. */
function useOpenTodoTarget(app: AppState, { studentId }: Child): (target: TodoTarget) => void {
  const goParent = useGoParent(app);
  const navigator = useNavigator();
  const { ServiceRequestDetailPage } = useDestinations();
  return (target) => {
    // A string names a section of the parent space; an object carries the id of a request, which
    // opens on its own page.
    if (typeof target === 'string') goParent(target, text(studentId));
    else void navigator.push(<ServiceRequestDetailPage app={app} requestId={target.request} />);
  };
}

const About = styled('p')({ margin: '-6px 0 10px 32px', color: PK.sub, fontSize: 12 });
