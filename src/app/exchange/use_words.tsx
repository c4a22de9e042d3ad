import type { ReactNode } from 'react';
import type { AskedWords } from '../kit/dialogs/reason_dialog';
import { RestoredDraft } from '../kit/restored_draft';
import { useNavigator } from '../navigation/navigator';
import type { AppState } from '../state/app_state';
import { draftOf } from './drafts';
import { useDraft } from './use_draft';

type Dialog = (asked: AskedWords) => ReactNode;

const NO_WORDS = { words: '' };
const keyOf = (about: string) => `mots ${about}`;

/**
 * Words that are asked for in a dialog, such as a reason, and then sent. Until the school has them the dialog begins with
 * them, whatever comes in between. `about` names what they are for.
 */
export function useWords(app: AppState) {
  const navigator = useNavigator();
  return {
    /** `undefined` when the person went back. */
    ask: (about: string, dialog: Dialog) =>
      navigator.dialog<string>(<Asking app={app} about={about} dialog={dialog} />),
    /** For `Change.arrived`: once the school has them they go. */
    leave: (about: string) => draftOf(app, keyOf(about), NO_WORDS).leaves(),
  };
}

/** Keeps them from the first letter. */
function Asking({ app, about, dialog }: { app: AppState; about: string; dialog: Dialog }) {
  const draft = useDraft(app, keyOf(about), () => NO_WORDS);
  return dialog({
    words: draft.values.words,
    onWords: (words) => draft.change({ words }),
    notice: <RestoredDraft data-testid="words-draft" draft={draft} />,
  });
}
