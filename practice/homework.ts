/*
 * Serves a child's lessons, homework and tests from fixed tables chosen by the child's story. The
 * tables count days from today, and `lessonsOf` and `testsOf` turn these counts into dates on each
 * request, so the picture stays the same whatever the day. The paths then filter the result by
 * date.
 */
import { type Child, demandChild, type Story } from './family/children';
import { paths } from './frame';
import type { SchoolState } from './state';

/** Days are counted from today. */
interface Lesson {
  subject: string;
  title: string;
  day: number;
  content: string;
  homework?: string;
  due?: number;
  graded?: boolean;
  author: string;
}

const MATHS = { subject: 'Mathématiques', author: 'M. Konan' };
const FRENCH = { subject: 'Français', author: 'Mme Traoré' };
const HISTORY = { subject: 'Histoire-Géographie', author: 'Mme Aka' };
const ENGLISH = { subject: 'Anglais', author: 'M. Zadi' };

/**
 * A story without an entry has no lessons.
 */
const LESSONS: Partial<Record<Story, Lesson[]>> = {
  BUSY: [
    {
      ...MATHS,
      title: 'Additionner des fractions',
      day: -2,
      content: 'Même dénominateur, puis dénominateurs différents.',
      homework: 'Exercices 4 à 7, page 58.',
      due: 0,
    },
    {
      ...FRENCH,
      title: 'Le récit au passé',
      day: -1,
      content: 'Imparfait et passé simple dans un conte.',
      homework: 'Écrire la suite du conte, en dix lignes.',
      due: 1,
      graded: true,
    },
    {
      ...ENGLISH,
      title: 'Telling the time',
      day: -1,
      content: 'L’heure et les moments de la journée.',
      homework: 'Apprendre le vocabulaire de la leçon 6.',
      due: 1,
    },
    {
      ...HISTORY,
      title: 'Le Nil',
      day: -3,
      content: 'Un fleuve et ses crues.',
      homework: 'Colorier et légender la carte.',
      due: 5,
    },
    {
      ...MATHS,
      title: 'Comparer des fractions',
      day: -9,
      content: 'Placer des fractions sur une droite.',
      homework: 'Exercices 1 à 3, page 56.',
      due: -6,
    },
    { ...FRENCH, title: 'Lecture suivie', day: -8, content: 'Chapitres 3 et 4, à voix haute.' },
  ],
  CALM: [
    {
      ...FRENCH,
      title: 'Le dialogue au théâtre',
      day: -1,
      content: 'Les didascalies.',
      homework: 'Apprendre la scène 2.',
      due: 5,
    },
  ],
  ABSENT: [
    {
      ...HISTORY,
      title: 'Les indépendances',
      day: -2,
      content: 'Dates et acteurs.',
      homework: 'Réviser la frise de la page 90.',
      due: 1,
    },
  ],
};

interface Test {
  subject: string;
  title: string;
  day: number;
  starts: string;
  ends: string;
  /** Names the exam that this test belongs to. */
  exam?: string;
}

/**
 * Keep each list in order of day: the calendar takes the first test and the first exam as the next
 * ones.
 */
const TESTS: Partial<Record<Story, Test[]>> = {
  BUSY: [
    { subject: 'Mathématiques', title: 'Les fractions', day: 3, starts: '08:00', ends: '09:00' },
    { subject: 'Anglais', title: 'Leçons 4 à 6', day: 11, starts: '10:00', ends: '10:30' },
    {
      subject: 'Français',
      title: 'Composition du trimestre',
      exam: 'Compositions du trimestre',
      day: 25,
      starts: '08:00',
      ends: '10:00',
    },
  ],
  ABSENT: [{ subject: 'Mathématiques', title: 'Fonctions', day: 5, starts: '10:00', ends: '11:00' }],
};

/**
 * Takes `day` and `due` out so that the counts don't reach the answer. The identifier comes from
 * the place in the table, so later filtering doesn't change it. A `due` of 0 means today and must
 * not pass for none, hence the comparison with undefined.
 */
function lessonsOf(school: SchoolState, { story, studentId }: Child) {
  return (LESSONS[story] ?? []).map(({ day, due, ...lesson }, index) => ({
    ...lesson,
    id: `seance-${studentId}-${index}`,
    lessonDate: school.day(day),
    ...(due !== undefined && { dueOn: school.day(due) }),
    files: [],
  }));
}

/**
 * Tests and exams share one numbering; only the presence of `exam` tells them apart, in the label
 * as in the calendar.
 */
function testsOf(school: SchoolState, { story, studentId, classCode }: Child) {
  return (TESTS[story] ?? []).map(({ day, ...test }, index) => ({
    ...test,
    id: `controle-${studentId}-${index}`,
    day: school.day(day),
    typeLabel: test.exam ? 'Composition' : 'Contrôle',
    classCode,
  }));
}

export const homework = paths();

/** The lessons given since that day, and the older ones whose homework is still due then. */
homework.get('/me/homework', (c) => {
  const { school } = c.var;
  const child = demandChild(c, c.req.query('studentId'), 'notes');
  const from = c.req.query('from') ?? '';
  // Dates are compared as text. Asked from today, the exercises due today stay; those due six days
  // ago go, and so does the reading of eight days ago, which has no homework and counts by its own
  // date.
  const lessons = lessonsOf(school, child).filter(({ lessonDate, dueOn }) => (dueOn ?? lessonDate) >= from);
  return c.json({ today: school.day(), lessons });
});

homework.get('/me/homework/calendar', (c) => {
  const { school } = c.var;
  const child = demandChild(c, c.req.query('studentId'), 'notes');
  // The first seven characters of a day are its year and month.
  const month = c.req.query('month') ?? school.day().slice(0, 7);
  const controls = testsOf(school, child);
  // Split before the month is applied, because `nextTest` and `nextExam` look past it: the busy
  // child's next test, in 3 days, is given for any month asked.
  const tests = controls.filter(({ exam }) => !exam);
  const exams = controls.filter(({ exam }) => exam);
  const inMonth = ({ day }: { day: string }) => day.startsWith(month);
  // Homework is placed by the day it is due, so a lesson without any is left out.
  return c.json({
    month,
    classCode: child.classCode,
    homework: lessonsOf(school, child).filter(({ dueOn }) => dueOn?.startsWith(month)),
    tests: tests.filter(inMonth),
    exams: exams.filter(inMonth),
    events: [{ from: school.day(20), label: 'Fête de l’école' }].filter(({ from }) => from.startsWith(month)),
    nextTest: tests[0] ?? null,
    nextExam: exams[0] ?? null,
  });
});
