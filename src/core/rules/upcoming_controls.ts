import type { AnnouncedControl, HomeworkCalendar } from '../server/endpoints/homework';
import { isObject, list, text } from '../server/readers';
import { inTime } from './days';

/** A test or an exam announced to a class. */
export interface Control extends AnnouncedControl {
  day: string;
}

/** The tests and exams of a homework calendar from today on, each once, the nearest first. */
export function upcomingControls(calendar: HomeworkCalendar | null, today: string): Control[] {
  const { tests, nextTest, exams, nextExam } = calendar ?? {};
  const announced: AnnouncedControl[] = [...list(tests), nextTest, ...list(exams), nextExam].filter(isObject);
  // What comes next may also stand in the list of its month.
  const taken = new Set<unknown>();
  const coming = announced.filter((control): control is Control => {
    const id = control.id ?? '';
    if (text(control.day) < today || taken.has(id)) return false;
    taken.add(id);
    return true;
  });
  const start = ({ day, starts }: Control) => `${day} ${text(starts)}`;
  return coming.sort((one, other) => inTime(start(one), start(other)));
}
