import type { Homework, HomeworkLesson } from '../../../../core/server/endpoints/homework';
import { objects, text } from '../../../../core/server/readers';

/** The lessons with homework to hand in, that day or later. */
export const lessonsDue = (answer: Homework | null, today: string): HomeworkLesson[] =>
  objects<HomeworkLesson>(answer?.lessons).filter(
    ({ homework, dueOn }) => text(homework) && text(dueOn) >= today,
  );

/** How many there are. */
export const homeworkDue = (answer: Homework, today: string): number => lessonsDue(answer, today).length;
