/*
 * Runs the department reminder through its sheet, as a dean of the practice university with two
 * late departments. The first test checks that an edited message survives closing the sheet. The
 * second goes through a short message, a refusal, a slow answer, a success and a lost answer, so
 * its steps build on one another.
 */
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { RelanceSeances } from './relance_sheet';

const id = (name: string) => browser.getByTestId(name);

async function openSheet() {
  const signedIn = await signedInApp('enseignant', 'doyen', 'univ-demo');
  // Can be called again with the same app, which is what lets a test reopen the sheet and find its
  // draft.
  const show = () =>
    showScreen(
      <RelanceSeances
        app={signedIn.app}
        departments={[
          ['dep-info', 'Informatique', 3],
          ['dep-maths', 'Mathématiques', 1],
        ]}
      />,
    );
  return { ...signedIn, show, ...(await show()) };
}

test('a message in words of one’s own stays when its sheet is closed', async () => {
  const { show, unmount } = await openSheet();
  const message = id('relance-message');
  await message.fill('Merci de confirmer vos séances.');
  await unmount();
  await show();
  await expect.element(message).toHaveValue('Merci de confirmer vos séances.');
  await id('relance-brouillon-clear').click();
  await expect.element(message).not.toHaveValue('Merci de confirmer vos séances.');
});

test('a department is reminded once, of what was chosen', async () => {
  const { school } = await openSheet();
  const subject = id('relance-objet');
  await expect.element(subject).toHaveTextContent('Informatique · 3 séances passées à confirmer');
  await expect.element(subject).toHaveTextContent('Mathématiques · 1 séance passée à confirmer');

  const message = id('relance-message');
  await expect.element(message).toHaveValue(expect.stringMatching(/.{10}/));
  // Twelve characters with the blanks, but 7 once trimmed, hence below the minimum.
  await message.fill('  Bonjour   ');
  await expect.element(id('relance')).toHaveTextContent('Le message doit compter au moins 10 caractères.');
  await expect.element(id('relance-envoyer')).toBeDisabled();
  await message.fill('Merci de confirmer vos séances.');

  school.control.refuse('POST /api/v1/relance-seances', 500, 'FAILED', 'Panne', { once: true });
  await id('relance-envoyer').click();
  await expect.element(id('relance-erreur')).toHaveTextContent('Panne');
  await expect.element(message).toHaveValue('Merci de confirmer vos séances.');
  // The answer is held back until answer() is called, which gives time to see the subject locked
  // during the sending.
  const answer = school.control.silence('POST /api/v1/relance-seances', { once: true });
  await id('relance-envoyer').click();
  await expect.element(subject).toBeDisabled();
  answer();
  await expect.element(id('relance-envoyee')).toHaveTextContent(/Relance envoyée à .+ dans 24 heures/);

  await userEvent.selectOptions(subject, 'dep-maths');
  await expect.element(id('relance-envoyee')).not.toBeInTheDocument();
  // Drafts are kept by department, so the words written for the first don't follow to the second.
  await expect.element(message).not.toHaveValue('Merci de confirmer vos séances.');
  // Coming back mounts a new form: the confirmation is gone, and the reloaded recipients tell that
  // the person was reminded.
  await userEvent.selectOptions(subject, 'dep-info');
  await expect.element(id('relance-deja')).toBeVisible();
  await expect.element(message).not.toBeInTheDocument();

  await userEvent.selectOptions(subject, 'dep-maths');
  school.control.loseAnswer('POST /api/v1/relance-seances');
  await id('relance-envoyer').click();
  // With its answer lost, the reminder is recognised from the reloaded recipients: the notice says
  // so and no error shows.
  await expect.element(id('relance-deja')).toBeVisible();
  await expect.element(id('relance-erreur')).not.toBeInTheDocument();
});
