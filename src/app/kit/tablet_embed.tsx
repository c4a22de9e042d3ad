import { createContext, type ReactNode, useContext } from 'react';
import { usePage } from '../navigation/navigator';

const Embedded = createContext(false);

interface TabletEmbedProps {
  /** False where the bars are missing, such as on a phone. */
  on?: boolean;
  children: ReactNode;
}

/** Put by a home around its content area: the pages inside leave the title bar and the tabs to the home. */
export function TabletEmbed({ on = true, children }: TabletEmbedProps) {
  return <Embedded value={on}>{children}</Embedded>;
}

export function useTabletEmbed(): boolean {
  return useContext(Embedded);
}

/** For the bar at the top of a page: inside a home, whose own bar is the banner, it is a part of that page. */
export function useBarOf(title: string) {
  return useTabletEmbed() && ({ as: 'section', 'aria-label': title } as const);
}

/** Whether a page shows a way back. Without the bars of its home it needs one, also where nothing lies under it. */
export function useLeadsBack(): boolean {
  const page = usePage();
  const embedded = useTabletEmbed();
  return page.canGoBack || !embedded;
}
