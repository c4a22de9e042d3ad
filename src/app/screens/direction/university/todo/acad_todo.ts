import type { StaffTodo } from '../../../../shared/staff_home/staff_todo_card';

/** Where a row leads; what is done on a computer has no page here. */
type AcadTarget = 'computer' | 'ue' | 'controle' | 'relanceResponsable' | 'relanceSeances';

/** One thing that waits for somebody who runs a university. */
export interface AcadTodo extends Omit<StaffTodo, 'onAction' | 'tags'> {
  target: AcadTarget;
  /** The programme whose head can be reminded. */
  programId?: string;
}

/** What waits, and in a sentence what is known not to. */
export interface AcadTodos {
  rows: AcadTodo[];
  clear: string;
}

export const sentence = (...clauses: (string | false)[]) => clauses.filter(Boolean).join(', ');
