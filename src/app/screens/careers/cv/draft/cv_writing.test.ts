/*
 * Drives a CvWriting against a practice school whose answers can be lost, refused or held back.
 * Most of it turns on the stamp, `rowVersion`: a save must carry the current one, and after a
 * failure the writer has to tell its own late save from another device's work. The tests therefore
 * look at both sides, the draft that stays here and the content read back from the school.
 */
import { expect, test } from 'vitest';
import { type CvContent, cvGet, cvSave } from '../../../../../core/server/endpoints/careers';
import { signedInApp } from '../../../../../testing/practice_app';
import { asWritten, savedAs } from './cv_draft';
import { CvWriting, openCv } from './cv_writing';

const CV = '/api/v1/academy/carrieres/cv/cv-1';

async function writing() {
  const { app, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const api = app.api!;
  // No kept draft is passed, so the writing starts from the school's document with nothing
  // restored or offered.
  const cv = new CvWriting(api, 'cv-1', await cvGet(api, 'cv-1'));
  const held = async () => (await cvGet(api, 'cv-1')).content;
  /** Saved by another device, or by a request that arrives late. */
  const elsewhere = async (content: CvContent) => {
    // Reads the CV first to get its current stamp, so this save is accepted and leaves the stamp
    // held by `cv` out of date.
    const document = await cvGet(api, 'cv-1');
    const draft = asWritten(document);
    await cvSave(api, 'cv-1', savedAs({ ...draft, content: { ...draft.content, ...content } }, document));
  };
  return { api, cv, held, elsewhere, control: school.control };
}

test.each([`PUT ${CV}`, `PUT ${CV}/photo`])(
  'after a lost answer to %s the next save passes',
  async (lost) => {
    const { cv, held, control } = await writing();
    control.loseAnswer(lost);
    cv.write({ headline: 'Juriste' });
    // setPhoto saves the text before it sends the photo, so one call covers both rows: the answer
    // is lost either in that first save or in the photo request after it.
    expect(await cv.attempt(() => cv.setPhoto(btoa('\x89PNG')))).toBe(false);
    cv.write({ headline: 'Notaire' });
    // The save reads the CV again, finds what was last known or sent from here, and takes over the
    // new stamp.
    expect(await cv.attempt(() => cv.save())).toBe(true);
    expect([cv.changed, (await held()).headline]).toEqual([false, 'Notaire']);
  },
);

test.each(['loseAnswer', 'refuse'] as const)(
  'what another device has written since a save without an answer is not replaced (%s)',
  async (fault) => {
    const { cv, held, elsewhere, control } = await writing();
    if (fault === 'refuse') control.refuse(`PUT ${CV}`, 503, 'PANNE', 'Panne.', { once: true });
    else control.loseAnswer(`PUT ${CV}`);
    cv.write({ headline: 'Juriste' });
    expect(await cv.attempt(() => cv.save())).toBe(false);
    await elsewhere({ headline: 'Notaire' });
    // Pressing twice matters: had the first try adopted the stamp it read, the second would pass
    // and replace 'Notaire'.
    for (const _ of ['pressed', 'pressed again']) {
      expect(await cv.attempt(() => cv.save())).toBe(false);
      expect(cv).toMatchObject({ changed: true, failure: { code: 'CV_MODIFIE' } });
    }
    expect([cv.draft.content.headline, (await held()).headline]).toEqual(['Juriste', 'Notaire']);
  },
);

test('a save that arrives late, after another try, doesn’t pass for another device’s', async () => {
  const { cv, held, elsewhere, control } = await writing();
  // Each failed try stays in the list of sent drafts, which only an answer empties. Remembering
  // just the last one, 'Notaire', would make the late 'Juriste' look like another device's text.
  for (const headline of ['Juriste', 'Notaire']) {
    control.refuse(`PUT ${CV}`, 503, 'PANNE', 'Panne.', { once: true });
    cv.write({ headline });
    expect(await cv.attempt(() => cv.save())).toBe(false);
  }
  await elsewhere({ headline: 'Juriste' });
  expect(await cv.attempt(() => cv.save())).toBe(true);
  expect((await held()).headline).toBe('Notaire');
});

test('what is written while a photo leaves doesn’t replace what another device wrote before', async () => {
  const { cv, held, elsewhere, control } = await writing();
  await elsewhere({ summary: 'Curieuse' });
  const answer = control.silence(`PUT ${CV}/photo`, { once: true });
  const photo = cv.attempt(() => cv.setPhoto(btoa('\x89PNG')));
  // The request leaves only after a few awaits. Without this wait the headline could be written
  // before the photo leaves, and setPhoto would save it first.
  await expect.poll(() => cv.sending).toBe(true);
  cv.write({ headline: 'Notaire' });
  answer();
  expect(await photo).toBe(true);
  expect(cv.document.hasPhoto).toBe(true);
  // The photo's answer holds a summary unknown here while a change is pending, so only `hasPhoto`
  // was taken from it. The old stamp stays, and the school refuses the save.
  expect(await cv.attempt(() => cv.save())).toBe(false);
  expect(await held()).toMatchObject({ summary: 'Curieuse' });
});

test('a CV changed elsewhere refuses each save, and what was written stays', async () => {
  const { cv, held, control } = await writing();
  control.refuse(`PUT ${CV}`, 409, 'CV_MODIFIE', 'Modifié entre-temps.', { once: true });
  const stamp = cv.document.rowVersion;
  cv.write({ headline: 'Juriste' });
  expect(await cv.attempt(() => cv.save())).toBe(false);
  expect(cv).toMatchObject({ changed: true, failure: { message: 'Modifié entre-temps.' } });
  // A failed send never reaches the step that replaces the document and the draft, so both stand
  // as they were.
  expect([cv.document.rowVersion, cv.draft.content.headline]).toEqual([stamp, 'Juriste']);
  expect((await held()).headline).not.toBe('Juriste');
});

test('a CV opened while an earlier page still changes it can be saved', async () => {
  const { api, cv, held, control } = await writing();
  const answer = control.silence(`PUT ${CV}/photo`, { once: true });
  // `attempt` registers its work before its first await, so openCv, called next, already finds it
  // and waits. Reading at once would give the stamp from before the photo.
  const left = cv.attempt(() => cv.setPhoto(btoa('\x89PNG')));
  const opening = openCv(api, 'cv-1');
  setTimeout(answer, 50);
  const again = new CvWriting(api, 'cv-1', await opening);
  expect(await left).toBe(true);
  again.write({ headline: 'Notaire' });
  expect(await again.attempt(() => again.save())).toBe(true);
  expect((await held()).headline).toBe('Notaire');
});

test('a save asked for during another one is the same', async () => {
  const { cv, control } = await writing();
  const answer = control.silence(`PUT ${CV}`, { once: true });
  cv.write({ headline: 'Juriste' });
  // Both calls find no save under way at first; the second then joins the promise that the first
  // one has just stored, and a single request leaves.
  const both = Promise.all([cv.save(), cv.save()]);
  await expect.poll(() => cv.sending).toBe(true);
  answer();
  await both;
  expect(cv).toMatchObject({ changed: false, sending: false });
});

test('an entry written during a send is kept, and still to be saved', async () => {
  const { cv, held, control } = await writing();
  const answer = control.silence(`PUT ${CV}`, { once: true });
  cv.write({ headline: 'Juriste' });
  // The silenced request is the save that setPhoto makes first, so the project is written after
  // the draft was taken for sending.
  const photo = cv.setPhoto(btoa('\x89PNG'));
  await expect.poll(() => cv.sending).toBe(true);
  cv.write({ projects: [{ id: 'm1', name: 'Procès fictif' }] });
  answer();
  await photo;
  expect(cv.changed).toBe(true);
  await cv.save();
  expect(await held()).toMatchObject({ headline: 'Juriste', projects: [{ name: 'Procès fictif' }] });
});

test('a save adds the skill that is typed; one without room stays typed, and unsaved', async () => {
  const { cv, held } = await writing();
  cv.type('skills', ' Excel ');
  expect(cv.changed).toBe(true);
  await cv.save();
  expect((await held()).skills).toMatchObject([{ name: 'Excel' }]);
  // `typed.skills` is undefined and not empty, because the draft is rebuilt from the school's
  // answer and only names still without room are carried over.
  expect([cv.changed, cv.draft.typed.skills]).toEqual([false, undefined]);

  // Twelve interests fill the section, so 'Danse' can't be added. The save still passes without
  // it, and the draft counts as changed.
  cv.write({ interests: Array.from({ length: 12 }, (_, id) => ({ id: `${id}`, name: 'Théâtre' })) });
  cv.type('interests', 'Danse');
  await cv.save();
  expect((await held()).interests).toHaveLength(12);
  expect([cv.changed, cv.draft.typed.interests]).toEqual([true, 'Danse']);
});
