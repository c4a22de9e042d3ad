import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { JustificatifsPage } from './justificatifs_page';

const id = (name: string) => browser.getByTestId(name);

test('a refusal owes a reason; one whose answer was lost is told as done', async () => {
  const { app, school } = await signedInApp('enseignant', 'direction');
  await showScreen(<JustificatifsPage app={app} direction={app.direction!} />);
  const summary = id('jus-summary');
  await expect.element(summary).toHaveTextContent('4 à examiner');
  const decidable = async () => {
    for (const row of browser.getByTestId(/^jus-(?!summary)/).all()) {
      await row.click();
      await expect.element(browser.getByText('Pièce jointe', { exact: true })).toBeInTheDocument();
      if (id('jus-reason').query()) return;
      history.back();
      await expect.element(browser.getByText('Pièce jointe', { exact: true })).not.toBeInTheDocument();
    }
  };
  await decidable();
  await id('jus-reason').fill(' non  ');
  await id('jus-refuser').click();
  await expect.element(id('jus-error')).toHaveTextContent('au moins 5 caractères');
  await id('jus-reason').fill('Pièce illisible');
  school.control.loseAnswer('POST /api/v1/academy/attendance-justifications/*');
  await id('jus-refuser').click();
  await expect.element(browser.getByText('Justificatif refusé.')).toBeVisible();
  await expect.element(summary).toHaveTextContent('3 à examiner');

  const incomplete = browser.getByText(/complément demandé/);
  const before = incomplete.elements().length;
  await decidable();
  await id('jus-reason').fill('Il manque la date');
  // What the list then shows is what was done, not what was read.
  school.control.refuse('GET /api/v1/academy/attendance-justifications*', 500, 'PANNE', 'Panne.');
  await id('jus-complement').click();
  await expect.poll(() => incomplete.elements().length).toBe(before + 1);
  await expect.element(summary).toHaveTextContent('3 à examiner');
});
