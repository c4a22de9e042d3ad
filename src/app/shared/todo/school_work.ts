import { addDaysIso } from '../../../core/rules/days';
import { type Control, upcomingControls } from '../../../core/rules/upcoming_controls';
import type { Homework, HomeworkCalendar, HomeworkLesson } from '../../../core/server/endpoints/homework';
import { objects, text } from '../../../core/server/readers';
import { deMot, plural } from '../../format/texts';

/** The tests and exams of the next seven days. */
export function nearControls(calendar: HomeworkCalendar | null, today: string): Control[] {
  const last = addDaysIso(today, 7);
  return upcomingControls(calendar, today).filter(({ day }) => day <= last);
}

/** Contrôle de Mathématiques, d’Anglais */
export const controlTitle = ({ subject, exam, title }: Control): string =>
  `Contrôle ${deMot(text(subject) || text(exam) || text(title))}`;

/** How much homework is due on a day, with its subjects; null without any. */
export function homeworkDue(answer: Homework | null, day: string, when: 'aujourd’hui' | 'demain') {
  const due = objects<HomeworkLesson>(answer?.lessons).filter(
    ({ homework, dueOn }) => text(homework) !== '' && dueOn === day,
  );
  if (due.length === 0) return null;
  const subjects = new Set(due.map(({ subject }) => text(subject)).filter(Boolean));
  return {
    title: `${due.length} devoir${plural(due.length)} pour ${when}`,
    subjects: [...subjects].join(', '),
  };
}
