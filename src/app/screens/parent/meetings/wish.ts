import type { MeetingSlot } from '../../../../core/server/endpoints/meetings';

/** What a family has chosen and typed for a meeting. */
export interface MeetingWish {
  /** For whom. */
  studentId: string | null;
  slot: MeetingSlot | null;
  subject: string;
}

export const NO_WISH: MeetingWish = { studentId: null, slot: null, subject: '' };

/** Where it is kept. */
export const WISH = 'rendez-vous';
