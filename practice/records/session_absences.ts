/*
 * Tells in which sessions a student was marked, and how. Marks taken session by session are joined
 * with those of earlier half-day roll calls, each of which is pinned to one session of its
 * half-day. Both take the same shape and are sorted together, except for one student who gets a
 * long generated list instead.
 */
import { schoolDays } from '../days';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { type AttendedSession, attendedOn } from './attended_sessions';
import { sessionMarksOf } from './given_sessions';
import { marksOf, type Status } from './roll_calls';

export interface CalledSession extends Omit<AttendedSession, 'cancelled' | 'teacher' | 'room'> {
  status: Status;
}

/**
 * A session at 11:00 belongs to the morning, one at 13:00 already to the afternoon.
 */
const halfOf = ({ start }: AttendedSession) => (start < '13:00' ? 'AM' : 'PM');

/** Earlier, a promotion's roll was called once each half-day: in its first session. */
function calledEarlier(school: SchoolState, student: Pupil): CalledSession[] {
  // Leaves out the newest day of class. The same days serve for the sessions and for the marks, so
  // the lookup below finds an entry for each mark.
  const [, ...past] = schoolDays(school);
  const sessions = new Map(past.map((day) => [day, attendedOn(school, student, day)]));
  return marksOf(school, student, past).flatMap(({ day, half, status }) => {
    // A cancelled session can't carry the mark, which goes to the next one of that half-day. If
    // none is left, the mark is dropped.
    const first = sessions.get(day)!.find((session) => !session.cancelled && halfOf(session) === half);
    return first ? { ...first, status } : [];
  });
}

const TIMES = ['07:00', '09:00', '11:00', '13:00', '15:00', '17:00', '19:00'];
/**
 * Seven times make six sessions, each ending when the next begins: 07:00 to 09:00, up to 17:00 to
 * 19:00.
 */
const HOURS = TIMES.slice(1).map((end, index) => ({ start: TIMES[index]!, end }));

/** Where long lists can be tried: every second of six hundred sessions was missed, in forty elements. */
const manyMissed = (school: SchoolState): CalledSession[] =>
  schoolDays(school)
    .slice(1, 101)
    .flatMap((date, ago) =>
      HOURS.map((hours, rank) => {
        // Sessions are numbered through the days and two in a row share an element, one attended
        // and one missed. On the second day, ranks 2 and 3 give 8 and 9, halved to 4, so element
        // 5. After 80 sessions the count starts again at 1.
        const element = 1 + (Math.floor((6 * ago + rank) / 2) % 40);
        return {
          ...{ date, ...hours, sessionType: 'TD' },
          code: `EC${100 + element}`,
          subjectName: `Gestion ${element}`,
          status: rank % 2 ? 'ABSENT' : 'PRESENT',
        };
      }),
    );

/** What the roll calls of sessions say of one student, the newest first. */
export function calledSessionsOf(school: SchoolState, student: Pupil): CalledSession[] {
  if (localId(student.id) === 'el-61') return manyMissed(school);
  const called = sessionMarksOf(school, student).map(({ session, status }) => {
    const { date, start, end, sessionType, element } = session;
    return { date, start, end, sessionType, code: element.code, subjectName: element.name, status };
  });
  // The arguments are swapped to sort downwards, by date and then by start within a day.
  const newestFirst = (one: CalledSession, other: CalledSession) =>
    `${other.date} ${other.start}`.localeCompare(`${one.date} ${one.start}`);
  return [...called, ...calledEarlier(school, student)].sort(newestFirst);
}
