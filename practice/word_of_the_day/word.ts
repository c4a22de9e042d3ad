import { dayOf, daysBetween } from '../days';
import { type Asked, paths, signedIn } from '../frame';
import { myself } from '../pupil/myself';
import { wordChoiceOf } from '../records/family_words';
import { CATEGORIES, PUPIL_WORDS, SPIRITUAL, STUDENT_CATEGORIES, STUDENT_WORDS, type Word } from './words';

/** Where in the list an account began, so that each reads another word; by establishment or user name. */
const BEGINS: Record<string, number> = {
  flamboyants: 1,
  'etudiant.nouveau': 1,
  'etudiant.debutant': 2,
  'etudiant.ancien': 3,
};

/** Has chosen no word yet. */
const WITHOUT_WORDS = 'savanes';

/** What suits whoever asks, from the word of that day on. */
function wordsFrom(c: Asked, words: Word[], day: string): Word[] {
  const { establishment, username } = signedIn(c);
  if (establishment === WITHOUT_WORDS) return [];
  const { startedAt } = c.var.school;
  const begins = BEGINS[username] ?? BEGINS[establishment] ?? 0;
  // Before the first day it is negative, and counts from the end of the list, as slices do.
  const first = (begins + daysBetween(dayOf(startedAt), day)) % words.length;
  const wanted = c.req.query('categories')?.split(',');
  return [...words.slice(first), ...words.slice(0, first)].filter(({ category }) =>
    category === SPIRITUAL ? c.req.query('spirituel') === '1' : (wanted?.includes(category) ?? true),
  );
}

function today(c: Asked, words: Word[]) {
  const date = c.var.school.day();
  const suitable = wordsFrom(c, words, date);
  const drawn = c.req.query('tirage') === '1';
  return {
    enabled: true,
    date,
    extraAvailable: !drawn && suitable.length > 1,
    notification: { allowed: c.var.school.establishmentOf(signedIn(c)).push },
    message: suitable[drawn ? Math.floor(suitable.length / 2) : 0] ?? null,
  };
}

/** The newest first. */
function lastDays(c: Asked, words: Word[]) {
  const days = [0, -1, -2].map((offset) => c.var.school.day(offset));
  return {
    days: days.flatMap((date) =>
      wordsFrom(c, words, date)
        .slice(0, 1)
        .map((word) => ({ date, ...word })),
    ),
  };
}

export const word = paths();

const isOffered = (c: Asked) => {
  const { schoolEnabled, enabledForChild } = wordChoiceOf(c.var.school, myself(c).id);
  return schoolEnabled && enabledForChild;
};

word.get('/me/mot-du-jour', (c) =>
  c.json(isOffered(c) ? { ...today(c, PUPIL_WORDS), categories: CATEGORIES } : { enabled: false }),
);

word.get('/me/mot-du-jour/semaine', (c) => c.json(isOffered(c) ? lastDays(c, PUPIL_WORDS) : { days: [] }));

word.get('/academy/jeu/mot-du-jour', (c) => {
  myself(c);
  const examined = signedIn(c).username === 'etudiant';
  return c.json({
    ...today(c, STUDENT_WORDS),
    categories: STUDENT_CATEGORIES,
    ...(examined && { period: { kind: 'examens', label: 'Période d’examens' } }),
  });
});

word.get('/academy/jeu/mot-du-jour/semaine', (c) => {
  myself(c);
  return c.json(lastDays(c, STUDENT_WORDS));
});
