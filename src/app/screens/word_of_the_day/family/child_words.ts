import type { Child } from '../../../../core/rules/children';
import type { ServerVerbs } from '../../../../core/server/api';
import { errorMessage } from '../../../../core/server/api_exception';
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

export interface FamilyWords {
  /** The children that this account decides for, each with what is chosen. */
  choices: ChildChoice[];
  /** Why it doesn't decide for others, in the school's words. */
  refusals: string[];
}

export async function readChildWords(api: ServerVerbs): Promise<FamilyWords> {
  const { children } = await familyOverview(api);
  const refusals: string[] = [];
  const all = await Promise.all(
    objects<Child>(children).map(async (child) => {
      const studentId = ds(child.studentId);
      const asked = childWord(api, studentId);
      const word = await optionalOnline(asked);
      if (word.problem === 'refused') {
        await asked.catch((refusal) => refusals.push(errorMessage(refusal)));
      }
      return { studentId, child, word };
    }),
  );
  return { choices: all.filter(({ word }) => word.problem !== 'refused'), refusals };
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
