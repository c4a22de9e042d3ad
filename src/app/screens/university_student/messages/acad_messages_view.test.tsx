/*
 * Drives the messages view in a browser against a signed-in practice student whose school can be
 * told to lose or refuse answers. The tests follow a message from the form to the list, a refusal
 * until the text is changed, and a view whose messaging options can't be read. They share the two
 * locators and the helpers that open the view and fill in the form.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { conversations } from '../../../../core/server/endpoints/conversations';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadMessagesView } from './acad_messages_view';

const send = browser.getByTestId('acad-msg-send');
const newMessage = browser.getByTestId('new-message');

/**
 * Each call of onChanged adds one entry to changes, so a test can check how often the home was
 * told to count again.
 */
async function open() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const changes: string[] = [];
  const screen = await showScreen(
    <AcadMessagesView app={student.app} onChanged={() => changes.push('recounted')} />,
  );
  return { ...student, ...screen, changes };
}

async function write(topic: string) {
  await browser.getByTestId('acad-msg-topic').fill(topic);
  await browser.getByTestId('acad-msg-body').fill('Bonjour Madame.');
}

test('a lecturer is chosen, then written to; a message whose answer was lost is found', async () => {
  const { app, school, changes } = await open();
  await newMessage.click();
  await write('Séance de jeudi');
  // Nobody has been chosen yet: the first open channel stands in, and it can be reached without a
  // further choice.
  await expect.element(send).toBeEnabled();
  await browser.getByRole('radio', { name: /^Un de mes enseignants/ }).click();
  // This channel has several lecturers, so the addressee stays empty until one of them is picked.
  await expect.element(send).toBeDisabled();
  await browser.getByRole('radio', { name: /Droit constitutionnel/ }).click();

  school.control.loseAnswer('POST /api/v1/me/academy/conversations');
  await send.click();
  await expect.element(browser.getByText('Message envoyé.')).toBeVisible();
  await expect.element(browser.getByRole('button', { name: /Séance de jeudi/ })).toBeVisible();
  expect(changes).toEqual(['recounted']);
  const topics = (await conversations(app.api!)).map(({ topic }) => topic);
  // The form has to find the conversation that was already begun; posting it again would leave two
  // with this topic.
  expect(topics.filter((topic) => topic === 'Séance de jeudi')).toHaveLength(1);
});

test('all that the university has against a message is told, until it is changed', async () => {
  await open();
  await newMessage.click();
  await write('Demande de bourse');
  await send.click();
  const refusal = browser.getByTestId('acad-msg-error');
  const told = 'Joignez l’avis de la commission des bourses. Sans cette pièce,';
  await expect.element(refusal).toHaveTextContent(told);
  await write('Demande de rendez-vous');
  await expect.element(refusal).not.toBeInTheDocument();
});

test('conversations show where the university doesn’t say who may be written to', async () => {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  // Only the messaging options fail here, so the list must still load, without a way to write.
  student.school.control.refuse('/api/v1/me/academy/messaging', 500, 'PANNE');
  await showScreen(<AcadMessagesView app={student.app} onChanged={() => {}} />);
  await expect.element(browser.getByRole('heading', { name: 'Messages' })).toBeVisible();
  await expect.element(newMessage).not.toBeInTheDocument();
});
