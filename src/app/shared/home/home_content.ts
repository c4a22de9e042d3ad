import { type ReactNode, useState } from 'react';
import type { Tab } from '../../kit/tab_bar';
import { PageStack } from '../../navigation/page_stack';
import { useIsWide } from '../../use_is_wide';

/** The last tab of a phone, behind which stand the places that have none. */
export type MoreTab = 'plus';

export type HomeTab<Section extends string> = Tab & { readonly key: Section | MoreTab };

export interface HomeContent<Section extends string = string> {
  /** One choice for the menu of a tablet and for the tabs of a phone: turning the device changes nothing. */
  readonly section: Section | MoreTab;
  /** Of a phone. */
  readonly tabs: readonly HomeTab<Section>[];
  /** The pages opened from the home, over the section. */
  readonly stack: PageStack;
  /** Another one for each page to begin afresh. */
  readonly key: number;
  /**
   * Shows a section, and closes the pages opened over the last one, once nothing unsaved holds them. Chosen again in the
   * menu it loads again; the chosen tab of a phone stays as it is, and reads again where it is asked for `fromElsewhere`.
   */
  show(section: Section | MoreTab, fromElsewhere?: boolean): void;
  /**
   * Leads to a section from anywhere in the home. On a phone the `page` of one that has no tab opens over the others:
   * that ends once it has closed.
   */
  open(section: Section, page: ReactNode): Promise<void>;
  /** Back to the first section. */
  leave(): void;
}

/** What a home shows within its `HomeFrame`: `const content = useHomeContent('accueil', tabs)`. */
export function useHomeContent<Section extends string>(
  first: Section,
  tabs: readonly HomeTab<Section>[],
): HomeContent<Section> {
  const tablet = useIsWide(600);
  const [stack] = useState(() => new PageStack());
  const [shown, setShown] = useState<{ section: Section | MoreTab; key: number }>({ section: first, key: 0 });
  const show = async (section: Section | MoreTab, fromElsewhere = false) => {
    if (!(await stack.mayClose())) return;
    stack.popUntilFirst();
    if (fromElsewhere && section === shown.section && !tablet) stack.top.tell();
    setShown((now) => (section === now.section && !tablet ? now : { section, key: now.key + 1 }));
  };
  const open = async (section: Section, page: ReactNode) => {
    if (tablet || tabs.some(({ key }) => key === section)) await show(section, true);
    else await stack.push(page);
  };
  return { ...shown, tabs, stack, show, open, leave: () => show(first) };
}
