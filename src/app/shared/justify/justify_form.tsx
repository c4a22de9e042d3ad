/*
 * Draws the form for justifying an absence, without keeping any of it: the values come from
 * `form.values`, and each field hands its edit back through `change`. The two day buttons are tied
 * together so that the last day can't be chosen before the first. The button at the end gathers
 * the values into what `form.send` expects, and it alone holds back a missing pupil or an
 * attachment with a problem. While `busy`, the fields and the button both show that something is
 * being sent.
 */
import LockOutlined from '@mui/icons-material/LockOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { attachmentProblem } from '../../../core/files/attachment';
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
import type { AppState } from '../../state/app_state';
import { StatusColors } from '../../theme/status_colors';
import { reasons } from './reasons';
import type { Justifying } from './use_justification';

interface JustifyFormProps {
  app: AppState;
  introduction: string;
  /** From `useJustification`. */
  form: Justifying;
  /** Who is away, where it is not the person who writes; empty while it is nobody. */
  studentId?: string;
  /** Where that is chosen. */
  children?: ReactNode;
  /** The days that can be chosen. */
  span: Span;
  /** Says who reads what is written of somebody's health. */
  healthNote?: string;
  /** Begins the names of its fields. */
  'data-testid': string;
}

/** Tells an establishment why somebody was or will be absent. */
export function JustifyForm({ app, introduction, form, studentId, ...props }: JustifyFormProps) {
  // `span` is spread into both day buttons, so that they offer the same days. The note on health
  // shows only with the category 'MALADIE', which is also the one that a blank form begins with.
  const { children, span, healthNote, 'data-testid': testId } = props;
  const { busy, change } = form;
  const { from, category, comment, file } = form.values;
  // A null last day follows the first one, on the screen and in what is sent. With only the 12th
  // chosen, both buttons show the 12th, and moving the first to the 14th moves both. Once a last
  // day was chosen it stands by itself, even if it is the same day.
  const to = form.values.to ?? from;
  // Checks nothing itself, so another caller would have to repeat the conditions of the button.
  // There an empty `studentId` blocks sending, while an undefined one passes, since then the
  // writer is the one away. A comment of spaces alone goes out as null.
  const send = () =>
    form.send({
      studentId,
      fromDay: from,
      toDay: to,
      category,
      comment: comment.trim() || null,
      file: file?.toJson() ?? null,
    });
  // The later of two days, compared as text: this holds only while days are written so that their
  // alphabetical order is that of time. From the 12th to the 14th, moving the first day to the
  // 16th takes the last one along to the 16th; choosing the 10th as last day gives the 12th.
  const last = (one: string, other: string) => (one > other ? one : other);
  return (
    <>
      <PageIntro title="Justifier une absence" text={introduction} />
      <FailureNotice error={form.error} data-testid={`${testId}-error`} />
      <Fields sending={busy}>
        <RestoredDraft data-testid={`${testId}-draft`} draft={form} />
        {children}
        <Days>
          <DayButton
            data-testid={`${testId}-from`}
            label="Du"
            title="Absent(e) à partir du"
            {...span}
            value={from}
            onChange={(chosen) =>
              change({ from: chosen, to: form.values.to && last(chosen, form.values.to) })
            }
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
          onChange={(chosen) => change({ file: chosen })}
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
        disabled={studentId === '' || attachmentProblem(file) !== null}
        loading={busy}
        onClick={send}
        sx={{ marginTop: 2 }}
      >
        Envoyer le justificatif
      </Button>
    </>
  );
}

/**
 * Two buttons of 40% and the gap normally fit on one row and grow to fill it. Neither shrinks
 * below its own words, so on a narrow screen the second goes to the next row.
 */
const Days = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  '& > *': { flex: '1 1 40%', minWidth: 'min-content' },
});
