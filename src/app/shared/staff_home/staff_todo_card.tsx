import AssignmentTurnedIn from '@mui/icons-material/AssignmentTurnedInOutlined';
import Check from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import type { Problem } from '../../exchange/optional_read';
import { Unavailable } from '../../exchange/unavailable';
import { capFirst } from '../../format/texts';
import { PK, tonec } from '../../theme/palette';
import { namedIcon } from '../named_icon';
import { TodoRow, type TodoTone } from '../todo/todo_row';
import { HomeCard } from './home_card';

/** One thing that waits for a member of the staff. */
export interface StaffTodo {
  key: string;
  /** As `namedIcon` knows it. */
  icon: string;
  tone?: TodoTone;
  title: string;
  text: string;
  action: string;
  /** Short facts under the text. */
  tags?: readonly string[];
  onAction: () => void;
}

interface StaffTodoCardProps {
  title?: string;
  rows: readonly StaffTodo[];
  /** What is known to be done, in words: "aucune note à valider". */
  clear: string;
  /** Not all that may wait was looked at: only what is known to be done is said. */
  onlySome?: boolean;
  /** Why a part of what may wait is not known. */
  problem: Problem | null;
  /** Said in place of the usual words for it. */
  unavailable?: string;
}

/** What waits for a member of the staff, and what doesn't. */
export function StaffTodoCard({
  title = 'À traiter',
  rows,
  clear,
  onlySome = false,
  problem,
  unavailable,
}: StaffTodoCardProps) {
  const known = clear && `${capFirst(clear)}.`;
  const many = rows.length > 0 ? ` (${rows.length})` : '';
  return (
    <HomeCard icon={AssignmentTurnedIn} title={title + many} edge="#F59E0B" data-testid="bloc-a-traiter">
      {problem &&
        (unavailable ? <p data-testid="todo-indispo">{unavailable}</p> : <Unavailable problem={problem} />)}
      {rows.map(({ key, tone = 'warning', text, icon, onAction, ...row }, place) => (
        <Line key={key}>
          <TodoRow
            {...row}
            icon={namedIcon(icon)}
            tone={tone}
            subtitle={text}
            onAction={onAction}
            first={place === 0}
            data-testid={`todo-${key}`}
            actionTestId={`todo-cta-${key}`}
            tagsTestId={`todo-pastilles-${key}`}
          />
        </Line>
      ))}
      {!problem && rows.length === 0 && (
        <Done data-testid="todo-rien">
          {onlySome ? known : `Tout est à jour. ${known || 'Aucune décision en attente.'}`}
        </Done>
      )}
      {!problem && rows.length > 0 && clear && (
        <Done data-testid="todo-rien">
          <Check />
          {onlySome ? known : `Rien d’autre : ${clear}.`}
        </Done>
      )}
    </HomeCard>
  );
}

const Line = styled('div')({ padding: '10px 0', '& + &': { borderTop: `1px solid ${PK.border}` } });

const Done = styled('div')({
  display: 'flex',
  gap: 8,
  color: tonec('#17803D'),
  fontSize: 13.5,
  lineHeight: 1.4,
  '& > svg': { flex: 'none', fontSize: 18 },
});
