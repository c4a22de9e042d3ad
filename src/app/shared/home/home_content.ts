import { useState } from 'react';
import { PageStack } from '../../navigation/page_stack';
import { useIsWide } from '../../use_is_wide';

/** The last tab of a phone, behind which stand the places that have none. */
export type MoreTab = 'plus';

export interface HomeContent<Section extends string = string> {
  /** One choice for the menu of a tablet and for the tabs of a phone: turning the device changes nothing. */
  readonly section: Section | MoreTab;
  /** The pages opened from the home, over the section. */
  readonly stack: PageStack;
  /** Another one for each page to begin afresh. */
  readonly key: number;
  /**
   * Shows a section, and closes the pages opened over the last one, once nothing unsaved holds them. Chosen again in the
   * menu it loads again; the chosen tab of a phone stays as it is.
   */
  show(section: Section | MoreTab): void;
  /** Back to the first section. */
  leave(): void;
}

/** What a home shows within its `HomeFrame`: `const content = useHomeContent('accueil')`. */
export function useHomeContent<Section extends string>(first: Section): HomeContent<Section> {
  const tablet = useIsWide(600);
  const [stack] = useState(() => new PageStack());
  const [shown, setShown] = useState<{ section: Section | MoreTab; key: number }>({ section: first, key: 0 });
  const show = async (section: Section | MoreTab) => {
    if (!(await stack.mayClose())) return;
    stack.popUntilFirst();
    setShown((now) => (section === now.section && !tablet ? now : { section, key: now.key + 1 }));
  };
  return { ...shown, stack, show, leave: () => show(first) };
}
