import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { earlyCompiling } from './tools/early_compiling.ts';
import { neededBy } from './tools/first_pages.ts';
import { offlinePage } from './tools/offline_page.ts';
import { quickStart } from './tools/quick_start.ts';

export default defineConfig({
  plugins: [react(), quickStart(), offlinePage(), earlyCompiling()],
  // Beside a running `npm start`, whose schools it reaches so. Anything shorter would change the host that the shell checks.
  server: { proxy: { '/device': { target: 'http://localhost:8700' } } },
  build: {
    target: 'es2023',
    outDir: 'dist',
    sourcemap: false,
    chunkSizeWarningLimit: 900,
    rolldownOptions: {
      treeshake: {
        // Neither says that what isn't used of it can be left out: many colours, and a second database engine.
        moduleSideEffects: [{ test: /material-color-utilities|worker1-promiser/, sideEffects: false }],
      },
      output: {
        // Each file costs a slow phone time, even from its own storage.
        codeSplitting: {
          groups: [
            { name: 'engine', test: /sqlite-wasm/, priority: 4 },
            // The service worker runs apart from the page.
            {
              name: 'start',
              tags: ['$initial'],
              test: (id) => !id.endsWith('offline_worker.ts'),
              priority: 3,
            },
            // One file more for the first question of a new device, and for what its answer leads to.
            {
              name: neededBy('welcome', [
                'connect/first_run_flow',
                'welcome/question_screen',
                'welcome/presentation_screen',
              ]),
              priority: 2,
            },
            // What the next pages before sign-in share, with each other or with the spaces.
            {
              name: neededBy('first', ['connect/connect_stages', 'sign_in/login_screen']),
              minShareCount: 2,
              priority: 1,
            },
            { name: 'icons', test: /icons-material/, minShareCount: 2 },
            // What this many pages of the spaces share. More of them: more files, and less to load for one space.
            { name: 'kit', minShareCount: 4 },
            // What the home of most people shares with fewer: one file, where it would be a dozen.
            { name: neededBy('home', ['parent/parent_home']), minShareCount: 2 },
          ],
        },
      },
    },
  },
  worker: { format: 'es' },
  optimizeDeps: {
    exclude: ['@evolu/sqlite-wasm', '@mui/icons-material'],
    // The icons are served as they are, and what they import of it must be readable too.
    include: ['@mui/material/*', 'react/jsx-runtime'],
  },
});
