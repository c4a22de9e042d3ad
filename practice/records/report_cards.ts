/*
 * Answers what the last report card says of a pupil, from a fixed table. One function gives the
 * headline figures with the size of the class, another the document itself, and both give null for
 * a pupil without a card. Publication is stored as an age in days and counted back from the
 * school's current day, so the cards never grow old.
 */
import { moment, periodsOf } from '../days';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { BIOLOGY, ENGLISH, FRENCH, HISTORY, MATHS } from '../subjects';

/** What the last report card says of a pupil. */
interface Result {
  average: number;
  averageDelta: number;
  /**
   * Written beside the delta, not derived from it, so the two have to agree: 1.1 goes with HAUSSE,
   * 0 with STABLE, -0.8 with BAISSE.
   */
  trend: 'HAUSSE' | 'BAISSE' | 'STABLE';
  rank: number;
  /**
   * Its sign follows the pupil's progress, not the rank number: 4 beside a rise, -3 beside a fall.
   */
  rankDelta: number;
  mention: string;
}

interface SubjectResult {
  name: string;
  average: number;
  /**
   * Absent for some subjects, as is the appreciation, so a reader has to cope without either.
   */
  classAverage?: number;
  appreciation?: string;
}

interface ReportCard extends Result {
  /** Days since it was published. */
  ago: number;
  /** Not by anybody yet. */
  unopened?: boolean;
  mainAppreciation: string;
  subjects: SubjectResult[];
}

/**
 * Keyed by the local id, without the school's prefix. Averages and mentions are written by hand
 * and nothing recomputes them from the subjects, so a changed mark may call for changes above it
 * too.
 */
const CARDS: Record<string, ReportCard> = {
  'el-1': {
    average: 12.25,
    averageDelta: 1.1,
    trend: 'HAUSSE',
    rank: 9,
    rankDelta: 4,
    mention: 'Assez bien',
    ago: 1,
    unopened: true,
    mainAppreciation: 'Un trimestre sérieux. Yao doit reprendre confiance en mathématiques.',
    subjects: [
      {
        name: MATHS.subjectName,
        average: 9.5,
        classAverage: 11.2,
        appreciation: 'Des efforts à poursuivre en calcul.',
      },
      {
        name: FRENCH.subjectName,
        average: 13,
        classAverage: 11.8,
        appreciation: 'Bonne participation à l’oral.',
      },
      { name: ENGLISH.subjectName, average: 15.5, classAverage: 12.4, appreciation: 'Très bon trimestre.' },
      { name: HISTORY.subjectName, average: 12.25, classAverage: 12 },
      { name: BIOLOGY.subjectName, average: 13 },
    ],
  },
  'el-30': {
    average: 14,
    averageDelta: 0,
    trend: 'STABLE',
    rank: 4,
    rankDelta: 0,
    mention: 'Bien',
    ago: 45,
    mainAppreciation: 'Élève attentive et régulière.',
    subjects: [
      { name: MATHS.subjectName, average: 14 },
      { name: FRENCH.subjectName, average: 14.5, appreciation: 'Écrit soigné.' },
      { name: ENGLISH.subjectName, average: 16 },
      { name: HISTORY.subjectName, average: 12 },
      { name: BIOLOGY.subjectName, average: 13 },
    ],
  },
  'el-52': {
    average: 11.5,
    averageDelta: -0.8,
    trend: 'BAISSE',
    rank: 14,
    rankDelta: -3,
    mention: 'Passable',
    ago: 40,
    mainAppreciation: 'Des absences qui pèsent sur les résultats.',
    subjects: [
      { name: MATHS.subjectName, average: 12, classAverage: 10.9 },
      { name: FRENCH.subjectName, average: 10, classAverage: 11.3, appreciation: 'Lire davantage.' },
      { name: ENGLISH.subjectName, average: 11.5, classAverage: 12.1 },
      { name: HISTORY.subjectName, average: 13, classAverage: 11.7 },
      { name: BIOLOGY.subjectName, average: 12, classAverage: 12.6 },
    ],
  },
};

export function latestResult(school: SchoolState, { id }: Pupil) {
  const card = CARDS[localId(id)];
  if (!card) return null;
  const { average, averageDelta, trend, rank, rankDelta, mention } = card;
  // The size of the class, to read the rank against; 0 when the pupil has no class.
  const of = school.classOf(id)?.pupils.length ?? 0;
  return {
    average,
    averageDelta,
    trend,
    rank,
    rankDelta,
    mention,
    of,
    periodName: periodsOf(school)[0]!.name,
  };
}

/** The report card of the first period; the next one waits for its publication. */
export function reportCardOf(school: SchoolState, { id }: Pupil) {
  const card = CARDS[localId(id)];
  if (!card) return null;
  const { average, mainAppreciation, subjects, ago, unopened } = card;
  // An age of 1 gives the day before the current one, at 16:30.
  const publishedAt = moment(school.day(-ago), '16:30');
  // A card marked as unopened has null for its opening; the others count as opened at the very
  // moment of publication. The subjects are the table's own array, so a caller that changed them
  // would change the card for later calls.
  return {
    documentId: `bulletin-${id}`,
    publishedAt,
    openedAt: unopened ? null : publishedAt,
    average,
    mainAppreciation,
    mainTeacher: FRENCH.teacher,
    subjects,
  };
}

/** The school shows one family the report card, and keeps its file. */
export function mayDownload({ id }: Pupil): boolean {
  // True for a pupil without any card as well: whether there is something to download is told by
  // reportCardOf, not here.
  return localId(id) !== 'el-30';
}
