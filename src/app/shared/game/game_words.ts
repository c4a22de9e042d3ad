import { initials } from '../../format/texts';

const levels: Record<string, string> = {
  DEBUTANT: 'Débutant',
  INTERMEDIAIRE: 'Intermédiaire',
  AVANCE: 'Avancé',
  EXPERT: 'Expert',
};

/** The levels, from the easiest, with their names. */
export const gameLevels = Object.entries(levels);

/** One that is not known here shows as the university writes it. */
export const levelName = (code: unknown): string => levels[String(code)] ?? String(code ?? '');

/** The first letter of the first word of a name, and that of the last. */
export function playerInitials(name: string): string {
  return initials(name.trim().replace(/\s.*\s/, ' ')) || '?';
}

const colors = ['#8B3A6B', '#8B5A1E', '#6D4AE0', '#0E7490', '#4D7C0F', '#2F6B7A'];

/** The same for a player everywhere. */
export function playerColor(name: string): string {
  let sum = 0;
  for (let place = 0; place < name.length; place += 1) sum += name.charCodeAt(place);
  return colors[sum % colors.length]!;
}
