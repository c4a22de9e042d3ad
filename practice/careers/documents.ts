/*
 * Lists the files a student brings for applications and takes in new ones. Only a description of
 * each file is kept in the list, newest first; hasDocument lets other code check that an id
 * belongs to whoever asks.
 */
import { receive } from '../attachments';
import { moment } from '../days';
import { type Asked, bodyOf, paths, personal, refuse } from '../frame';
import type { JsonValue } from '../json';
import type { SchoolState } from '../state';

const LARGEST = 2_000_000;

interface OwnDocument {
  id: string;
  kind: 'CV' | 'LETTRE';
  filename: string;
  createdAt: string;
  size: number;
}

const documentsOf = (school: SchoolState): OwnDocument[] => [
  {
    id: 'document-3',
    kind: 'CV',
    filename: 'CV Fatou Diarra.pdf',
    createdAt: moment(school.day(-9), '18:30'),
    size: 184_200,
  },
  {
    id: 'document-2',
    kind: 'LETTRE',
    filename: 'Lettre permanence juridique.pdf',
    createdAt: moment(school.day(-9), '18:32'),
    size: 61_000,
  },
  {
    id: 'document-1',
    kind: 'CV',
    filename: 'CV avec portfolio, ancienne version.pdf',
    createdAt: moment(school.day(-70), '11:05'),
    size: 1_260_000,
  },
];

/** The files of whoever asks, the newest first. */
const mine = personal((school, { username }) => (username === 'etudiant' ? documentsOf(school) : []));

/**
 * The kind must match as well, so a letter's id can't stand in for a CV.
 */
export const hasDocument = (c: Asked, kind: OwnDocument['kind'], id: JsonValue | undefined) =>
  mine(c).some((one) => one.kind === kind && one.id === id);

/** What a student made elsewhere and sends with an application. */
export const documents = paths();

documents.get('/academy/carrieres/documents', (c) => c.json(mine(c)));

documents.post('/academy/carrieres/documents', async (c) => {
  const sent = await bodyOf(c);
  const { kind } = sent;
  // Checked before the file is received; it also narrows kind to the two values that OwnDocument
  // allows.
  if (kind !== 'CV' && kind !== 'LETTRE') refuse(400, 'INVALID_BODY', '« kind » doit être CV ou LETTRE.');
  const { id, filename, bytes } = receive(sent, LARGEST);
  // Goes by the name alone, in either case: "cv.PDF" passes.
  if (!/\.pdf$/i.test(filename)) refuse(400, 'PDF_ATTENDU', 'Seuls les fichiers PDF sont acceptés.');
  // The size is counted from the received bytes, not taken from what the request says.
  const { length: size } = await bytes!();
  const document: OwnDocument = { id, kind, filename, createdAt: c.var.school.now().toISOString(), size };
  mine(c).unshift(document);
  return c.json(document);
});
