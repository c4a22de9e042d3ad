import type { Homework, HomeworkLesson } from '../../../../core/server/endpoints/homework';
import { objects, text } from '../../../../core/server/readers';

/** How many lessons have homework to hand in, that day or later. */
export const homeworkDue = ({ lessons }: Homework, today: string): number =>
  objects<HomeworkLesson>(lessons).filter(({ homework, dueOn }) => text(homework) && text(dueOn) >= today)
    .length;
