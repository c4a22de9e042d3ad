/*
 * Builds the list of old exam papers for the school's establishments by arithmetic on a running
 * number, so the same school gives the same papers. papersOf fills one establishment and
 * pastPapers joins the results in the order of the establishments.
 */
import { yearLabel } from '../days';
import { type Establishment, isUniversity } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import { taughtIn } from '../subjects';

/** An exam paper of an earlier year. */
interface PastPaper {
  id: string;
  establishment: string;
  level: string;
  title: string;
  paperTypeLabel: string;
  yearLabel: string;
  session: 'NORMALE' | 'RATTRAPAGE';
  answer: 'published' | 'later' | 'none';
}

const TYPES = ['Composition', 'Devoir commun', 'Examen blanc'];
const ANSWERS = ['published', 'later', 'none'] as const;

/** Those of three levels and of the three years before this one, the newest first. */
function papersOf(school: SchoolState, place: Establishment): PastPaper[] {
  const levels = isUniversity(place) ? ['L1', 'L2', 'M1'] : ['6e', '5e', '3e'];
  const subjects = taughtIn(place);
  const count = place.fullYear ? 200 : 30;
  const [thisYear] = yearLabel(school).split('-').map(Number);
  return Array.from({ length: count }, (_, index) => {
    // One row is three papers in a run, one a level, that share subject, title, type, session and
    // answer.
    const row = Math.floor(index / levels.length);
    // Splits the list into three nearly equal years. With 200 papers in 2025-2026, indexes 0 to 66
    // give 2024-2025, and 199 gives 2022-2023.
    const first = thisYear! - 1 - Math.floor((index * 3) / count);
    const { subjectName } = subjects[row % subjects.length]!;
    const type = TYPES[row % TYPES.length]!;
    return {
      id: `annale-${place.prefix}-${index + 1}`,
      establishment: place.code,
      level: levels[index % levels.length]!,
      title: `${subjectName}, sujet ${row + 1}`,
      paperTypeLabel: type,
      yearLabel: `${first}-${first + 1}`,
      session: row % 4 === 3 ? 'RATTRAPAGE' : 'NORMALE',
      answer: ANSWERS[row % ANSWERS.length]!,
    };
  });
}

export const pastPapers = memory((school) =>
  school.establishments.flatMap((place) => papersOf(school, place)),
);
