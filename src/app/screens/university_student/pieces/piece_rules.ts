/*
 * Derives what the screen shows of a registration's pieces: their order, their tone and a short
 * line of facts. It also works out how a deposit changes the answer: `depositIn` looks for a piece
 * that has become DEPOSEE in a newer answer, and `withDeposit` builds such an answer in advance.
 * Nothing is stored here.
 */
import type { Piece, PortalPieces } from '../../../../core/server/endpoints/portal_pieces';
import { count, objects, text } from '../../../../core/server/readers';
import { withChanged } from '../../../exchange/with_changed';
import { dateFr } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { academyTone } from '../../../shared/academy_tone';

export interface RegistrationPieces {
  yearLabel?: unknown;
  /** A list of `Piece`. */
  pieces?: unknown;
}

/** What the student still has to do comes first. */
const order: readonly unknown[] = ['REFUSEE', 'DEMANDEE', 'MANQUANTE', 'DEPOSEE', 'VALIDEE'];

/**
 * `indexOf` alone would give an unknown status -1 and put it first; it gets 5 instead, just after
 * VALIDEE at 4.
 */
const rank = ({ status }: Piece) => (order.includes(status) ? order.indexOf(status) : order.length);

export const piecesOf = ({ pieces }: RegistrationPieces): Piece[] =>
  objects<Piece>(pieces).sort((one, other) => rank(one) - rank(other));

/**
 * A status without an entry, such as MANQUANTE, reaches `academyTone` as undefined.
 */
const tones = new Map<unknown, string>([
  ['VALIDEE', 'VALIDEE'],
  ['REFUSEE', 'REFUSEE'],
  ['DEPOSEE', 'EN_COURS'],
  ['DEMANDEE', 'A_VALIDER'],
]);

export const toneOf = ({ status }: Piece) => academyTone(tones.get(status));

/** Whether it is owed, and the date that counts now. */
export function factsOf({ required, status, dueOn, depositedAt, receivedAt }: Piece): string {
  // Without a date this gives an empty part, which `joined` leaves out.
  const day = (before: string, date: unknown) => text(date) && `${before} le ${dateFr(text(date))}`;
  const sent = status === 'DEPOSEE';
  const accepted = status === 'VALIDEE';
  return joined(
    required === true ? 'obligatoire' : 'facultative',
    !sent && !accepted && day('à envoyer avant', dueOn),
    sent && day('envoyée', depositedAt),
    accepted && day('validée', receivedAt),
  );
}

/** This paper, if its file has arrived since. */
export const depositIn = ({ registrations }: PortalPieces, { id, status }: Piece): Piece | null =>
  objects<RegistrationPieces>(registrations)
    .flatMap(piecesOf)
    .find((one) => one.id === id && one.status === 'DEPOSEE' && status !== 'DEPOSEE') ?? null;

/** The papers as they are once a file has arrived for this one, today. */
export function withDeposit(answer: PortalPieces, id: unknown, today: string): PortalPieces {
  // With this status and date `factsOf` reads "envoyée le" today, and `depositIn` recognises the
  // piece as arrived.
  const deposited = {
    id,
    status: 'DEPOSEE',
    statusLabel: '',
    depositedAt: today,
    refusalReason: null,
    file: {},
    canSend: false,
  };
  const registrations = objects<RegistrationPieces>(answer.registrations).map((registration) => ({
    ...registration,
    pieces: withChanged(objects<Piece>(registration.pieces), deposited),
  }));
  // One piece fewer is owed, but never below zero: 3 becomes 2 and 0 stays 0.
  return { ...answer, registrations, toSend: Math.max(0, count(answer.toSend) - 1) };
}
