import ChatBubble from '@mui/icons-material/ChatBubble';
import ChatBubbleOutline from '@mui/icons-material/ChatBubbleOutlineOutlined';
import Description from '@mui/icons-material/Description';
import DescriptionOutlined from '@mui/icons-material/DescriptionOutlined';
import EventAvailable from '@mui/icons-material/EventAvailable';
import EventAvailableOutlined from '@mui/icons-material/EventAvailableOutlined';
import GridView from '@mui/icons-material/GridView';
import GridViewOutlined from '@mui/icons-material/GridViewOutlined';
import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import { TabBar } from '../../kit/tab_bar';
import { useTabletEmbed } from '../../kit/tablet_embed';
import { useNavigator } from '../../navigation/navigator';
import { Notifier } from '../../notifier';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';

/** The parent's home on a phone. */
export const parentTabs = [
  { label: 'Accueil', icon: HomeOutlined, selectedIcon: Home },
  { label: 'Présences', icon: EventAvailableOutlined, selectedIcon: EventAvailable },
  { label: 'Documents', icon: DescriptionOutlined, selectedIcon: Description },
  { label: 'Messages', icon: ChatBubbleOutline, selectedIcon: ChatBubble },
  { label: 'Plus', icon: GridViewOutlined, selectedIcon: GridView },
] as const;

/** The place of a tab in the parent's home, from 0 "Accueil" to 4 "Plus". */
export type ParentTab = 0 | 1 | 2 | 3 | 4;

interface TabRequest {
  tab: ParentTab;
  /** Of the child that it is about. */
  studentId?: string;
}

/** A tab that a page asks the parent's home to show; the home empties it. */
export const parentTabRequest = new Notifier<TabRequest | null>(null);

/** At the foot of a page opened from the parent's home, on a phone: choosing a tab leaves the page. */
export function ParentTabs({ selected }: { selected: ParentTab }) {
  const navigator = useNavigator();
  const embedded = useTabletEmbed();
  const wide = useIsWide(700);
  if (embedded || wide) return null;
  const choose = (tab: number) => {
    navigator.popUntilFirst();
    parentTabRequest.value = { tab: tab as ParentTab };
  };
  return <TabBar tabs={parentTabs} selected={selected} onSelect={choose} />;
}

/** For a page that others open too: the tabs show to families alone. */
export function FamilyTabs({ app, selected }: { app: AppState; selected: ParentTab }) {
  return app.mode === 'parent' && !app.academy ? <ParentTabs selected={selected} /> : null;
}
