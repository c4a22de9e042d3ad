/*
 * Drives the question and the presentation in a real browser and checks what they report to their
 * parent. Both screens are given spies for callbacks, and nothing reacts to those calls, so a
 * screen stays mounted after it has reported and the same test can go on touching it. The locators
 * shared at the top are resolved when used, after a test has rendered its screen.
 */
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { type PresentationProps, PresentationScreen } from './presentation_screen';
import { QuestionScreen } from './question_screen';

/**
 * The fixed box fills the viewport, which gives the screen a definite height and width to lay out
 * in.
 */
const show = (screen: ReactNode) => render(<div style={{ position: 'fixed', inset: 0 }}>{screen}</div>);

/**
 * What a test gives is spread after the defaults and so wins over them, while the two spies come
 * last and can't be replaced. The caller gets them back to read the calls.
 */
async function present(given: Partial<PresentationProps> = {}) {
  const [onRole, onDone] = [vi.fn(), vi.fn()];
  const first = { academy: false, hosting: 'unknown', role: null, school: null } as const;
  await show(<PresentationScreen {...first} {...given} onRole={onRole} onDone={onDone} />);
  return { onRole, onDone };
}

const next = page.getByTestId('welcome-next');
const skip = page.getByTestId('welcome-skip');
const dots = page.getByTestId('welcome-dots');

/**
 * Moves the scroller as a finger would, without touching the button: with pages 400px wide, index
 * 2 scrolls to 800. The pages must be on screen already, since the element is read at once.
 */
function swipeTo(index: number) {
  const view = page.getByTestId('welcome-pages').element();
  view.scrollTo({ left: index * view.clientWidth });
}

test('the question gives the edition of the card, or nothing when it is passed over', async () => {
  const [onChoice, onSkip] = [vi.fn(), vi.fn()];
  await show(<QuestionScreen onChoice={onChoice} onSkip={onSkip} />);
  await expect
    .element(page.getByRole('heading', { name: 'Vous êtes dans une école ou une université\u00a0?' }))
    .toBeVisible();
  // Skipping comes first to show that it reports no choice. The screen is still there afterwards,
  // so both editions can then be touched in turn.
  await skip.click();
  expect(onChoice).not.toHaveBeenCalled();
  await page.getByRole('button', { name: 'École. Maternelle, primaire, collège, lycée' }).click();
  await page.getByRole('button', { name: 'Université. Licence, master, doctorat' }).click();
  expect(onChoice.mock.calls).toEqual([['SCOLAIRE'], ['ACADEMY']]);
  expect(onSkip).toHaveBeenCalledOnce();
});

test('the button and the finger turn the pages, and only the last one ends the presentation', async () => {
  const { onDone } = await present();
  await next.click();
  await expect.element(dots).toHaveAccessibleName('Page 2 sur 3');
  swipeTo(2);
  await expect.element(next).toHaveTextContent('Commencer');
  // Going back from the last page shows that the label follows the page in view, not the number of
  // touches. Each wait for the label also lets the scroll settle before the next step.
  swipeTo(1);
  await expect.element(next).toHaveTextContent('Suivant');
  await next.click();
  await expect.element(next).toHaveTextContent('Commencer');
  expect(onDone).not.toHaveBeenCalled();
  await next.click();
  expect(onDone).toHaveBeenCalledOnce();
  // The skip button ends the presentation through the same callback, hence a second call.
  await skip.click();
  expect(onDone).toHaveBeenCalledTimes(2);
});

test('a role changes what is promised, and is reported at each touch, never before', async () => {
  const { onRole } = await present({ role: 'enseignant' });
  const tiles = page.getByTestId('welcome-tiles');
  await expect.element(page.getByTestId('welcome-role-enseignant')).toHaveAttribute('aria-pressed', 'true');
  await expect.element(tiles).toHaveTextContent('Appel sans réseau');
  expect(onRole).not.toHaveBeenCalled();

  const parent = page.getByRole('button', { name: 'Parent' });
  await parent.click();
  await expect.element(tiles).toHaveTextContent('Cantine & transport');
  await expect.element(page.getByTestId('welcome-p1-text')).toHaveTextContent(/^Présences, notes, devoirs/);
  // Touching the chosen role again must report it again rather than clear it, so the same value is
  // expected twice.
  await parent.click();
  expect(onRole.mock.calls).toEqual([['parent'], ['parent']]);
});

test('a university speaks of students, has no parents, and says where its data is', async () => {
  // The role given here has no button in this edition; the student's is expected to be pressed in
  // its place.
  await present({ academy: true, role: 'parent', hosting: 'local', school: ' Université du Littoral ' });
  await expect.element(page.getByRole('button', { name: 'Étudiant', pressed: true })).toBeVisible();
  await expect.element(page.getByTestId('welcome-role-parent')).not.toBeInTheDocument();
  await next.click();
  await expect.element(page.getByTestId('welcome-school')).toHaveTextContent(/^Université du Littoral$/);
  await next.click();
  await expect.element(page.getByText('Conservées par votre université')).toBeVisible();
});
