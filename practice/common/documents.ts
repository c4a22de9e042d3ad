/*
 * Gives each person a list of documents made of their children's report cards and, for some, a few
 * yearly papers, then hands out the page of one of them. The list belongs to the person, and an
 * opening is written on its entries. That is how openingOf and later lists know about it.
 */
import { handPage } from '../attachments';
import { moment } from '../days';
import { childrenOf, isBusy, myChildren } from '../family/children';
import { type Asked, paths, personal, refuse } from '../frame';
import type { Person } from '../people';
import { fullName } from '../pupils';
import { mayDownload, reportCardOf } from '../records/report_cards';
import type { SchoolState } from '../state';

interface OwnDocument {
  id: string;
  title: string;
  number: string;
  studentName: string;
  createdAt: string;
  openedAt: string | null;
}

/** The newest first. */
export const documentsOf = personal(published);

/** The report cards of the children, and what a year brings for one of them. */
function published(school: SchoolState, person: Person): OwnDocument[] {
  if (person.relative) return [];
  const children = childrenOf(school, person);
  const reportCards = children.flatMap((child) => {
    const card = reportCardOf(school, child);
    if (!card) return [];
    const { documentId: id, publishedAt: createdAt, openedAt } = card;
    return { id, title: 'Bulletin du trimestre 1', studentName: fullName(child), createdAt, openedAt };
  });
  const [child, sibling] = children;
  // Only the first child decides whether the yearly papers exist. Without a second child, the
  // certificate carries the first one's name.
  const others = child && isBusy(child) ? yearOf(school, fullName(child), fullName(sibling ?? child)) : [];
  // What is paid for pupils is not told to them.
  const shown = person.studentId ? others.filter(({ title }) => title !== RECEIPT) : others;
  // Dates are compared as text, then numbers are given from the end: with six documents the newest
  // is DOC-2006 and the oldest DOC-2001. Sorting must come first for the numbers to follow the
  // dates.
  return [...reportCards, ...shown]
    .sort((one, other) => (one.createdAt < other.createdAt ? 1 : -1))
    .map((document, index, { length }) => ({ ...document, number: `DOC-${2000 + length - index}` }));
}

const RECEIPT = 'Reçu de paiement';

/**
 * Here ago counts back in days from the school's current day. A paper marked as opened takes its
 * own creation time as its opening time.
 */
function yearOf(school: SchoolState, studentName: string, sibling: string) {
  const all = [
    { title: RECEIPT, studentName, ago: 20, opened: false },
    { title: 'Certificat de scolarité', studentName: sibling, ago: 40, opened: false },
    { title: 'Règlement intérieur signé', studentName, ago: 130, opened: true },
    { title: 'Bulletin annuel', studentName, ago: 230, opened: true },
  ];
  return all.map(({ ago, opened, ...document }, index) => {
    const createdAt = moment(school.day(-ago), '16:30');
    return { ...document, id: `doc-${index + 1}`, createdAt, openedAt: opened ? createdAt : null };
  });
}

/** When whoever asks opened it. */
export function openingOf(c: Asked, documentId: string): string | null {
  // Null stands both for a document not opened yet and for one that is not in this person's list.
  return documentsOf(c).find(({ id }) => id === documentId)?.openedAt ?? null;
}

export const library = paths();

library.get('/me/documents', (c) => c.json(documentsOf(c)));

library.get('/me/documents/:id/file', handDocument);

export function handDocument(c: Asked): Response {
  const { school } = c.var;
  const document = documentsOf(c).find(({ id }) => id === c.req.param('id'));
  if (!document) refuse(404, 'NOT_FOUND', 'Ce document n’existe pas.');
  const { id, title, studentName, number } = document;
  // Only report cards find an owner here. The yearly papers match no card and skip the download
  // check.
  const owner = myChildren(c).find((child) => reportCardOf(school, child)?.documentId === id);
  if (owner && !mayDownload(owner)) {
    refuse(403, 'DOWNLOAD_CLOSED', 'Le téléchargement de ce bulletin n’est pas ouvert à votre compte.');
  }
  // Comes after the refusals, so a download that is turned down does not count as an opening. A
  // second download keeps the first time.
  document.openedAt ??= school.now().toISOString();
  return handPage(title, [studentName, number]);
}
