import type { Announcement } from '../../../../core/server/endpoints/announcements';
import type { Attendance } from '../../../../core/server/endpoints/attendance';
import type { ChildGrades } from '../../../../core/server/endpoints/grades';
import type { Homework, HomeworkCalendar } from '../../../../core/server/endpoints/homework';
import type { PupilRecord } from '../../../../core/server/endpoints/pupil';
import type { OptionalRead, Problem } from '../../../exchange/optional_read';
import type { Lesson } from '../../../shared/timetable/lessons';
import type { AppState } from '../../../state/app_state';
import type { PupilSection } from '../sections';

/** What the school answers about a pupil's day. Only the record is sure to be there. */
export interface PupilAnswers {
  me: PupilRecord;
  /** Of this week, then of the next one where little is left of this one. */
  lessons: OptionalRead<Lesson[]>;
  /** Why the next week is missing among them although it was asked for. */
  nextWeekProblem: Problem | null;
  homework: OptionalRead<Homework>;
  calendar: OptionalRead<HomeworkCalendar>;
  grades: OptionalRead<ChildGrades>;
  announcements: OptionalRead<Announcement[]>;
  attendance: OptionalRead<Attendance>;
}

/** What each card of the day is given. */
export interface PupilDay extends PupilAnswers {
  app: AppState;
  /** One moment for the whole page. */
  now: Date;
  open: (section: PupilSection) => void;
}
