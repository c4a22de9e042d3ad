import { type Asked, personal, refuse } from '../../frame';
import type { JsonValue } from '../../json';
import { draftedBy } from './drafted';
import type { Version } from './version';

/** The CVs of whoever asks, the newest first. */
export const versionsOf = personal((school, { username }): Version[] =>
  username === 'etudiant' ? draftedBy(school) : [],
);

export const findVersion = (c: Asked, id: JsonValue | undefined) =>
  versionsOf(c).find((one) => one.id === id);

export function versionAsked(c: Asked): Version {
  return findVersion(c, c.req.param('id')) ?? refuse(404, 'CV_NOT_FOUND', 'Ce CV n’existe plus.');
}
