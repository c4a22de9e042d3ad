import { createContext, type ReactNode, useContext } from 'react';

const Embedded = createContext(false);

/** Put by a home around its content area: the pages inside leave the title bar and the tabs to the home. */
export function TabletEmbed({ children }: { children: ReactNode }) {
  return <Embedded value={true}>{children}</Embedded>;
}

export function useTabletEmbed(): boolean {
  return useContext(Embedded);
}
