/*
 * Serves a student the papers that are asked of them: the list, the deposit of a file and the
 * reading back of that file. Each route starts from the pieces of whoever is signed in, and the
 * two that take an id find it through `demand`. What the list says of a piece passes through
 * `shown`, which holds back part of the record.
 */
import { hand, receive } from '../attachments';
import { yearLabel } from '../days';
import { type Asked, bodyOf, once, paths, refuse } from '../frame';
import { deposit, isExpected, type Piece, piecesOf } from '../records/student_pieces';
import { myself } from './myself';

/**
 * 5 MiB, or 5,242,880 bytes. The list announces this limit and the deposit applies it.
 */
const LARGEST = 5 * 1024 * 1024;

const STATUS_LABELS: Record<Piece['status'], string> = {
  DEMANDEE: 'Demandée',
  MANQUANTE: 'Manquante',
  DEPOSEE: 'En vérification',
  VALIDEE: 'Validée',
  REFUSEE: 'Refusée',
};

/**
 * Drops `studentId` and cuts the file down to its name, so its content stays out of the list.
 */
function shown(piece: Piece) {
  const { studentId: _, file, ...told } = piece;
  return {
    ...told,
    statusLabel: STATUS_LABELS[piece.status],
    file: file ? { filename: file.filename } : null,
    canSend: isExpected(piece),
  };
}

function demand(c: Asked): Piece {
  // Another student's id is not in this list, so it gets the same 404 as an id that does not
  // exist.
  const piece = piecesOf(c.var.school, myself(c)).find(({ id }) => id === c.req.param('id'));
  return piece ?? refuse(404, 'NOT_FOUND', 'Cette pièce n’est pas de votre dossier.');
}

/** What the registrar's office asks for on paper. */
export const pieces = paths();

pieces.get('/academy/portal/pieces', (c) => {
  const { school } = c.var;
  const mine = piecesOf(school, myself(c));
  return c.json({
    toSend: mine.filter(isExpected).length,
    limits: { maxBytes: LARGEST },
    registrations: mine.length > 0 ? [{ yearLabel: yearLabel(school), pieces: mine.map(shown) }] : [],
  });
});

pieces.post('/academy/portal/pieces/:id/deposit', async (c) => {
  const { file, operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    const piece = demand(c);
    // Refused before the upload is received, so a piece that the office already has keeps its
    // file.
    if (!isExpected(piece)) refuse(409, 'NOT_EXPECTED', 'La scolarité a déjà cette pièce.');
    deposit(c.var.school, piece, receive(file ?? {}, LARGEST));
    return { id: piece.id, status: piece.status };
  });
});

pieces.get('/academy/portal/pieces/:id/file', (c) => hand(demand(c).file));
