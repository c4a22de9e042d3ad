import type { LifeAutoeval } from '../../../../core/server/endpoints/life_game';
import { list, objects } from '../../../../core/server/readers';
import type { Autoeval } from '../../../../core/store/vie_records';
import { ds } from '../../../format/texts';

/** The first time before the theme, every other one after it. */
export const momentNow = (kept: Partial<Autoeval>) => (kept.AVANT == null ? 'AVANT' : 'APRES');

export const statementsOf = (autoeval: LifeAutoeval) =>
  objects<{ texte?: unknown; court?: unknown }>(autoeval.items);

export const scaleOf = (autoeval: LifeAutoeval): string[] => list(autoeval.scale).map((label) => ds(label));

/** What was answered to a statement: the first label of the scale is 1, and 0 stands for no answer. */
export const answerName = (scale: string[], answers: unknown, place: number): string =>
  scale[Number(list(answers)[place] ?? 0) - 1] ?? '-';
