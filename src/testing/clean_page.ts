import { beforeEach, vi } from 'vitest';
import { page } from 'vitest/browser';
import { cleanup } from 'vitest-browser-react';
import { forgetAccountCaches } from '../app/account_caches';
import { schoolClock } from '../core/server/school_clock';

/** The files of screen tests share a page: what the last test left there goes before the next one begins. */
beforeEach(async () => {
  await cleanup();
  vi.useRealTimers();
  vi.restoreAllMocks();
  forgetAccountCaches();
  schoolClock.hear({ date: new Date().toUTCString() }, Date.now());
  localStorage.clear();
  await page.viewport(390, 844);
});
