/*
 * Lets a family choose the child and hands the rest of the form to the shared JustifyForm. The
 * fields and the sending live in `useJustification`, under a key made from the child, so the child
 * chosen here and the key of the form must change together.
 */
import { useState } from 'react';
import { type Child, childName } from '../../../../core/rules/children';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import {
  createJustification,
  type Justification,
  myJustifications,
  type SentJustification,
} from '../../../../core/server/endpoints/attendance';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { JustifyForm } from '../../../shared/justify/justify_form';
import { useJustification } from '../../../shared/justify/use_justification';
import type { AppState } from '../../../state/app_state';
import { isLike } from './justification';

interface JustifyChildProps {
  app: AppState;
  kids: readonly Child[];
  /** Of the child to begin with. */
  studentId?: string;
  onSent: (answer: SentJustification, justification: Justification) => void;
  /** The school may have it all the same. */
  onFailed: () => void;
}

/** Where a family says which child was or will be absent, and why. */
export function JustifyChild({ app, kids, studentId, onSent, onFailed }: JustifyChildProps) {
  const today = isoDay(schoolClock.now());
  // The given child is used for the first render; a later change of the prop doesn't move the
  // choice. Without one, the first of the kids is taken.
  const [child, setChild] = useState(() => studentId || text(kids[0]?.studentId));
  const keyOf = (who: string) => `justification ${who}`;
  const form = useJustification(app, keyOf(child), today, {
    post: createJustification,
    // Searches the family's list for one with the same child, reason and days. The comment and the
    // attachment are not compared, so two that differ there alone count as the same.
    look: async (api, written) => (await myJustifications(api)).some((one) => isLike(one, written)),
    after: onSent,
    failed: onFailed,
  });
  // Moves the form to the other child's key along with the choice, so that both name the same
  // child at the next render.
  const choose = (other: string) => {
    form.moveTo(keyOf(other));
    setChild(other);
  };
  // The days on offer follow today: on 2025-03-05 they run from 2024-11-05 to 2025-05-04. The
  // choice of a child appears from two kids on; a single one is just named.
  return (
    <JustifyForm
      data-testid="justify"
      app={app}
      introduction="Indiquez les jours et le motif ; joignez si possible un certificat ou une convocation. L’établissement examine chaque justificatif."
      form={form}
      studentId={child}
      span={{ min: addDaysIso(today, -120), max: addDaysIso(today, 60) }}
    >
      {kids.length > 1 && (
        <ChoiceField
          label="Enfant"
          options={kids.map((one) => [text(one.studentId), childName(one)])}
          value={child}
          onChange={choose}
        />
      )}
      {kids.length === 1 && <b>{`Enfant : ${childName(kids[0]!)}`}</b>}
    </JustifyForm>
  );
}
