import { type Child, chosenAmong, isNamed, withRight } from '../../../../core/rules/children';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { familyChildren } from '../../../../core/server/endpoints/family';
import {
  type Meeting,
  type MeetingMove,
  type MeetingSlot,
  meetingSlots,
  meetings,
  mySummons,
  type Summons,
} from '../../../../core/server/endpoints/meetings';
import { object, text, textOrNull } from '../../../../core/server/readers';
import { together } from '../../../exchange/together';
import { withChanged } from '../../../exchange/with_changed';
import { dateFr, whenFr } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { lookIn } from '../../../kit/tag_look';

export interface MeetingAnswers {
  /** Those for whom a meeting may be asked for. */
  kids: Child[];
  /** The child whose slots are shown. */
  studentId: string | null;
  /** Null when the school could not tell them. */
  summons: Summons[] | null;
  meetings: Meeting[];
  slots: MeetingSlot[];
}

/** What the page shows, with the slots of the chosen child or else of the first one. */
export async function readMeetings(api: ServerVerbs, chosen: string | null): Promise<MeetingAnswers> {
  const readSlots = async () => {
    const kids = withRight(await familyChildren(api), 'messages');
    const child = chosenAmong(kids, chosen);
    const studentId = textOrNull(child?.studentId);
    return { kids, studentId, slots: studentId ? await meetingSlots(api, studentId) : [] };
  };
  const [offered, summons, arranged] = await together(
    readSlots(),
    mySummons(api).catch(withoutSummons),
    meetings(api),
  );
  return { ...offered, summons, meetings: arranged };
}

/** A server that keeps the summons from this family, or fails at them, still has the rest. */
function withoutSummons(failure: unknown): Summons[] | null {
  if (!(failure instanceof ApiException) || failure.offline) throw failure;
  return failure.status === 403 ? [] : null;
}

/** As the page shows it before the school has told: that hour is taken, by this family. */
export function withRequest(answers: MeetingAnswers, slot: MeetingSlot, asked: Meeting): MeetingAnswers {
  const { slots, meetings: arranged } = answers;
  const child = childOf(answers);
  // The page was read again after an attempt whose answer was lost.
  if (isAsked(answers, { child, slot, subject: text(asked.subject) })) return answers;
  const { host, startsAt } = slot;
  const meeting = { host, startsAt, student: child?.name, status: 'DEMANDE', ...asked };
  return { ...answers, slots: slots.filter(({ id }) => id !== slot.id), meetings: [meeting, ...arranged] };
}

/** As the page shows it before the school has told: this meeting, changed by the family. */
export function withChange(answers: MeetingAnswers, { id }: Meeting, changed: Meeting): MeetingAnswers {
  return { ...answers, meetings: withChanged(answers.meetings, { ...changed, id }) };
}

/**
 * Whether the school holds what the family changed: this meeting is cancelled, or stands at the hour that was accepted,
 * or still at its own where another was refused.
 */
export function isDecided(answers: MeetingAnswers, meeting: Meeting, changed: Meeting): boolean {
  const now = answers.meetings.find(({ id }) => id === meeting.id);
  if (!now) return false;
  if (changed.status) return now.status === changed.status;
  const moveOf = ({ pendingMove }: Meeting) => object<MeetingMove>(pendingMove).id;
  return moveOf(now) !== moveOf(meeting) && now.startsAt === (changed.startsAt ?? meeting.startsAt);
}

/** What a family asks for, and for whom. */
interface Asked {
  child: Child | undefined;
  slot: MeetingSlot;
  subject: string;
}

/** The child whose slots are shown. */
export const childOf = ({ kids, studentId }: MeetingAnswers) =>
  kids.find((child) => child.studentId === studentId);

/** Whether this has become one of the family's meetings. Another child may have one at the same hour. */
export function isAsked(answers: MeetingAnswers, { child, slot, subject }: Asked): boolean {
  return answers.meetings.some(
    (one) =>
      one.host === slot.host &&
      one.startsAt === slot.startsAt &&
      one.subject === subject &&
      one.status !== 'ANNULE' &&
      child !== undefined &&
      isNamed(child, one.student),
  );
}

/** Whether the family is still expected. */
export const inForce = ({ status }: Summons) => status === 'ACTIVE';

export function summonsLine(summons: Summons): string {
  const when = `${dateFr(text(summons.date))} à ${text(summons.time)}`;
  return inForce(summons) ? `Vous êtes attendu le ${when}` : `Convocation annulée (${when})`;
}

const modes = new Map([
  ['PRESENTIEL', 'Sur place'],
  ['TELEPHONE', 'Téléphone'],
  ['VISIO', 'Visioconférence'],
]);

const modeOf = ({ mode }: MeetingSlot) => modes.get(text(mode)) ?? text(mode);

/** Jeudi 5 mars 2026 à 16:00 · Sur place · salle 12 */
export function slotLine(slot: MeetingSlot): string {
  const room = text(slot.room) && `salle ${text(slot.room)}`;
  return joined(whenFr(textOrNull(slot.startsAt)), modeOf(slot), room);
}

/** What the family is about to ask for. */
export function requestLine(slot: MeetingSlot): string {
  const room = text(slot.room) && `, salle ${text(slot.room)}`;
  return `Avec ${text(slot.host)}, ${whenFr(textOrNull(slot.startsAt))}${room} (${modeOf(slot)})`;
}

const lookOf = lookIn([
  ['DEMANDE', { label: 'Demandé', kind: 'warning' }],
  ['CONFIRME', { label: 'Confirmé', kind: 'success' }],
  ['ANNULE', { label: 'Annulé', kind: 'danger' }],
  ['TENU', { label: 'Tenu', kind: 'info' }],
]);

export const statusOf = ({ status }: Meeting) => lookOf(status);

export const mayCancel = ({ status }: Meeting) => status === 'DEMANDE' || status === 'CONFIRME';

/** What the family itself proposed is for the establishment to decide on. */
export const mayDecide = ({ proposedSide }: MeetingMove) => proposedSide !== 'FAMILLE';

export function moveLine(move: MeetingMove): string {
  const side = mayDecide(move) ? 'par l’établissement' : 'par vous';
  return `Déplacement proposé ${side} : ${whenFr(textOrNull(move.startsAt))}`;
}
