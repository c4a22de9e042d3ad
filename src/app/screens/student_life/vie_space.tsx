import DirectionsWalk from '@mui/icons-material/DirectionsWalk';
import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import MapIcon from '@mui/icons-material/Map';
import MapOutlined from '@mui/icons-material/MapOutlined';
import Support from '@mui/icons-material/SupportOutlined';
import { type ReactNode, useEffect, useState } from 'react';
import { useDestinations } from '../../destinations';
import { TabBar } from '../../kit/tab_bar';
import { useCovered, usePage, useRootNavigator } from '../../navigation/navigator';
import { lifeAccent } from '../../shared/life/life_pieces';
import { vieLocalOf } from '../../shared/life/vie_local_of';
import type { AppState } from '../../state/app_state';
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
 * The student-life game. A tab begins anew when it is touched; it stays where it is, and reads again behind, after a
 * mission, and when one that had waited on the device was accepted.
 */
export function VieSpace({ app, tab: first = TAB.accueil }: VieSpaceProps) {
  const [tab, setTab] = useState<number>(first);
  const [theme, setTheme] = useState<string | null>(null);
  const [visit, setVisit] = useState(0);
  /** The missions that ended here: the university may not know it yet. */
  const [ended, setEnded] = useState<ReadonlySet<unknown>>(() => new Set(vieLocalOf(app)?.endedMissions));
  const flush = useFlush(app);
  const navigator = useRootNavigator();
  const { VieMissionPage } = useDestinations();

  const go = (place: number, about?: string) => {
    setTab(place);
    if (about !== undefined) setTheme(about);
    setVisit((now) => now + 1);
  };
  /** Over the whole application: beside the menu of a tablet, a mission has no room for two columns. */
  const openMission = async (code: string) => {
    const played = await navigator.push<unknown[]>(
      <VieMissionPage app={app} code={code} onAnother={() => setTab(TAB.missions)} />,
    );
    // Begun again, it is under way again.
    if (played) setEnded((now) => new Set([...now].filter((one) => one !== code).concat(played)));
  };
  const pages: ReactNode[] = [
    <HomeTab
      key={TAB.accueil}
      app={app}
      ended={ended}
      onAnswer={flush}
      onMission={(code) => void openMission(code)}
      onMissions={(about) => go(TAB.missions, about)}
      onProgress={() => go(TAB.parcours)}
    />,
    <MissionsTab
      key={TAB.missions}
      app={app}
      ended={ended}
      theme={theme}
      onTheme={setTheme}
      onMission={openMission}
    />,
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
 * ended may wait. Returns what sends it once more. The page reads again when the university has taken a mission.
 */
function useFlush(app: AppState): () => void {
  const page = usePage();
  const covered = useCovered();
  const flush = () => {
    const local = vieLocalOf(app);
    if (app.api && local) void vieFlush(app.api, local).then((taken) => taken && page.tell());
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time that the space comes in sight.
  useEffect(() => {
    if (!covered) flush();
  }, [covered]);
  return flush;
}
