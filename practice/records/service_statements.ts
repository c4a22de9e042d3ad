import { memory } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';
import { type GivenSession, sessionsGivenBy } from './given_sessions';

/** What an hour of each kind counts. */
export const EQUIVALENCES = { CM: 1.5, TD: 1, TP: 0.75 };

/** Of an adjunct lecturer, for an hour in equivalents. */
export const HOURLY_RATE = 6000;

/** The hours of a month, as a department passed them on to be paid. */
export interface ServiceStatement {
  id: string;
  lecturer: string;
  /** Its first day. */
  month: string;
  hours: number;
  eqTd: number;
  status: 'PROVISOIRE' | 'TRANSMIS' | 'VALIDE' | 'RENVOYE';
  returnReason?: string;
}

/** The first day of the month so many months before this one. */
function monthBefore(school: SchoolState, count: number): string {
  const [year, month] = school.day().split('-').map(Number);
  return new Date(Date.UTC(year!, month! - 1 - count, 1)).toISOString().slice(0, 10);
}

const earlier = memory((school): ServiceStatement[] => {
  const statement = (ago: number, hours: number) => ({
    id: `etat-${ago}`,
    lecturer: 'vacataire',
    month: monthBefore(school, ago),
    hours,
    eqTd: hours,
  });
  return [
    { ...statement(1, 34), status: 'TRANSMIS' },
    {
      ...statement(2, 28.5),
      status: 'RENVOYE',
      returnReason: 'deux séances du 12 portent la même heure',
    },
    { ...statement(3, 40), status: 'VALIDE' },
  ];
});

export function hoursOf(sessions: GivenSession[]): { hours: number; eqTd: number } {
  return {
    hours: sessions.reduce((sum, { hours }) => sum + hours, 0),
    eqTd: sessions.reduce((sum, { hours, sessionType }) => sum + hours * EQUIVALENCES[sessionType], 0),
  };
}

/** The newest first. The one in progress counts what was confirmed since the others. */
export function statementsOf(school: SchoolState, lecturer: Person): ServiceStatement[] {
  const sent = earlier(school).filter((one) => one.lecturer === lecturer.username);
  if (sent.length === 0) return [];
  const confirmed = sessionsGivenBy(school, lecturer).filter(({ status }) => status === 'CONFIRMEE');
  const current: ServiceStatement = {
    id: 'etat-en-cours',
    lecturer: lecturer.username,
    month: monthBefore(school, 0),
    ...hoursOf(confirmed),
    status: 'PROVISOIRE',
  };
  return [current, ...sent];
}
