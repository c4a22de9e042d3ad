import type { JournalEntry } from '../../../core/server/endpoints/direction_home';
import { object, text } from '../../../core/server/readers';
import { schoolNouns, universityNouns, verbs } from './activity_words';

/** Like entries of the journal, told as one. */
interface ActivityGroup {
  count: number;
  first: JournalEntry;
  /** What was done that many times; null for a single entry. */
  sentence: string | null;
}

const wordIn = (words: Record<string, string>, key: string): string | null =>
  Object.hasOwn(words, key) ? words[key]! : null;

function told({ actor, action, entity }: JournalEntry, academy: boolean) {
  const operation = text(action);
  const touched = text(entity);
  // Of the marks of a roll call, absences alone are confirmed.
  const absence = operation.endsWith('.confirm') && touched === 'presence_mark' && 'une absence';
  return {
    who: text(actor) || 'Le système',
    operation,
    verb: wordIn(verbs, operation.slice(operation.lastIndexOf('.') + 1)),
    noun: absence || ((academy ? wordIn(universityNouns, touched) : null) ?? wordIn(schoolNouns, touched)),
  };
}

/** Whether an entry can be shown: a university's journal also holds what would tell its head nothing. */
export function activityReadable(entry: JournalEntry, academy: boolean): boolean {
  if (!academy) return true;
  const { operation, verb, noun } = told(entry, academy);
  return !/^(first_steps|notification|auth)\./.test(operation) && verb !== null && noun !== null;
}

/** One entry in words. */
export function activitySentence(entry: JournalEntry, academy: boolean): string {
  const { who, operation, verb, noun } = told(entry, academy);
  if (verb && /\.(re)?enroll$/.test(operation)) return `${who} ${verb} un ${academy ? 'étudiant' : 'élève'}`;
  if (operation.endsWith('.roll')) return `${who} a fait l’appel`;
  return verb && noun ? `${who} ${verb} ${noun}` : `${who} : opération enregistrée`;
}

/** Neighbours that say the same of one person and one day become one group. */
export function groupActivity(entries: readonly JournalEntry[], academy: boolean): ActivityGroup[] {
  const groups: { first: JournalEntry; count: number }[] = [];
  for (const entry of entries) {
    const last = groups.at(-1);
    if (last && alike(last.first, entry) && countable(entry, academy)) last.count += 1;
    else groups.push({ first: entry, count: 1 });
  }
  return groups.map(({ first, count }) => {
    const { who, verb, noun } = told(first, academy);
    return { first, count, sentence: count > 1 ? `${who} ${verb} ${pluralObject(noun!, count)}` : null };
  });
}

/** "une année scolaire" and 3 is "3 années scolaires"; null for what can't be counted. */
export function pluralObject(noun: string, count: number): string | null {
  const [, word, rest] = /^une? (\S+)(.*)$/.exec(noun) ?? [];
  if (word === undefined) return null;
  // One more word tells what the thing is like: several begin with "de" or its like.
  const told = /^ \p{Ll}+$/u.test(rest!) ? pluralWord(rest!) : rest;
  return `${count} ${pluralWord(word)}${told}`;
}

function pluralWord(word: string): string {
  if (/[sxzA-Z]$/.test(word)) return word;
  if (word.endsWith('al')) return `${word.slice(0, -2)}aux`;
  return /eau$|eu$/.test(word) ? `${word}x` : `${word}s`;
}

function alike(one: JournalEntry, other: JournalEntry): boolean {
  const day = text(one.at).slice(0, 10);
  const same = (['actor', 'action', 'entity'] as const).every(
    (key) => (one[key] ?? null) === (other[key] ?? null),
  );
  return same && day.length === 10 && day === text(other.at).slice(0, 10);
}

function countable(entry: JournalEntry, academy: boolean): boolean {
  const { operation, verb, noun } = told(entry, academy);
  return !/\.((re)?en)?roll$/.test(operation) && verb !== null && noun !== null && /^une? /.test(noun);
}

/** What an entry is about, where the journal names it. */
export const activitySubject = ({ subject }: JournalEntry) =>
  text(object<{ label?: unknown }>(subject).label);
