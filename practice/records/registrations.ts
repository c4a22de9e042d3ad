import { memory } from '../frame';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { type Programme, programmesOf } from './programmes';
import { isRegistered } from './student_files';

interface Alert {
  /** A "bad" one is decided alone, with a reason. */
  severity: 'bad' | 'warn';
  short: string;
}

/** A student's choice of teaching units for one semester. */
export interface Registration {
  id: string;
  student: Pupil;
  programme: Programme;
  level: string;
  semester: number;
  credits: number;
  status: 'A_VALIDER' | 'VALIDEE';
  alerts: Alert[];
  /** Somebody else decides. */
  preparedBy?: string;
}

/** What each promotion studies. */
const STUDIED: Record<string, string> = {
  'L1 Droit': 'mention-droit',
  'L2 Informatique': 'mention-info',
  'M1 Gestion': 'mention-gestion',
  'L1 Informatique': 'mention-info',
};

/** By student: what stands out among two hundred that wait. */
const ALERTS: Record<string, Alert[]> = {
  'el-11': [{ severity: 'bad', short: 'Prérequis manquant' }],
  'el-9': [{ severity: 'warn', short: 'Option peu suivie' }],
  'el-14': [
    { severity: 'bad', short: 'Crédits insuffisants' },
    { severity: 'bad', short: 'Groupe complet' },
  ],
};

const PREPARED = ['el-5', 'el-21'];

/** Ahead of their promotion, the first one by a semester. */
const AHEAD: Record<string, Partial<Registration>> = {
  'el-1': { semester: 2, credits: 30, status: 'VALIDEE' },
  'el-17': { status: 'VALIDEE' },
};

/** The last promotion has been registering since yesterday, the others for a week. */
const ALREADY_VALIDATED = 25;

/** The programme and the level of a student; nothing for a pupil of a school. */
export function studiesOf(school: SchoolState, student: Pupil) {
  const place = school.establishmentOf(student);
  const programme = programmesOf(place).find(({ id }) => id === STUDIED[student.classCode ?? '']);
  return programme && { programme, level: student.classCode!.split(' ')[0]! };
}

export const registrations = memory((school) =>
  school.classes.flatMap((promotion): Registration[] => {
    const { prefix } = school.establishmentOf(promotion);
    const studies = studiesOf(school, promotion.pupils[0]!);
    if (!studies) return [];
    const validated = promotion.code === 'M1 Gestion' ? ALREADY_VALIDATED : 0;
    return promotion.pupils.filter(isRegistered).map((student, seat) => {
      const known = localId(student.id);
      return {
        id: `inscription-${student.id}`,
        student,
        ...studies,
        semester: promotion.code.startsWith('L2') ? 3 : 1,
        credits: seat % 7 === 0 ? 27 : 30,
        status: seat < validated ? 'VALIDEE' : 'A_VALIDER',
        alerts: ALERTS[known] ?? [],
        preparedBy: PREPARED.includes(known) ? `${prefix}-scolarite` : undefined,
        ...AHEAD[known],
      };
    });
  }),
);

export function registrationOf(school: SchoolState, studentId: string): Registration | undefined {
  return registrations(school).find(({ student }) => student.id === studentId);
}
