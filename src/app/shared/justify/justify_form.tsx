import LockOutlined from '@mui/icons-material/LockOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { attachmentProblem } from '../../../core/files/attachment';
import { useSendOnce } from '../../exchange/use_send_once';
import { DayButton } from '../../kit/calendar/day_button';
import type { Span } from '../../kit/calendar/month';
import { FailureNotice } from '../../kit/failure_notice';
import { AttachmentField } from '../../kit/fields/attachment_field';
import { ChoiceField } from '../../kit/fields/choice_field';
import { Fields } from '../../kit/fields/fields';
import { LongText } from '../../kit/fields/long_text';
import { PageIntro } from '../../kit/headings';
import { AcadInfo } from '../../kit/notices';
import { RestoredDraft } from '../../kit/restored_draft';
import { useAction } from '../../kit/use_action';
import { usePage } from '../../navigation/navigator';
import { stillOpen } from '../../state/account_traces';
import type { AppState } from '../../state/app_state';
import { StatusColors } from '../../theme/status_colors';
import { type Reason, reasons } from './reasons';
import type { Writing } from './use_writing';

export interface WrittenJustification {
  /** Who is away, where it is not the person who writes. */
  studentId?: string;
  fromDay: string;
  toDay: string;
  category: Reason;
  comment: string | null;
  file: object | null;
}

interface JustifyFormProps<Answer> {
  app: AppState;
  introduction: string;
  /** From `useWriting`. */
  writing: Writing;
  /** Where it is chosen who is away, if it is not the person who writes. */
  children?: ReactNode;
  /** The days that can be chosen. */
  span: Span;
  /** Says who reads what is written of somebody's health. */
  healthNote?: string;
  send: (justification: WrittenJustification & { operationId: string }) => Promise<Answer>;
  /** Reads what the establishment has of it, after a try without an answer. */
  look?: (justification: WrittenJustification) => Promise<Answer | null>;
  onSent: (answer: Answer, justification: WrittenJustification) => void;
  /** Begins the names of its fields. */
  'data-testid': string;
}

/** Tells an establishment why somebody was or will be absent. Its page closes with what was sent. */
export function JustifyForm<Answer>({ app, introduction, writing, ...props }: JustifyFormProps<Answer>) {
  const { children, span, healthNote, send, look, onSent, 'data-testid': testId } = props;
  const { written, restored, opened } = writing;
  const { from, category, comment, file, fileGone } = written;
  const to = written.to ?? from;
  const sending = useAction();
  const sendOnce = useSendOnce();
  const page = usePage();

  const change: typeof writing.change = (...changed) => {
    writing.change(...changed);
    sending.clearError();
  };
  const submit = () => {
    const justification: WrittenJustification = {
      studentId: writing.studentId,
      fromDay: from,
      toDay: to,
      category,
      comment: comment.trim() || null,
      file: file?.toJson() ?? null,
    };
    const { api } = app;
    const sent = async () => {
      const post = () =>
        writing.send(justification, (operationId) => send({ ...justification, operationId }));
      const answer = await sendOnce(justification, post, look && (() => look(justification)));
      // Also where the page was left meanwhile.
      if (stillOpen(app, api)) writing.arrived();
      return answer;
    };
    return sending.run(
      () => page.tries(sent(), () => justification),
      (answer) => onSent(answer, justification),
    );
  };
  const last = (one: string, other: string) => (one > other ? one : other);
  return (
    <>
      <PageIntro title="Justifier une absence" text={introduction} />
      <FailureNotice error={sending.error} data-testid={`${testId}-error`} />
      <Fields sending={sending.busy}>
        {restored && (
          <RestoredDraft data-testid={`${testId}-draft`} fileGone={fileGone} onClear={writing.clear} />
        )}
        {children}
        <Days>
          <DayButton
            data-testid={`${testId}-from`}
            label="Du"
            title="Absent(e) à partir du"
            {...span}
            value={from}
            onChange={(chosen) => change({ from: chosen, to: written.to && last(chosen, written.to) })}
          />
          <DayButton
            data-testid={`${testId}-to`}
            label="Au"
            title="Jusqu’au"
            {...span}
            value={to}
            onChange={(chosen) => change({ to: last(from, chosen) })}
          />
        </Days>
        <ChoiceField
          data-testid={`${testId}-category`}
          label="Motif"
          options={reasons}
          value={category}
          onChange={(chosen) => change({ category: chosen })}
        />
        <LongText
          data-testid={`${testId}-comment`}
          label="Précisions (facultatif)"
          rows={[1, 3]}
          longest={1000}
          value={comment}
          onChange={(typed) => change({ comment: typed })}
        />
        <AttachmentField
          picker={app.platform.picker}
          label="Pièce jointe (facultative)"
          hint="Certificat médical, convocation… PDF ou photo, 1,5 Mo au maximum."
          attachment={file}
          onChange={(chosen) => change({ file: chosen, fileGone: false }, opened)}
        />
        {healthNote && category === 'MALADIE' && (
          <AcadInfo icon={LockOutlined} bg={StatusColors.infoBg} fg={StatusColors.infoFg}>
            {healthNote}
          </AcadInfo>
        )}
      </Fields>
      <Button
        data-testid={`${testId}-send`}
        fullWidth
        variant="contained"
        startIcon={<Send />}
        disabled={writing.studentId === '' || attachmentProblem(file) !== null}
        loading={sending.busy}
        onClick={() => void submit()}
        sx={{ marginTop: 2 }}
      >
        Envoyer le justificatif
      </Button>
    </>
  );
}

const Days = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  '& > *': { flex: '1 1 40%', minWidth: 'min-content' },
});
