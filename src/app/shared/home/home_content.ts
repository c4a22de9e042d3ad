import { useState } from 'react';
import { PageStack } from '../../navigation/page_stack';

export interface HomeContent<Section extends string = string> {
  readonly section: Section;
  /** The pages opened from the home, over the section. */
  readonly stack: PageStack;
  /** Another one for each choice: a section chosen again loads again. */
  readonly key: number;
  /** Shows a section afresh, and closes the pages opened over the last one, once nothing unsaved holds them. */
  show(section: Section): void;
  /** Back to the first section. */
  leave(): void;
}

/** What a home shows within its `HomeFrame`: `const content = useHomeContent('accueil')`. */
export function useHomeContent<Section extends string>(first: Section): HomeContent<Section> {
  const [stack] = useState(() => new PageStack());
  const [shown, setShown] = useState({ section: first, key: 0 });
  const show = async (section: Section) => {
    if (!(await stack.mayClose())) return;
    stack.popUntilFirst();
    setShown(({ key }) => ({ section, key: key + 1 }));
  };
  return { ...shown, stack, show, leave: () => show(first) };
}
