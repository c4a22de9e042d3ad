/*
 * Holds each student's list of CVs and decides who finds the space closed. The routes change the
 * list from versionsOf in place, so its order and its objects are shared by all who read it.
 */
import { moment } from '../../days';
import { type Asked, personal, refuse, signedIn } from '../../frame';
import type { JsonValue } from '../../json';
import type { SchoolState } from '../../state';
import { draftedBy } from './drafted';
import { FULL } from './full';
import { newVersion, type Version } from './version';

/** The most that a student keeps. */
export const MOST = 10;

/**
 * Newest first, a week apart: a count of 2 gives cv-2 from yesterday, then cv-1 from eight days
 * ago.
 */
const named = (school: SchoolState, count: number): Version[] =>
  Array.from({ length: count }, (_, index) =>
    newVersion({
      id: `cv-${count - index}`,
      title: `Candidature ${count - index}`,
      updatedAt: moment(school.day(-1 - 7 * index), '19:20'),
    }),
  );

/** By user name. */
const VERSIONS: Record<string, (school: SchoolState) => Version[]> = {
  etudiant: draftedBy,
  'etudiant.cvferme': (school) => named(school, 2),
  'etudiant.ancien': (school) => {
    // A list already at MOST, so creating or duplicating is refused until one is deleted.
    const [latest, ...others] = named(school, MOST);
    return [{ ...latest!, title: 'CV rempli jusqu’au bout', content: FULL }, ...others];
  },
};

/** The CVs of whoever asks, the newest first. */
export const versionsOf = personal((school, { username }) => VERSIONS[username]?.(school) ?? []);

/** By user name. */
const CLOSURES: Record<string, string> = {
  'etudiant.cvferme':
    'Votre faculté prépare ses propres modèles de CV : l’espace rouvre le mois prochain. ' +
    'Vous pouvez encore supprimer vos anciens CV.',
};

/** Why this student may write no CV here. */
export const closureOf = (c: Asked): string | undefined => CLOSURES[signedIn(c).username];

export const canSend = (c: Asked, id: JsonValue | undefined): boolean =>
  !closureOf(c) && versionsOf(c).some((one) => one.id === id);

/**
 * Searches only the list of whoever asks, so another student's id gets the same 404 as a deleted
 * one.
 */
export function versionAsked(c: Asked): Version {
  const version = versionsOf(c).find(({ id }) => id === c.req.param('id'));
  return version ?? refuse(404, 'CV_NOT_FOUND', 'Ce CV n’existe plus.');
}
