/*
 * Checks in a browser, against a practice school whose state and answers the tests can change, how
 * decisions are sent, told and reflected in the list. Both tests open a list of four, then the
 * first justification that offers a decision. One goes through a complement and a refusal, the
 * other through a decision that somebody else makes between two attempts.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { justifications } from '../../../../../practice/records/justifications';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { JustificatifsPage } from './justificatifs_page';

const id = (name: string) => browser.getByTestId(name);
const summary = id('jus-summary');
const DECIDE = 'POST /api/v1/academy/attendance-justifications/*';

async function openList() {
  const { app, school } = await signedInApp('enseignant', 'direction');
  const { stack } = await showScreen(<JustificatifsPage app={app} direction={app.direction!} />);
  await expect.element(summary).toHaveTextContent('4 à examiner');
  return { school, stack };
}

/** Opens the first one that this head may decide on, and gives its reference. */
async function openDecidable(): Promise<string> {
  // Takes the rows and leaves out the summary, whose identifier has the same prefix.
  for (const row of browser.getByTestId(/^jus-(?!summary)/).all()) {
    const key = row.element().getAttribute('data-testid')!;
    await row.click();
    await expect.element(browser.getByText('Pièce jointe', { exact: true })).toBeInTheDocument();
    // The field exists only in the decision form, so finding it means that this one can be
    // decided.
    if (id('jus-reason').query()) return key.replace('jus-', '');
    history.back();
    // Waits for the sheet to go, or its text could pass for that of the next one.
    await expect.element(browser.getByText('Pièce jointe', { exact: true })).not.toBeInTheDocument();
  }
  throw new Error('Nothing to decide.');
}

test('a complement owes a reason, and is told as asked for once the school shows it', async () => {
  const { school } = await openList();
  const incomplete = browser.getByText(/complément demandé/);
  const before = incomplete.elements().length;
  await openDecidable();
  // Six characters as typed but three once trimmed, which is what counts.
  await id('jus-reason').fill(' non  ');
  await id('jus-complement').click();
  await expect.element(id('jus-error')).toHaveTextContent('au moins 5 caractères');
  await id('jus-reason').fill('Il manque la date');
  await expect.element(id('jus-error')).not.toBeInTheDocument();
  // The decision reaches the school but its answer doesn't come back, so the message must come
  // from reading the list again.
  school.control.loseAnswer(DECIDE);
  await id('jus-complement').click();
  await expect.element(browser.getByText('Complément demandé à l’étudiant.')).toBeVisible();
  await expect.poll(() => incomplete.elements().length).toBe(before + 1);

  await openDecidable();
  await id('jus-reason').fill('Pièce illisible');
  // What the list then shows is what was done, not what was read.
  school.control.refuse('GET /api/v1/academy/attendance-justifications*', 500, 'PANNE', 'Panne.');
  await id('jus-refuser').click();
  await expect.element(browser.getByText('Justificatif refusé.')).toBeVisible();
  // Four less the refused one: the complement took nothing off, as it waits on.
  await expect.element(summary).toHaveTextContent('3 à examiner');
});

test('what another head has decided meanwhile isn’t told as one’s own decision', async () => {
  const { school, stack } = await openList();
  const ref = await openDecidable();
  await id('jus-reason').fill('Vu avec la mère');
  // Refused only once, so that the second press reaches the school.
  school.control.refuse(DECIDE, 503, 'PANNE', 'Panne.', { once: true });
  await id('jus-valider').click();
  await expect.element(id('jus-error')).toHaveTextContent('Panne.');
  // Plays the other head by writing straight into the school's state.
  justifications(school.state).find((one) => one.ref === ref)!.status = 'REFUSE';
  await id('jus-valider').click();
  await expect.element(id('jus-error')).toHaveTextContent('Ce justificatif est déjà traité.');
  // A failed sending must not cost the head the typed reason.
  await expect.element(id('jus-reason')).toHaveValue('Vu avec la mère');
  await stack.back();
  await expect.element(summary).toHaveTextContent('3 à examiner');
  await expect.element(browser.getByText('Justificatif validé.')).not.toBeInTheDocument();
});
