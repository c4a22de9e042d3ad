import DirectionsWalk from '@mui/icons-material/DirectionsWalk';
import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import MapIcon from '@mui/icons-material/Map';
import MapOutlined from '@mui/icons-material/MapOutlined';
import Support from '@mui/icons-material/SupportOutlined';
import { type ReactNode, useEffect, useState } from 'react';
import { useDestinations } from '../../destinations';
import { TabBar } from '../../kit/tab_bar';
import { useCovered, useRootNavigator } from '../../navigation/navigator';
import { lifeAccent } from '../../shared/life/life_pieces';
import { vieLocalOf } from '../../shared/life/vie_local_of';
import type { AppState } from '../../state/app_state';
import { useShown } from '../../use_shown';
import { vieFlush } from './flush';
import { HomeTab } from './home/home_tab';
import { LifeFrame } from './life_frame';
import { MissionsTab } from './missions/missions_tab';
import { ProgressTab } from './progress/progress_tab';
import { VieSupportBody } from './support/support_body';

/** The tabs, in their order. */
const TAB = { accueil: 0, missions: 1, parcours: 2, soutien: 3 } as const;

const tabs = [
  { label: 'Accueil', icon: HomeOutlined, selectedIcon: Home },
  { label: 'Missions', icon: MapOutlined, selectedIcon: MapIcon },
  { label: 'Parcours', icon: DirectionsWalk, selectedIcon: DirectionsWalk },
  { label: 'Soutien', icon: Support, selectedIcon: Support },
];

interface VieSpaceProps {
  app: AppState;
  /** The tab that it opens on. */
  tab?: number;
}

/**
 * The student-life game. A tab reads again when it is touched, when the student comes back to it, and when a mission
 * that had waited on the device was accepted.
 */
export function VieSpace({ app, tab: first = TAB.accueil }: VieSpaceProps) {
  const [tab, setTab] = useState<number>(first);
  const [theme, setTheme] = useState<string | null>(null);
  const [visit, setVisit] = useState(0);
  const again = () => setVisit((now) => now + 1);
  useFlush(app, again);
  // What "Parcours" opens changes nothing that the university knows: it keeps its place, and reads the device again.
  useReturn(() => void (tab !== TAB.parcours && again()));
  const navigator = useRootNavigator();
  const { VieMissionPage } = useDestinations();

  const go = (place: number, about?: string) => {
    setTab(place);
    if (about !== undefined) setTheme(about);
    again();
  };
  /** Over the whole application: beside the menu of a tablet, a mission has no room for two columns. */
  const openMission = (code: string) => {
    void navigator.push(<VieMissionPage app={app} code={code} onAnother={() => setTab(TAB.missions)} />);
  };
  const pages: ReactNode[] = [
    <HomeTab
      key={TAB.accueil}
      app={app}
      onMission={openMission}
      onMissions={(about) => go(TAB.missions, about)}
      onProgress={() => go(TAB.parcours)}
    />,
    <MissionsTab key={TAB.missions} app={app} theme={theme} onTheme={setTheme} onMission={openMission} />,
    <ProgressTab key={TAB.parcours} app={app} />,
    <VieSupportBody key={TAB.soutien} app={app} />,
  ];
  return (
    <LifeFrame
      visit={visit}
      foot={
        <TabBar
          tabs={tabs}
          selected={tab}
          onSelect={(place) => go(place)}
          color={lifeAccent}
          data-testid="vie-nav"
        />
      }
    >
      {pages[tab]}
    </LifeFrame>
  );
}

/**
 * Sends what the device owes when the space opens, and each time the student comes back to it: a mission that has just
 * ended may wait. `accepted` once the university has taken one.
 */
function useFlush(app: AppState, accepted: () => void): void {
  const shown = useShown();
  const covered = useCovered();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time that the space comes in sight.
  useEffect(() => {
    const local = vieLocalOf(app);
    if (covered || !app.api || !local) return;
    void vieFlush(app.api, local).then((taken) => taken && shown() && accepted());
  }, [covered]);
}

/** Calls when the page that lay over this one is gone, before anything is drawn that would read what is no longer so. */
function useReturn(back: () => void): void {
  const covered = useCovered();
  const [before, setBefore] = useState(covered);
  if (before === covered) return;
  setBefore(covered);
  if (!covered) back();
}
