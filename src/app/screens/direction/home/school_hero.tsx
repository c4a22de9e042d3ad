/*
 * Draws the greeting at the top of a school head's home from facts that are already read, and asks
 * the server for nothing. The sentence under the name gives the day and, where known, the hour the
 * figures were computed. The chips give the school's name, its size and the current period, the
 * last two only when there is something to tell.
 */
import { hhmm } from '../../../../core/rules/days';
import { count, text } from '../../../../core/server/readers';
import { counted } from '../../../format/amounts';
import { longDay, readIso } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { greetingName, HeroChip, HomeHero } from '../../../shared/staff_home/home_hero';
import type { SchoolFacts } from './school_facts';
import { availableBlock } from './school_kpis';

interface SchoolHeroProps {
  name: string | null;
  schoolName: string;
  facts: SchoolFacts;
}

/** Greets the head of a school, with its size and the period of the year. */
export function SchoolHero({
  name,
  schoolName,
  facts: { dashboard, enrollment, period, today },
}: SchoolHeroProps) {
  // Without a readable time the sentence simply ends after "établissement", so it stays correct
  // while the dashboard is unread or refused.
  const computedAt = readIso(text(dashboard?.computedAt));
  const when = computedAt ? `, calculée à ${hhmm(computedAt)}` : '';
  const classes = availableBlock<{ total?: unknown }>(dashboard?.classes);
  const staff = availableBlock<{ teachers?: unknown }>(dashboard?.staff);
  // Each block is tested on its own, so a hidden one drops out of the line: "1 800 élèves · 45
  // classes" when the staff isn't told. With none left, the empty text hides the chip.
  const size = joined(
    enrollment && counted(count(enrollment.total), 'élève'),
    classes && counted(count(classes.total), 'classe'),
    staff && counted(count(staff.teachers), 'enseignant'),
  );
  return (
    <HomeHero
      name={greetingName(name)}
      line={`${longDay(today)} · la situation de votre établissement${when}.`}
    >
      <HeroChip>{schoolName}</HeroChip>
      {size && <HeroChip data-testid="puce-effectifs">{size}</HeroChip>}
      {period && <HeroChip data-testid="puce-periode">{text(period.name)}</HeroChip>}
    </HomeHero>
  );
}
