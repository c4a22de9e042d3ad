/*
 * Lists the help sheets and serves their files, which are made when somebody asks for them.
 * Everything comes from one table: the list shows its codes and titles, and a code then leads to
 * the function that builds the bytes.
 */
import { damagedPdf, pdf, png, spreadsheet, textFile } from '../files';
import { file, paths, refuse, signedIn } from '../frame';
import type { Person } from '../people';

export const help = paths();

interface Sheet {
  /**
   * Identifies the sheet in the path of the download. It may hold a space, as the first one does,
   * which a client has to encode.
   */
  code: string;
  title: string;
  /** Whose own sheet it is. */
  readers?: Person['kind'];
  name: string;
  type: string;
  /** Null when the school lost the file. */
  bytes: (() => Uint8Array<ArrayBuffer> | Promise<Uint8Array<ArrayBuffer>>) | null;
}

const PDF = 'application/pdf';

/** The two sheets that people have of their own, then one file of every kind that a device may receive. */
const SHEETS: Sheet[] = [
  {
    code: 'FICHE PARENT',
    title: 'Suivre la scolarité de votre enfant',
    readers: 'GUARDIAN',
    name: 'Fiche parent – première connexion.pdf',
    type: PDF,
    // The function delays reading PARENT_PAGES, which is declared further down. Calling pdf
    // directly here would fail while the module loads.
    bytes: () => pdf('Suivre la scolarité de votre enfant', PARENT_PAGES),
  },
  {
    code: 'FICHE-PERSONNEL',
    title: 'Faire l’appel, même sans réseau',
    readers: 'STAFF',
    name: 'Fiche du personnel.pdf',
    type: PDF,
    bytes: () => pdf('Faire l’appel, même sans réseau', STAFF_PAGES),
  },
  {
    code: 'PLAN',
    title: 'Plan de l’établissement',
    name: 'Plan de l’établissement.png',
    type: 'image/png',
    // Draws a grid: pixels whose x falls in the first 4 of every 60, or whose y falls in the first
    // 4 of every 40, are dark green. On 240 by 160 that leaves sixteen pale rectangles of 56 by
    // 36.
    bytes: () => png(240, 160, (x, y) => (x % 60 < 4 || y % 40 < 4 ? [11, 93, 75] : [231, 245, 236])),
  },
  {
    code: 'REGLEMENT',
    title: 'Règlement intérieur',
    name: 'Règlement intérieur.txt',
    type: 'text/plain; charset=utf-8',
    bytes: () =>
      textFile('Règlement intérieur\n\n1. Chacun arrive à l’heure.\n2. Chacun respecte les autres.\n'),
  },
  {
    code: 'FOURNITURES',
    title: 'Liste des fournitures',
    name: 'Fournitures de la rentrée.fods',
    type: 'application/vnd.oasis.opendocument.spreadsheet-flat-xml',
    bytes: () =>
      spreadsheet([
        ['Article', 'Quantité'],
        ['Cahier de 200 pages', '6'],
        ['Règle', '1'],
      ]),
  },
  { code: 'ABIME', title: 'Document abîmé', name: 'Document abîmé.pdf', type: PDF, bytes: damagedPdf },
  { code: 'PERDU', title: 'Document perdu', name: 'Document perdu.pdf', type: PDF, bytes: null },
];

const PARENT_PAGES = [
  ['1. Ouvrez l’application et cherchez votre établissement par son code.', '2. Choisissez « Parent ».'],
  [
    'Les absences et les retards apparaissent le jour même.',
    'Vous pouvez les justifier depuis le téléphone.',
  ],
  ['Un problème ? Signalez-le depuis les réglages.'],
];

const STAFF_PAGES = [
  [
    '1. Ouvrez la classe et touchez les élèves absents ou en retard.',
    '2. Enregistrez : l’appel part tout seul.',
  ],
  ['Sans réseau, l’appel attend sur le téléphone.', 'Son état est écrit à côté de la classe.'],
];

help.get('/aide/fiches', (c) => {
  const { kind } = signedIn(c);
  // A sheet without readers compares undefined with the kind and is nobody's own. A lost sheet is
  // listed like the others, and its loss shows only on download.
  return c.json(SHEETS.map(({ code, title, readers }) => ({ code, title, mine: readers === kind })));
});

help.get('/aide/fiches/:code', async (c) => {
  const sheet = SHEETS.find(({ code }) => code === c.req.param('code'));
  // An unknown code and a sheet without bytes get the same answer. The await below accepts makers
  // that return bytes directly as well as those that return a promise.
  if (!sheet?.bytes) refuse(404, 'NOT_FOUND', 'Cette fiche n’existe plus.');
  return file(await sheet.bytes(), sheet.name, sheet.type);
});
