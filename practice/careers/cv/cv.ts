/*
 * Answers the routes under which a student lists, creates, edits, copies, prints and deletes CVs.
 * Handlers find the CV through versionAsked, work on the live list from versionsOf, and send
 * refusals through refuse, which doesn't return. Creating and duplicating go through add; saving
 * and photo changes go through change, which answers with shown. Registration order matters: the
 * list and the deletion come before the closure guard, so they still answer when the space is
 * closed.
 */
import { receive } from '../../attachments';
import { type Asked, bodyOf, file, type JsonObject, paths, refuse } from '../../frame';
import { CHOICES, LIMITS, SECTION_CODES, SECTIONS, TEMPLATES } from './choices';
import { factsOf } from './facts';
import { printed } from './printed';
import { type Content, emptyContent, newVersion, type Version } from './version';
import { closureOf, MOST, versionAsked, versionsOf } from './versions';

const LARGEST_PHOTO = 1_048_576;

/**
 * Lays the CV out to count its pages, but never calls bytes, so no PDF is drawn. The photo is a
 * function that JSON can't carry, so only hasPhoto leaves.
 */
function shown(c: Asked, version: Version) {
  const { pages, missing } = printed(c, version);
  const { photo, ...told } = version;
  return {
    ...{ ...told, ...CHOICES, pages, hasPhoto: photo !== null },
    unsupportedCharacters: missing,
    university: factsOf(c),
  };
}

/**
 * With nine versions this adds a tenth; with ten it refuses before building anything. The title
 * and date given here win over those in from, and unshift keeps the newest first.
 */
function add(c: Asked, title: string, from: Partial<Version>): Version {
  const mine = versionsOf(c);
  if (mine.length >= MOST) refuse(409, 'TROP_DE_CV', `Vous avez déjà ${MOST} versions : supprimez-en une.`);
  const version = newVersion({ ...from, title, updatedAt: c.var.school.now().toISOString() });
  mine.unshift(version);
  return version;
}

/**
 * Writes into the object that the list holds, so nothing has to be put back. Each change raises
 * rowVersion, photos included: a form opened at 4 is refused once a new photo has made it 5.
 */
function change(c: Asked, version: Version, changes: Partial<Version>): Response {
  const updatedAt = c.var.school.now().toISOString();
  Object.assign(version, changes, { updatedAt, rowVersion: version.rowVersion + 1 });
  return c.json(shown(c, version));
}

function nameOf({ title }: JsonObject): string {
  const name = typeof title === 'string' ? title.trim() : '';
  return name || refuse(400, 'NOM_MANQUANT', 'Donnez un nom à ce CV.');
}

function contentOf({ content }: JsonObject): Content {
  const sent = content as unknown as Content | undefined;
  const sections = SECTION_CODES.every((section) => Array.isArray(sent?.[section]));
  if (!sent || !sections || !Array.isArray(sent.order)) refuse(400, 'INVALID_BODY', 'Ce CV est incomplet.');
  // A section exactly at its limit passes; the first one above it, in the order of SECTION_CODES,
  // is named in the refusal.
  const full = SECTION_CODES.find((section) => sent[section].length > LIMITS[section]);
  if (full) refuse(400, 'RUBRIQUE_PLEINE', `« ${SECTIONS[full]} » : ${LIMITS[full]} lignes au plus.`);
  return sent;
}

/** The CVs that a student writes here. */
export const cv = paths();

cv.get('/academy/carrieres/cv', (c) =>
  c.json({
    enabled: !closureOf(c),
    message: closureOf(c),
    versions: versionsOf(c).map(({ id, title, template, updatedAt }) => ({
      id,
      title,
      templateLabel: TEMPLATES[template],
      updatedAt,
    })),
    max: MOST,
    university: factsOf(c),
  }),
);

cv.post('/academy/carrieres/cv/:id/supprimer', (c) => {
  const version = versionAsked(c);
  const mine = versionsOf(c);
  // indexOf compares objects, so this needs the very object from the list. versionAsked has
  // already refused an unknown id; a -1 here would delete the last CV.
  mine.splice(mine.indexOf(version), 1);
  return c.json({ id: version.id });
});

/** Where the space is closed, old CVs can only be seen in the list, and deleted. */
cv.use('/academy/carrieres/cv/*', (c, next) => {
  const reason = closureOf(c);
  if (reason) refuse(403, 'CV_FERME', reason);
  return next();
});

cv.post('/academy/carrieres/cv', async (c) => {
  const degrees = factsOf(c).degrees.map(({ id }) => id);
  const { id } = add(c, nameOf(await bodyOf(c)), { content: emptyContent(degrees) });
  return c.json({ id });
});

cv.get('/academy/carrieres/cv/:id', (c) => c.json(shown(c, versionAsked(c))));

cv.put('/academy/carrieres/cv/:id', async (c) => {
  // The body is awaited first: from the lookup to the change nothing waits, so no other save can
  // slip between the check of rowVersion and the write.
  const sent = await bodyOf(c);
  const version = versionAsked(c);
  if (sent.rowVersion !== version.rowVersion) {
    refuse(409, 'CV_MODIFIE', 'Ce CV a été modifié entre-temps : rouvrez-le pour voir la dernière version.');
  }
  const { template, color, showResults } = sent;
  return change(c, version, {
    title: nameOf(sent),
    template: String(template),
    color: String(color),
    showResults: showResults === true,
    content: contentOf(sent),
  });
});

cv.post('/academy/carrieres/cv/:id/dupliquer', (c) => {
  const { title, template, color, showResults, content, photo } = versionAsked(c);
  // The copy shares its content object with the source. Saving replaces content whole, so they
  // part at the first save; editing it in place would alter both. The id and rowVersion are left
  // out to get new ones.
  const { id } = add(c, `${title} (copie)`, { template, color, showResults, content, photo });
  return c.json({ id });
});

cv.get('/academy/carrieres/cv/:id/pdf', async (c) => {
  const version = versionAsked(c);
  return file(await printed(c, version).bytes(), `CV ${factsOf(c).name}.pdf`, 'application/pdf');
});

cv.put('/academy/carrieres/cv/:id/photo', async (c) => {
  const { contentBase64 } = await bodyOf(c);
  const photo = receive({ filename: 'photo', contentBase64: contentBase64 ?? null }, LARGEST_PHOTO);
  const [first] = await photo.bytes!();
  // A JPEG starts with 0xff and a PNG with 0x89; only this first byte is looked at.
  const isPicture = first === 0xff || first === 0x89;
  if (!isPicture) refuse(400, 'PHOTO_ILLISIBLE', 'La photo doit être en JPEG ou PNG.');
  return change(c, versionAsked(c), { photo: photo.bytes });
});

cv.post('/academy/carrieres/cv/:id/photo/retirer', (c) => change(c, versionAsked(c), { photo: null }));
