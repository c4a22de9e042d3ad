/*
 * Holds the lessons written down for each class, with their homework and files. givenTo takes a
 * class's entries from GIVEN, or from aYear where the establishment has a full year, and turns
 * their day offsets into real days. lessons gathers the result for the whole school, and lessonsOf
 * narrows it to the class of one student.
 */
import { type Attachment, sheet } from '../attachments';
import { moment } from '../days';
import { establishment } from '../establishments';
import { memory } from '../frame';
import type { SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { BIOLOGY, ENGLISH, FRENCH, HISTORY, MATHS, type Subject } from '../subjects';

/** What a teacher wrote down about one lesson of a class, with the homework given in it. */
export interface Lesson {
  id: string;
  classId: string;
  subject: Subject;
  title: string;
  /**
   * May lie ahead: a lesson can be prepared, as « Les pyramides » is, four days from today.
   */
  lessonDate: string;
  content?: string;
  homework?: string;
  dueOn?: string;
  graded?: boolean;
  files: Attachment[];
  /** When and by whom the direction endorsed it. */
  visaAt?: string;
  /**
   * May be missing although visaAt is set, as for « Le Nil ».
   */
  visaBy?: string;
}

/**
 * FRENCH stands here twice on purpose: aYear goes round these six, so two lessons in six are in
 * French.
 */
const TAUGHT = [MATHS, FRENCH, HISTORY, FRENCH, ENGLISH, BIOLOGY];

/** Days are counted from today. */
interface Given extends Pick<Lesson, 'subject' | 'title' | 'content' | 'homework' | 'graded' | 'visaBy'> {
  day: number;
  due?: number;
  files?: string[];
  /**
   * The day of the visa, counted like the others: -1 becomes yesterday at 17:00 in visaAt.
   */
  endorsed?: number;
}

/**
 * By class code. The position of an entry becomes part of its lesson's id and of its files' ids,
 * so an entry put in the middle changes the ids of those after it.
 */
const GIVEN: Record<string, Given[]> = {
  '6e A': [
    {
      subject: MATHS,
      title: 'Additionner des fractions',
      day: -2,
      content: 'Même dénominateur, puis dénominateurs différents.',
      homework: 'Exercices 4 à 7, page 58.',
      due: 0,
      files: ['Exercices.pdf'],
      endorsed: -1,
      visaBy: 'M. N’Guessan',
    },
    {
      subject: FRENCH,
      title: 'Le récit au passé',
      day: -1,
      content: 'Imparfait et passé simple dans un conte.',
      homework: 'Écrire la suite du conte, en dix lignes.',
      due: 1,
      graded: true,
      files: ['Le conte.pdf', 'Conjugaison.pdf', 'Grille de correction.pdf'],
    },
    {
      subject: FRENCH,
      title: 'Les mots de liaison',
      day: -2,
      homework: 'Recopier la liste, et en employer trois.',
      due: 1,
    },
    {
      subject: ENGLISH,
      title: 'Telling the time',
      day: -1,
      content: 'L’heure et les moments de la journée.',
      homework: 'Apprendre le vocabulaire de la leçon 6.',
      due: 1,
    },
    {
      subject: HISTORY,
      title: 'Le Nil',
      day: -3,
      content: 'Un fleuve et ses crues.',
      homework: 'Colorier et légender la carte.',
      due: 5,
      endorsed: -2,
    },
    {
      subject: MATHS,
      title: 'Comparer des fractions',
      day: -9,
      content: 'Placer des fractions sur une droite.',
      homework: 'Exercices 1 à 3, page 56.',
      due: -6,
    },
    { subject: FRENCH, title: 'Lecture suivie', day: -8, content: 'Chapitres 3 et 4, à voix haute.' },
    {
      subject: ENGLISH,
      title: 'Colours',
      day: -40,
      content: 'Les couleurs.',
      homework: 'Colorier la page 12.',
      due: -36,
    },
    { subject: HISTORY, title: 'Les pyramides', day: 4, files: ['À lire avant la leçon.pdf'] },
  ],
  '5e B': [
    {
      subject: FRENCH,
      title: 'Le dialogue au théâtre',
      day: -1,
      content: 'Les didascalies.',
      homework: 'Apprendre la scène 2.',
      due: 5,
    },
    { subject: FRENCH, title: 'Lecture à voix haute', day: -6 },
  ],
  '3e C': [
    {
      subject: HISTORY,
      title: 'Les indépendances',
      day: -2,
      content: 'Dates et acteurs.',
      homework: 'Réviser la frise de la page 90.',
      due: 1,
    },
    {
      subject: FRENCH,
      title: 'Convaincre et persuader',
      day: -5,
      content: 'Deux discours, leurs arguments et leurs exemples.',
      homework: 'Écrire un paragraphe argumenté.',
      due: -2,
      endorsed: -4,
      visaBy: 'M. N’Guessan',
    },
  ],
};

/** Two hundred in sixty days, a third of them in French, every other one with homework. */
function aYear(): Given[] {
  return Array.from({ length: 200 }, (_, index) => {
    // Spreads 200 lessons over 65 days, three or four to a day, from the latest to the earliest:
    // index 0 gives 5, index 4 gives 5 - 1 = 4, and index 199 gives 5 - 64 = -59.
    const day = 5 - Math.floor((index * 65) / 200);
    return {
      subject: TAUGHT[index % TAUGHT.length]!,
      title: `Leçon ${200 - index}`,
      day,
      content: 'La suite du programme, avec des exemples au tableau.',
      ...(index % 4 < 2 && { homework: `Exercice ${200 - index}.`, due: day + 2 }),
    };
  });
}

function givenTo(school: SchoolState, one: SchoolClass): Lesson[] {
  const { id: classId, code } = one;
  // A full year takes precedence over GIVEN, whatever the class code. A class that GIVEN does not
  // name simply has no lessons.
  const given = establishment(one.establishment).fullYear ? aYear() : (GIVEN[code] ?? []);
  // The offsets are taken out here so that they do not end up in the Lesson; visaBy stays in the
  // rest and passes through unchanged.
  return given.map(({ day, due, files = [], endorsed, ...lesson }, index) => {
    const id = `seance-${classId}-${index}`;
    // due and endorsed are compared with undefined because 0 is a real offset: the first lesson of
    // 6e A has homework due today, which a plain truth test would drop.
    return {
      ...lesson,
      id,
      classId,
      lessonDate: school.day(day),
      ...(due !== undefined && { dueOn: school.day(due) }),
      files: files.map((name, rank) => sheet(`${id}-${rank}`, name)),
      ...(endorsed !== undefined && { visaAt: moment(school.day(endorsed), '17:00') }),
    };
  });
}

/** A teacher who writes one down adds it here. */
export const lessons = memory((school) => school.classes.flatMap((one) => givenTo(school, one)));

export function lessonsOf(school: SchoolState, studentId: string): Lesson[] {
  // A student without a class gives undefined, which equals no classId, so the list is empty.
  const schoolClass = school.classOf(studentId);
  return lessons(school).filter(({ classId }) => classId === schoolClass?.id);
}
