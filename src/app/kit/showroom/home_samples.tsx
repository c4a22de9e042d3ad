/*
 * Shows a home and the parts of a family's pages inside the showroom, on fixed data and a sample
 * application state. The section chosen in the frame goes through `content.show` and comes back as
 * `content.section`, which the empty page prints as its title. The child and the tab are plain
 * local state.
 */
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Home from '@mui/icons-material/HomeOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { PK, tonec } from '../../theme/palette';
import { ChildSelector } from '../children/child_selector';
import { Ring } from '../figures/ring';
import { useHomeContent } from '../home/home_content';
import { HomeFrame } from '../home/home_frame';
import { EmptyState } from '../notices';
import { Tabs2 } from '../pill_tabs';
import { sampleApp } from './sample_app';

/**
 * Built once when the module loads, so each render passes the same object.
 */
const app = sampleApp();
const sections = [
  { section: 'accueil', icon: Home, label: 'Accueil' },
  { section: 'presences', icon: EventAvailable, label: 'Présences' },
];
/**
 * The third child has neither `sex` nor `className`, to show the selector with facts left out.
 */
const kids = [
  { studentId: '1', firstNames: 'Yao', lastName: 'KOUASSI', sex: 'M', className: '6e A' },
  { studentId: '2', firstNames: 'Mariame', lastName: 'KOUASSI', sex: 'F', className: '5e B' },
  { studentId: '3', firstNames: 'Ange', lastName: 'KOUASSI' },
];

/** The frame of a home, and what a page about the children of a family is made of. */
export function HomeSamples() {
  const content = useHomeContent<string>('accueil');
  const [kid, setKid] = useState(0);
  const [tab, setTab] = useState(0);
  // Both rows of tabs get this one object, so a tap in either moves both. `as const` makes each
  // item a pair instead of an array of strings or numbers.
  const tabs = { items: [['Notes', 0] as const, ['Bulletins', 3] as const], selected: tab, onSelect: setTab };
  return (
    <>
      <Window>
        <HomeFrame
          app={app}
          space="Parent"
          entries={sections}
          content={content}
          onSelect={content.show}
          badges={{ presences: 2, notifications: 1 }}
          yearLabel="2025-2026"
          onNotifications={() => {}}
        >
          <EmptyState icon={Home} title={content.section} />
        </HomeFrame>
      </Window>
      <ChildSelector kids={kids} selected={kid} onSelect={setKid} />
      <Tabs2 filled {...tabs} />
      <Tabs2 {...tabs} />
      <div>
        <Ring value={75} color={tonec('#16A34A')} />
        <Ring value={null} color={tonec('#2563EB')} />
      </div>
    </>
  );
}

/**
 * The fixed height gives the home a bounded box to fill, as a screen would.
 */
const Window = styled('div')({
  overflow: 'hidden',
  height: 360,
  border: `1px solid ${PK.borderStrong}`,
  borderRadius: 16,
});
