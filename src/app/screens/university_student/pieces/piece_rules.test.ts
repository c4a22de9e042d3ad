/*
 * Checks the line of facts a student reads about a piece, and the order in which pieces are
 * listed.
 */
import { expect, test } from 'vitest';
import { factsOf, piecesOf } from './piece_rules';

const dates = {
  dueOn: '2025-03-05',
  depositedAt: '2025-03-04T10:00:00',
  receivedAt: '2025-03-06T10:00:00',
};

// In the last row the null `receivedAt` overrides the shared one, so the date part drops out and
// only the duty is left.
test.each([
  [{ status: 'DEMANDEE', required: true }, 'obligatoire · à envoyer avant le 05/03/2025'],
  [{ status: 'REFUSEE', required: false }, 'facultative · à envoyer avant le 05/03/2025'],
  [{ status: 'DEPOSEE' }, 'facultative · envoyée le 04/03/2025'],
  [{ status: 'VALIDEE', required: true }, 'obligatoire · validée le 06/03/2025'],
  [{ status: 'VALIDEE', required: true, receivedAt: null }, 'obligatoire'],
])('of %o the student reads "%s"', (piece, facts) => {
  expect(factsOf({ ...dates, ...piece })).toBe(facts);
});

test('what is still to be done comes first, and equals keep their order', () => {
  // Each id is the status's position here, so the two REFUSEE must come out as 2 then 6, and the
  // unknown AUTRE at 0 goes last.
  const statuses = ['AUTRE', 'VALIDEE', 'REFUSEE', 'DEPOSEE', 'DEMANDEE', 'MANQUANTE', 'REFUSEE'];
  const pieces = statuses.map((status, id) => ({ id, status }));
  expect(piecesOf({ pieces }).map(({ id }) => id)).toEqual([2, 6, 4, 5, 3, 1, 0]);
});
