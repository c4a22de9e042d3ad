import { moment } from '../days';
import { isUniversity } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';

interface JuryMember {
  name: string;
  role: 'PRESIDENT' | 'RAPPORTEUR' | 'EXAMINATEUR';
  roleLabel: string;
  quality?: string;
}

/** The defence of a thesis by one student, or by two. */
export interface Defense {
  id: string;
  studentId: string;
  thesisId: string;
  title: string;
  /** Of the pair: its reference and the other one. */
  pair?: { id: string; ref: string; partner: string };
  supervisorName: string;
  /** None before the university has fixed it. */
  planned?: { date: string; start: string; end: string; room: string };
  members: JuryMember[];
  /** Signed by the president of the jury. */
  minutes?: { grade: number; scale: number; mention: string; number: string };
  corrections?: { text: string; dueOn: string };
  history: { event: string; at: string; reason?: string }[];
}

const JURY: JuryMember[] = [
  { name: 'Pr Boris Ettien', role: 'PRESIDENT', roleLabel: 'Président', quality: 'Professeur' },
  {
    name: 'Dr Solange Améa',
    role: 'RAPPORTEUR',
    roleLabel: 'Rapporteure',
    quality: 'Maîtresse de conférences',
  },
  { name: 'Mireille Tano', role: 'EXAMINATEUR', roleLabel: 'Examinatrice' },
];

/** The newest change first. */
function changes(school: SchoolState) {
  const told: [event: string, ago: number, reason?: string][] = [
    ['DEPLACEMENT', 16, 'amphi 1 en travaux'],
    ['COMPOSITION', 24],
    ['MODIFICATION', 30, 'sujet resserré'],
    ['PLANIFICATION', 37],
    ['PUBLICATION', 40],
    ['CONVOCATION', 41],
  ];
  return told.map(([event, ago, reason]) => ({ event, reason, at: moment(school.day(-ago), '11:00') }));
}

/** One in a pair, held and signed; one alone, whose date is still to come. */
export const defenses = memory((school) =>
  school.establishments.filter(isUniversity).flatMap(({ prefix }): Defense[] => {
    const student = { studentId: `${prefix}-el-1`, supervisorName: 'Dr Solange Améa' };
    return [
      {
        ...student,
        id: 'soutenance-1',
        thesisId: 'memoire-1',
        title: 'Le bail rural dans la région des lagunes',
        pair: { id: 'binome-1', ref: 'BIN-014', partner: 'Aïcha BAMBA' },
        planned: { date: school.day(-5), start: '09:00', end: '10:00', room: 'Amphi 2' },
        members: JURY,
        minutes: { grade: 14.5, scale: 20, mention: 'Bien', number: 'PV-2207' },
        corrections: {
          text: 'Compléter la bibliographie, et citer les décisions de 2024 dans la deuxième partie.',
          dueOn: school.day(10),
        },
        history: changes(school),
      },
      {
        ...student,
        id: 'soutenance-2',
        thesisId: 'memoire-2',
        title: 'Rapport de stage au tribunal de Grand-Bassam',
        members: [],
        history: [],
      },
    ];
  }),
);
