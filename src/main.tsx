import { createRoot } from 'react-dom/client';
import { pages } from './app/pages';
import { BrindeloApp } from './app/root/brindelo_app';
import { leaveTouch } from './app/root/stand_in/stand_in';
import { loadFirstPage } from './app/root/use_pages_ahead';
import { AppState } from './app/state/app_state';
import { browserPlatform } from './core/platform/browser_platform';
import {
  followNewestPage,
  keepPageOffline,
  networkInsists,
  openNewestPage,
} from './core/platform/offline_page';

/** A start has somebody waiting: better the old version than to wait long for the new one. */
const NEWEST_PAGE_MS = 1000;

const root = () => createRoot(document.getElementById('root')!);

async function start(): Promise<void> {
  const started = followNewestPage(leaveTouch);
  await openNewestPage(NEWEST_PAGE_MS);
  const platform = browserPlatform();
  await platform.openedFiles.purge();
  const app = new AppState(platform);
  // The page shows the question, the last view or the splash screen until there is something else to draw.
  await app.start(networkInsists);
  await loadFirstPage(app);
  started();
  root().render(<BrindeloApp app={app} pages={pages} />);
  await keepPageOffline();
}

async function showKit(): Promise<void> {
  const { Showroom } = await import('./app/showroom/showroom');
  root().render(<Showroom />);
}

// Not awaited: pages loaded later may import this module, and would wait for its end.
void (import.meta.env.DEV && location.search === '?showroom' ? showKit() : start());
