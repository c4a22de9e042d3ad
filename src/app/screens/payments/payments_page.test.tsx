/*
 * Runs the parent's payments screen in a browser against a practice school, and checks the words
 * shown, the declarations that the school holds and the requests that the device sends. Tests sign
 * in through `openPage`, whose result gives them the school, to make it refuse requests or lose
 * answers, and the device, to hand over a file or go offline. Window width picks the layout: 390
 * pixels gives the phone's, 700 and more the tablet's. Faults are set just before the tap that
 * must meet them, since signing in and the first load have to succeed.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { declarations } from '../../../../practice/records/declarations';
import { Attachment } from '../../../core/files/attachment';
import { cutWords, ENLARGED } from '../../../testing/cut_words';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { PaymentsPage } from './payments_page';

const DECLARE = 'POST /api/v1/me/payment-declarations';
const PAYMENTS = 'GET /api/v1/me/payments';
const MARIAME = 'pal-el-30';
const id = (name: string) => browser.getByTestId(name);
const text = (words: string | RegExp) => browser.getByText(words);
const button = (name: string) => browser.getByRole('button', { name, exact: true });

// Some tests widen the window, and the tests after them expect the phone's layout.
afterEach(() => browser.viewport(390, 844));

/**
 * Signs in before anything is rendered, as the page takes its `app` from the session. A test that
 * needs another window size sets it before calling this. `code` chooses the school, such as
 * 'savanes' below.
 */
async function openPage(username: string, studentId?: string, code?: string) {
  const family = await signedInApp('parent', username, code);
  await showScreen(<PaymentsPage app={family.app} studentId={studentId} />);
  return family;
}

/**
 * The reference is typed with a space on either side on purpose: the record is later expected to
 * hold 'MP2603.114' without them.
 */
async function fillDeclaration(amount: string) {
  await id('declare-amount').fill(amount);
  await id('declare-ref').fill(' MP2603.114 ');
}

test('a reminder opens its own child', async () => {
  await openPage('parent', MARIAME);
  await expect.element(id('pay-remaining')).toHaveTextContent('200 000 FCFA');
});

test.each([
  ['parent.seul', 'Avoir (crédit)'],
  ['parent.proche', /^La consultation des paiements de cet enfant n’est pas ouverte/],
  ['parent.aucun', 'Aucun enfant rattaché à votre compte.'],
])('%s reads why there is nothing to pay', async (username, words) => {
  // The words are awaited first, because a check that the button is absent would also pass on a
  // page that is still loading.
  await openPage(username);
  await expect.element(text(words)).toBeVisible();
  await expect.element(id('pay-online')).not.toBeInTheDocument();
  if (username === 'parent.proche') await expect.element(text('réf. MV-77120')).toBeVisible();
});

test('a declaration corrected after a lost answer leaves once its author knows that the first one is there', async () => {
  const { school, device } = await openPage('parent');
  const before = declarations(school.state).length;
  await id('pay-declare').click();
  await expect.element(text('20 000 FCFA déjà déclarés, en vérification.')).toBeVisible();
  device.picker.next = new Attachment('sms.jpg', new Uint8Array(1000));
  await id('attach-photo').click();
  await fillDeclaration('12 000');
  // Both faults are needed to leave the page in doubt. The school records the declaration but its
  // answer is lost, and the payments can't be read again to find it there, so the page can only
  // show an error.
  school.control.refuse(PAYMENTS, 500, 'PANNE');
  school.control.loseAnswer(DECLARE);
  await id('declare-send').click();
  await expect.element(id('declare-error')).toBeVisible();

  // The dot groups thousands here: '13.000' is recorded as 13 000. Correcting the amount also
  // takes the old error away.
  await id('declare-amount').fill('13.000');
  await expect.element(id('declare-error')).not.toBeInTheDocument();
  school.control.restore();
  await id('declare-send').click();
  // With the payments readable again, the second sending stops at a warning that the 12 000 are
  // already there. The count of one more, not two, shows that nothing was sent twice.
  await expect.element(id('declare-error')).toHaveTextContent('Déjà reçu');
  expect(declarations(school.state)).toHaveLength(before + 1);
  school.control.refuse(PAYMENTS, 500, 'PANNE');
  // Sending again after the warning is taken as a decision, and the 13 000 leave although the
  // payments can't be read.
  await id('declare-send').click();
  // Also where the account can't be read again.
  await expect.element(text(/^13\u202f000\sFCFA · Mobile Money MTN/)).toBeVisible();
  await expect.element(text(/^33\u202f000\sFCFA déclarés/)).toBeVisible();
  // The practice school lists the newest declaration first, so the first element is the one sent
  // last.
  const [last] = declarations(school.state);
  expect(last).toMatchObject({ amount: 13_000, reference: 'MP2603.114' });
});

test('a declaration of which only the answer was lost is told as sent', async () => {
  const { school } = await openPage('parent');
  await id('pay-declare').click();
  await fillDeclaration('12 000');
  // Here the payments stay readable, unlike in the test above, so the page can find its
  // declaration there and tell it as sent instead of showing an error.
  school.control.loseAnswer(DECLARE);
  await id('declare-send').click();
  await expect.element(text('Déclaration envoyée : la caisse va la vérifier.')).toBeVisible();
  await expect.element(text(/^12\u202f000\sFCFA · Mobile Money MTN/)).toBeVisible();
});

test('whoever goes back after a lost answer finds the declaration in the list', async () => {
  const { school } = await openPage('parent');
  await id('pay-declare').click();
  await fillDeclaration('12 000');
  // `once` spends the refusal on the reading that follows the lost answer. The next one, after
  // going back, succeeds and brings the declaration into the list.
  school.control.refuse(PAYMENTS, 500, 'PANNE', 'Panne.', { once: true });
  school.control.loseAnswer(DECLARE);
  await id('declare-send').click();
  await expect.element(id('declare-error')).toBeVisible();
  await button('Retour').last().click();
  await expect.element(text(/^12\u202f000\sFCFA · Mobile Money MTN/)).toBeVisible();
});

test('a payment that has begun shows also where the account can’t be read again', async () => {
  const { device } = await openPage('parent');
  await id('pay-online').click();
  await id('online-go').click();
  await expect.element(id('online-state-after')).toBeVisible();
  // The device goes offline only once the payment has begun. The row seen after going back
  // therefore can't come from a new reading: it comes from what the closed page hands over.
  device.offline = true;
  await id('online-back').click();
  await expect.element(id('online-payments')).toHaveTextContent(/60 000 FCFA · ENL-\d+.*Paiement en cours/);
});

test('a tablet shows all children: a fee leads to its receipt, or to a declaration', async () => {
  // A width of 1000 is past the page's limit of 600, which brings the layout with all children.
  await browser.viewport(1000, 900);
  const { device } = await openPage('parent');
  await expect.element(text('Détail des frais - Yao Emmanuel KOUASSI')).toBeVisible();
  await id(`pay-kid-${MARIAME}`).click();
  await browser
    .getByRole('button', { name: /^Déclarer : / })
    .first()
    .click();
  await expect.element(text('Paiement pour Mariame KOUASSI')).toBeVisible();
  await button('Retour').last().click();
  await browser
    .getByRole('button', { name: /^Voir reçu : / })
    .first()
    .click();
  // Polled, because the request leaves some time after the tap. Only the end of the last address
  // is compared, with any payment's id in it.
  await expect.poll(() => device.requests.at(-1)!.url).toMatch(/\/me\/payments\/[^/]+\/receipt$/);
});

test('a phone that is turned goes on showing the child that was chosen, in both directions', async () => {
  await openPage('parent', MARIAME);
  await expect.element(id('pay-remaining')).toHaveTextContent('200 000 FCFA');
  // Turning the phone makes it 844 wide, which swaps the phone's layout for the tablet's. The
  // choice outlives the swap because the page keeps it above both layouts. The way back is tested
  // with another child, so that a choice made in the tablet's layout has to survive too.
  await browser.viewport(844, 390);
  await expect.element(text('Détail des frais - Mariame KOUASSI')).toBeInTheDocument();
  await id('pay-kid-pal-el-1').click();
  await expect.element(text('Détail des frais - Yao Emmanuel KOUASSI')).toBeInTheDocument();
  await browser.viewport(390, 844);
  await expect.element(id('pay-remaining')).toHaveTextContent('185 000 FCFA');
});

test('what a card below the tabs shows comes into sight', async () => {
  // Wide enough for the tablet's layout but only 500 high, so the tabs can lie out of sight until
  // the page scrolls to them.
  await browser.viewport(700, 500);
  await openPage('parent');
  await button('Voir tout').click();
  await expect.element(id('tab-Historique des paiements')).toBeInViewport();
  await expect.element(id('tab-Historique des paiements')).toHaveAttribute('aria-pressed', 'true');
});

test('a school that takes nothing at a distance says why', async () => {
  await openPage('parent', undefined, 'savanes');
  await expect
    .element(text(/^Le paiement à distance reprendra .* Réglez à la caisse de l’établissement\.$/))
    .toBeVisible();
  await expect.element(id('pay-declare')).not.toBeInTheDocument();
  // Paying at a distance and paying online are judged apart: this school hides the declaration
  // button but still opens the online payment.
  await id('pay-online').click();
  await expect.element(id('online-test')).toBeVisible();
});

test('with large letters, what is owed parts before its currency', async () => {
  await browser.viewport(...ENLARGED);
  await openPage('parent');
  await expect.element(id('pay-remaining')).toHaveTextContent('185 000 FCFA');
  // The text must be whole and no word of it may be cut at this size, so the line has to break
  // between the amount and 'FCFA'.
  expect(cutWords(id('pay-remaining').element())).toEqual([]);
});
