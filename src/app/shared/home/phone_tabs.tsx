import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PageColumn } from '../../kit/page_frame';
import { type Tab, TabBar } from '../../kit/tab_bar';
import { TabletEmbed } from '../../kit/tablet_embed';

interface PhoneTabsProps<Key extends string> {
  header: ReactNode;
  tabs: readonly (Tab & { key: Key })[];
  selected: Key;
  onSelect: (tab: Key) => void;
  /** The page of the selected tab. */
  children: ReactNode;
}

/** A home on a phone, over its tabs. One that is left goes, and loads again when it comes back. */
export function PhoneTabs<Key extends string>(props: PhoneTabsProps<Key>) {
  const { header, tabs, selected, onSelect, children } = props;
  return (
    <PageColumn>
      {header}
      <TabPage key={selected}>
        {/* The home has the bars. */}
        <TabletEmbed>{children}</TabletEmbed>
      </TabPage>
      <TabBar
        tabs={tabs}
        selected={tabs.findIndex(({ key }) => key === selected)}
        onSelect={(place) => onSelect(tabs[place]!.key)}
      />
    </PageColumn>
  );
}

const TabPage = styled('div')({ flex: 1, minHeight: 0 });
