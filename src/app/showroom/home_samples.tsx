/*
 * Shows the frame of a home, with its header, first steps and tabs, beside the selectors and
 * figures used on pages about children. One sample application backs the components that need one
 * and gives the same answer to each read. The selected tab is a single index held here and shared
 * by several tab components, so moving one moves them all. The chosen child is held separately, by
 * student id.
 */
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Home from '@mui/icons-material/HomeOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { Ring } from '../kit/figures/ring';
import { EmptyState } from '../kit/notices';
import { Tabs2 } from '../kit/pill_tabs';
import { TabBar } from '../kit/tab_bar';
import { ChildSelector } from '../shared/children/child_selector';
import { KidPhoto } from '../shared/children/kid_photo';
import { KidPicker } from '../shared/children/kid_picker';
import { FirstStepsCard } from '../shared/first_steps/first_steps_card';
import { useHomeContent } from '../shared/home/home_content';
import { HomeFrame } from '../shared/home/home_frame';
import { HomeHeader } from '../shared/home/home_header';
import { HeaderAvatar } from '../shared/profiles/header_avatar';
import { TabFrame } from '../shared/tab_frame';
import { PK, tonec } from '../theme/palette';
import { sampleApp } from './sample_app';

/**
 * Answers any path with the same object: one step done, and one still to do that carries a hint.
 */
const app = sampleApp({
  answer: async () => ({
    visible: true,
    reduced: false,
    steps: [
      { id: 'enfants', title: 'Voir mes enfants', done: true },
      { id: 'absence', title: 'Justifier une absence', hint: 'En deux minutes' },
    ],
  }),
});
/**
 * The section value is the key used elsewhere: 'accueil' is the one that the content starts on,
 * and 'presences' is the key under which the frame receives its badge of 2.
 */
const sections = [
  { section: 'accueil', icon: Home, label: 'Accueil' },
  { section: 'presences', icon: EventAvailable, label: 'Présences' },
];
/**
 * Tabs are selected by their position in this array, not by a name, so their order matters to the
 * index held below.
 */
const homeTabs = [
  { label: 'Accueil', icon: Home, selectedIcon: Home },
  { label: 'Présences', icon: EventAvailable, selectedIcon: EventAvailable, badge: 2 },
];
/**
 * The third child has neither sex nor className, to show the selector with those details absent.
 */
const kids = [
  { studentId: '1', firstNames: 'Yao', lastName: 'KOUASSI', sex: 'M', className: '6e A' },
  { studentId: '2', firstNames: 'Mariame', lastName: 'KOUASSI', sex: 'F', className: '5e B' },
  { studentId: '3', firstNames: 'Ange', lastName: 'KOUASSI' },
];

/** The frame of a home, and what a page about the children of a family is made of. */
export function HomeSamples() {
  // Selecting an entry in the frame calls content.show, and the frame then hands a section to the
  // function that draws its body.
  const content = useHomeContent<string>('accueil', []);
  const [kid, setKid] = useState('1');
  // Indexes homeTabs as well as the two pill tabs. Both lists have two items, so 0 and 1 fit
  // everywhere; a third pill tab without a third home tab would make homeTabs[2] undefined and
  // reading its label would throw.
  const [tab, setTab] = useState(0);
  // Each item is a fixed pair of a label and a number, kept as a tuple by the const assertion. The
  // whole object is spread into both the filled and the plain variant, so they differ in look
  // only.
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
          {(section) => <EmptyState icon={Home} title={section} />}
        </HomeFrame>
      </Window>
      <HomeHeader app={app} label="Espace Parent">
        <HeaderAvatar app={app} initials="AK" color="#5E46B0" />
      </HomeHeader>
      <FirstStepsCard app={app} shortcuts={{}} />
      <ChildSelector kids={kids} selected={kid} onSelect={setKid} />
      <KidPicker kids={[{ studentId: '1', name: 'KOUASSI Yao', classCode: '6e A' }]} onChanged={() => {}} />
      <TabBar tabs={homeTabs} selected={tab} onSelect={setTab} />
      <Window>
        <TabFrame tabs={homeTabs} selected={tab} onSelect={setTab}>
          <EmptyState icon={Home} title={homeTabs[tab]!.label} />
        </TabFrame>
      </Window>
      <Tabs2 filled {...tabs} />
      <Tabs2 {...tabs} />
      <Row>
        <KidPhoto app={app} studentId="1" name="KOUASSI Yao" hasPhoto={false} size={52} />
        <Ring value={75} color={tonec('#16A34A')} />
        <Ring value={null} color={tonec('#2563EB')} />
      </Row>
    </>
  );
}

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: 12 });

/**
 * Gives the home frame and the tab frame a fixed box of 360 pixels within the long page, and clips
 * whatever goes past it.
 */
const Window = styled('div')({
  overflow: 'hidden',
  height: 360,
  border: `1px solid ${PK.borderStrong}`,
  borderRadius: 16,
});
