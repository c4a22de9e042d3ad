import { fileURLToPath } from 'node:url';
import { build, type InlineConfig, type Plugin, type Rollup, runnerImport } from 'vite';

const file = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const VIEWS = file('./first_views.tsx');
const FIRST = file('../src/app/root/stand_in/first_script.ts');

/**
 * Puts into the page itself what lets it open sooner: the welcome question and the splash screen, drawn, and a script
 * that shows one of them or the last view before any other file has come, then loads those in the order of their use.
 */
export function quickStart(): Plugin {
  return {
    name: 'quick-start',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle, chunk }) {
        const { module } = await runnerImport<typeof import('./first_views')>(VIEWS, drawing);
        const views = ['question', 'splash'] as const;
        const drawn = views.map((name) => `<script type="text/plain" id="${name}">${module[name]}</script>`);
        const script = await firstScript(filesOf(bundle!, chunk!));
        return html
          .replaceAll(/ *<(script type="module"|link rel="(modulepreload|stylesheet)") crossorigin.*\n/g, '')
          .replace('<head>', `$&<link rel="modulepreload" crossorigin href="/${chunk!.fileName}">`)
          .replace('</body>', () => `${drawn.join('')}<script type="module">${script}</script></body>`);
      },
    },
  };
}

function filesOf(bundle: Rollup.OutputBundle, application: Rollup.OutputChunk) {
  const made = Object.values(bundle);
  const path = (named: (file: (typeof made)[0]) => boolean) => `/${made.find(named)!.fileName}`;
  return {
    application: `/${application.fileName}`,
    fonts: `/${[...application.viteMetadata!.importedCss][0]}`,
    welcome: path((file) => file.type === 'chunk' && file.name === 'welcome'),
    engine: {
      script: path((file) => file.type === 'chunk' && file.name === 'engine'),
      code: path(({ fileName }) => /sqlite.*\.wasm$/.test(fileName)),
    },
  };
}

async function firstScript(files: ReturnType<typeof filesOf>): Promise<string> {
  const built = await build({
    configFile: false,
    logLevel: 'error',
    define: { __FILES__: JSON.stringify(files) },
    build: { write: false, lib: { entry: FIRST, formats: ['iife'], name: 'first' } },
  });
  const [{ output }] = built as Rollup.RollupOutput[] as [Rollup.RollupOutput];
  return output[0].code;
}

/** Node draws the views. It has no use for the fonts, and can't read the colours' package as it is published. */
const drawing: InlineConfig = {
  environments: { inline: { resolve: { noExternal: ['@material/material-color-utilities'] } } },
  plugins: [
    {
      name: 'no-styles',
      enforce: 'pre',
      resolveId: (id) => (id.endsWith('.css') ? '\0no-styles' : null),
      load: (id) => (id === '\0no-styles' ? '' : null),
    },
  ],
};
