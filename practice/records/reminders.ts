/*
 * Limits how often one person is reminded of one thing. A map kept for the school holds the last
 * sending time under a key made of the thing and the person, and the window is worked out from it
 * at each read, so nothing has to be expired. Listings read the window through recipientOf, while
 * remindColleague checks it, notes the time and then sends the news.
 */
import { moment } from '../days';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import { FRENCH, HISTORY } from '../subjects';
import { nameOf } from './contacts';
import { evaluations } from './evaluations';
import { type News, tell } from './notifications';

/** One reminder a person about one thing in so many hours. */
export const WINDOW_HOURS = 24;

const HOUR = 3_600_000;

/** Somebody who can do what waits. */
export interface Colleague {
  userId: string;
  role: string;
}

const keyOf = (about: string, userId: string) => `${about} ${userId}`;

/** When each person was last reminded of each thing. In every school two teachers were today. */
const lastSent = memory((school) => {
  // With a window of 24 hours, this entry still blocks a reminder for 23 hours after the map is
  // built.
  const anHourAgo = new Date(school.now().getTime() - HOUR).toISOString();
  const reminded = school.establishments.flatMap(({ code, prefix }) => {
    const classes = school.classes.filter(({ establishment }) => establishment === code).map(({ id }) => id);
    const here = evaluations(school).filter(({ classId }) => classes.includes(classId));
    const late = here.find(({ status }) => status === 'SAISIE');
    const shared = here.find(({ sharedWith }) => sharedWith);
    return [
      [keyOf(late?.id ?? '', `${prefix}-${FRENCH.username}`), moment(school.day(), '07:05')],
      [keyOf(shared?.id ?? '', `${prefix}-${HISTORY.username}`), anHourAgo],
    ] as const;
  });
  return new Map<string, string>(reminded);
});

/**
 * Gives an empty object both when nothing was sent and when the window is over, so spreading it
 * into an answer adds no field.
 */
function windowOf(school: SchoolState, about: string, userId: string) {
  const lastSentAt = lastSent(school).get(keyOf(about, userId));
  if (!lastSentAt) return {};
  // The comparison is strict: at exactly 24 hours after the last sending, the person can be
  // reminded again.
  const next = new Date(Date.parse(lastSentAt) + WINDOW_HOURS * HOUR);
  return next > school.now() ? { lastSentAt, nextAllowedAt: next.toISOString() } : {};
}

export function recipientOf(school: SchoolState, about: string, { userId, role }: Colleague) {
  return { userId, name: nameOf(school, userId), role, ...windowOf(school, about, userId) };
}

/** Writes to a colleague, unless this was done not long ago. */
export function remindColleague(school: SchoolState, about: string, userId: string, news: News) {
  const recipient = nameOf(school, userId);
  if (windowOf(school, about, userId).nextAllowedAt) {
    return { sent: false, recipient, reason: `${recipient} a déjà reçu cette relance.` };
  }
  // Noted only once the check has passed, so a refused attempt doesn't lengthen the window. The
  // answer below reads the new time back.
  lastSent(school).set(keyOf(about, userId), school.now().toISOString());
  tell(school, userId, news);
  return { sent: true, recipient, ...windowOf(school, about, userId) };
}
