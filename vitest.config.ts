/*
 * Splits the tests into two projects by file name: under src, .test.tsx and .browser.test.ts files
 * run in headless Chromium at the size of a phone, while the other .test.ts files of the listed
 * folders run in Node. Neither project isolates its test files, so state that one file leaves in a
 * module can reach the next.
 */
import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { browserPath } from './tools/browser.ts';

/** A busy machine is slow, not wrong. */
const patience = { testTimeout: 60_000, hookTimeout: 60_000, expect: { poll: { timeout: 15_000 } } };

/**
 * The browser's path is awaited while this object is built, so it must be found even for a run of
 * the Node tests alone.
 */
export default defineConfig({
  test: {
    projects: [
      {
        test: {
          ...patience,
          name: 'node',
          isolate: false,
          environment: 'node',
          include: ['{src/core,src/app,shell,practice,tools}/**/*.test.ts', 'e2e/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts', '**/node_modules/**'],
        },
      },
      {
        plugins: [react()],
        optimizeDeps: {
          exclude: ['@evolu/sqlite-wasm', '@mui/icons-material'],
          // Found only while a test runs, they would reload the page under it.
          include: ['@mui/material/*', 'react/jsx-runtime', 'zxing-wasm/reader'],
        },
        test: {
          ...patience,
          name: 'screens',
          setupFiles: ['src/testing/clean_page.ts'],
          isolate: false,
          include: ['src/**/*.test.tsx', 'src/**/*.browser.test.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({
              launchOptions: { executablePath: await browserPath() },
              contextOptions: { reducedMotion: 'reduce' },
            }),
            instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
          },
        },
      },
    ],
  },
});
