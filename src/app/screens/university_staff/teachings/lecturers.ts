import type { AvailableTeacher, Teacher } from '../../../../core/server/endpoints/teaching_coverage';
import { numberOrNull, object } from '../../../../core/server/readers';
import { hoursFigure, hoursOfWork } from '../../../format/amounts';
import { ds, initials, joined } from '../../../format/texts';

interface Contract {
  state?: unknown;
  label?: unknown;
  hours?: unknown;
}

export const isAdjunct = ({ category }: Teacher) => category === 'VACATAIRE';

const contractOf = ({ contract }: Teacher) => object<Contract>(contract);

const statusOf = (teacher: Teacher) =>
  isAdjunct(teacher)
    ? joined('Vacataire', ds(contractOf(teacher).label).toLowerCase() || 'sans contrat')
    : joined(ds(teacher.categoryLabel), ds(teacher.gradeLabel));

/** Without the title before a name: Dr Solange Améa is SA. */
export const lecturerInitials = (name: string) => initials(name.replace(/^(dr|pr|m\.|mme)\s+/i, ''));

/** Who teaches a line; of an adjunct also the hours planned so far, and those of the contract. */
export function lecturerLine(teacher: Teacher, available?: AvailableTeacher): string {
  const { hours } = contractOf(teacher);
  const known = isAdjunct(teacher) && available && numberOrNull(hours) !== null;
  return joined(statusOf(teacher), known && `${hoursFigure(available.plannedHours)} / ${hoursOfWork(hours)}`);
}

/** Somebody who could teach, and how much they have to do already. */
export function choiceLine(teacher: AvailableTeacher): string {
  const beyond = teacher.overDue === true ? ' (au-delà du service dû)' : '';
  return joined(statusOf(teacher), `charge ${hoursOfWork(teacher.plannedHours)}${beyond}`);
}

/** To be thought over: no signed contract, or enough hours already. */
export const isDoubtful = (teacher: AvailableTeacher) =>
  teacher.overDue === true || (isAdjunct(teacher) && contractOf(teacher).state !== 'SIGNE');
