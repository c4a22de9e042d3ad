import { fileURLToPath } from 'node:url';
import { createElement } from 'react';
import { renderToString } from 'react-dom/server';
import { type Plugin, runnerImport } from 'vite';

const SPLASH = fileURLToPath(new URL('../src/app/root/splash_screen.tsx', import.meta.url));

/**
 * Puts into the page itself what lets it open sooner: the splash screen, which shows before any script has come, and
 * the address of the database engine, the largest file of all, which then loads beside the scripts.
 */
export function quickStart(): Plugin {
  return {
    name: 'quick-start',
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle = {} }) {
        const { module } = await runnerImport<typeof import('../src/app/root/splash_screen')>(SPLASH);
        const splash = renderToString(createElement(module.SplashScreen));
        const engine = Object.keys(bundle).find((name) => /sqlite.*\.wasm$/.test(name));
        const attrs = { rel: 'preload', as: 'fetch', crossorigin: true, href: `/${engine}` };
        return {
          html: html.replace('<div id="root">', `$&${splash}`),
          tags: engine ? [{ tag: 'link', attrs }] : [],
        };
      },
    },
  };
}
