/*
 * Builds the colour sets of the card once, when the module loads, and hands out one of them by
 * school and examination period. The sets share the same keys, so the card can use whichever it
 * gets without asking which it is.
 */
import { fgc, fillc, linec, PK, tonec } from '../../../theme/palette';

const gradient = (direction: string, ...colors: string[]) =>
  `linear-gradient(${direction}, ${colors.join(', ')})`;

const diagonal = '135deg';
const down = '180deg';

const pupil = {
  card: gradient(diagonal, fillc('#F2FAF3'), PK.surface, fillc('#FFFAF0')),
  stripe: gradient(down, tonec('#3FA34D'), tonec('#E7B34A')),
  tile: gradient(diagonal, fillc('#FDE7A6'), fillc('#F6CF6A')),
  sun: fgc('#8A5A00'),
  accent: tonec('#1F7A4D'),
  border: linec('#D7EBD9'),
};

const student = {
  card: gradient(diagonal, fillc('#FFFAF3'), PK.surface, fillc('#F7F4FE')),
  stripe: gradient(down, tonec('#E8956B'), tonec('#9B7FE0')),
  tile: gradient(diagonal, fillc('#FDE3CC'), fillc('#F5B98E')),
  sun: fgc('#B4541F'),
  accent: tonec('#5046C8'),
  border: linec('#EDE6DA'),
};

/**
 * Differs from the student set in the stripe alone; a change to any other student colour shows
 * here too.
 */
const examined = { ...student, stripe: gradient(down, tonec('#8B4FC0'), tonec('#5046C8')) };

/** The colours of the card: a school's, or a university's, which has others during examinations. */
export function bodyColors(school: boolean, examinations: boolean) {
  // The school is asked first, so `bodyColors(true, true)` still gives the pupil set.
  if (school) return pupil;
  return examinations ? examined : student;
}
