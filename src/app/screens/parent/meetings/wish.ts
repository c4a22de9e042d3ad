import type { ServerVerbs } from '../../../../core/server/api';
import {
  type Meeting,
  type MeetingSlot,
  meetingSlots,
  meetings,
} from '../../../../core/server/endpoints/meetings';
import { together } from '../../../exchange/together';

/** What a family has chosen and typed for a meeting. */
export interface MeetingWish {
  /** For whom. */
  studentId: string | null;
  slot: MeetingSlot | null;
  subject: string;
}

export const NO_WISH: MeetingWish = { studentId: null, slot: null, subject: '' };

/** Where it is kept, and what of it is only chosen. */
export const WISH = 'rendez-vous';
export const WISH_MEMBERS = { choices: ['studentId', 'slot'] } as const;

/** What the school gets. */
export interface RequestedMeeting {
  slotId: unknown;
  studentId: string | null;
  subject: string;
}

/** Whether one of these meetings may come from this request: they don't tell which of the offered hours it was. */
export const mayBeAmong = (all: readonly Meeting[], { subject }: RequestedMeeting): boolean =>
  all.some((one) => one.subject === subject && one.status !== 'ANNULE');

/** The same of those that the school has: an hour that it still offers was not asked for. */
export async function mayHaveArrived(api: ServerVerbs, asked: RequestedMeeting): Promise<boolean> {
  const [arranged, free] = await together(meetings(api), meetingSlots(api, asked.studentId ?? ''));
  return mayBeAmong(arranged, asked) && !free.some(({ id }) => id === asked.slotId);
}
