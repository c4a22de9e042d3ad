import type { VacationDashboard } from '../../../../../core/server/endpoints/university_dashboard';
import { count, object, objects, whole } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import type { AcademyUnit } from '../academy_data';
import type { AcadTodo } from './acad_todo';

const icons: Record<string, string> = { confirm: 'calendar-check', bareme: 'scale', approve: 'scale' };

/** What the hours of adjunct lecturers ask for, of the tasks named; `wording` stands in place of the school's own. */
export function vacTodo(
  vacations: VacationDashboard | null,
  wording: Record<string, Pick<AcadTodo, 'action'> & Partial<AcadTodo>>,
): AcadTodo[] {
  const tasks = objects<{ key?: unknown; label?: unknown; sub?: unknown }>(vacations?.tasks);
  return tasks.flatMap(({ key: kind, label, sub }) => {
    const key = ds(kind);
    if (!Object.hasOwn(wording, key)) return [];
    return {
      key: `vac-${key}`,
      icon: icons[key] ?? 'file-check',
      title: ds(label),
      text: ds(sub),
      tone: key === 'confirm' ? 'warning' : 'violet',
      target: 'computer',
      ...wording[key]!,
    };
  });
}

/** How many sessions wait for confirmation, and how many statements for a department and for the direction. */
export function vacationKpis(vacations: VacationDashboard | null) {
  const kpis = object<{ toConfirm?: unknown; toDept?: unknown; toDir?: unknown }>(vacations?.kpis);
  return { toConfirm: count(kpis.toConfirm), toDept: count(kpis.toDept), toDir: count(kpis.toDir) };
}

const late = (vacations: VacationDashboard | null) =>
  objects<AcademyUnit>(vacations?.units).filter(({ toConfirm }) => count(toConfirm) > 0);

/** The departments with past sessions that nobody has confirmed. */
export const unitsWith = (vacations: VacationDashboard | null): string =>
  late(vacations)
    .map(({ name }) => ds(name))
    .join(', ');

/** Those of them that can be reminded. */
export const relanceDepartments = (
  vacations: VacationDashboard | null,
): [id: string, name: string, sessions: number][] =>
  late(vacations)
    .filter(({ id }) => id != null)
    .map(({ id, name, toConfirm }) => [ds(id), ds(name, 'Département'), whole(toConfirm)]);
