import { fileURLToPath } from 'node:url';
import { createElement } from 'react';
import { renderToString } from 'react-dom/server';
import { build, type Plugin, type Rollup, runnerImport } from 'vite';

const SPLASH = fileURLToPath(new URL('../src/app/root/splash_screen.tsx', import.meta.url));

const FIRST = fileURLToPath(new URL('../src/app/root/last_view/first_script.ts', import.meta.url));

/**
 * Puts into the page itself what lets it open sooner: the splash screen and the script that shows the last view, which
 * come before any other file, and the address of the database engine, the largest file of all, which then loads beside
 * the application.
 */
export function quickStart(): Plugin {
  return {
    name: 'quick-start',
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle }) {
        const { module } = await runnerImport<typeof import('../src/app/root/splash_screen')>(SPLASH);
        const splash = renderToString(createElement(module.SplashScreen));
        const drawn = html.replace('<div id="root">', `$&${splash}`);
        if (!bundle) return drawn;
        const engine = Object.keys(bundle).find((name) => /sqlite.*\.wasm$/.test(name));
        const attrs = { rel: 'preload', as: 'fetch', crossorigin: true, href: `/${engine}` };
        return { html: await startWithLastView(drawn), tags: [{ tag: 'link', attrs }] };
      },
    },
  };
}

/** The application loads meanwhile, and starts once the last view is shown. */
async function startWithLastView(html: string): Promise<string> {
  const [tag, path] = /<script type="module" crossorigin src="([^"]+)"><\/script>/.exec(html) ?? [];
  if (!tag || !path) throw new Error('The page names no first script.');
  const built = await build({
    configFile: false,
    logLevel: 'error',
    define: { __APPLICATION__: JSON.stringify(path) },
    build: { write: false, lib: { entry: FIRST, formats: ['iife'], name: 'first' } },
  });
  const [{ output }] = built as Rollup.RollupOutput[] as [Rollup.RollupOutput];
  const preload = `<link rel="modulepreload" crossorigin href="${path}">`;
  return html
    .replace(tag, () => preload)
    .replace('</body>', () => `<script type="module">${output[0].code}</script></body>`);
}
