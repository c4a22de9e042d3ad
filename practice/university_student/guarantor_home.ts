/*
 * Gives a person the fee accounts of the students who opened them, and lets that person declare
 * payments and open receipts. Each route begins with openedTo for whoever is signed in, and the
 * link found there decides which student is meant. The account is the one the student reads, with
 * a share added when the link covers a part of the fees.
 */
import { receiveDeclaration } from '../family/paying';
import { receiptOf } from '../family/payments';
import { type Asked, bodyOf, once, paths, refuse, signedIn } from '../frame';
import { type Pupil, usualName } from '../pupils';
import { type GuarantorLink, openedTo, rightsLabels } from '../records/guarantor_links';
import { studiesOf } from '../records/registrations';
import { waysToPay } from '../records/ways_to_pay';
import { demandReceipt, feeAccountOf } from './fee_account';
import { KIND_LABELS } from './guarantors';

/**
 * Relies on each link naming a pupil of this school; the exclamation mark only silences the
 * compiler.
 */
const studentOf = (c: Asked, { studentId }: GuarantorLink): Pupil =>
  c.var.school.pupils.find(({ id }) => id === studentId)!;

/** A payer reads what part of the fees is theirs. */
function shareOf(coverage: number, { netDue, paid }: { netDue: number; paid: number }) {
  // Both amounts are rounded before the subtraction, so the three figures always add up. With a
  // coverage of 50, 100 001 due and 33 333 paid give 50 001 and 16 667, which leaves 33 334. The
  // paid part is a share of all that was paid, whoever paid it.
  const part = (amount: number) => Math.round((amount * coverage) / 100);
  const share = { amount: part(netDue), paid: part(paid) };
  return { coveragePercent: coverage, ...share, remaining: share.amount - share.paid };
}

function shown(c: Asked, link: GuarantorLink) {
  const { school } = c.var;
  const student = studentOf(c, link);
  const { programme, level } = studiesOf(school, student)!;
  const account = feeAccountOf(c, student);
  // The online ways are taken out, since the routes here accept declarations but begin no online
  // payment.
  const { online: _, ...remote } = waysToPay(signedIn(c).establishment);
  return {
    linkId: link.id,
    name: usualName(student),
    kindLabel: KIND_LABELS[link.kind],
    program: { programName: programme.name, level },
    rights: rightsLabels(link).map((label) => ({ label })),
    canDeclare: link.rights.includes('DECLARER'),
    remote,
    account:
      link.coverage && account.available
        ? { ...account, share: shareOf(link.coverage, account.summary) }
        : account,
  };
}

/** Who answers or pays for students, and sees their fees while they agree. */
export const guarantorHome = paths();

guarantorHome.get('/academy/guarantor/me', (c) =>
  c.json({
    displayName: signedIn(c).name,
    notes: {
      privacy: 'Vous voyez ici les frais des étudiants qui vous y autorisent.',
      revoke: 'L’étudiant peut retirer cet accès à tout moment.',
    },
    students: openedTo(c.var.school, signedIn(c)).map((link) => shown(c, link)),
  }),
);

function demandLink(c: Asked): GuarantorLink {
  // An unknown id and a link that is not open to this person end in the same 403.
  const link = openedTo(c.var.school, signedIn(c)).find(({ id }) => id === c.req.param('link'));
  return link ?? refuse(403, 'ACCESS_CLOSED', 'Cet accès n’est plus ouvert.');
}

guarantorHome.post('/academy/guarantor/links/:link/declarations', async (c) => {
  const body = await bodyOf(c);
  return once(c, body.operationId, () => {
    // The student is taken from the link, and the right is checked before anything is recorded:
    // seeing an account is not enough to declare a payment on it.
    const { studentId, rights } = demandLink(c);
    if (!rights.includes('DECLARER'))
      refuse(403, 'RIGHT_REFUSED', 'Vous ne pouvez pas déclarer de paiement.');
    return receiveDeclaration(c, body, studentId);
  });
});

guarantorHome.get('/academy/guarantor/links/:link/receipts/:id/file', (c) => {
  // Two checks in a row: the link must be open to this person, then the payment must belong to the
  // student of that link.
  const student = studentOf(c, demandLink(c));
  return receiptOf(demandReceipt(c, student, c.req.param('id')), student);
});
