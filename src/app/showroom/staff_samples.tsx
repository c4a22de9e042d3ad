/*
 * Renders the cards of the staff home pages with fixed sample content. The component takes no
 * props, keeps no state and asks no server: each value is a literal, and the callbacks given to
 * the cards do nothing. Texts, dates and figures are written by hand, so the result doesn't depend
 * on the account in use. The constants above the component hold what several samples share.
 */
import Apartment from '@mui/icons-material/Apartment';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import PersonAdd from '@mui/icons-material/PersonAddAlt';
import { Pair } from '../kit/layout';
import { ActivityCard } from '../shared/staff_home/activity_card';
import { BarsCard } from '../shared/staff_home/bars_card';
import { HeroChip, HomeHero } from '../shared/staff_home/home_hero';
import { MiniFigure, MiniFigures } from '../shared/staff_home/mini_figure';
import { PeriodCard } from '../shared/staff_home/period_card';
import { QuickCard } from '../shared/staff_home/quick_card';
import { StaffTodoCard } from '../shared/staff_home/staff_todo_card';

/**
 * One shared function without effect, for cards that take a callback: a tap on a sample changes
 * nothing.
 */
const nothing = () => {};
/**
 * The part common to both to-do rows. It is spread first in each row, so a field written after it
 * would win over the one given here.
 */
const todo = { text: 'Proposées par l’appel du jour', onAction: nothing };
const entry = { actor: 'Awa Koné', action: 'students.update', entity: 'student', at: '2026-01-12T09:30:00Z' };

/** What the homes of the staff are made of. */
export function StaffSamples() {
  // The dates have to agree by hand. The hero says Monday 12 January, and `today` is 2026-01-12,
  // inside the period from 2026-01-05 to 2026-03-27 and before the next moment on 2026-03-16. As
  // `today` is passed in, the sample doesn't move with the calendar. `highlight` repeats the key
  // of the first quick action: change both together.
  return (
    <>
      <HomeHero name="Étienne" line="Lundi 12 janvier · la situation de votre établissement.">
        <HeroChip>1 800 élèves · 32 classes</HeroChip>
        <HeroChip>Trimestre 2</HeroChip>
      </HomeHero>
      <Pair
        leftFlex={5}
        rightFlex={4}
        left={
          <StaffTodoCard
            problem={null}
            clear="aucun impayé échu"
            rows={[
              { ...todo, key: 'a', icon: 'user-x', title: '3 absences à confirmer', action: 'Confirmer' },
              {
                ...todo,
                key: 'b',
                icon: 'inbox',
                tone: 'brand',
                title: 'Un envoi',
                action: 'Voir',
                tags: ['L1'],
              },
            ]}
          />
        }
        right={
          <PeriodCard
            title="Trimestre 2"
            problem={null}
            none="Aucune période"
            period={{ startsOn: '2026-01-05', endsOn: '2026-03-27' }}
            moment={{ cle: 'EVALUATIONS', next: { from: '2026-03-16' } }}
            nextTasks={[{ id: 'x', label: 'Préparer les conseils' }]}
            today="2026-01-12"
            onTask={nothing}
          />
        }
      />
      <QuickCard
        highlight="inscrire"
        actions={[
          {
            key: 'inscrire',
            icon: PersonAdd,
            title: 'Inscrire un élève',
            text: 'nouveau dossier',
            onTap: nothing,
          },
          { key: 'notes', icon: MenuBook, title: 'Notes et bulletins', text: 'Trimestre 2', onTap: nothing },
        ]}
      />
      <Pair
        leftFlex={2}
        rightFlex={3}
        left={
          <BarsCard
            icon={Apartment}
            title="Élèves par niveau"
            rows={[
              ['6e', 420],
              ['5e', 310],
              ['4e', 90],
            ]}
          />
        }
        right={<ActivityCard academy={false} activity={{ available: true, items: [entry, entry] }} />}
      />
      <MiniFigures>
        <MiniFigure label="Aujourd’hui" value="125 000" text="4 paiements" />
        <MiniFigure label="Caisses" value="1 ouverte" text="2 à valider" />
      </MiniFigures>
    </>
  );
}
