import { type Child, childName } from '../../../../core/rules/children';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import type { Justification, SentJustification } from '../../../../core/server/endpoints/attendance';
import { text } from '../../../../core/server/readers';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { JustifyForm, type WrittenJustification } from '../../../shared/justify/justify_form';
import { useWriting } from '../../../shared/justify/use_writing';
import type { AppState } from '../../../state/app_state';

interface JustifyChildProps {
  app: AppState;
  kids: readonly Child[];
  /** Of the child to begin with. */
  studentId?: string;
  send: (justification: WrittenJustification) => Promise<SentJustification>;
  look: (justification: WrittenJustification) => Promise<SentJustification | null>;
  onSent: (answer: SentJustification, justification: Justification) => void;
}

/** Where a family says which child was or will be absent, and why. */
export function JustifyChild({ app, kids, studentId, ...sending }: JustifyChildProps) {
  const today = isoDay(new Date());
  const writing = useWriting(app, today, studentId || text(kids[0]?.studentId));
  return (
    <JustifyForm
      data-testid="justify"
      app={app}
      introduction="Indiquez les jours et le motif ; joignez si possible un certificat ou une convocation. L’établissement examine chaque justificatif."
      writing={writing}
      span={{ min: addDaysIso(today, -120), max: addDaysIso(today, 60) }}
      {...sending}
    >
      {kids.length > 1 && (
        <ChoiceField
          label="Enfant"
          options={kids.map((one) => [text(one.studentId), childName(one)])}
          value={writing.studentId ?? ''}
          onChange={writing.chooseChild}
        />
      )}
      {kids.length === 1 && <b>{`Enfant : ${childName(kids[0]!)}`}</b>}
    </JustifyForm>
  );
}
