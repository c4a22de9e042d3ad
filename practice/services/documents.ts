/*
 * Lets a family ask for school documents, follow the requests and withdraw one. Each person has a
 * list of their own, filled with samples by `mine`; the handlers change that list in place and
 * rely on `personal` giving the same one at the next call. A new request goes to the front with
 * the status DEPOSEE, the one status from which it can still be cancelled.
 */
import { moment } from '../days';
import { isGroup } from '../establishments';
import { childrenOf, demandChild, filled, isBusy } from '../family/children';
import { bodyOf, nothing, paths, personal, refuse, signedIn } from '../frame';
import type { Person } from '../people';
import { fullName } from '../pupils';
import type { SchoolState } from '../state';
import { modulesOf } from './details';

/**
 * The codes are what a new request is checked against; the labels are looked up again at each
 * reading and aren't stored with the request.
 */
const KINDS = [
  { code: 'CERT_SCOLARITE', label: 'Certificat de scolarité' },
  { code: 'ATT_INSCRIPTION', label: 'Attestation d’inscription' },
  { code: 'ATT_FREQUENTATION', label: 'Attestation de fréquentation' },
  { code: 'AUTRE', label: 'Autre demande' },
];

interface DocumentRequest {
  id: string;
  ref: string;
  kind: string;
  studentName: string;
  createdAt: string;
  status: 'DEPOSEE' | 'EN_TRAITEMENT' | 'A_VALIDER' | 'PRETE' | 'REFUSEE' | 'ANNULEE';
  /**
   * Among the samples, the refused request alone carries a reason.
   */
  decisionReason?: string;
}

/** The newest first; the one that is ready stands among the family's documents. */
const mine = personal((school: SchoolState, person: Person): DocumentRequest[] => {
  const [child, sibling] = childrenOf(school, person);
  // A relative, a person without children, or one whose first child isn't busy starts with an
  // empty list.
  if (!child || !isBusy(child) || person.relative) return [];
  // Each entry gives at least kind and status; what else it gives replaces the common value below.
  // That is how the ready certificate gets the sibling's name, or the child's own where there is
  // no sibling.
  const earlier: (Pick<DocumentRequest, 'kind' | 'status'> & Partial<DocumentRequest>)[] = [
    { kind: 'ATT_FREQUENTATION', status: 'DEPOSEE' },
    { kind: 'CERT_SCOLARITE', status: 'EN_TRAITEMENT' },
    { kind: 'ATT_INSCRIPTION', status: 'A_VALIDER' },
    { kind: 'CERT_SCOLARITE', status: 'PRETE', studentName: fullName(sibling ?? child) },
    { kind: 'AUTRE', status: 'REFUSEE', decisionReason: 'Ce document est délivré par la mairie.' },
    { kind: 'CERT_SCOLARITE', status: 'ANNULEE' },
  ];
  // Numbers fall as the list goes back in time. With six entries, index 0 is document-6, DOC-706,
  // two days ago; index 5 is document-1, DOC-701, 102 days ago. `...one` must stay last, or the
  // common name would overwrite the sibling's.
  return earlier.map((one, index) => ({
    id: `document-${earlier.length - index}`,
    ref: `DOC-${700 + earlier.length - index}`,
    studentName: fullName(child),
    createdAt: moment(school.day(-2 - index * 20), '12:00'),
    ...one,
  }));
});

export const documents = paths();

/** A group of schools leaves the kinds to the application. */
documents.get('/document-requests/kinds', (c) => {
  // An empty list here doesn't close the requests: the post below still checks the kind against
  // KINDS, for a group as well.
  return c.json(isGroup(c.var.school.establishmentOf(signedIn(c))) ? [] : KINDS);
});

documents.get('/me/document-requests', (c) =>
  c.json(
    mine(c).map((request) => {
      const kindLabel = KINDS.find(({ code }) => code === request.kind)?.label;
      return filled({ ...request, kindLabel });
    }),
  ),
);

documents.post('/me/document-requests', async (c) => {
  const { studentId, kind, message } = await bodyOf(c);
  const child = demandChild(c, studentId);
  // The child must have DEMANDES among its modules, and the person must not be a relative.
  if (signedIn(c).relative || !modulesOf(child).includes('DEMANDES')) {
    refuse(403, 'NOT_OPEN', 'Les demandes de documents ne sont pas ouvertes pour cet élève.');
  }
  const known = KINDS.find(({ code }) => code === kind);
  if (!known) refuse(400, 'INVALID_BODY', 'Ce document n’est pas proposé.');
  // Spaces around the message don't count towards the three characters: " ab " has two and is
  // refused.
  if (kind === 'AUTRE' && (typeof message !== 'string' || message.trim().length < 3)) {
    refuse(400, 'INVALID_BODY', 'Précisez le document demandé.');
  }
  const requests = mine(c);
  // Counted before the new request is added: six samples make DOC-707, right after DOC-706, and an
  // empty list makes DOC-701.
  const ref = `DOC-${701 + requests.length}`;
  requests.unshift({
    id: crypto.randomUUID(),
    ref,
    kind: known.code,
    studentName: fullName(child),
    createdAt: c.var.school.now().toISOString(),
    status: 'DEPOSEE',
  });
  return c.json({ ref });
});

documents.post('/me/document-requests/:id/cancel', (c) => {
  const request = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!request) refuse(404, 'NOT_FOUND', 'Cette demande n’existe pas.');
  // Any other status answers 409, a second cancellation included, since the first has set ANNULEE.
  if (request.status !== 'DEPOSEE') refuse(409, 'REQUEST_CLOSED', 'Cette demande est déjà en traitement.');
  request.status = 'ANNULEE';
  return nothing(c);
});
