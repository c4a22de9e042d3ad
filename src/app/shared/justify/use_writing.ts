import { useState } from 'react';
import type { Attachment } from '../../../core/files/attachment';
import type { AppState } from '../../state/app_state';
import { dayDraft, saveDayDraft } from '../../state/day_drafts';
import { endDraft, sendDraft } from '../../state/message_drafts';
import { useStable } from '../../use_stable';
import type { Reason } from './reasons';

export interface Written {
  from: string;
  /** Null while it goes with the first day. */
  to: string | null;
  category: Reason;
  comment: string;
  file: Attachment | null;
  /** There was a file, which the device doesn't keep with the rest. */
  fileGone: boolean;
}

interface Shown {
  /** Who is away, where it is not the person who writes; empty while it is nobody. */
  studentId?: string;
  written: Written;
  /** It was there before the page was opened. */
  restored: boolean;
  /** Another one for each that was opened, whoever it is for. */
  opened: symbol;
}

export type Writing = ReturnType<typeof useWriting>;

/**
 * The justification being written for somebody, beginning with this day: until it is sent it stands there again when the
 * page opens, for the rest of the day.
 */
export function useWriting(app: AppState, day: string, studentId?: string) {
  const blank: Written = {
    from: day,
    to: null,
    category: 'MALADIE',
    comment: '',
    file: null,
    fileGone: false,
  };
  const isBlank = (written: Written) =>
    (Object.keys(blank) as (keyof Written)[]).every((member) => written[member] === blank[member]);
  const keyOf = (who = '') => `justification ${who} ${day}`;
  const open = (who?: string): Shown => {
    const draft = dayDraft<Written>(app, keyOf(who));
    return { studentId: who, written: draft ?? blank, restored: draft !== null, opened: Symbol() };
  };
  const [shown, setShown] = useState(() => open(studentId));
  const { written } = shown;

  const keep = (who: string | undefined, { file, fileGone, ...rest }: Written) => {
    const draft = { ...rest, file: null, fileGone: fileGone || file !== null };
    saveDayDraft(app, keyOf(who), isBlank(draft) ? null : draft);
  };
  // A photo arrives later than it was taken, and belongs to what was open then.
  const change = useStable((changed: Partial<Written>, opened = shown.opened) => {
    if (opened !== shown.opened) return;
    const now = { ...written, ...changed };
    keep(shown.studentId, now);
    setShown({ ...shown, written: now });
  });
  const key = keyOf(shown.studentId);
  const drop = () => saveDayDraft(app, key, null);
  return {
    ...shown,
    change,
    /** What is written goes along, unless something was begun for the other one. */
    chooseChild: (other: string) => {
      const begun = open(other);
      if (begun.restored) return setShown(begun);
      drop();
      keep(other, written);
      setShown({ ...shown, studentId: other });
    },
    clear: () => {
      drop();
      setShown(open(shown.studentId));
    },
    /** Sent again unchanged, even from a page opened later, it is received once. */
    send: <Answer>(content: object, post: (operationId: string) => Promise<Answer>) =>
      sendDraft(app, key, { content }, (_, operationId) => post(operationId)),
    /** The establishment has it: it is no draft any more. */
    arrived: () => {
      endDraft(app, key);
      drop();
    },
  };
}
