import { addDaysIso, inTime, isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import { type IntentionsHome, intentionsHome } from '../../../../core/server/endpoints/direction_home';
import {
  type GivenSession,
  type GivenSessions,
  type LecturerRecord,
  vacationMe,
  vacationSessions,
} from '../../../../core/server/endpoints/lecturer';
import { type UnreadCount, unreadCount } from '../../../../core/server/endpoints/notifications';
import { objects, text } from '../../../../core/server/readers';
import { type OptionalRead, optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { ds } from '../../../format/texts';

/** What the home of a lecturer shows, in all its sections. */
export interface LecturerData {
  me: LecturerRecord;
  /** The school's day. */
  today: string;
  /** Of last month and this one, the earliest first. */
  sessions: readonly GivenSession[];
  notifications: OptionalRead<UnreadCount>;
  intentions: OptionalRead<IntentionsHome>;
}

/** `before`: what the school must have done before it tells of the lecturer's work. */
export async function readLecturer(
  api: ServerVerbs,
  schoolId: string,
  before: Promise<void>,
): Promise<LecturerData> {
  const [work, notifications, intentions] = await together(
    before.then(() => readWork(api, schoolId)),
    optional(unreadCount(api)),
    optional(intentionsHome(api, schoolId)),
  );
  return { ...work, notifications, intentions };
}

async function readWork(api: ServerVerbs, schoolId: string) {
  const me = await vacationMe(api, schoolId);
  const today = text(me.today) || isoDay(new Date());
  const month = today.slice(0, 7);
  const months = await together(
    vacationSessions(api, schoolId, monthBefore(month)),
    vacationSessions(api, schoolId, month),
  );
  return { me, today, sessions: sessionsOf(months) };
}

/** Months are written as 2025-03. */
export const monthBefore = (month: string): string => addDaysIso(`${month}-01`, -1).slice(0, 7);

/** A session that both months tell of is taken once. */
export function sessionsOf(months: readonly GivenSessions[]): GivenSession[] {
  const byId = new Map<string, GivenSession>();
  for (const session of months.flatMap(({ items }) => objects<GivenSession>(items))) {
    if (!byId.has(ds(session.id))) byId.set(ds(session.id), session);
  }
  const start = ({ date, start }: GivenSession) => `${text(date)} ${text(start)}`;
  return [...byId.values()].sort((one, other) => inTime(start(one), start(other)));
}
