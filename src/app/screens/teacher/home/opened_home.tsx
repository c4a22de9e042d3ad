import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PageColumn } from '../../../kit/page_frame';
import { TabletEmbed } from '../../../kit/tablet_embed';
import { MTop2 } from '../../../kit/top_bar';
import { usePage } from '../../../navigation/navigator';

/** A home that another space has opened, under the way back to that space. */
export function OpenedHome({ title, children }: { title: string; children: ReactNode }) {
  const page = usePage();
  return (
    <PageColumn>
      {/* The home below it has a banner of its own. */}
      <TabletEmbed>
        <MTop2 title={title} onBack={() => void page.back()} />
      </TabletEmbed>
      <Rest>{children}</Rest>
    </PageColumn>
  );
}

const Rest = styled('div')({ flex: 1, minHeight: 0 });
