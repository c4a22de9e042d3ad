import { createRoot } from 'react-dom/client';
import { pages } from './app/pages';
import { BrindeloApp } from './app/root/brindelo_app';
import { additionPage, loadFirstPage } from './app/root/use_pages_ahead';
import { AppState } from './app/state/app_state';
import { browserPlatform } from './core/platform/browser_platform';
import { stayOnPage } from './core/platform/newest_page';
import { keepPageOffline, networkInsists } from './core/platform/offline_page';

const root = () => createRoot(document.getElementById('root')!);

async function start(): Promise<void> {
  const platform = browserPlatform();
  await platform.openedFiles.purge();
  const app = new AppState(platform);
  app.profiles.additionPage = additionPage;
  // The page shows the question, the last view or the splash screen until there is something else to draw.
  await app.start(networkInsists);
  await loadFirstPage(app);
  stayOnPage();
  root().render(<BrindeloApp app={app} pages={pages} />);
  await keepPageOffline();
}

async function showKit(): Promise<void> {
  const { Showroom } = await import('./app/showroom/showroom');
  root().render(<Showroom />);
}

// Not awaited: pages loaded later may import this module, and would wait for its end.
void (import.meta.env.DEV && location.search === '?showroom' ? showKit() : start());
