import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { offlinePage } from './tools/offline_page.ts';

export default defineConfig({
  plugins: [react(), offlinePage()],
  build: {
    target: 'es2023',
    outDir: 'dist',
    sourcemap: false,
    chunkSizeWarningLimit: 900,
    // The colour library doesn't say that its unused files can be left out: 10 kB less to load, compressed.
    rolldownOptions: {
      treeshake: { moduleSideEffects: [{ test: /material-color-utilities/, sideEffects: false }] },
    },
  },
  worker: { format: 'es' },
  optimizeDeps: {
    exclude: ['@evolu/sqlite-wasm', '@mui/icons-material'],
    // The icons are served as they are, and what they import of it must be readable too.
    include: ['@mui/material/*', 'react/jsx-runtime'],
  },
});
