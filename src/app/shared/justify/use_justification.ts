import type { Attachment } from '../../../core/files/attachment';
import { useForm } from '../../exchange/use_form';
import type { AppState } from '../../state/app_state';
import type { Reason } from './reasons';

export interface WrittenJustification {
  /** Who is away, where it is not the person who writes. */
  studentId?: string;
  fromDay: string;
  toDay: string;
  category: Reason;
  comment: string | null;
  file: object | null;
}

interface Written {
  from: string;
  /** Null while it goes with the first day. */
  to: string | null;
  category: Reason;
  comment: string;
  file: Attachment | null;
}

type Sending<Answer> = Pick<
  Parameters<typeof useForm<Written, WrittenJustification, Answer>>[2],
  'post' | 'look' | 'after' | 'failed'
>;

export type Justifying = ReturnType<typeof useJustification>;

/** The justification being written under this key, beginning with this day. Its page closes with what was sent. */
export const useJustification = <Answer>(app: AppState, key: string, day: string, sending: Sending<Answer>) =>
  useForm<Written, WrittenJustification, Answer>(app, key, {
    blank: () => ({ from: day, to: null, category: 'MALADIE', comment: '', file: null }),
    told: (_, justification) => justification,
    ...sending,
  });
