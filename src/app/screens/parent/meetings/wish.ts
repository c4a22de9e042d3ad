import type { Meeting, MeetingSlot } from '../../../../core/server/endpoints/meetings';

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

/** What is asked for. Meetings don't name their hour as it was offered: who receives, and when, tells them apart. */
export interface AskedMeeting extends Pick<MeetingSlot, 'host' | 'startsAt'> {
  slotId: unknown;
  studentId: string | null;
  subject: string;
}

/** Whether this meeting is what was asked for. */
export const isOf = ({ host, startsAt, subject }: AskedMeeting, meeting: Meeting): boolean =>
  meeting.host === host && meeting.startsAt === startsAt && meeting.subject === subject;
