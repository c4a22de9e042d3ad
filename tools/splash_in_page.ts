import { fileURLToPath } from 'node:url';
import { createElement } from 'react';
import { renderToString } from 'react-dom/server';
import { type Plugin, runnerImport } from 'vite';

const SPLASH = fileURLToPath(new URL('../src/app/root/splash_screen.tsx', import.meta.url));

/** Draws the splash screen into the page itself: it shows before any script has come. */
export function splashInPage(): Plugin {
  return {
    name: 'splash-in-page',
    async transformIndexHtml(html) {
      const { module } = await runnerImport<typeof import('../src/app/root/splash_screen')>(SPLASH);
      return html.replace('<div id="root">', `$&${renderToString(createElement(module.SplashScreen))}`);
    },
  };
}
