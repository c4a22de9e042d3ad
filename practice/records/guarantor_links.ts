import { isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Person } from '../people';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';

const RIGHTS = {
  FRAIS: 'Voir les frais',
  RECUS: 'Ouvrir les reçus',
  DECLARER: 'Déclarer un paiement',
};

type Right = keyof typeof RIGHTS;

/** Who answers or pays for a student, and whether the student agreed. */
export interface GuarantorLink {
  id: string;
  studentId: string;
  /** Only some have an account. */
  personId?: string;
  guardianName: string;
  kind: 'GARANT' | 'PAYEUR';
  status: 'EN_ATTENTE' | 'ACCORDE' | 'REFUSE' | 'RETIRE';
  rights: Right[];
  /** The share of the fees that a payer takes over, in per cent. */
  coverage?: number;
}

type Told = Pick<GuarantorLink, 'guardianName' | 'status'> & Partial<GuarantorLink>;

/** By student; those with an account are named by it. */
const TOLD: Record<string, Told[]> = {
  'el-1': [
    { guardianName: 'Awa Diarra', personId: 'garant.aucun', status: 'EN_ATTENTE' },
    { guardianName: 'Moussa Diarra', personId: 'garant', status: 'ACCORDE' },
    { guardianName: 'Transports Bamba', kind: 'PAYEUR', status: 'REFUSE' },
  ],
  'el-nouveau': [{ guardianName: 'Adjoua Kouassi', status: 'EN_ATTENTE' }],
  'el-12': [
    { guardianName: 'Moussa Diarra', personId: 'garant', status: 'ACCORDE', rights: ['FRAIS', 'RECUS'] },
  ],
};

function linkOf(prefix: string, student: string, index: number, { personId, ...told }: Told): GuarantorLink {
  return {
    id: `acces-${prefix}-${student}-${index}`,
    studentId: `${prefix}-${student}`,
    personId: personId && `${prefix}-${personId}`,
    kind: 'GARANT',
    rights: ['FRAIS', 'RECUS', 'DECLARER'],
    ...told,
  };
}

/** Those of the last promotion whom a foundation pays for. */
const SPONSORED = 60;
const BY_FOUNDATION: Told = {
  ...{ guardianName: 'Fondation des Lagunes', personId: 'garant.organisme' },
  ...{ status: 'ACCORDE', kind: 'PAYEUR', coverage: 80 },
};

export const guarantorLinks = memory((school) =>
  school.establishments.filter(isUniversity).flatMap(({ code, prefix }) => {
    const last = school.classes.findLast(({ establishment }) => establishment === code)!;
    return [
      ...Object.entries(TOLD).flatMap(([student, links]) =>
        links.map((told, index) => linkOf(prefix, student, index + 1, told)),
      ),
      ...last.pupils.slice(0, SPONSORED).map(({ id }) => linkOf(prefix, localId(id), 1, BY_FOUNDATION)),
    ];
  }),
);

export const linksOf = (school: SchoolState, { id }: Pupil): GuarantorLink[] =>
  guarantorLinks(school).filter(({ studentId }) => studentId === id);

/** The students who opened their fees to this person. */
export const openedTo = (school: SchoolState, { id }: Person): GuarantorLink[] =>
  guarantorLinks(school).filter(({ personId, status }) => personId === id && status === 'ACCORDE');

export const rightsLabels = ({ rights }: GuarantorLink) => rights.map((right) => RIGHTS[right]);
