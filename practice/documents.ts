/*
 * Lists the documents of the signed-in person and turns one of them into a PDF on request. Both
 * routes go through `mine`, so an id outside the person's own list is answered 404. Fetching a
 * file also records its opening on the list entry, which shows in later lists as long as `mine`
 * hands back the same objects.
 */
import { moment } from './days';
import { childrenOf, fullName, isBusy } from './family/children';
import { pdf } from './files';
import { file, paths, personal, refuse } from './frame';
import type { Person } from './people';
import type { SchoolState } from './state';

interface OwnDocument {
  id: string;
  title: string;
  number: string;
  studentName: string;
  createdAt: string;
  openedAt: string | null;
}

/** The newest first. */
const mine = personal(published);

/** Of the first child: a report card to discover, and what a year brings. */
function published(school: SchoolState, person: Person): OwnDocument[] {
  const [child, sibling] = childrenOf(school, person);
  if (!child || !isBusy(child) || person.relative) return [];
  const studentName = fullName(child);
  const all = [
    { title: 'Bulletin du trimestre 1', studentName, ago: 1, opened: false },
    { title: 'Reçu de paiement', studentName, ago: 20, opened: false },
    { title: 'Certificat de scolarité', studentName: fullName(sibling ?? child), ago: 60, opened: false },
    { title: 'Règlement intérieur signé', studentName, ago: 130, opened: true },
  ];
  // Numbers count down from the length: with four entries the first is doc-4 and DOC-2004, the
  // last doc-1 and DOC-2001. The opened one, made 130 days ago, was opened 129 days ago.
  return all.map(({ ago, opened, ...document }, index) => ({
    ...document,
    id: `doc-${all.length - index}`,
    number: `DOC-${2000 + all.length - index}`,
    createdAt: moment(school.day(-ago), '16:30'),
    openedAt: opened ? moment(school.day(1 - ago), '19:10') : null,
  }));
}

export const library = paths();

library.get('/me/documents', (c) => c.json(mine(c)));

library.get('/me/documents/:id/file', (c) => {
  const document = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!document) refuse(404, 'NOT_FOUND', 'Ce document n’existe pas.');
  const { title, studentName, number } = document;
  // Keeps the first opening: a later download leaves the date as it is.
  document.openedAt ??= c.var.school.now().toISOString();
  return file(pdf(title, [[studentName, number]]), `${title}.pdf`, 'application/pdf');
});
