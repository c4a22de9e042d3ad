/*
 * Checks the card of first steps against a practice school, signed in as a parent who starts with
 * two steps of five done. The helper mounts the card and returns what is needed to unmount it and
 * show it again with the same app, which is how the tests tell what outlives the component from
 * its own state.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { firstSteps } from '../../../core/server/endpoints/first_steps';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { FirstStepsCard } from './first_steps_card';

const id = (name: string) => browser.getByTestId(name);
const card = id('premiers-pas');
const line = id('premiers-pas-ligne');

async function open(...shortcuts: string[]) {
  const parent = await signedInApp('parent', 'parent');
  // Each shortcut only notes its name here, so a test sees which step was started without going
  // anywhere.
  const started: string[] = [];
  const show = () => {
    const actions = shortcuts.map((step) => [step, () => void started.push(step)]);
    return showScreen(<FirstStepsCard app={parent.app} shortcuts={Object.fromEntries(actions)} />);
  };
  const screen = await show();
  await expect.element(card).toBeVisible();
  return { ...parent, ...screen, show, started };
}

// The notes entry ends with its explanation, while the payments entry ends right after its title:
// only the next step is explained.
test('explains the next step alone; starting it marks it done, folds the list and goes there', async () => {
  const { started, unmount, show } = await open('notes');
  await expect.element(line).toHaveTextContent('2/5');
  await line.click();
  await expect.element(id('premiers-pas-notes')).toHaveTextContent(/Consulter les notes.*valide\.$/);
  await expect.element(id('premiers-pas-paiements')).toHaveTextContent(/Vérifier les paiements$/);

  await id('premiers-pas-notes').click();
  expect(started).toEqual(['notes']);
  await expect.element(line).toHaveTextContent('3/5');
  await expect.element(id('premiers-pas-notes')).not.toBeInTheDocument();

  // Mounted anew, the card has lost its own state; 3/5 must come from what was kept outside it.
  await unmount();
  await show();
  await expect.element(line).toHaveTextContent('3/5');
});

// Without shortcuts no step has an action, so touching one opens the notice about a computer and
// the count stays at 2/5.
test('a step that this home can’t open is for a computer, and stays to be done', async () => {
  await open();
  await line.click();
  await id('premiers-pas-fiche').click();
  await expect.element(id('on-computer')).toHaveTextContent('« Compléter la fiche de famille » se fait');
  await id('on-computer-ok').click();
  await expect.element(line).toHaveTextContent('2/5');
});

test('the list is folded until it is opened; the school remembers that, and a closed card', async () => {
  const folded = await open();
  await expect.element(line).toHaveAttribute('aria-expanded', 'false');
  await line.click();
  await expect.element(line).toHaveAttribute('aria-expanded', 'true');
  await folded.unmount();
  const unfolded = await folded.show();
  await expect.element(line).toHaveAttribute('aria-expanded', 'true');

  await id('premiers-pas-fermer').click();
  await expect.element(card).not.toBeInTheDocument();
  await unfolded.unmount();
  await folded.show();
  // Asked after the card, and so answered after it.
  expect(await firstSteps(folded.app.api!)).toMatchObject({ visible: false });
  // Leaves a frame for the answer to be rendered; checked at once, the card could be missing
  // merely because it hadn't been drawn yet.
  await new Promise(requestAnimationFrame);
  await expect.element(card).not.toBeInTheDocument();
});

// The first mount leaves behind what the second one shows. The school's answer is held back
// meanwhile, so 2/5 can't come from it, and is let go only at the end.
test('where the card stood last, it stands before the school has answered', async () => {
  const { school, unmount, show } = await open();
  await unmount();
  const answer = school.control.silence('GET /api/v1/premiers-pas');
  await show();
  await expect.element(line).toHaveTextContent('2/5');
  answer();
});
