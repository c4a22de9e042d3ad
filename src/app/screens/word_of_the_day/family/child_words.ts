import type { Child } from '../../../../core/rules/children';
import type { ServerVerbs } from '../../../../core/server/api';
import { familyOverview } from '../../../../core/server/endpoints/family';
import { type ChildWord, childWord } from '../../../../core/server/endpoints/word_of_the_day';
import { objects } from '../../../../core/server/readers';
import { type OptionalRead, optionalOnline } from '../../../exchange/optional_read';
import { ds } from '../../../format/texts';

export interface ChildChoice {
  studentId: string;
  child: Child;
  /** A school in trouble leaves a gap; a lack of network fails the page. */
  word: OptionalRead<ChildWord>;
}

/** The children that this account decides for, each with what is chosen. */
export async function readChildWords(api: ServerVerbs): Promise<ChildChoice[]> {
  const { children } = await familyOverview(api);
  const all = await Promise.all(
    objects<Child>(children).map(async (child) => {
      const studentId = ds(child.studentId);
      return { studentId, child, word: await optionalOnline(childWord(api, studentId)) };
    }),
  );
  return all.filter(({ word }) => word.problem !== 'refused');
}

/** The same once the family has switched the word on or off for one of them. */
export const withChoice = (choices: ChildChoice[], studentId: string, enabled: boolean): ChildChoice[] =>
  choices.map((one) => {
    const { answer } = one.word;
    if (one.studentId !== studentId || !answer) return one;
    return { ...one, word: { answer: { ...answer, enabledForChild: enabled }, problem: null } };
  });

export function choiceState({ schoolEnabled, enabledForChild }: ChildWord): string {
  if (schoolEnabled !== true) return 'Non proposé par l’établissement';
  return enabledForChild === true ? 'Affiché sur son accueil' : 'Désactivé par vous';
}
