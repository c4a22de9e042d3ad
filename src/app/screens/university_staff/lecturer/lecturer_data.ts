import { addDaysIso, hhmm, inTime, isoDay } from '../../../../core/rules/days';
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
import { schoolClock } from '../../../../core/server/school_clock';
import { type OptionalRead, optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { ds } from '../../../format/texts';

/** What the home of a lecturer shows, in all its sections. */
export interface LecturerData {
  me: LecturerRecord;
  /** The school's day. */
  today: string;
  /** Of last month and this one, with what is still to be confirmed of earlier ones; the earliest first. */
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
  const today = text(me.today) || isoDay(schoolClock.now());
  const month = today.slice(0, 7);
  const before = monthBefore(month);
  const months = await together(
    ...[before, month, ...lateMonths(me, before)].map((period) => vacationSessions(api, schoolId, period)),
  );
  const [latest, late] = [months.slice(0, 2), months.slice(2)];
  return { me, today, sessions: sessionsOf([...latest, ...late.map(leftToConfirm)]) };
}

/** The months before that one in which a session is still to be confirmed. */
export function lateMonths({ toConfirmList }: LecturerRecord, first: string): string[] {
  const months = objects<GivenSession>(toConfirmList).map(({ date }) => text(date).slice(0, 7));
  return [...new Set(months)].filter((month) => month.length === 7 && month < first);
}

const leftToConfirm = ({ items }: GivenSessions): GivenSessions => ({
  items: objects<GivenSession>(items).filter(({ canConfirm }) => canConfirm === true),
});

/** Months are written as 2025-03. */
export const monthBefore = (month: string): string => addDaysIso(`${month}-01`, -1).slice(0, 7);

/** A session that several months tell of is taken once. */
export function sessionsOf(months: readonly GivenSessions[]): GivenSession[] {
  const byId = new Map<string, GivenSession>();
  for (const session of months.flatMap(({ items }) => objects<GivenSession>(items))) {
    if (!byId.has(ds(session.id))) byId.set(ds(session.id), session);
  }
  const start = ({ date, start }: GivenSession) => `${text(date)} ${text(start)}`;
  return [...byId.values()].sort((one, other) => inTime(start(one), start(other)));
}

/** When the last one to begin or end by that time did so: a day and an hour. */
export function lastTurn(sessions: readonly GivenSession[], now: Date): string | undefined {
  const written = (day: string, hour: string) => `${day} ${hour.slice(0, 5).padStart(5, '0')}`;
  return sessions
    .flatMap(({ date, start, end }) => [start, end].map((hour) => written(text(date), text(hour))))
    .filter((turn) => turn <= written(isoDay(now), hhmm(now)))
    .sort(inTime)
    .at(-1);
}
