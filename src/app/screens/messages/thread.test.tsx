/*
 * Tests a conversation page and its reply box in a browser, above all what becomes of a reply
 * whose answer is late, lost or refused. The helpers open a thread as a parent and bring it into
 * one of two states: left during a send, or closed with the outcome unknown. Showing the page
 * again with the same app stands for coming back to it, while startApp on the same device stands
 * for a restart. Most checks compare the field and the bubbles on screen with the number of copies
 * the school holds.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { addMessage, conversations as begun } from '../../../../practice/records/conversations';
import { Attachment } from '../../../core/files/attachment';
import { conversation, conversations, postMessage } from '../../../core/server/endpoints/conversations';
import { objects } from '../../../core/server/readers';
import { signedInApp, startApp } from '../../../testing/practice_app';
import type { PracticeDevice } from '../../../testing/practice_device';
import { showScreen } from '../../../testing/show_screen';
import { sight } from '../../sight';
import type { AppState } from '../../state/app_state';
import { Thread } from './thread';

/**
 * Locators search anew at each use, so these two also serve after the page has been closed and
 * shown again.
 */
const field = browser.getByTestId('msg-text');
const send = browser.getByTestId('msg-send');

/**
 * Takes the parent's first conversation. The app, the id and show are handed out so that a test
 * can close the page and open the same conversation again.
 */
async function openThread() {
  const signedIn = await signedInApp('parent', 'parent');
  const [first] = await conversations(signedIn.app.api!);
  const id = String(first!.id);
  const show = (app: AppState) => showScreen(<Thread app={app} id={id} title="Conversation" />);
  /** How often the school has this message. */
  const received = async (body: string) => {
    const { messages } = await conversation(signedIn.app.api!, id);
    return objects(messages).filter((message) => message.body === body).length;
  };
  return { ...signedIn, id, show, received, screen: await show(signedIn.app) };
}

/** Somebody sends a reply and doesn't wait for its answer. */
async function leaveDuringSend(body: string) {
  const thread = await openThread();
  await field.fill(body);
  // Must be set before the click, so that this send is the one left waiting; calling answer later
  // lets it finish.
  const answer = thread.school.control.silence('POST /api/v1/me/conversations/*', { once: true });
  await send.click();
  await thread.screen.unmount();
  return { ...thread, answer };
}

/** The school has it, but neither answers nor can be asked; then the application is closed and opened again. */
async function closeWithoutAnswer(body: string) {
  const thread = await openThread();
  const { school, device, id, show, screen } = thread;
  // Kept as a function because restore() lifts this refusal too, and a test may want it back
  // before reopening.
  const unreadable = () =>
    school.control.refuse(`GET /api/v1/me/conversations/${id}`, 500, 'PANNE', 'Panne.');
  await field.fill(body);
  school.control.loseAnswer('POST /api/v1/me/conversations/*');
  unreadable();
  await send.click();
  await expect
    .element(browser.getByRole('alert'))
    .toHaveTextContent('votre message est gardé sur cet appareil');
  // The page is closed before the school recovers. The other way round, it could read the
  // conversation and settle the reply before the restart.
  await screen.unmount();
  school.control.restore();
  return { ...thread, unreadable, reopen: async () => show(await startApp(device)) };
}

// The conversation is unreadable at the restart, so the app cannot know that the reply arrived and
// offers it as a draft. Sending that draft must not leave a second copy, neither on screen nor at
// the school.
test('a reply whose answer was lost is read once, though the application was closed before it was sent again', async () => {
  const { school, unreadable, reopen, received } = await closeWithoutAnswer('Merci beaucoup.');
  unreadable();
  await reopen();
  await expect.element(field).toHaveValue('Merci beaucoup.');
  await expect.element(browser.getByTestId('msg-draft')).toBeVisible();
  school.control.restore();
  await send.click();
  await expect.element(field).toHaveValue('');
  expect(browser.getByRole('article').filter({ hasText: 'Merci beaucoup.' }).elements()).toHaveLength(1);
  expect(await received('Merci beaucoup.')).toBe(1);
});

// Here the conversation can be read at the restart and shows the reply, so the field is empty.
// Typing the same word afterwards is a new message, which brings the count to 2.
test('a reply that has arrived without an answer is no draft after a restart, and the same words go again', async () => {
  const { reopen, received } = await closeWithoutAnswer('Oui');
  await reopen();
  await expect.element(browser.getByRole('article').last()).toHaveTextContent('Oui');
  await expect.element(field).toHaveValue('');
  await field.fill('Oui');
  await send.click();
  await expect.poll(() => received('Oui')).toBe(2);
});

test('a reply whose answer was lost is no failure once the conversation shows it; the same words go again', async () => {
  const { school, received } = await openThread();
  const said = browser.getByRole('article').filter({ hasText: 'Merci beaucoup.' });
  // In the second round the same words already stand in the conversation, so finding them proves
  // nothing about the new send. The count must still go from 1 to 2.
  for (const times of [1, 2]) {
    await field.fill('Merci beaucoup.');
    school.control.loseAnswer('POST /api/v1/me/conversations/*');
    await send.click();
    await expect.poll(() => said.elements().length).toBe(times);
    await expect.element(field).toHaveValue('');
    await expect.element(browser.getByRole('alert')).not.toBeInTheDocument();
    expect(await received('Merci beaucoup.')).toBe(times);
  }
});

// The send outlives its page. On return the field is filled but locked, and no draft is announced,
// because the reply is still under way.
test('whoever comes back during the send finds the reply on its way, then in the conversation', async () => {
  const { app, show, answer, received } = await leaveDuringSend('Je viens à 17 h.');
  await show(app);
  await expect.element(field).toHaveValue('Je viens à 17 h.');
  await expect.element(field).toBeDisabled();
  await expect.element(browser.getByTestId('msg-draft')).not.toBeInTheDocument();
  answer();
  await expect.element(browser.getByRole('article').last()).toHaveTextContent('Je viens à 17 h.');
  await expect.element(field).toHaveValue('');
  expect(await received('Je viens à 17 h.')).toBe(1);
});

test('a reply that arrives after its page was left is no draft any more, unless it was changed', async () => {
  const { app, show, answer, received } = await leaveDuringSend('Je viens à 17 h.');
  answer();
  // Waits until the school has the reply, so that the page opens on a conversation that already
  // contains it.
  await expect.poll(() => received('Je viens à 17 h.')).toBe(1);
  await show(app);
  await expect.element(browser.getByText('Je viens à 17 h.', { exact: true })).toBeVisible();
  await expect.element(field).toHaveValue('');
});

// Reading a conversation marks it as read at the school, so the page must not read it while nobody
// looks. A failed send and a return of the network are both reasons to read again, and the test
// brings about both.
test('what is said while nobody looks counts as unread until the return, also after a reply that fails', async () => {
  const { app, school, id } = await openThread();
  const talk = begun(school.state).find((one) => one.id === id)!;
  await field.fill('Merci');
  school.control.refuse('POST /api/v1/me/conversations/*', 503, 'PANNE', 'Indisponible.');
  sight.away();
  // The sight object is shared by the whole module, so it is put back even when the test fails;
  // later tests would otherwise start out of sight.
  onTestFinished(() => sight.back());
  const body = 'Yao est malade, venez le chercher';
  // Written straight into the practice records, so no request of this app tells the page about it.
  addMessage(talk, { sender: talk.participants[1]!, body, createdAt: new Date().toISOString() });
  await send.click();
  await expect.element(browser.getByRole('alert')).toBeInTheDocument();
  dispatchEvent(new Event('online'));
  // A request that should not happen cannot be waited for, so the test leaves time for one before
  // it looks at the unread count.
  await new Promise((resolve) => setTimeout(resolve, 300));
  const unread = await conversations(app.api!);
  expect(unread.find((one) => one.id === id)).toMatchObject({ unread: 1 });
  sight.back(performance.now());
  await expect.element(browser.getByText(body)).toBeVisible();
});

// Equal words are not enough here: the waiting reply has a file and the one that arrived has none.
// Taking them for the same would empty the field and lose the photo.
test('a photo that had no answer stays where another phone has sent the same words without it', async () => {
  const { app, device, school, id } = await openThread();
  await attach(device, 1000);
  await field.fill('Oui Monsieur');
  school.control.refuse('POST /api/v1/me/conversations/*', 503, 'PANNE', 'Indisponible.', { once: true });
  await send.click();
  await expect.element(browser.getByRole('alert')).toHaveTextContent('Indisponible.');
  // Sent past the page with a key of its own, as another device would do it.
  await postMessage(app.api!, id, 'Oui Monsieur', crypto.randomUUID());
  sight.back(performance.now());
  // Searches inside the log, since the reply box contains the same words.
  await expect.element(browser.getByRole('log').getByText('Oui Monsieur')).toBeVisible();
  await expect.element(field).toHaveValue('Oui Monsieur');
  await expect.element(browser.getByTestId('msg-attached')).toBeVisible();
});

test('the newest message stays in sight above a reply that grows', async () => {
  const { app, school, id, show, screen } = await openThread();
  // The page is closed while the messages are added, so that it opens on a conversation of this
  // length.
  await screen.unmount();
  const talk = begun(school.state).find((one) => one.id === id)!;
  for (let number = 1; number <= 20; number += 1) {
    addMessage(talk, {
      sender: talk.participants[1]!,
      body: `Point ${number}`,
      createdAt: '2025-03-05T08:00',
    });
  }
  await show(app);
  const newest = browser.getByText('Point 20', { exact: true });
  await expect.element(newest).toBeInViewport({ ratio: 1 });
  // Four lines make the box grow, which takes height from the conversation; the last message must
  // still be wholly visible.
  await field.fill('Merci.\nUn.\nDeux.\nTrois.');
  await expect.element(newest).toBeInViewport({ ratio: 1 });
});

async function attach({ picker }: PracticeDevice, size: number) {
  // The picker has to know its next file before the click that asks for one. The size matters to
  // the tests for the limit and for telling two files of the same name apart.
  picker.next = new Attachment('bulletin.pdf', new Uint8Array(size));
  await browser.getByTestId('msg-attach').click();
  await browser.getByTestId('msg-attach-file').click();
  await expect.element(browser.getByTestId('msg-attached')).toHaveTextContent('bulletin.pdf');
}

// The file lasts as long as the running app: coming back to the page still shows it. After a
// restart the words remain, and the draft asks for the file again until one is attached.
test('a reply that waits for the network tells what becomes of its file', async () => {
  const { app, device, show, screen } = await openThread();
  const found = browser.getByTestId('msg-draft');
  const joinAgain = 'joignez de nouveau sa pièce jointe';
  await attach(device, 1000);
  await field.fill('Voici le bulletin.');
  device.offline = true;
  await send.click();
  await expect
    .element(browser.getByRole('alert'))
    .toHaveTextContent('sa pièce jointe sera alors à joindre de nouveau');
  await screen.unmount();
  device.offline = false;

  const again = await show(app);
  await expect.element(found).toBeVisible();
  await expect.element(found).not.toHaveTextContent(joinAgain);
  await expect.element(browser.getByTestId('msg-attached')).toBeVisible();
  await again.unmount();

  await show(await startApp(device));
  await expect.element(found).toHaveTextContent(joinAgain);
  await attach(device, 1000);
  await expect.element(found).not.toHaveTextContent(joinAgain);
});

// Both files have the same name and go with the same words, so the size tells them apart. The
// conversation proves that the reply with 1000 bytes arrived, but the 2000 bytes chosen since then
// are still unsent and must stay.
test('the right file, chosen after the wrong one had no answer, stays once the conversation shows the wrong one', async () => {
  const { app, device, school, id, show, received, screen } = await openThread();
  await attach(device, 1000);
  await field.fill('Voici le bulletin.');
  school.control.loseAnswer('POST /api/v1/me/conversations/*');
  school.control.refuse(`GET /api/v1/me/conversations/${id}`, 500, 'PANNE', 'Panne.');
  await send.click();
  await expect.element(browser.getByRole('alert')).toBeVisible();
  await attach(device, 2000);
  await expect.element(browser.getByTestId('msg-attached')).toHaveTextContent('2 ko');
  // Closed before the school recovers, so the arrival of the first reply is discovered when the
  // page opens again.
  await screen.unmount();
  school.control.restore();
  await show(app);
  await expect.element(browser.getByRole('article').last()).toHaveTextContent('Voici le bulletin.');
  await expect.element(browser.getByTestId('msg-attached')).toHaveTextContent('2 ko');
  await send.click();
  await expect.poll(() => received('Voici le bulletin.')).toBe(2);
});

// The limit is 5 × 1024 × 1024 = 5,242,880 bytes. One byte more is refused for its weight; exactly
// the limit passes, and the next obstacle is the missing text.
test('a file too heavy is not sent, and none goes without a word', async () => {
  const { device, received } = await openThread();
  await attach(device, 5_242_881);
  await field.fill('Voici le bulletin.');
  await send.click();
  await expect
    .element(browser.getByRole('alert'))
    .toHaveTextContent(/^Fichier trop lourd .* : 5 Mo au maximum/);
  await attach(device, 5_242_880);
  // A lone space counts as no words, because the text is trimmed before it is checked.
  await field.fill(' ');
  await send.click();
  await expect
    .element(browser.getByRole('alert'))
    .toHaveTextContent('Écrivez quelques mots pour accompagner la pièce jointe.');
  await field.fill('Voici le bulletin.');
  await send.click();
  await expect.element(browser.getByRole('button', { name: 'bulletin.pdf' })).toBeVisible();
  // A count of one shows that neither of the two refused attempts reached the school.
  expect(await received('Voici le bulletin.')).toBe(1);
});
