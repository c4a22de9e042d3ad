import { BrowserSecretStorage } from '../../../core/platform/secret_storage';
import { showLastView } from './show_last_view';

/** The application's first script, in place of which the page holds this one. */
declare const __APPLICATION__: string;

async function start(): Promise<void> {
  // What can't be read again is no reason not to start.
  const shown = await showLastView(new BrowserSecretStorage()).catch(() => false);
  if (!shown) showSplash();
  // Only now: while the application starts, a slow phone draws nothing.
  await import(/* @vite-ignore */ __APPLICATION__);
}

function showSplash(): void {
  const root = document.getElementById('root')!;
  root.append(root.querySelector('template')!.content);
}

void start();
