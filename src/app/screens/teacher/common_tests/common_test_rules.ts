/*
 * Turns a common test as the server describes it into what its card shows: a label, two lines of
 * text and the actions offered. The functions are pure and independent of each other, apart from
 * isCancelled, which both the label and the actions consult. Missing fields are expected.
 */
import type { CommonTest } from '../../../../core/server/endpoints/common_tests';
import { list, numberOrNull, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { longDay } from '../../../format/dates';
import { joined } from '../../../format/texts';

/**
 * Keyed by unknown, so a task can be looked up as it was received, whatever its type.
 */
const tasks: ReadonlyMap<unknown, { label: string; kind: string }> = new Map([
  ['A_SURVEILLER', { label: 'À surveiller', kind: 'info' }],
  ['A_CORRIGER', { label: 'À corriger', kind: 'warning' }],
  ['SOUMISE', { label: 'Notes soumises', kind: 'info' }],
  ['VALIDEE', { label: 'Notes validées', kind: 'success' }],
]);

export const isCancelled = ({ status }: CommonTest): boolean => status === 'ANNULE';

export function taskLook(test: CommonTest): { label: string; kind: string } {
  // Comes before the task, which a cancelled test may still have: ANNULE with VALIDEE reads
  // 'Annulé', not 'Notes validées'.
  if (isCancelled(test)) return { label: 'Annulé', kind: 'danger' };
  return tasks.get(test.task) ?? { label: text(test.stateLabel), kind: 'info' };
}

/** Who sits it, and when. */
export function scheduleLine(test: CommonTest): string {
  // Empty when no other class sits it, and then the brackets are left out as well: '6e A' instead
  // of '6e A (avec 6e B, 6e C)'.
  const others = list(test.otherClasses).map(text).join(', ');
  const duration = text(test.duration);
  return joined(
    text(test.classCode) + (others && ` (avec ${others})`),
    longDay(text(test.heldOn)),
    `${text(test.startsAt)}–${text(test.endsAt)}${duration && ` (${duration})`}`,
  );
}

export function scaleLine({ maxScore, coefficient, ref }: CommonTest): string {
  const [scale, weight] = [maxScore, coefficient].map((value) => num(numberOrNull(value)));
  return joined(`Barème ${scale}`, `coef. ${weight}`, text(ref));
}

/** What this teacher can do: the main button, and whether the subject has a smaller one besides. */
export function actionsOf(test: CommonTest) {
  // Compared with true itself, so a missing or odd value grants nothing.
  const canEnter = test.canEnter === true;
  const subject = test.hasSubject === true && !isCancelled(test);
  // Entering grades goes first but needs an evaluation to open. With canEnter and no evaluationId,
  // the subject becomes the main button if there is one, otherwise null.
  const main = canEnter && text(test.evaluationId) ? 'enter' : subject ? 'subject' : null;
  return { main, besides: canEnter && subject } as const;
}
