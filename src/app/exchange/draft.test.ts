import { expect, test } from 'vitest';
import { PASSWORD } from '../../../practice/people';
import { Attachment } from '../../core/files/attachment';
import { ApiException } from '../../core/server/api_exception';
import { OfflineCache } from '../../core/store/offline_cache';
import { openMemoryStore } from '../../testing/memory_store';
import { connectedApp } from '../../testing/practice_app';
import { forgetAccountCaches } from '../account_caches';
import type { AppState } from '../state/app_state';
import { draftOf } from './draft';

const LETTER = { child: 'Yao', subject: '' };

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
    const draft = draftOf(app, 'letter', LETTER, { choices: ['child'] });
    draft.open(LETTER);
    return draft;
  };
  restarted().change({ child: 'Ange' });
  expect(restarted()).toMatchObject({ restored: false, values: LETTER });
  const written = { child: 'Ange', subject: 'Le bus' };
  restarted().change(written);
  const found = restarted();
  expect(found).toMatchObject({ restored: true, values: written });
  found.change({ subject: '' });
  expect(found.restored).toBe(false);
});

const BLANK = { text: '' };

function opened(app: AppState) {
  const draft = draftOf(app, 'form', BLANK);
  draft.open(BLANK);
  return draft;
}

test('what is typed before and after a session that ended by itself stays, and can be sent', async () => {
  const { app } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  opened(app).change({ text: 'Bonjour' });
  await app.session.drop(app.api!);
  await app.session.login('parent', PASSWORD);
  const draft = opened(app);
  expect(draft.values.text).toBe('Bonjour');
  draft.change({ text: 'Bonjour Madame' });
  // As a restart does.
  forgetAccountCaches();
  expect(opened(app).values.text).toBe('Bonjour Madame');
  const post = async (api: unknown) => api === app.api;
  expect(await draft.send({ text: 'Bonjour Madame' }, { post }).answer).toBe(true);
});

test('what becomes of a sending after its person has signed out concerns nobody who follows, and them later', async () => {
  const { app } = await connectedApp('parent');
  const signIn = (username: string) => app.session.login(username, PASSWORD);
  await signIn('parent');
  const made: string[] = [];
  const post = async (_: unknown, { operationId }: { operationId: string }) => void made.push(operationId);
  let answer = () => {};
  const draft = opened(app);
  draft.change({ text: 'Bonjour' });
  const asked = new Promise<void>((resolve) => (answer = resolve));
  const sending = draft.send({ text: 'Bonjour' }, { post: (api, body) => post(api, body).then(() => asked) });
  await app.session.logout();
  await signIn('parent.seul');
  opened(app).change({ text: 'Bonsoir' });
  answer();
  await sending.answer;
  forgetAccountCaches();
  expect(opened(app).values.text).toBe('Bonsoir');
  await app.session.logout();
  await signIn('parent');
  const again = opened(app);
  expect(again.values.text).toBe('Bonjour');
  await again.send({ text: 'Bonjour' }, { post }).answer;
  expect(new Set(made).size).toBe(1);
});

test('a refusal stands at the next press too, whatever somebody else has made alike', async () => {
  const { app } = await connectedApp('parent');
  const draft = opened(app);
  const taken = new ApiException(409, 'SALLE_PRISE', 'Cette salle est prise.');
  const asking = { post: () => Promise.reject(taken), proof: async () => 'Rattrapage' };
  for (const press of ['first', 'second'])
    await expect(draft.send({ text: 'Rattrapage' }, asking).answer, press).rejects.toBe(taken);
});

test('however many papers were tried in vain, what is typed beside them is found again', async () => {
  const { app } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  const draft = opened(app);
  const paper = new Attachment('certificat.pdf', new Uint8Array(14_000)).toJson();
  for (const text of ['Lundi', 'Mardi']) {
    draft.change({ text });
    const sent = { text, attachments: [paper, paper, paper] };
    await draft.send(sent, { post: () => Promise.reject(new Error('Panne')) }).answer.catch(() => {});
  }
  // As a restart does.
  forgetAccountCaches();
  expect(opened(app).values.text).toBe('Mardi');
});
