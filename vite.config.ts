import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

export default defineConfig({
  plugins: [react()],
  build: { target: 'es2023', outDir: 'dist', sourcemap: false, chunkSizeWarningLimit: 900 },
  worker: { format: 'es' },
  optimizeDeps: { exclude: ['@evolu/sqlite-wasm', '@mui/icons-material'] },
});
