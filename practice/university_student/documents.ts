/*
 * Issues the same three documents to each student who is on a class list, and none to a newcomer.
 * The list is built again at each request, and the file route searches that same list, so a
 * student can open only what their own list shows.
 */
import { handPage } from '../attachments';
import { moment } from '../days';
import { type Asked, paths, refuse } from '../frame';
import { usualName } from '../pupils';
import { isNewcomer, myself } from './myself';

/** What the university issued to the student who asks, the newest first. */
function mine(c: Asked) {
  const { id } = myself(c);
  if (isNewcomer(c)) return [];
  const issued = [
    { title: 'Relevé de notes du semestre 1', number: 'REL-0417', ago: 11 },
    { title: 'Attestation d’inscription', number: 'ATT-0362', ago: 88 },
    { title: 'Règlement des études signé', ago: 90 },
  ];
  // The ids count down, so the oldest document ends in 1: indexes 0, 1 and 2 give 3, 2 and 1. The
  // age in days is used for the date and left out of the result.
  return issued.map(({ ago, ...document }, index) => ({
    ...document,
    id: `document-${id}-${issued.length - index}`,
    createdAt: moment(c.var.school.day(-ago), '10:30'),
  }));
}

/** Official documents of the university. */
export const documents = paths();

documents.get('/academy/portal/documents', (c) => c.json(mine(c)));

documents.get('/academy/portal/documents/:id/file', (c) => {
  const document = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!document) refuse(404, 'NOT_FOUND', 'Ce document n’existe pas.');
  const { title, number } = document;
  const lines = [usualName(myself(c)), number ?? 'Sans numéro'];
  return handPage(title, lines);
});
