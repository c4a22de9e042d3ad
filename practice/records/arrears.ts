/*
 * Reminds the family of a pupil about a late payment and reports what became of each message. The
 * reminder times are kept by pupil id for each school: remindFamily reads them first to skip a
 * family reminded within the week, and writes them last, only if a message was accepted.
 */
import { moment } from '../days';
import { memory } from '../frame';
import { fullName, localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { guardiansOf } from './guardians';
import { tell } from './notifications';

interface Delivery {
  channel: 'APP' | 'SMS' | 'EMAIL';
  status: 'ACCEPTED' | 'NO_ADDRESS' | 'NOT_CONFIGURED' | 'NO_CONSENT' | 'FAILED';
}

const WEEK = 7 * 24 * 3_600_000;

/** When the family of each pupil was last reminded. */
const lastReminders = memory(
  (school) =>
    new Map(
      school.establishments.flatMap(({ prefix }) => [
        [`${prefix}-el-1`, moment(school.day(-8), '09:05')],
        [`${prefix}-el-7`, moment(school.day(-2), '16:40')],
      ]),
    ),
);

export function lastReminderOf(school: SchoolState, { id }: Pupil): string | undefined {
  return lastReminders(school).get(id);
}

/** What can become of a message to a family without an account. Two of them reach nobody. */
const OUTCOMES: Delivery[][] = [
  [{ channel: 'EMAIL', status: 'ACCEPTED' }],
  [
    { channel: 'EMAIL', status: 'NO_ADDRESS' },
    { channel: 'SMS', status: 'ACCEPTED' },
  ],
  [
    { channel: 'EMAIL', status: 'FAILED' },
    { channel: 'SMS', status: 'NO_CONSENT' },
  ],
  [
    { channel: 'EMAIL', status: 'NOT_CONFIGURED' },
    { channel: 'SMS', status: 'NO_ADDRESS' },
  ],
  [
    { channel: 'APP', status: 'NOT_CONFIGURED' },
    { channel: 'EMAIL', status: 'ACCEPTED' },
  ],
];

/** Whoever has an account reads it there; a family that nobody reached may be reminded again at once. */
export function remindFamily(school: SchoolState, pupil: Pupil) {
  const name = fullName(pupil);
  const last = lastReminderOf(school, pupil);
  // A pupil with no known reminder passes, and so does one reminded exactly seven days ago. At the
  // start el-1, eight days back, can be reminded, while el-7, two days back, is skipped.
  if (last && school.now().getTime() - Date.parse(last) < WEEK) {
    return { name, skipped: 'famille relancée il y a moins de 7 jours', deliveries: [] };
  }
  // Six neighbouring ranks share an outcome: el-14 gives 14 / 6, rounded down to 2, the third
  // outcome, where the e-mail fails and the SMS lacks consent.
  const rank = Math.floor(Number(localId(pupil.id).slice('el-'.length)) / 6);
  const deliveries = guardiansOf(school, pupil).flatMap((guardian) => {
    const outcome: Delivery[] = guardian.canWrite
      ? [{ channel: 'APP', status: 'ACCEPTED' }]
      : OUTCOMES[rank % OUTCOMES.length]!;
    if (guardian.canWrite) {
      tell(school, guardian.id, {
        type: 'RELANCE_IMPAYES',
        typeLabel: 'Paiement en retard',
        subject: 'Une échéance est dépassée',
        body: `La scolarité de ${pupil.firstNames} n’est pas entièrement payée.`,
        urgency: 'URGENTE',
        studentId: pupil.id,
      });
    }
    return outcome.map((one) => ({ guardian: guardian.name, ...one }));
  });
  // One accepted message to one guardian is enough to start the week. Without guardians the list
  // is empty and nothing is recorded.
  if (deliveries.some(({ status }) => status === 'ACCEPTED')) {
    lastReminders(school).set(pupil.id, school.now().toISOString());
  }
  return { name, deliveries };
}
