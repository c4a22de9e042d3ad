import { careers } from './careers/space';
import { challenges } from './challenges/space';
import { common } from './common/space';
import { direction } from './direction/space';
import { family } from './family/space';
import type { Space } from './frame';
import { pupil } from './pupil/space';
import { services } from './services/space';
import { signInCases } from './sign_in_cases';
import { studentLife } from './student_life/space';
import { teacher } from './teacher/space';
import { universityStaff } from './university_staff/space';
import { universityStudent } from './university_student/space';
import { wordOfTheDay } from './word_of_the_day/space';

/** In the order in which their accounts are listed. */
export const SPACES: Space[] = [
  family,
  pupil,
  teacher,
  direction,
  universityStudent,
  universityStaff,
  studentLife,
  wordOfTheDay,
  challenges,
  careers,
  services,
  common,
  signInCases,
];
