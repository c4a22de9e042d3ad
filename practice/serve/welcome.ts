/*
 * Builds the French text that the terminal shows once the schools run. The schools are walked
 * twice: once for the panel addresses with the names of their establishments, once through
 * accountsOf for the usernames to try. accountsOf gives an empty text for a school it has no place
 * to show for, so such a school still appears among the panels. Nothing is printed here; the text
 * goes back to the caller.
 */
import { IMPATIENT_CODE } from '../directory';
import { isUniversity } from '../establishments';
import { PASSWORD, type Person } from '../people';
import { profileOf } from '../profiles';
import type { PracticeSchool } from '../school';
import type { RunningSchools } from './schools';

/** What the terminal says once all runs: where to go, and whom to sign in as. */
export function welcome(url: string, { schools }: RunningSchools): string {
  const panels = schools.map(({ school, url }) => {
    const names = school.state.establishments.map(({ name }) => name).join(', ');
    return `  ${url.replace('https', 'http')}/practice  ${names}`;
  });
  // The list of schools may not be empty, and its last entry must be the school outside the
  // directory, since its address is printed as such. Each block of accounts ends with its own line
  // break, hence the join without a separator.
  return `
Ouvrez ${url} dans Chrome ou Edge.

Pour commencer, donnez le code de l’établissement, choisissez le profil, puis entrez un identifiant.
${schools.map(({ school }) => accountsOf(school)).join('')}« Garant ou payeur » est proposé après un premier refus.

Le mot de passe est toujours : ${PASSWORD}
Autres codes : flamboyants, savanes (un groupe d’écoles), ${IMPATIENT_CODE} (l’annuaire n’en peut plus),
  manguiers (hors de l’annuaire : d’abord son adresse, ${schools.at(-1)!.url}, derrière la roue dentée).

Tous les comptes, les pannes à essayer et les QR codes à scanner :
${panels.join('\n')}

Ctrl+C arrête tout.`;
}

const TEACHERS = ['ENS', 'ENSU'];
/**
 * One role outside these three is enough: a teacher who also holds another role counts as head,
 * while a member of staff with no role at all does not.
 */
const isHead = ({ kind, roles }: Person) =>
  kind === 'STAFF' && roles.some(({ role }) => !TEACHERS.includes(role) && role !== 'AGENT');

/** Who can sign in without surprise to the first school and the first university, by profile. */
function accountsOf({ state }: PracticeSchool): string {
  const place = state.establishments.find(({ code }) => code === 'palmiers' || code === 'univ-demo');
  if (!place) return '';
  const lines = new Map<string, string[]>();
  for (const person of state.people) {
    // An entry in `signIn` marks an account that behaves in its own way, so it stays off this
    // list.
    if (person.establishment !== place.code || Object.keys(person.signIn).length > 0) continue;
    const profile = profileOf(person, isUniversity(place));
    const line = isHead(person) ? `${profile} (direction)` : profile;
    // The map groups usernames under one heading and keeps the order in which the headings first
    // came up.
    lines.set(line, [...(lines.get(line) ?? []), person.username]);
  }
  const listed = [...lines].map(([line, names]) => `    ${line.padEnd(24)}${names.join(', ')}\n`);
  return `  ${place.code} (${place.name})\n${listed.join('')}`;
}
