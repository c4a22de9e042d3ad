import type { Child } from '../../../../core/rules/children';
import type { ServerVerbs } from '../../../../core/server/api';
import { errorMessage } from '../../../../core/server/api_exception';
import { familyOverview } from '../../../../core/server/endpoints/family';
import { type ChildWord, childWord } from '../../../../core/server/endpoints/word_of_the_day';
import { objects } from '../../../../core/server/readers';
import { type OptionalRead, optionalOnline } from '../../../exchange/optional_read';
import { ds } from '../../../format/texts';

/** By child. A school in trouble leaves a gap; a lack of network fails the page. */
export type ChildWords = Record<string, OptionalRead<ChildWord>>;

interface FamilyWords {
  /** The children that this account decides for. */
  kids: Child[];
  words: ChildWords;
  /** Why it doesn't decide for others, in the school's words. */
  refusals: string[];
}

export async function readChildWords(api: ServerVerbs): Promise<FamilyWords> {
  const kids = objects<Child>((await familyOverview(api)).children);
  const refusals: string[] = [];
  const read = async ({ studentId }: Child) => {
    const asked = childWord(api, ds(studentId));
    const word = await optionalOnline(asked);
    if (word.problem === 'refused') {
      await asked.catch((refusal) => refusals.push(errorMessage(refusal)));
    }
    return [ds(studentId), word] as const;
  };
  const words: ChildWords = Object.fromEntries(await Promise.all(kids.map(read)));
  const decided = kids.filter(({ studentId }) => words[ds(studentId)]!.problem !== 'refused');
  return { kids: decided, words, refusals };
}

/** The same once the family has switched the word on or off for one of them. */
export const withChoice = (words: ChildWords, studentId: string, enabledForChild: boolean): ChildWords => ({
  ...words,
  [studentId]: { answer: { ...words[studentId]?.answer, enabledForChild }, problem: null },
});

export function choiceState({ schoolEnabled, enabledForChild }: ChildWord): string {
  if (schoolEnabled !== true) return 'Non proposé par l’établissement';
  return enabledForChild === true ? 'Affiché sur son accueil' : 'Désactivé par vous';
}
