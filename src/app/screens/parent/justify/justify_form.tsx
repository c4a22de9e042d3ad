/*
 * Collects the child, the days, the reason, a comment and a file in one state object, then sends
 * them as a justification. Fields change that object through `change`, and `send` turns it into
 * the request body. `useAction` runs the sending and holds its busy and error state, which the
 * fields, the button and the message above them follow. On success the caller gets the answer
 * together with the body that was sent.
 */
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { type Attachment, attachmentProblem } from '../../../../core/files/attachment';
import { type Child, childName } from '../../../../core/rules/children';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  createJustification,
  type Justification,
  type SentJustification,
} from '../../../../core/server/endpoints/attendance';
import { text } from '../../../../core/server/readers';
import { DayButton } from '../../../kit/calendar/day_button';
import { AttachmentField } from '../../../kit/fields/attachment_field';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { LongText } from '../../../kit/fields/long_text';
import { PageIntro } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { Callout } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import { useSendOnce } from '../../../kit/use_send_once';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { type Reason, reasons } from './justification';

interface JustifyFormProps {
  app: AppState;
  kids: readonly Child[];
  studentId?: string;
  onSent: (answer: SentJustification, justification: Justification) => void;
  onFailure: () => void;
}

/**
 * What the fields show, as typed. It differs from the request: the comment is still untrimmed and
 * the file is an Attachment, not yet its JSON.
 */
interface Form {
  child: string;
  from: string;
  to: string;
  category: Reason;
  comment: string;
  file: Attachment | null;
}

export function JustifyForm({ app, kids, studentId, onSent, onFailure }: JustifyFormProps) {
  const today = isoDay(new Date());
  // The form opens on a one-day absence today, for the given child or else the first of the kids.
  // These are starting values: props that change later don't alter them.
  const [form, setForm] = useState<Form>({
    child: studentId || text(kids[0]?.studentId),
    from: today,
    to: today,
    category: 'MALADIE',
    comment: '',
    file: null,
  });
  const { child, from, to, category, comment, file } = form;
  // Works from the latest state, not from the one of this render, so two changes made before the
  // next render both survive.
  const change = (changed: Partial<Form>) => setForm((now) => ({ ...now, ...changed }));
  const sending = useAction(onFailure);
  const sendOnce = useSendOnce();
  const page = usePage<boolean>();

  const send = () => {
    // Built once per call, so that the body sent and the one given to `onSent` are the same
    // object. A comment of blanks becomes null, as does a missing file.
    const justification = {
      studentId: child,
      fromDay: from,
      toDay: to,
      category,
      comment: comment.trim() || null,
      file: file?.toJson() ?? null,
    };
    // `sendOnce` receives the body and the function that posts it, and `page.tries` wraps the
    // attempt for the page it is on. The second function gets the server's answer.
    return sending.run(
      () =>
        page.tries(
          sendOnce(justification, (body) => createJustification(app.api!, body)),
          true,
        ),
      (answer) => onSent(answer, justification),
    );
  };
  // Both day buttons share these bounds, so the start and the end can each lie up to 120 days back
  // or 60 days ahead.
  const span = { min: addDaysIso(today, -120), max: addDaysIso(today, 60) };
  // Picks the later of two days. Comparing text is enough, as ISO days sort by date. It keeps the
  // end from falling before the start: with the 5th to the 5th of March, a start on the 7th moves
  // the end to the 7th, and an end on the 3rd stays at the 5th.
  const last = (one: string, other: string) => (one > other ? one : other);
  // Sending needs a child and an attachment without a problem; with no kids and no given child,
  // the button stays disabled. The child can be chosen from two kids on, while a single one is
  // just named.
  return (
    <>
      <PageIntro
        title="Justifier une absence"
        text="Indiquez les jours et le motif ; joignez si possible un certificat ou une convocation. L’établissement examine chaque justificatif."
      />
      {sending.error !== null && (
        <InView>
          <Callout kind="alerte" title="Envoi impossible">
            {errorMessage(sending.error)}
          </Callout>
        </InView>
      )}
      <Fields sending={sending.busy}>
        {kids.length > 1 && (
          <ChoiceField
            label="Enfant"
            options={kids.map((one) => [text(one.studentId), childName(one)])}
            value={child}
            onChange={(chosen) => change({ child: chosen })}
          />
        )}
        {kids.length === 1 && <b>{`Enfant : ${childName(kids[0]!)}`}</b>}
        <Days>
          <DayButton
            label="Du"
            title="Absent(e) à partir du"
            {...span}
            value={from}
            onChange={(day) => change({ from: day, to: last(day, to) })}
          />
          <DayButton
            label="Au"
            title="Jusqu’au"
            {...span}
            value={to}
            onChange={(day) => change({ to: last(from, day) })}
          />
        </Days>
        <ChoiceField
          label="Motif"
          options={reasons}
          value={category}
          onChange={(chosen) => change({ category: chosen })}
        />
        <LongText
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
      </Fields>
      <Button
        fullWidth
        variant="contained"
        startIcon={<Send />}
        disabled={!child || attachmentProblem(file) !== null}
        loading={sending.busy}
        onClick={() => void send()}
        sx={{ marginTop: 2 }}
      >
        Envoyer le justificatif
      </Button>
    </>
  );
}

/**
 * A minimum of 0 lets both columns shrink below the width of their content, so the two days stay
 * equally wide on a narrow screen.
 */
const Days = styled('div')({ display: 'grid', gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', gap: 10 });
