/*
 * Drives the page for a first message in a real browser against a practice school whose answers
 * can be lost, refused or held back. The tests share two helpers: one opens the page on a stack,
 * the other fills in the form and sends it. They check what the user sees, what the page closes
 * with and, where a message might be doubled, what the school's own list holds.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { conversations } from '../../../core/server/endpoints/conversations';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { NewMessagePage } from './new_message_page';

/**
 * The page is pushed over a plain home screen so that it can be closed again; answer is the
 * promise of what it closes with.
 */
async function openPage() {
  const signedIn = await signedInApp('parent', 'parent');
  const screen = await showScreen(<h1>Accueil</h1>);
  const answer = screen.stack.push<unknown[]>(<NewMessagePage app={signedIn.app} />);
  return { ...signedIn, ...screen, answer };
}

/**
 * Ticks a recipient first, so the contacts of the child shown must include one named Français.
 */
async function write(topic: string) {
  await browser.getByRole('checkbox', { name: /Français/ }).click();
  await browser.getByTestId('msg-topic').fill(topic);
  await browser.getByTestId('msg-body').fill('Bonjour Madame.');
  await browser.getByTestId('msg-send').click();
}

// The page has to find out by itself that the conversation was begun, and still close with it as
// after an ordinary send.
test('a message whose answer was lost is found, and counts as sent', async () => {
  const { school, answer } = await openPage();
  school.control.loseAnswer('POST /api/v1/me/conversations');
  await write('Sortie de jeudi');
  await expect.element(browser.getByText('Message envoyé.')).toBeVisible();
  expect(await answer).toMatchObject([{ topic: 'Sortie de jeudi' }]);
});

// Topic and words are copied from an existing conversation, so a search by words alone would find
// that one and report success. The error must show instead.
test('the same words, sent to somebody else before, are no earlier try of this message', async () => {
  const { app, school } = await openPage();
  const [older] = await conversations(app.api!);
  await browser.getByRole('checkbox', { name: /Français/ }).click();
  await browser.getByTestId('msg-topic').fill(String(older!.topic));
  await browser.getByTestId('msg-body').fill(String(older!.lastMessage));
  // Refuses a single send, so that the second one below gets through.
  school.control.refuse('POST /api/v1/me/conversations', 503, 'PANNE', 'Indisponible.', { once: true });
  await browser.getByTestId('msg-send').click();
  await expect.element(browser.getByTestId('msg-error')).toHaveTextContent('Indisponible.');
  await browser.getByTestId('msg-body').fill('Bonjour Madame.');
  await browser.getByTestId('msg-send').click();
  await expect.element(browser.getByText('Message envoyé.')).toBeVisible();
});

// The list is refused once as well, so the page cannot check whether its message arrived and must
// show an error. The test's own reading of the list comes later and succeeds.
test('whoever leaves after a lost answer finds the conversation in the list', async () => {
  const { app, school, stack, answer } = await openPage();
  // Waits for the recipients, so that the page has loaded before the failures are set up.
  await expect.element(browser.getByRole('checkbox', { name: /Français/ })).toBeVisible();
  school.control.loseAnswer('POST /api/v1/me/conversations');
  school.control.refuse('GET /api/v1/me/conversations', 500, 'PANNE', 'Panne.', { once: true });
  await write('Sortie de jeudi');
  await expect.element(browser.getByTestId('msg-error')).toBeVisible();
  await stack.back();
  // Leaving closes the page with an empty list, although the school did begin the conversation.
  expect(await answer).toEqual([]);
  const topics = (await conversations(app.api!)).map(({ topic }) => topic);
  expect(topics.filter((topic) => topic === 'Sortie de jeudi')).toHaveLength(1);
});

// The error belongs to the values that were refused, so a new topic is enough to remove it,
// without another send.
test('what a refusal said goes once what was refused is changed', async () => {
  const { school } = await openPage();
  school.control.refuse('POST /api/v1/me/conversations', 400, 'REFUSED', 'Objet déjà pris.', { once: true });
  await write('Sortie de jeudi');
  await expect.element(browser.getByTestId('msg-error')).toHaveTextContent('Objet déjà pris.');
  await browser.getByTestId('msg-topic').fill('Sortie de vendredi');
  await expect.element(browser.getByTestId('msg-error')).not.toBeInTheDocument();
});

test('the recipients are those of the child shown, however late others come', async () => {
  const { school } = await openPage();
  const yao = browser.getByRole('button', { name: /Yao/ });
  const ange = browser.getByRole('button', { name: /Ange/ });
  await ange.click();
  await expect.element(browser.getByRole('checkbox', { name: /Inscriptions/ })).toBeVisible();
  // Holds back the next request for contacts, which is the one for Yao. Ange is chosen again
  // before late() lets that answer through, so it arrives for a child no longer shown and must not
  // replace Ange's list.
  const late = school.control.silence('GET /api/v1/me/messaging/contacts', { once: true });
  await yao.click();
  await ange.click();
  late();
  await expect.element(browser.getByRole('checkbox', { name: /Inscriptions/ })).toBeVisible();
  await expect.element(browser.getByRole('checkbox', { name: /Français/ })).not.toBeInTheDocument();
});

// Without a list of children the page cannot tell whether messaging is open, so it must show the
// failure and not the notice that it is closed.
test('a school that cannot be read is not taken for one that closed its messages', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  school.control.refuse('/api/v1/me/school-life/children', 500, 'PANNE', 'Panne.');
  await showScreen(<NewMessagePage app={app} />);
  await expect.element(browser.getByTestId('msg-error')).toHaveTextContent('Panne.');
  await expect
    .element(browser.getByText('La messagerie n’est pas ouverte', { exact: false }))
    .not.toBeInTheDocument();
});
