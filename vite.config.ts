import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

export default defineConfig({
  plugins: [react()],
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
  optimizeDeps: { exclude: ['@evolu/sqlite-wasm', '@mui/icons-material'] },
});
