/*
 * Holds the catalogue of themes and missions and decides which part of it a person sees. themesFor
 * picks the themes on offer by username, and findMission searches those plus FORMER for one code,
 * returning the mission with its theme. The large catalogue is computed once, when the module
 * loads, from the stories of the ordinary one.
 */
import type { Person } from '../people';
import type { Mission } from './mission';
import { badGrade } from './missions/bad_grade';
import { distantFriend } from './missions/distant_friend';
import { endOfMonth } from './missions/end_of_month';
import { firstLecture } from './missions/first_lecture';
import { helpingHand } from './missions/helping_hand';
import { leakedPaper } from './missions/leaked_paper';
import { sharedRoom } from './missions/shared_room';
import { studyGroup } from './missions/study_group';

interface Theme {
  code: string;
  /** Under a tile. */
  short: string;
  title: string;
  icon: string;
  color?: string;
  bg?: string;
  sensitive?: boolean;
  optional?: boolean;
  /** The statements of its self-assessment; still to be written where there are none. */
  statements?: { texte: string; court: string }[];
  missions: Mission[];
}

/**
 * Missions written inline here have no content: they belong to the catalogue, but plays.ts refuses
 * to start them.
 */
const THEMES: Theme[] = [
  {
    code: 'arrivee',
    short: 'Arriver',
    title: 'Trouver ses marques',
    icon: 'compass',
    color: '#4F46C8',
    bg: '#ECEBFB',
    statements: [
      { texte: 'Je sais à qui demander quand je ne trouve pas une salle.', court: 'Trouver une salle' },
      { texte: 'Je sais prendre des notes que je peux relire.', court: 'Prendre des notes' },
      { texte: 'Je sais dire à quelqu’un, calmement, qu’une chose me gêne.', court: 'Dire ce qui gêne' },
      { texte: 'Je sais où trouver les services de l’université.', court: 'Connaître les services' },
    ],
    missions: [firstLecture, sharedRoom],
  },
  {
    code: 'etudes',
    short: 'Étudier',
    title: 'Étudier sans s’épuiser',
    icon: 'school',
    color: '2563A8',
    bg: 'E4EEFA',
    statements: [],
    missions: [studyGroup, badGrade, leakedPaper],
  },
  {
    code: 'moral',
    short: 'Moral',
    title: 'Quand le moral baisse',
    icon: 'heart-handshake',
    color: '#C94F67',
    bg: '#FBE9ED',
    sensitive: true,
    missions: [distantFriend],
  },
  { code: 'budget', short: 'Budget', title: 'Tenir son budget', icon: 'wallet', missions: [endOfMonth] },
  {
    code: 'ecrans',
    short: 'Écrans',
    title: 'Vivre avec son téléphone',
    icon: 'smartphone',
    color: '#0F766E',
    bg: '#E0F2EF',
    optional: true,
    missions: [{ code: 'journee-sans-telephone', title: 'Une journée sans téléphone', minutes: 4 }],
  },
  {
    code: 'engagement',
    short: 'S’engager',
    title: 'S’engager sur le campus',
    icon: 'users',
    color: '#A15C07',
    bg: '#FDF1D8',
    missions: [{ code: 'parler-pour-les-autres', title: 'Parler pour les autres', minutes: 5 }, helpingHand],
  },
  {
    code: 'apres',
    short: 'Après',
    title: 'Préparer l’après-licence',
    icon: 'briefcase-business',
    color: '#1F7A4D',
    bg: '#E4F2EC',
    missions: [],
  },
];

/** No longer offered, but somebody played it. */
const FORMER: Theme = {
  code: 'sport',
  short: 'Bouger',
  title: 'Bouger',
  icon: 'footprints',
  missions: [{ code: 'bouger-un-peu', title: 'Bouger un peu chaque jour', minutes: 4 }],
};

/** Every mission of a large catalogue tells one of the same stories. */
const stories = THEMES.flatMap(({ missions }) => missions.filter(({ content }) => content));
/**
 * Twelve themes of 25 missions cycle through the seven of THEMES: index 0 to 6 become niveau 1 and
 * 7 to 11 niveau 2, so theme-8 is the first theme again. Icon, colours and statements come from
 * the copied theme.
 */
const MANY_THEMES = Array.from({ length: 12 }, (_, index): Theme => {
  const like = THEMES[index % THEMES.length]!;
  return {
    ...like,
    code: `theme-${index + 1}`,
    title: `${like.title}, niveau ${index < THEMES.length ? 1 : 2}`,
    missions: Array.from({ length: 25 }, (_, rank) => {
      // At least one story must exist: with none, rank % 0 is NaN and reading story.title throws
      // while the module loads.
      const story = stories[(index + rank) % stories.length]!;
      // Codes run on across themes: index 1, rank 0 gives mission-26, and index 11, rank 24 gives
      // mission-300. They must stay unique because findMission stops at the first match.
      return { ...story, code: `mission-${index * 25 + rank + 1}`, title: `${story.title} (${rank + 1})` };
    }),
  };
});

const OFFERED: Record<string, Theme[]> = { 'etudiant.debutant': [], 'etudiant.ancien': MANY_THEMES };

/**
 * The empty list of etudiant.debutant is not nullish, so ?? keeps it and that account is offered
 * nothing; usernames not listed get THEMES.
 */
export const themesFor = ({ username }: Person): Theme[] => OFFERED[username] ?? THEMES;

/** With its theme, also once that is no longer offered. */
export function findMission(person: Person, code: string) {
  // FORMER comes last, so an offered mission with the same code would win.
  return [...themesFor(person), FORMER]
    .flatMap((theme) => theme.missions.map((mission) => ({ theme, mission })))
    .find(({ mission }) => mission.code === code);
}
