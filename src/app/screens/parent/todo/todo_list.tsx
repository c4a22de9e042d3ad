import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { IconTile } from '../../../kit/icon_tile';
import { ListRow } from '../../../kit/list_row';
import { usePage } from '../../../navigation/navigator';
import { todoLook } from '../../../shared/todo/todo_look';
import { fgc, PK } from '../../../theme/palette';
import type { TodoItem, TodoTarget } from './todo_items';

interface TodoListProps {
  items: readonly TodoItem[];
  onOpen: (target: TodoTarget) => void;
}

/** What is to be done, each row leading to where it is done. */
export function TodoList({ items, onOpen }: TodoListProps) {
  return (
    <Rows>
      {items.map(({ kind, title, subtitle, target }, place) => {
        const { icon, background, ring, ink } = todoLook[kind];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two things to do may read the same
          <li key={place}>
            <Row
              data-testid={`todo-${kind}`}
              start={<IconTile round icon={icon} color={ink} background={ring} size={36} />}
              title={title}
              text={subtitle}
              end={<ChevronRight />}
              onClick={() => onOpen(target)}
              sx={{ backgroundColor: background, '& b': { color: kind === 'paiement' ? LATE : PK.ink } }}
            />
          </li>
        );
      })}
    </Rows>
  );
}

/** The whole list: closes with where the person wants to go. */
export function TodoSheet({ title, items }: { title: string; items: readonly TodoItem[] }) {
  const page = usePage<TodoTarget>();
  return (
    <SheetFrame title={title}>
      <Whole>
        <TodoList items={items} onOpen={(target) => page.close(target)} />
      </Whole>
    </SheetFrame>
  );
}

const LATE = fgc('#A3201C');

const Whole = styled('div')({ marginTop: 12 });

/**
 * The zero minimum lets the column become narrower than its content, so a long title cannot push
 * the rows past the edge.
 */
const Rows = styled('ul')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 8,
  margin: 0,
  padding: 0,
  listStyle: 'none',
});

const Row = styled(ListRow)({
  gap: 10,
  padding: '10px 12px',
  borderRadius: 14,
});
