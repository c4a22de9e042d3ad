import type { Child } from '../../../../core/rules/children';
import { isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import {
  type Announcement,
  type Appointment,
  agenda,
  myAnnouncements,
} from '../../../../core/server/endpoints/announcements';
import { myAttendance } from '../../../../core/server/endpoints/attendance';
import {
  type ChildOverview,
  type FamilyOverview,
  familyOverview,
  type SchoolEvent,
} from '../../../../core/server/endpoints/family';
import { type FamilyGrades, myGrades } from '../../../../core/server/endpoints/grades';
import { type Homework, homeworkSince } from '../../../../core/server/endpoints/homework';
import { type FamilyPayments, myPayments } from '../../../../core/server/endpoints/payments';
import { object, objects, text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { type OptionalRead, optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';

/** What the home of a tablet shows, for all the children of a family at once. */
export interface FamilyHome {
  /** The school's day. */
  today: string;
  children: ChildOverview[];
  events: SchoolEvent[];
  /** By child, as the answers about attendance describe the day. */
  days: ReadonlyMap<string, unknown>;
  /** By child; null where it could not be read. */
  homework: ReadonlyMap<string, Homework | null>;
  payments: OptionalRead<FamilyPayments>;
  grades: OptionalRead<FamilyGrades>;
  announcements: OptionalRead<Announcement[]>;
  agenda: OptionalRead<Appointment[]>;
}

/** What the school opens to this family for a child. What it says nothing about stays closed here. */
export function opens({ rights }: Child, right: 'notes' | 'presences' | 'finances'): boolean {
  return object(rights)[right] === true;
}

/** Whether the page of presences tells of a child: as its own answer says, where it was read. */
export function followsPresences({ days }: FamilyHome, child: Child): boolean {
  return days.size > 0 ? days.has(text(child.studentId)) : opens(child, 'presences');
}

/** Only the overview must be there. */
export async function loadFamilyHome(api: ServerVerbs): Promise<FamilyHome> {
  const reading = familyOverview(api);
  const [overview, homework, attendance, payments, grades, announcements, appointments] = await together(
    reading,
    reading.then((answer) => homeworkOf(api, answer)),
    optional(myAttendance(api)),
    optional(myPayments(api)),
    optional(myGrades(api)),
    optional(myAnnouncements(api)),
    optional(agenda(api)),
  );
  return {
    today: dayOf(overview),
    children: objects<ChildOverview>(overview.children),
    events: objects<SchoolEvent>(overview.events),
    days: new Map((attendance.answer ?? []).map(({ studentId, today }) => [text(studentId), today])),
    homework,
    payments,
    grades,
    announcements,
    agenda: appointments,
  };
}

const dayOf = ({ today }: FamilyOverview) => text(today) || isoDay(schoolClock.now());

async function homeworkOf(api: ServerVerbs, overview: FamilyOverview): Promise<FamilyHome['homework']> {
  const followed = objects<ChildOverview>(overview.children).filter((child) => opens(child, 'notes'));
  const entries = followed.map(async (child) => {
    const studentId = text(child.studentId);
    const { answer } = await optional(homeworkSince(api, studentId, dayOf(overview), 'due'));
    return [studentId, answer] as const;
  });
  return new Map(await Promise.all(entries));
}
