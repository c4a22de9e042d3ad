/*
 * Decides which families may be reminded and words what became of a reminder. After sending, the
 * results are folded back into the family list by stamping a new reminder date on those reached,
 * and the seven-day split then counts them as recent. One accepted delivery is the shared test for
 * having reached somebody, used both for that stamp and for the wording.
 */
import type { Delivery, FamilyReminded, OverdueFamily } from '../../../../core/server/endpoints/reminders';
import { objects, text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/**
 * In milliseconds, as Date differences are.
 */
const WEEK = 7 * 24 * 3_600_000;

/** Families that may be reminded now, and those who were less than seven days ago. */
export function remindable(items: readonly OverdueFamily[], now: Date): [OverdueFamily[], OverdueFamily[]] {
  // An unreadable date parses to NaN, and NaN < WEEK is false, so such a family counts as free to
  // remind.
  const recent = ({ lastReminder }: OverdueFamily) => now.getTime() - Date.parse(text(lastReminder)) < WEEK;
  return [items.filter((item) => !recent(item)), items.filter(recent)];
}

const reachedSomebody = ({ deliveries }: FamilyReminded) =>
  objects<Delivery>(deliveries).some(({ status }) => status === 'ACCEPTED');

/** The families once these were reminded. The school names them alone; whom nobody reached may be reminded again. */
export function withReminded(
  families: OverdueFamily[],
  asked: readonly string[],
  results: readonly FamilyReminded[],
  now: Date,
): OverdueFamily[] {
  const reached = new Set(results.filter(reachedSomebody).map(({ name }) => name));
  // Both tests are needed: the id keeps out a namesake who wasn't asked, the name finds the
  // result. Other families come back as the same objects.
  return families.map((family) =>
    asked.includes(ds(family.studentId)) && reached.has(family.name)
      ? { ...family, lastReminder: now.toISOString() }
      : family,
  );
}

const application: Record<string, string> = {
  ACCEPTED: 'notifié dans l’application',
  NO_ADDRESS: 'sans compte dans l’application',
  NOT_CONFIGURED: 'notification désactivée',
};

const email: Record<string, string> = {
  ACCEPTED: 'envoyé',
  NOT_CONFIGURED: 'envoi d’e-mails non configuré',
  NO_ADDRESS: 'aucune adresse e-mail',
  FAILED: 'échec de l’envoi',
};

/**
 * The spread has to come first, so that the SMS wordings replace those for e-mail. FAILED is the
 * one taken over unchanged.
 */
const sms: Record<string, string> = {
  ...email,
  ACCEPTED: 'SMS accepté',
  NO_ADDRESS: 'aucun téléphone',
  NO_CONSENT: 'pas d’accord pour les SMS',
  NOT_CONFIGURED: 'SMS hors service',
};

/** What became of one message. */
function deliveryLabel({ status, channel }: Delivery): string {
  if (channel === 'APP') return application[text(status)] ?? 'notification non enregistrée';
  // A channel other than APP and SMS is worded as e-mail, and a status without an entry gives 'non
  // envoyé'.
  return (channel === 'SMS' ? sms : email)[text(status)] ?? 'non envoyé';
}

/** What became of the reminder about one pupil, guardian by guardian. */
export function reminderResultLine(result: FamilyReminded): string {
  const { name, skipped, deliveries } = result;
  const who = ds(name, 'Élève');
  if (skipped != null) return `${who} : non relancé - ${ds(skipped)}`;
  // Groups by the guardian's displayed name in order of first appearance: A by e-mail, B by SMS,
  // then A in the application gives A (two labels), B (one label).
  const labels = new Map<string, string[]>();
  for (const delivery of objects<Delivery>(deliveries)) {
    const guardian = ds(delivery.guardian);
    labels.set(guardian, [...(labels.get(guardian) ?? []), deliveryLabel(delivery)]);
  }
  const parts = [...labels].map(([guardian, those]) => `${guardian} (${those.join(', ')})`).join(', ');
  if (reachedSomebody(result)) return `${who} : ${parts}`;
  return `${who} : personne n’a été joint - ${parts}. Une nouvelle relance reste possible.`;
}
