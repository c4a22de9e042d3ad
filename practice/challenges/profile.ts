/*
 * Shows and changes how a student appears to the others. Saved choices live in a map per school;
 * whoever has saved none gets a profile computed from their number, which stays the same from one
 * request to the next.
 */
import { bodyOf, memory, nothing, paths, refuse } from '../frame';
import { type Pupil, usualName } from '../pupils';
import type { SchoolState } from '../state';
import { everyPlayer, isAccount, numberOf, player } from './players';
import { standingOf } from './points';

/** How a student lets the others see them. */
interface Profile {
  pseudonym: string | null;
  showName: boolean;
  acceptsDuels: boolean;
}

const PSEUDONYMS = ['Baobab', 'Colibri', 'Harmattan', 'Lagune', 'Tambour', 'Comète', 'Kapokier', 'Sirocco'];

/** Of whoever hasn't chosen. An account hides its name; the whole common year accepts duels. */
function firstProfile(school: SchoolState, { id }: Pupil): Profile {
  if (isAccount(school, id)) return { pseudonym: null, showName: false, acceptsDuels: true };
  // Student 9 becomes "Colibri 9", since 9 % 8 is 1. A remainder of 1 by three shows the name, and
  // a remainder of 2 gives neither name nor pseudonym. Student 15 declines duels because 15 % 8 is
  // 7.
  const rank = numberOf(id);
  const pseudonym = rank % 3 === 0 ? `${PSEUDONYMS[rank % PSEUDONYMS.length]} ${rank}` : null;
  return { pseudonym, showName: rank % 3 === 1, acceptsDuels: rank > 300 || rank % 8 !== 7 };
}

const profiles = memory(() => new Map<string, Profile>());

export const profileOf = (school: SchoolState, one: Pupil): Profile =>
  profiles(school).get(one.id) ?? firstProfile(school, one);

export const profile = paths();

profile.get('/academy/jeu/me', (c) => {
  const { school } = c.var;
  const me = player(c);
  const { xp, level } = standingOf(school, me.id);
  return c.json({ ...profileOf(school, me), displayName: usualName(me), level, xp });
});

profile.put('/academy/jeu/me', async (c) => {
  const { school } = c.var;
  const me = player(c);
  const { pseudonym, showName, acceptsDuels } = await bodyOf(c);
  const wanted = typeof pseudonym === 'string' ? pseudonym : null;
  // Computed pseudonyms count as taken too, as profileOf covers players who saved nothing. The
  // comparison is exact, and having no pseudonym clashes with nobody.
  const taken = everyPlayer(school).some(
    (one) => one.id !== me.id && wanted !== null && profileOf(school, one).pseudonym === wanted,
  );
  if (taken) refuse(409, 'PSEUDONYM_TAKEN', 'Ce pseudonyme est déjà pris : choisissez-en un autre.');
  // The profile is replaced as a whole: a flag left out of the request becomes false.
  profiles(school).set(me.id, {
    pseudonym: wanted,
    showName: showName === true,
    acceptsDuels: acceptsDuels === true,
  });
  return nothing(c);
});
