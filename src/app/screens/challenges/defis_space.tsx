/*
 * Holds the five tabs of the challenge space, with one header and one tab bar around them. The tab
 * number picks the page, and every move between tabs goes through one function that also closes
 * the rankings and starts the page afresh. The rankings are a second face of the progress tab,
 * with their own header and way back. The points in the header are reported by the pages and kept
 * here, so they outlast a change of tab.
 */
import Person from '@mui/icons-material/Person';
import PersonOutlined from '@mui/icons-material/PersonOutlined';
import ShowChart from '@mui/icons-material/ShowChart';
import SportsEsports from '@mui/icons-material/SportsEsports';
import SportsEsportsOutlined from '@mui/icons-material/SportsEsportsOutlined';
import SportsMartialArts from '@mui/icons-material/SportsMartialArts';
import SportsMartialArtsOutlined from '@mui/icons-material/SportsMartialArtsOutlined';
import TrackChanges from '@mui/icons-material/TrackChanges';
import TrackChangesOutlined from '@mui/icons-material/TrackChangesOutlined';
import { type ReactNode, useState } from 'react';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { TabBar } from '../../kit/tab_bar';
import { useBackGuard } from '../../navigation/navigator';
import { gameBg } from '../../shared/game/game_colors';
import type { AppState } from '../../state/app_state';
import { DefisCatalog } from './catalog/defis_catalog';
import { DefisDuels } from './duels/defis_duels';
import { DefisHome } from './home/defis_home';
import { DefisProfile } from './profile/defis_profile';
import { DefisProgress } from './progress/defis_progress';
import { DefisRanking, firstRanking, type RankingChoice, rankingWords } from './progress/defis_ranking';
import { SpaceHeader } from './space_header';

/** The tabs, in their order. */
const TAB = { accueil: 0, defis: 1, duels: 2, progres: 3, profil: 4 } as const;

/**
 * Positions must agree with TAB and with the pages array below, as one number indexes all three.
 */
const tabs = [
  { label: 'Accueil', icon: SportsEsportsOutlined, selectedIcon: SportsEsports },
  { label: 'Défis', icon: TrackChangesOutlined, selectedIcon: TrackChanges },
  { label: 'Duels', icon: SportsMartialArtsOutlined, selectedIcon: SportsMartialArts },
  { label: 'Progrès', icon: ShowChart, selectedIcon: ShowChart },
  { label: 'Profil', icon: PersonOutlined, selectedIcon: Person },
];

/** The challenges of university students. A tab reads again each time it is touched. */
export function DefisSpace({ app }: { app: AppState }) {
  const [tab, setTab] = useState<number>(TAB.accueil);
  // Serves as the key of the page body: a new number makes React build the page anew, even when
  // the tab touched is the one already open.
  const [visit, setVisit] = useState(0);
  /** The rankings take the place of the progress, and have a way back of their own; null while they are closed. */
  const [ranking, setRanking] = useState<RankingChoice | null>(null);
  // Null until a page first reports the points; home, progress and profile can each do so.
  const [xp, setXp] = useState<number | null>(null);

  // Clearing the ranking here keeps it from being open on any tab but progress, which the header
  // relies on, as it looks at the ranking alone.
  const go = (place: number) => {
    setTab(place);
    setRanking(null);
    setVisit((now) => now + 1);
  };
  const backToProgress = () => go(TAB.progres);
  // The order counts: go sets the ranking to null, and the last value set wins. The other way
  // round, the rankings would never open.
  const openRankings = () => {
    go(TAB.progres);
    setRanking(firstRanking);
  };
  // There is a guard only while the rankings are open. Going back then leads to the progress tab,
  // just as the arrow in the header does.
  useBackGuard(
    ranking &&
      (() => {
        backToProgress();
        return false;
      }),
  );
  // All five elements are made at each render, but only the one at the current tab is mounted, so
  // the others load nothing. Choosing another ranking does not raise the visit number, so
  // DefisRanking stays mounted and merely gets a new choice.
  const pages: ReactNode[] = [
    <DefisHome
      key={TAB.accueil}
      app={app}
      onXp={setXp}
      onChallenges={() => go(TAB.defis)}
      onDuels={() => go(TAB.duels)}
    />,
    <DefisCatalog key={TAB.defis} app={app} />,
    <DefisDuels key={TAB.duels} app={app} />,
    ranking ? (
      <DefisRanking key="classements" app={app} choice={ranking} onChoose={setRanking} />
    ) : (
      <DefisProgress key={TAB.progres} app={app} onXp={setXp} onRankings={openRankings} />
    ),
    <DefisProfile key={TAB.profil} app={app} onXp={setXp} />,
  ];
  // The header and the tab bar stand outside the keyed body and therefore survive each visit.
  return (
    <PageColumn sx={{ backgroundColor: gameBg }}>
      {ranking ? (
        <SpaceHeader title="Classements" subtitle={rankingWords(ranking)} xp={xp} onBack={backToProgress} />
      ) : (
        <SpaceHeader title="Défis" subtitle="Espace étudiant" xp={xp} />
      )}
      <PageBody key={visit}>{pages[tab]}</PageBody>
      <TabBar tabs={tabs} selected={tab} onSelect={go} />
    </PageColumn>
  );
}
