import { schoolDays } from '../days';
import type { SchoolState } from '../state';
import type { Child, Story } from './children';

type Status = 'PRESENT' | 'EN_RETARD' | 'ABSENT' | 'ABSENCE_JUSTIFIEE' | 'SORTIE_AUTORISEE';
export type Half = 'AM' | 'PM';

export interface Mark {
  day: string;
  half: Half;
  status: Status;
}

/** What was not an ordinary presence, by the days of class since then. */
const INCIDENTS: Partial<Record<Story, Record<string, Status>>> = {
  BUSY: {
    '2 AM': 'EN_RETARD',
    '4 AM': 'ABSENT',
    '4 PM': 'ABSENT',
    '7 PM': 'SORTIE_AUTORISEE',
    '11 AM': 'ABSENCE_JUSTIFIEE',
    '11 PM': 'ABSENCE_JUSTIFIEE',
    '16 AM': 'EN_RETARD',
    '34 PM': 'ABSENT',
  },
  CALM: { '6 PM': 'EN_RETARD', '40 AM': 'ABSENCE_JUSTIFIEE' },
  ABSENT: { '0 AM': 'ABSENT', '9 AM': 'EN_RETARD', '9 PM': 'SORTIE_AUTORISEE' },
};

/** Why there is no school today. */
export const NO_SCHOOL: Partial<Record<Story, string>> = {
  CALM: 'Journée pédagogique : les élèves restent à la maison.',
  NEW: 'Pas encore de cours : l’établissement choisit la classe.',
};

/** The roll calls since the school year began, the newest first. This afternoon's is still to come. */
export function marksOf(school: SchoolState, { story }: Child): Mark[] {
  if (story === 'NEW') return [];
  return schoolDays(school).flatMap((day, ago) => {
    const called: Half[] = ago > 0 ? ['PM', 'AM'] : NO_SCHOOL[story] ? [] : ['AM'];
    return called.map((half) => ({ day, half, status: INCIDENTS[story]?.[`${ago} ${half}`] ?? 'PRESENT' }));
  });
}

export function isAway(status: Status): boolean {
  return status === 'ABSENT' || status === 'ABSENCE_JUSTIFIEE';
}

/** Counts roll calls. A late pupil is present. */
export function count(marks: Mark[]) {
  const absent = marks.filter(({ status }) => isAway(status)).length;
  const late = marks.filter(({ status }) => status === 'EN_RETARD').length;
  return { total: marks.length, present: marks.length - absent, absent, late };
}

export function statusLabel(status: Status, sex: Child['sex']): string {
  const ending = sex === 'F' ? 'e' : '';
  const labels: Record<Status, string> = {
    PRESENT: `Présent${ending}`,
    EN_RETARD: 'En retard',
    ABSENT: `Absent${ending}`,
    ABSENCE_JUSTIFIEE: 'Absence justifiée',
    SORTIE_AUTORISEE: 'Sortie autorisée',
  };
  return labels[status];
}
