import { hhmm, isoDay } from '../../../../core/rules/days';
import type {
  RosterStudent,
  SessionRoll,
  TeachingSession,
} from '../../../../core/server/endpoints/teaching_day';
import { isObject, objects, text } from '../../../../core/server/readers';
import type { QueuedOp } from '../../../../core/sync/queued_op';
import type { RollEntry } from '../../../../core/sync/roll_service';
import { ds } from '../../../format/texts';
import type { TagLook } from '../../../kit/tag_look';
import { markLooks, startingMarks } from '../../../shared/roll_call/marks';

/** What the device knows of a session. */
interface KnownSession {
  /** As the school told it. */
  session: TeachingSession;
  /** When the device asked for it. */
  asked: number;
  /** The newest roll call of it that this device recorded. */
  queued: QueuedOp | null;
}

interface SessionState {
  /** The school still judges. */
  canTake: boolean;
  /** Nobody has called it yet, as far as the school knows. */
  toCall: boolean;
  readOnly: boolean;
  /** Why it can't be called, where the school says so. */
  reason: string;
  tag: TagLook;
}

/** What can be done with the roll of a session now, and how lists speak of it. Its times are those of the school's clock. */
export function sessionState(
  { session, asked, queued }: KnownSession,
  deviceTime: Date,
  schoolTime = deviceTime,
): SessionState {
  // What was said on another day of this timetable doesn't hold today.
  const today = isoDay(new Date(asked)) === isoDay(deviceTime);
  const early = today && session.reasonCode === 'TOO_EARLY';
  const canTake = today && (session.canTake === true || (early && hasBegun(session, schoolTime)));
  const roll = isObject<SessionRoll>(session.roll) ? session.roll : null;
  return {
    canTake,
    toCall: canTake && roll === null && !(queued && isTaken(queued)),
    readOnly: !canTake || (roll !== null && !canBeCorrected(roll, schoolTime)),
    reason: today && !canTake ? text(session.reason) : '',
    tag: doneTag(roll, queued) ?? closedTags.get(session.status) ?? openTag(canTake, early),
  };
}

/** Nobody has called it, as far as this device knows: marks that were not recorded are still to be. */
export const isUncalled = ({ session, queued }: KnownSession) => queued === null && session.roll == null;

/**
 * What a sheet starts from: the roll call of this device, unless the school has taken it and may have corrected it
 * since, or has refused it for good. Until it has been called, the marks that were set and not recorded (`draft`).
 */
export function firstMarks(known: KnownSession, readOnly: boolean, draft: unknown = null): RollEntry[] {
  const { session, asked, queued } = known;
  const roster = objects<RosterStudent>(session.roster);
  const ids = roster.map(({ studentId }) => ds(studentId));
  const refused = queued !== null && isRefused(queued);
  const decided = queued?.ackedAt ? Date.parse(queued.ackedAt) < asked : false;
  if (queued && !(refused ? readOnly : decided)) return startingMarks(ids, queued.payload.marks);
  if (draft && !readOnly && isUncalled(known)) return startingMarks(ids, draft);
  return roster.map(({ studentId, status }) => ({
    studentId: ds(studentId),
    status: markLooks.find((look) => look.status === status)?.status ?? 'PRESENT',
  }));
}

/** To the nearest minute: what is known of the school's clock is off by some seconds. */
function hasBegun({ start }: TeachingSession, schoolTime: Date): boolean {
  const minute = hhmm(new Date(schoolTime.getTime() + 30_000));
  return text(start) !== '' && text(start) <= minute;
}

/** Only by who called it, and until a time. */
function canBeCorrected({ mine, editableUntil }: SessionRoll, schoolTime: Date): boolean {
  return mine === true && Date.parse(text(editableUntil)) >= schoolTime.getTime();
}

const isTaken = ({ status }: QueuedOp) => status === 'ACCEPTEE' || status === 'DEJA_RECUE';

const isRefused = ({ status }: QueuedOp) => status === 'REFUSEE' || status === 'CONFLIT';

function doneTag(roll: SessionRoll | null, queued: QueuedOp | null): TagLook | null {
  if (queued?.status === 'EN_ATTENTE') return { label: 'À envoyer', kind: 'info' };
  if (queued && isRefused(queued)) return { label: 'Refusé', kind: 'danger' };
  return roll || queued ? { label: 'Appel fait', kind: 'success' } : null;
}

const closedTags = new Map<unknown, TagLook>([
  ['ANNULEE', { label: 'Annulée', kind: '' }],
  ['NON_FAITE', { label: 'Non faite', kind: '' }],
]);

function openTag(canTake: boolean, early: boolean): TagLook {
  if (canTake) return { label: 'À faire', kind: 'warning' };
  return { label: early ? 'À venir' : 'Indisponible', kind: '' };
}
