import { type Courses, coursFile } from '../../../core/server/endpoints/pupil';
import { text, textOrNull } from '../../../core/server/readers';
import { ds } from '../../format/texts';
import { stillOpen } from '../../state/account_traces';
import type { AppState } from '../../state/app_state';
import type { CourseCopies } from './course_copies';
import { chapterLabel, placedDocuments, wholeNumber } from './courses';

/** The files on their way: nobody asks for one twice. */
const awaited = new Map<string, Promise<unknown>>();

/** Replaces a file, unless that is under way: then false, once it has ended, well or not. */
export async function replaceOnce(file: string, replace: () => Promise<unknown>): Promise<boolean> {
  const underWay = awaited.get(file);
  if (underWay) {
    await underWay.catch(() => undefined);
    return false;
  }
  const replacing = replace();
  awaited.set(file, replacing);
  try {
    await replacing;
    return true;
  } finally {
    awaited.delete(file);
  }
}

/**
 * Replaces the copies of which the school has a newer version, one after the other, also once the page has closed. One
 * that can't be had stays as it is.
 */
export async function renewCopies(
  app: AppState,
  copies: CourseCopies,
  courses: Courses,
  academy: boolean,
): Promise<void> {
  const { api } = app;
  for (const { document, group, chapter } of placedDocuments(courses)) {
    const [id, version] = [ds(document.id), wholeNumber(document.version)];
    const copy = copies.all.get(id);
    if (!copy || copy.version >= version || awaited.has(copy.file)) continue;
    if (!stillOpen(app, api)) return;
    try {
      await replaceOnce(copy.file, async () => {
        const { bytes } = await coursFile(api!, id, 'view');
        const facts = { title: text(document.title), updatedAt: textOrNull(document.updatedAt) };
        const place = { group: text(group.title), chapter: chapterLabel(chapter, academy) };
        await copies.keep(api, (store) => store.save({ id, version, bytes, ...facts, ...place }));
      });
    } catch {
      // The next load of the list tries again.
    }
  }
}
