/*
 * Takes drafts through typing, sending, failing, signing out and moving between keys, and checks
 * what is found again afterwards. `forgetAccountCaches` plays the restart: the next `draftOf`
 * builds a new `Draft`, and its `open` can only give back what the store kept. Where an answer is
 * lost, the tests collect the `operationId` of what is posted: the same one twice is a repeat,
 * another one is a new sending.
 */
import { expect, test } from 'vitest';
import { PASSWORD } from '../../../practice/people';
import { Attachment } from '../../core/files/attachment';
import { AlreadyReceived, ApiException } from '../../core/server/api_exception';
import { OfflineCache } from '../../core/store/offline_cache';
import { openMemoryStore } from '../../testing/memory_store';
import { connectedApp } from '../../testing/practice_app';
import { forgetAccountCaches } from '../account_caches';
import type { AppState } from '../state/app_state';
import { draftOf, moveDraft, settleForm } from './drafts';

const LETTER = { child: 'Yao', subject: '' };

test('what was only chosen is no draft; beside something typed it is found again', async () => {
  const store = await openMemoryStore();
  const cache = new OfflineCache(
    store,
    () => null,
    () => 'mother',
  );
  // `api` has no verbs because nothing is sent here, but it must be an object: `draftsOf` uses it
  // as the key of a `WeakMap`.
  const app = { api: {}, signedIn: true, offlineCache: cache, store } as unknown as AppState;
  const restarted = () => {
    forgetAccountCaches();
    const draft = draftOf(app, 'letter', LETTER, { choices: ['child'] });
    draft.open(LETTER);
    return draft;
  };
  // `child` is among the choices, so `_isWritten` compares with the blank's 'Yao' in its place.
  // Nothing differs, and `_keep` writes null instead of a draft.
  restarted().change({ child: 'Ange' });
  expect(restarted()).toMatchObject({ restored: false, values: LETTER });
  const written = { child: 'Ange', subject: 'Le bus' };
  // The subject makes it a draft, and then the chosen child is kept with it.
  restarted().change(written);
  const found = restarted();
  expect(found).toMatchObject({ restored: true, values: written });
  // 'Ange' still differs from the blank, but a choice alone doesn't count, so `restored` falls at
  // once.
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
  // The draft from before holds the client of the session that ended. This one belongs to the new
  // session and has its text from the store.
  const draft = opened(app);
  expect(draft.values.text).toBe('Bonjour');
  draft.change({ text: 'Bonjour Madame' });
  // As a restart does.
  forgetAccountCaches();
  expect(opened(app).values.text).toBe('Bonjour Madame');
  // True only if the draft hands over the client now in use, not one left from the dropped
  // session.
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
  // The executor runs at once, so from here `answer` is what ends the wait. Until it is called,
  // the sending stays under way across the sign-out.
  const asked = new Promise<void>((resolve) => (answer = resolve));
  const sending = draft.send({ text: 'Bonjour' }, { post: (api, body) => post(api, body).then(() => asked) });
  await app.session.logout();
  await signIn('parent.seul');
  // Same key, 'form', but another account: this is the text that the late answer could wipe out.
  opened(app).change({ text: 'Bonsoir' });
  // The success ends in `_write(null)`. `stillOpen` has to stop it there, or it would clear the
  // draft of whoever is signed in now.
  answer();
  await sending.answer;
  forgetAccountCaches();
  expect(opened(app).values.text).toBe('Bonsoir');
  await app.session.logout();
  await signIn('parent');
  const again = opened(app);
  // The late answer wasn't noted for its own person either, so the text still waits for them.
  expect(again.values.text).toBe('Bonjour');
  await again.send({ text: 'Bonjour' }, { post }).answer;
  // Two postings with one identifier: the try was kept with the draft, and sending the same
  // content again repeats it.
  expect(new Set(made).size).toBe(1);
});

test('a refusal stands at the next press too, whatever somebody else has made alike', async () => {
  const { app } = await connectedApp('parent');
  const draft = opened(app);
  const taken = new ApiException(409, 'SALLE_PRISE', 'Cette salle est prise.');
  // The proof claims that something alike exists. Were it believed after a refusal, `send` would
  // give 'Rattrapage' instead of failing.
  const asking = { post: () => Promise.reject(taken), proof: async () => 'Rattrapage' };
  for (const press of ['first', 'second'])
    await expect(draft.send({ text: 'Rattrapage' }, asking).answer, press).rejects.toBe(taken);
});

test('however many papers were tried in vain, what is typed beside them is found again', async () => {
  const { app } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  const draft = opened(app);
  // Three of these make 42,000 bytes a try. They are in what is sent, not in the draft's values,
  // so what is remembered of the tries must not push out the text.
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

const lost = () => Promise.reject(new ApiException(0, 'UNREACHABLE', 'Pas de connexion.'));

test('a session that ends between two presses tells nothing of what the first one did', async () => {
  const { app } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  const draft = opened(app);
  draft.change({ text: 'Lundi' });
  await draft.send({ text: 'Lundi' }, { post: lost }).answer.catch(() => {});
  draft.change({ text: 'Mardi' });
  const over = new ApiException(401, 'SESSION_EXPIRED', 'Votre session a expiré.');
  // The text differs from the one that had no answer, so `_earlier` calls `look` before anything
  // is posted.
  const correct = (look: () => Promise<boolean>) =>
    draft.send({ text: 'Mardi' }, { post: async () => 'reçu', look }).answer;
  // An expired session is no answer about 'Lundi'. The failure is passed on before `settle` is
  // reached, so the first try stays in doubt.
  await expect(correct(() => Promise.reject(over))).rejects.toBe(over);
  // Now the school shows 'Lundi': the doubt is settled, and the person is told before 'Mardi'
  // leaves.
  await expect(correct(async () => true)).rejects.toBeInstanceOf(AlreadyReceived);
  // `look` would still say true, but nothing is in doubt any more, so it isn't asked and the
  // correction goes out.
  expect(await correct(async () => true)).toBe('reçu');
});

test('what had no answer for one child is known there again, wherever the same was typed', async () => {
  const { app } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  const of = (child: string) => {
    const draft = draftOf(app, child, BLANK);
    draft.open(BLANK);
    return draft;
  };
  const made: string[] = [];
  const post = async (_: unknown, { operationId }: { operationId: string }) => void made.push(operationId);
  const content = { child: 'Ange', text: 'Fièvre' };
  const ange = of('Ange');
  ange.change({ text: 'Fièvre' });
  // The identifier is noted before the answer is lost, as when the school received it and only the
  // reply went missing.
  await ange.send(content, { post: (api, body) => post(api, body).then(lost) }).answer.catch(() => {});
  // Empties the text but keeps the try, which the next steps depend on.
  ange.clear();
  const yao = of('Yao');
  yao.change({ text: 'Fièvre' });
  // The draft under 'Ange' is blank, so the move goes ahead, and `take` joins its tries to those
  // of the moved one.
  moveDraft(app, yao, 'Ange', BLANK);
  await of('Ange').send(content, { post }).answer;
  expect(new Set(made).size).toBe(1);
});

test('what was taken back on another page is sent anew, also after a restart', async () => {
  const { app } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  const made: string[] = [];
  const send = async (fails: boolean) => {
    const draft = opened(app);
    draft.change({ text: 'Lundi' });
    const post = async (_: unknown, { operationId }: { operationId: string }) => {
      made.push(operationId);
      if (fails) await lost();
    };
    await draft.send({ text: 'Lundi' }, { post }).answer.catch(() => {});
  };
  await send(true);
  // As a restart does.
  forgetAccountCaches();
  // After the restart no draft is in memory, so `settleForm` works on one of its own, read from
  // the store. No try was about 'Mardi', so the doubt stays and the next sending repeats the first
  // identifier.
  settleForm(app, 'form', {}, ({ text }: typeof BLANK) => text === 'Mardi');
  await send(true);
  forgetAccountCaches();
  // This one matches and removes the try. The text isn't touched, but sending it again is a new
  // operation.
  settleForm(app, 'form', {}, ({ text }: typeof BLANK) => text === 'Lundi');
  expect(opened(app).values.text).toBe('Lundi');
  await send(false);
  expect(made[1]).toBe(made[0]);
  expect(made[2]).not.toBe(made[0]);
});

test('words that were sent otherwise go once they have arrived, unless they were changed since', async () => {
  const { app } = await connectedApp('parent');
  const draft = opened(app);
  draft.change({ text: 'Bonjour' });
  const first = draft.leaves();
  draft.change({ text: 'Bonjour Madame' });
  // The text has changed since `leaves` noted 'Bonjour', so this arrival clears nothing.
  first();
  expect(draft.values.text).toBe('Bonjour Madame');
  draft.leaves()();
  expect(draft.values.text).toBe('');
});

test('a file is something written also among what is only chosen; who empties the text gives up a lost one', async () => {
  const { app } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  const blank = { text: '', pieces: [] as { file: Attachment | null }[] };
  const reopened = () => {
    const draft = draftOf(app, 'reply', blank, { choices: ['pieces'] });
    draft.open(blank);
    return draft;
  };
  // A piece without a file is a mere choice, though its JSON differs from the blank's empty list.
  reopened().change({ pieces: [{ file: null }] });
  expect(reopened().restored).toBe(false);
  // `written` finds the attachment inside the list, and a file counts even in a member that is a
  // choice.
  reopened().change({ pieces: [{ file: new Attachment('a.pdf', new Uint8Array(1)) }] });
  expect(reopened().restored).toBe(true);
  reopened().change({ text: 'Bonjour' });
  forgetAccountCaches();
  const found = reopened();
  // The store kept the text and `hadFile`, not the file itself, hence `fileGone`.
  expect(found).toMatchObject({ restored: true, fileGone: true });
  // There was text before and there is none now, so `change` drops `fileGone` too. Otherwise the
  // draft would never be blank.
  found.change({ text: '' });
  forgetAccountCaches();
  expect(reopened()).toMatchObject({ restored: false, fileGone: false });
});

test('what has arrived leaves the memory once no page shows it', async () => {
  const { app } = await connectedApp('parent');
  const draft = opened(app);
  // Stands for a page that shows the draft. While it listens, what has arrived stays in sight.
  const left = draft.addListener(() => {});
  draft.change({ text: 'Bonjour' });
  await draft.send({ text: 'Bonjour' }, { post: async () => 'reçu' }).answer;
  expect(draft.values.text).toBe('Bonjour');
  // The last listener goes after the arrival, and that is when `_forget` empties the values.
  left();
  expect(draft.values.text).toBe('');
});

test('a form that stays open while its school turns to https goes on there', async () => {
  const { app, device } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  const draft = opened(app);
  draft.change({ text: 'Bonjour' });
  await app.configuration.configure('parent', 'https://palmiers.test:8443', 'palmiers');
  draft.change({ text: 'Bonjour Madame' });
  // Typed after the change of address, and still kept: the draft made with the earlier client
  // counts as open.
  expect(opened(app).values.text).toBe('Bonjour Madame');
  await draft
    .send({ text: 'Bonjour Madame' }, { post: (api) => api.post('/api/v1/me/essai') })
    .answer.catch(() => {});
  // Whatever became of the request, its address shows that `_send` took the client of the app as
  // it is now, not the one the draft began with.
  expect(device.requests.at(-1)!.url).toBe('https://palmiers.test:8443/api/v1/me/essai');
});
