import { createRoot } from 'react-dom/client';
import { pages } from './app/pages';
import { BrindeloApp } from './app/root/brindelo_app';
import { AppState } from './app/state/app_state';
import { browserPlatform } from './core/platform/browser_platform';
import { keepPageOffline, openNewestPage } from './core/platform/offline_page';

if (import.meta.env.DEV && location.search === '?showroom') {
  const { Showroom } = await import('./app/kit/showroom/showroom');
  createRoot(document.getElementById('root')!).render(<Showroom />);
  await new Promise(() => {});
}

await openNewestPage();
const platform = await browserPlatform();
await platform.openedFiles.purge();
const app = new AppState(platform);
createRoot(document.getElementById('root')!).render(<BrindeloApp app={app} pages={pages} />);
await app.init();
await keepPageOffline();
