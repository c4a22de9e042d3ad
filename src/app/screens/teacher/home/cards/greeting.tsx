/*
 * Greets the teacher by name with the day, and sums up classes, pupils and period in chips; the
 * last two chips appear only when there is something to put in them.
 */
import { libelle } from '../../../../../core/rules/edition';
import type { LocalClass } from '../../../../../core/sync/reference_items';
import { longDay } from '../../../../format/dates';
import { joined } from '../../../../format/texts';
import { HeroChip, HomeHero } from '../../../../shared/staff_home/home_hero';
import type { AppState } from '../../../../state/app_state';

interface GreetingProps {
  app: AppState;
  today: string;
  classes: readonly LocalClass[];
  /** The school's period of the moment. */
  period?: string;
}

export function Greeting({ app, today, classes, period }: GreetingProps) {
  const edition = app.teacherEdition;
  // Adds up the lists, so a pupil who is in two of the classes counts twice.
  const pupils = classes.reduce((sum, { students }) => sum + students.length, 0);
  // French keeps the singular below 2, hence "classe" for 1; with 0 classes the chip isn't shown.
  const taught = joined(
    `${classes.length} ${libelle(edition, classes.length < 2 ? 'classe' : 'classes')}`,
    `${pupils} ${libelle(edition, 'eleves')}`,
  );
  return (
    <HomeHero
      data-testid="entete-enseignant"
      name={app.userName?.trim() ?? ''}
      line={`${longDay(today)} · voici ce qui vous attend.`}
    >
      <HeroChip>Enseignant</HeroChip>
      {classes.length > 0 && <HeroChip>{taught}</HeroChip>}
      {period && <HeroChip>{period}</HeroChip>}
    </HomeHero>
  );
}
