/*
 * Gives one student per university a file of requested documents, and lets a new upload replace
 * what was there. The list is built from dates relative to the school's today and then held by
 * `memory`. `deposit` changes a piece in place, so `piecesOf` shows the upload as long as `memory`
 * hands back the same objects.
 */
import { type Attachment, sheet } from '../attachments';
import { moment } from '../days';
import { isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Pupil } from '../pupils';
import type { SchoolState } from '../state';

/** A document that the registrar's office wants in a student's file. */
export interface Piece {
  id: string;
  studentId: string;
  code: string;
  label: string;
  status: 'DEMANDEE' | 'MANQUANTE' | 'DEPOSEE' | 'VALIDEE' | 'REFUSEE';
  required: boolean;
  dueOn?: string;
  depositedAt?: string;
  receivedAt?: string;
  requestMessage?: string;
  refusalReason?: string;
  file?: Attachment;
}

/**
 * Leaves out what depends on the establishment, or is derived from the other fields, and is filled
 * in when the pieces are built.
 */
type Asked = Omit<Piece, 'id' | 'studentId' | 'file'>;

/** One in each status. */
function askedOf(school: SchoolState): Asked[] {
  return [
    {
      code: 'ACTE',
      label: 'Acte de naissance',
      status: 'VALIDEE',
      required: true,
      dueOn: school.day(-60),
      depositedAt: moment(school.day(-80), '18:05'),
      receivedAt: moment(school.day(-78), '10:00'),
    },
    {
      code: 'PHOTO',
      label: 'Photo d’identité',
      status: 'REFUSEE',
      required: true,
      dueOn: school.day(6),
      depositedAt: moment(school.day(-4), '20:15'),
      refusalReason: 'Le visage est dans l’ombre.',
    },
    {
      code: 'ASSURANCE',
      label: 'Attestation d’assurance',
      status: 'DEPOSEE',
      required: true,
      dueOn: school.day(6),
      depositedAt: moment(school.day(-2), '19:30'),
    },
    {
      code: 'DOMICILE',
      label: 'Justificatif de domicile',
      status: 'DEMANDEE',
      required: true,
      dueOn: school.day(9),
      requestMessage: 'Une facture d’eau ou d’électricité de moins de trois mois.',
    },
    { code: 'VACCINS', label: 'Carnet de vaccination', status: 'MANQUANTE', required: false },
  ];
}

/**
 * With the prefix `uni`, the photo becomes `piece-uni-el-1-PHOTO` and belongs to `uni-el-1`.
 */
const pieces = memory((school) =>
  school.establishments.filter(isUniversity).flatMap(({ prefix }) =>
    askedOf(school).map((asked): Piece => {
      const id = `piece-${prefix}-el-1-${asked.code}`;
      // A file exists exactly where a deposit date does: for three of the five pieces here.
      const file = asked.depositedAt ? sheet(id, `${asked.label}.pdf`) : undefined;
      return { ...asked, id, studentId: `${prefix}-el-1`, file };
    }),
  ),
);

/**
 * Empty for a student other than the `-el-1` of a university.
 */
export const piecesOf = (school: SchoolState, { id }: Pupil): Piece[] =>
  pieces(school).filter(({ studentId }) => studentId === id);

/** Whether the student has something to send for it. */
export const isExpected = ({ status }: Piece) => status !== 'DEPOSEE' && status !== 'VALIDEE';

export function deposit(school: SchoolState, piece: Piece, file: Attachment): void {
  const depositedAt = school.now().toISOString();
  // `refusalReason` is set to undefined on purpose: `Object.assign` copies it over the old reason,
  // which would otherwise stay beside the new file. `receivedAt` is not touched.
  Object.assign(piece, { file, depositedAt, status: 'DEPOSEE', refusalReason: undefined });
}
