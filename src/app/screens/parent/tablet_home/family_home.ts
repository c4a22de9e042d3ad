import { isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import { agenda, homeworkSince, myAnnouncements } from '../../../../core/server/endpoints/communication';
import { familyOverview, myAttendance, myGrades, myPayments } from '../../../../core/server/endpoints/family';
import { type JsonObject, object, objects, text } from '../../../../core/server/readers';
import { type OptionalRead, optional } from '../optional_read';

/** What the home of a tablet shows, for all the children of a family at once. */
export interface FamilyHome {
  /** The school's day. */
  today: string;
  children: JsonObject[];
  events: JsonObject[];
  /** By child, as the answers about attendance describe the day, and in their order. */
  days: ReadonlyMap<string, unknown>;
  /** By child; null where it could not be read. */
  homework: ReadonlyMap<string, JsonObject | null>;
  payments: OptionalRead<JsonObject>;
  grades: OptionalRead<JsonObject>;
  announcements: JsonObject[];
  agenda: JsonObject[];
}

/** What the school opens to this family for a child. What it says nothing about stays closed here. */
export function opens({ rights }: JsonObject, right: 'notes' | 'presences' | 'finances'): boolean {
  return object(rights)[right] === true;
}

/** Only the overview must be there; reads come one after the other, to spare a weak network. */
export async function loadFamilyHome(api: ServerVerbs): Promise<FamilyHome> {
  const overview = await familyOverview(api);
  const children = objects(overview.children);
  const today = text(overview.today) || isoDay(new Date());
  const attendance = await optional(myAttendance(api));
  const homework = new Map<string, JsonObject | null>();
  for (const child of children.filter((one) => opens(one, 'notes'))) {
    const studentId = text(child.studentId);
    homework.set(studentId, (await optional(homeworkSince(api, studentId, today))).answer);
  }
  return {
    today,
    children,
    events: objects(overview.events),
    days: new Map((attendance.answer ?? []).map(({ studentId, today: day }) => [text(studentId), day])),
    homework,
    payments: await optional(myPayments(api)),
    grades: await optional(myGrades(api)),
    announcements: (await optional(myAnnouncements(api))).answer ?? [],
    agenda: (await optional(agenda(api))).answer ?? [],
  };
}
