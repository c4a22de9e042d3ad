import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { type Attachment, attachmentProblem } from '../../../../core/files/attachment';
import { type Child, childName } from '../../../../core/rules/children';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import { uuid } from '../../../../core/rules/uuid';
import { errorMessage } from '../../../../core/server/api_exception';
import { createJustification } from '../../../../core/server/endpoints/family';
import { type JsonObject, text } from '../../../../core/server/readers';
import { DayButton } from '../../../kit/calendar/day_button';
import { AttachmentField } from '../../../kit/fields/attachment_field';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { LongText } from '../../../kit/fields/long_text';
import { PageIntro } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { Callout } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { type Reason, reasons } from './justification';

interface JustifyFormProps {
  app: AppState;
  kids: readonly Child[];
  studentId?: string;
  onSent: (answer: JsonObject) => void;
}

export function JustifyForm({ app, kids, studentId, onSent }: JustifyFormProps) {
  const today = isoDay(new Date());
  const [child, setChild] = useState(studentId || text(kids[0]?.studentId));
  const [days, setDays] = useState({ from: today, to: today });
  const [category, setCategory] = useState<Reason>('MALADIE');
  const [comment, setComment] = useState('');
  const [file, setFile] = useState<Attachment | null>(null);
  // One for every attempt: a justification that arrived without its answer isn't sent twice.
  const [operationId] = useState(uuid);
  const sending = useAction();

  const send = () =>
    sending.run(
      () =>
        createJustification(app.api!, {
          studentId: child,
          fromDay: days.from,
          toDay: days.to,
          category,
          comment: comment.trim() || null,
          file: file?.toJson() ?? null,
          operationId,
        }),
      onSent,
    );
  const span = { min: addDaysIso(today, -120), max: addDaysIso(today, 60) };
  const last = (one: string, other: string) => (one > other ? one : other);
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
      <Fields>
        {kids.length > 1 && (
          <ChoiceField
            label="Enfant"
            options={kids.map((one) => [text(one.studentId), childName(one)])}
            value={child}
            onChange={setChild}
          />
        )}
        {kids.length === 1 && <b>{`Enfant : ${childName(kids[0]!)}`}</b>}
        <Days>
          <DayButton
            label="Du"
            title="Absent(e) à partir du"
            {...span}
            value={days.from}
            onChange={(from) => setDays({ from, to: last(from, days.to) })}
          />
          <DayButton
            label="Au"
            title="Jusqu’au"
            {...span}
            value={days.to}
            onChange={(to) => setDays({ from: days.from, to: last(days.from, to) })}
          />
        </Days>
        <ChoiceField label="Motif" options={reasons} value={category} onChange={setCategory} />
        <LongText
          label="Précisions (facultatif)"
          rows={[1, 3]}
          longest={1000}
          value={comment}
          onChange={setComment}
        />
        <AttachmentField
          picker={app.platform.picker}
          label="Pièce jointe (facultative)"
          hint="Certificat médical, convocation… PDF ou photo, 1,5 Mo au maximum."
          attachment={file}
          onChange={setFile}
        />
        <Button
          variant="contained"
          startIcon={<Send />}
          disabled={!child || attachmentProblem(file) !== null}
          loading={sending.busy}
          onClick={() => void send()}
        >
          Envoyer le justificatif
        </Button>
      </Fields>
    </>
  );
}

const Fields = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 16,
  '& > b': { color: PK.ink },
});

const Days = styled('div')({ display: 'grid', gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', gap: 10 });
