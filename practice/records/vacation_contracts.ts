/*
 * Makes up the hourly contracts of a single teacher, recognised by username; anybody else gets an
 * empty list. Periods are offsets from the school's own day, so one contract is still running and
 * the other has ended whatever the date.
 */
import { moment } from '../days';
import { personal } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';
import { FRENCH } from '../subjects';

/** What a school agreed with somebody whom it pays by the hour. */
export interface VacationContract {
  id: string;
  ref: string;
  periodFrom: string;
  periodTo: string;
  /**
   * Hours may be fractional, and target is null when a line is for no class in particular. The
   * unsigned contract below adds up to 24 + 7.5 = 31.5 hours, or 126000 at its rate of 4000.
   */
  lines: { label: string; target: string | null; hours: number }[];
  hourlyRate: number;
  signedAt: string | null;
}

export const francs = (amount: number) => `${amount.toLocaleString('fr-FR')} FCFA`;

/** One to agree to and one signed, for the teacher of French. */
function contractsWith(school: SchoolState, { username }: Person): VacationContract[] {
  if (username !== FRENCH.username) return [];
  return [
    {
      id: 'vacation-2',
      ref: 'VAC-0042',
      periodFrom: school.day(-3),
      periodTo: school.day(90),
      lines: [
        { label: 'Soutien en français', target: '6e A', hours: 24 },
        { label: 'Atelier d’écriture', target: null, hours: 7.5 },
      ],
      hourlyRate: 4000,
      signedAt: null,
    },
    {
      id: 'vacation-1',
      ref: 'VAC-0017',
      periodFrom: school.day(-100),
      periodTo: school.day(-10),
      lines: [{ label: 'Préparation à l’examen', target: '3e C', hours: 12 }],
      hourlyRate: 4000,
      signedAt: moment(school.day(-102), '10:15'),
    },
  ];
}

export const myVacationContracts = personal(contractsWith);
