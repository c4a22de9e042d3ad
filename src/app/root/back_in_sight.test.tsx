/*
 * Runs the whole application against a practice school and checks what it does when it comes back
 * in sight. putAway hides it and returns the function that brings it back, given how long it was
 * away. Between the two, a test changes the school's records or acts from another phone;
 * afterwards it looks at the screen and, through `asked`, at the requests that were sent.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { absencesToday, confirmAbsence } from '../../../practice/records/absences';
import { rollCall } from '../../../practice/records/roll_calls';
import { Visitor } from '../../../practice/visitor';
import { signedInApp } from '../../testing/practice_app';
import { putAway } from '../../testing/put_away';
import { pages } from '../pages';
import { BrindeloApp } from './brindelo_app';

const YAO = 'pal-el-1';
const id = (name: string) => browser.getByTestId(name);
const tab = (name: string) => browser.getByRole('navigation').getByRole('button', { name });
/**
 * A locator is looked up anew at each use, so it can be made before anything is rendered.
 */
const popup = id('notification-popup');

// Phone-sized by default; the tablet test widens the view itself before it renders.
beforeEach(() => browser.viewport(390, 844));

/** The home of a family, and the same account on another phone. */
async function openHome() {
  const parent = await signedInApp('parent', 'parent');
  await render(<BrindeloApp app={parent.app} pages={pages} />);
  // Closes the popup that the home opens with, so that one seen later in a test comes from later
  // news.
  await id('notification-close').click();
  const { school, device } = parent;
  const other = await new Visitor(school).signIn('parent');
  /** The roll call of this morning is corrected, and the head tells the family. */
  const missing = () => {
    // Writes straight into the school's state, so the change itself adds nothing to the requests
    // that `asked` returns.
    const { state } = school;
    rollCall(state, 'pal-cl-1', state.day(), 'AM')!.marks.set(YAO, 'ABSENT');
    confirmAbsence(state, absencesToday(state, 'pal-1').find(({ pupil }) => pupil.id === YAO)!);
  };
  // splice(0) empties the list as it reads it: each call returns what was sent since the one
  // before, and a bare asked() just discards. `/api/v1/me/payments` comes out as `/me/payments`.
  const asked = () =>
    device.requests.splice(0).map(({ url }) => new URL(url).pathname.replace('/api/v1', ''));
  return { ...parent, other, missing, asked };
}

const kid = browser.getByRole('group', { name: 'Enfants' }).getByRole('button').first();

test('who looks again after a while reads what is so now, asked for once; after a moment nothing is asked', async () => {
  const { missing, asked } = await openHome();
  await expect.element(kid).toHaveTextContent('Présent');
  const lookAgain = putAway();
  missing();
  asked();
  lookAgain(0.5);
  // Leaves time for an unwanted request to show up; an empty list read at once would prove
  // nothing.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(asked()).toEqual([]);

  putAway()(30);
  await expect.element(kid).toHaveTextContent('Absent');
  await expect.element(popup).toHaveTextContent('Yao Emmanuel n’est pas en classe');
  // Kept in a variable, because a second call would find the list already emptied.
  const all = asked();
  for (const path of ['/me/attendance', '/me/announcements', '/me/payments']) {
    // Fails when the path was not asked for as well as when it was asked for twice.
    expect(all.filter((one) => one === path)).toEqual([path]);
  }
});

test('what was done on the other phone meanwhile shows where the person is; a conversation is read once', async () => {
  const { school, other, asked } = await openHome();
  const unopened = browser.getByText('Nouveau', { exact: true });
  await tab('Documents').click();
  await expect.poll(() => unopened.elements()).toHaveLength(3);
  let lookAgain = putAway();
  // The same account fetches the file with the other phone's headers, which takes one document off
  // the unopened ones: three marks become two.
  await school.fetch(
    new Request('https://palmiers.test/api/v1/me/documents/doc-1/file', { headers: other.headers }),
  );
  lookAgain(30);
  await expect.poll(() => unopened.elements()).toHaveLength(2);

  await tab('Messages').click();
  await browser.getByRole('button', { name: /Rattrapage de français/ }).click();
  await expect.element(id('msg-text')).toBeVisible();
  const teacher = await new Visitor(school).signIn('enseignant');
  lookAgain = putAway();
  await teacher.ask('POST', '/me/conversations/conv-pal-3/messages', {
    ...{ body: 'Salle 14, finalement.', operationId: crypto.randomUUID() },
  });
  // Discards the reading made when the conversation was opened, which would otherwise count as a
  // second one below.
  asked();
  lookAgain(30);
  await expect.element(browser.getByText('Salle 14, finalement.')).toBeVisible();
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(asked().filter((path) => path === '/me/conversations/conv-pal-3')).toHaveLength(1);
});

// The second column is what must be clicked before the field is there; null where the section
// shows it directly.
test.each([
  ['messages', /Rattrapage de français/, 'msg-text'],
  ['annonces', null, 'ann-search'],
])(
  'beside the menu of a tablet no news takes the keyboard from what is written in %s',
  async (section, opened, field) => {
    await browser.viewport(1100, 800);
    const { missing } = await openHome();
    await id(`side-${section}`).click();
    if (opened) await browser.getByRole('button', { name: opened }).click();
    await id(field).fill('Merci');
    const lookAgain = putAway();
    missing();
    lookAgain(5);
    // Waiting for the count shows that the news has arrived, so the absent popup below was held
    // back and isn't merely late.
    await expect.element(browser.getByRole('button', { name: 'Notifications : 3' })).toBeVisible();
    expect(popup.query()).toBeNull();
    expect(document.activeElement).toBe(id(field).element());
    await expect.element(id(field)).toHaveValue('Merci');

    await id('side-accueil').click();
    await expect.element(popup).toBeVisible();
  },
);

test('a session that nobody has used for an hour ends, and asks its school for nothing more', async () => {
  const { asked } = await openHome();
  await expect.element(kid).toBeVisible();
  // Lets the requests of the opening home go out, so that the next line discards them too.
  await new Promise((resolve) => setTimeout(resolve, 300));
  asked();
  putAway()(61);
  await expect.element(id('password')).toBeVisible();
  // Only paths under `/me/` are excluded; the sign-in page may still send others.
  expect(asked().filter((path) => path.startsWith('/me/'))).toEqual([]);
});
