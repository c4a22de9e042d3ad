/*
 * Turns a lecturer's record, the school year and the current period into the greeting on top of
 * the dashboard. Position, place and time are worked out first as plain strings, and each becomes
 * a chip only if it is not empty, so a sparse record gives fewer chips rather than blank ones.
 */
import type { Lecturer } from '../../../../../core/server/endpoints/lecturer';
import type { SchoolPeriod } from '../../../../../core/server/endpoints/teacher';
import { text } from '../../../../../core/server/readers';
import { longDay } from '../../../../format/dates';
import { ds, joined } from '../../../../format/texts';
import { HeroChip, HomeHero } from '../../../../shared/staff_home/home_hero';

interface LecturerHeroProps {
  teacher: Lecturer;
  year: { label?: unknown } | null;
  period: SchoolPeriod | null;
  today: string;
}

/** Greets the lecturer, and says in which position and when. */
export function LecturerHero({ teacher, year, period, today }: LecturerHeroProps) {
  const { category, categoryLabel, contractRef, gradeLabel, orgUnitName, firstNames } = teacher;
  // A VACATAIRE is described by the contract, the others by their grade. Without a reference the
  // result is empty, so the word "contrat" never stands alone.
  const rank =
    category === 'VACATAIRE' ? text(contractRef) && `contrat ${text(contractRef)}` : text(gradeLabel);
  const position = joined(text(categoryLabel), rank);
  const place = ds(orgUnitName);
  // The period's name wins; the year is used only when that name is empty.
  const when = ds(period?.name) || (year && `Année ${ds(year.label)}`);
  return (
    <HomeHero name={text(firstNames).split(' ')[0]!} line={`${longDay(today)} · voici ce qui vous attend.`}>
      {position && <HeroChip data-testid="vac-category">{position}</HeroChip>}
      {place && <HeroChip>{place}</HeroChip>}
      {when && <HeroChip>{when}</HeroChip>}
    </HomeHero>
  );
}
