/*
 * Runs the teacher's message pages in a browser against a practice school whose answers can be
 * lost, refused or held back. The tests cover sending a message after a lost answer, choosing
 * recipients when answers arrive out of order, searching again after a failure, and finding pupils
 * without teaching a class. The school's controls are set just before the step they are meant to
 * disturb, because earlier requests would otherwise meet them.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Visitor } from '../../../../../practice/visitor';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { TeacherMessagesPage } from './messages_page';
import { TeacherNewMessagePage } from './new_message_page';

const id = (name: string) => browser.getByTestId(name);
/**
 * The checkboxes of two guardians of different pupils: AWA belongs to el-1, BINTOU to el-52.
 */
const AWA = 'to-pal-parent';
const BINTOU = 'to-pal-parent.seul';

test('a message whose answer was lost reaches the family of the pupil, once, and no other', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  await showScreen(<TeacherMessagesPage app={app} />);
  await id('teacher-new-message').click();
  await id('student-search').fill('yao emm');
  await browser.getByRole('button', { name: 'Rechercher' }).click();
  await id('student-pal-el-1').click();
  await expect.element(id(AWA)).toBeChecked();
  // Four characters, two of them blanks: the button has to stay disabled although the body is
  // filled in.
  await id('t-msg-topic').fill('  Lu');
  await id('t-msg-body').fill('Yao a bien lu ce matin.');
  await expect.element(id('t-msg-send')).toBeDisabled();
  await id('t-msg-topic').fill('Lecture');
  school.control.loseAnswer('POST /api/v1/me/conversations');
  // The list of conversations fails once as well, so the first press ends in the alert. It is set
  // here because the page had to load that list at the start.
  school.control.refuse('GET /api/v1/me/conversations', 500, 'PANNE', 'Panne.', { once: true });
  await id('t-msg-send').click();
  await expect.element(browser.getByRole('alert')).toHaveTextContent('Envoi impossible');
  await id('t-msg-send').click();
  const begun = browser.getByRole('button', { name: /^Lecture/ });
  // The title and the line below it are separate elements, so their texts meet without a space.
  await expect.element(begun).toHaveTextContent(/^LectureAwa Kouassi · Yao/);

  // Signs in as the given user and counts the conversations on this topic in that user's own list,
  // so the result doesn't rest on what the sender's page shows.
  const received = async (username: string) => {
    const reader = await new Visitor(school).signIn(username);
    const { body } = await reader.ask<{ topic: string }[]>('GET', '/me/conversations');
    return body.filter(({ topic }) => topic === 'Lecture').length;
  };
  // One, after two presses: zero would mean a lost message, two a duplicate.
  expect(await received('parent')).toBe(1);
  expect(await received('parent.seul')).toBe(0);
});

test('the recipients are guardians of the pupil shown, however late those of another come', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  await showScreen(<TeacherNewMessagePage app={app} />);
  // Holds back only the first request for contacts, that of el-1; the one for el-52 is answered
  // normally. Calling `late` lets the first go.
  const late = school.control.silence('GET /api/v1/me/messaging/contacts', { once: true });
  await id('student-pal-el-1').click();
  await browser.getByRole('button', { name: 'Changer' }).click();
  await id('student-pal-el-52').click();
  await expect.element(id(BINTOU)).toBeChecked();
  late();
  // Unchecks the only recipient. With topic and body filled in, the button can then only be
  // enabled if the late answer has slipped in a guardian of the other pupil.
  await id(BINTOU).click();
  await id('t-msg-topic').fill('Absence');
  await id('t-msg-body').fill('Bonjour.');
  await expect.element(id('t-msg-send')).toBeDisabled();
  await expect.element(id(AWA)).not.toBeInTheDocument();
});

test('a search that failed begins anew with the next one, and says nothing of pupils before', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  // Without `once` the refusal lasts until `restore`, however often the page asks.
  school.control.refuse('/api/v1/me/teaching', 500, 'PANNE', 'Panne.');
  await showScreen(<TeacherNewMessagePage app={app} />);
  await expect.element(browser.getByRole('alert')).toHaveTextContent('Panne.');
  // A failed read mustn't look like a search that found nobody.
  await expect.element(browser.getByText(/^Aucun/)).not.toBeInTheDocument();
  school.control.restore();
  await browser.getByRole('button', { name: 'Rechercher' }).click();
  await expect.element(id('student-pal-el-1')).toBeVisible();
  await expect.element(browser.getByRole('alert')).not.toBeInTheDocument();
});

test('a head of establishment who teaches no class finds the pupils of the school', async () => {
  // Signs in with another account than the tests above; a pupil has to appear without any search
  // being typed.
  const { app } = await signedInApp('enseignant', 'direction');
  await showScreen(<TeacherNewMessagePage app={app} />);
  await expect.element(id('student-pal-el-1')).toBeVisible();
});
