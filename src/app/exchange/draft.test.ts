import { expect, test } from 'vitest';
import { OfflineCache } from '../../core/store/offline_cache';
import { openMemoryStore } from '../../testing/memory_store';
import { forgetAccountCaches } from '../account_caches';
import type { AppState } from '../state/app_state';
import { draftOf } from './draft';

const blank = { child: 'Yao', subject: '' };

test('what was only chosen is no draft; beside something typed it is found again', async () => {
  const store = await openMemoryStore();
  const cache = new OfflineCache(
    store,
    () => null,
    () => 'mother',
  );
  const app = { api: {}, signedIn: true, offlineCache: cache, store } as unknown as AppState;
  const restarted = () => {
    forgetAccountCaches();
    const draft = draftOf(app, 'letter', blank, { choices: ['child'] });
    draft.open(blank);
    return draft;
  };
  restarted().change({ child: 'Ange' });
  expect(restarted()).toMatchObject({ restored: false, values: blank });
  const written = { child: 'Ange', subject: 'Le bus' };
  restarted().change(written);
  const found = restarted();
  expect(found).toMatchObject({ restored: true, values: written });
  found.change({ subject: '' });
  expect(found.restored).toBe(false);
});
