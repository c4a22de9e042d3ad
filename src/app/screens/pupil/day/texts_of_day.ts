/*
 * Holds the sentences shown to pupils and picks one by the date. ofDay gives the length of the
 * list to turnOfDay and uses the result as an index, so the list must not be empty and the turn
 * must stay below its length.
 */
import { turnOfDay } from '../../../../core/rules/days';

export const encouragements = [
  'Chaque jour est une nouvelle opportunité d’apprendre et de progresser !',
  'Un petit effort chaque jour fait de grands progrès.',
  'Pose des questions : c’est comme ça qu’on apprend.',
  'Ce que tu révises aujourd’hui te sera utile demain.',
  'Crois en toi : tu progresses à ton rythme.',
] as const;

export const tips = [
  'Organise ton temps aujourd’hui pour être encore plus performant demain.',
  'Prépare ton sac la veille : tu partiras serein le matin.',
  'Relis ta leçon du jour pendant 10 minutes : tu la retiendras mieux.',
  'Note tes devoirs dès qu’ils sont donnés, puis vérifie-les ici.',
  'Fais une pause toutes les 30 minutes quand tu révises.',
  'Dors bien : le sommeil aide la mémoire.',
  'Commence par le devoir le plus difficile quand tu es en forme.',
] as const;

/** Each has its day, the same for every pupil. */
export const ofDay = (texts: readonly string[], now: Date): string => texts[turnOfDay(texts.length, now)]!;
