import { fileURLToPath } from 'node:url';
import { createElement } from 'react';
import { renderToString } from 'react-dom/server';
import { build, type Plugin, type Rollup, runnerImport } from 'vite';

const source = (path: string) => fileURLToPath(new URL(`../src/app/root/${path}`, import.meta.url));
const SPLASH = source('splash_screen.tsx');
const FIRST = source('last_view/first_script.ts');

/**
 * Puts into the page itself what lets it open sooner: a script that shows the last view, or else the splash screen,
 * before any other file has come, and the address of the database engine, the largest file of all, which then loads
 * beside the application.
 */
export function quickStart(): Plugin {
  return {
    name: 'quick-start',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle }) {
        const { module } = await runnerImport<typeof import('../src/app/root/splash_screen')>(SPLASH);
        const splash = renderToString(createElement(module.SplashScreen));
        const drawn = html.replace('<div id="root">', `$&<template>${splash}</template>`);
        const engine = Object.keys(bundle!).find((name) => /sqlite.*\.wasm$/.test(name));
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
