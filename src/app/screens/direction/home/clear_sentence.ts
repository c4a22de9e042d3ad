import { schoolTasks } from './school_tasks';

/** How each group of tasks is told when nothing waits in it. */
const groups = [
  { group: 'absences', suffix: '', many: 'aucune absence à confirmer' },
  { group: 'valider', suffix: ' à valider', many: 'rien à valider' },
  { group: 'attente', suffix: ' en attente', many: 'aucune demande en attente' },
] as const;

interface Clear {
  /** Codes of the tasks that were counted, and count nothing. */
  tasks: readonly string[];
  /** Codes of those that count something: of their groups nobody may say that nothing waits. */
  waiting: readonly string[];
  fees: boolean;
  check: boolean;
}

/** aucune note ni document à valider, aucun impayé échu */
export function clearSentence({ tasks, waiting, fees, check }: Clear): string {
  const clauses = groups.map(({ group, suffix, many }) => {
    const clear = tasks.map((code) => schoolTasks[code]!).filter((task) => task.group === group);
    if (clear.length === 0) return '';
    if (clear.length > 2) return waiting.some((code) => schoolTasks[code]!.group === group) ? '' : many;
    const none = clear[0]!.feminine ? 'aucune' : 'aucun';
    return `${none} ${clear.map((task) => task.none).join(' ni ')}${suffix}`;
  });
  return [...clauses, fees && 'aucun impayé échu', check && 'aucun point à corriger']
    .filter(Boolean)
    .join(', ');
}
