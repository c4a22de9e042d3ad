import type { ReactNode } from 'react';
import { useNavigator } from '../navigation/navigator';
import type { AppState } from '../state/app_state';
import { draftOf } from './draft';

/**
 * Words that are asked for in a dialog, such as a reason, and then sent. Until the school has them the dialog begins with
 * them, whatever comes in between. `about` names what they are for.
 */
export function useWords(app: AppState) {
  const navigator = useNavigator();
  const blank = { words: '' };
  const draftAbout = (about: string) => draftOf(app, `mots ${about}`, blank);
  return {
    /** `undefined` when the person went back. */
    ask: async (about: string, dialog: (typed: string) => ReactNode) => {
      const draft = draftAbout(about);
      draft.open(blank);
      const words = await navigator.dialog<string>(dialog(draft.values.words));
      if (words !== undefined) draft.change({ words });
      return words;
    },
    /** The school has them. */
    arrived: (about: string) => draftAbout(about).clear(),
  };
}
