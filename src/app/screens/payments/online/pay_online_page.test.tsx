/*
 * Drives the payment page in a browser against a practice school and device, whose lost answers,
 * refusals, missing network and blocked links are switched on by the tests. Most of it guards one
 * rule: a sum is not begun twice by mistake, whether the answer was lost, the page was reopened or
 * somebody else has paid. `showPage` renders the page with a bill, and `left` and `told` then
 * steer what a later read of that bill gives and when. `openPage` signs a parent in first, and its
 * `reopen` shows a fresh page for the same family.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { onlinePayments } from '../../../../../practice/records/online_payments';
import {
  myPayments,
  refreshOnlinePayment,
  startOnlinePayment,
} from '../../../../core/server/endpoints/payments';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { PageLoad } from '../../../exchange/page_load';
import { PayOnlinePage, type PayOnlineProps } from './pay_online_page';

const START = 'POST /api/v1/me/online-payments';
const YAO = 'pal-el-1';
const id = (name: string) => browser.getByTestId(name);
const failure = id('online-error');
const state = id('online-state-after');

/** What is left to pay by now, once the school has `told` it. */
let left = 0;
/**
 * A test that puts a pending promise here holds back the bill, while the answers about the payment
 * still arrive.
 */
let told: Promise<unknown> = Promise.resolve();

// A promise left pending would block the bill in the next test, and the spy on `visibilityState`
// would outlive its own. `left` needs no reset, since `showPage` sets it.
afterEach(() => {
  told = Promise.resolve();
  vi.restoreAllMocks();
});

async function openPage() {
  const family = await signedInApp('parent', 'parent');
  // Reassigned by `reopen`, so that a second reopening unmounts the page shown last and not the
  // first one.
  let { unmount } = await showPage(family);
  return {
    ...family,
    reopen: async (remaining?: number) => {
      await unmount();
      ({ unmount } = await showPage(family, remaining));
    },
    // Records whose `next` is empty are not counted.
    begun: () => onlinePayments(family.school.state).filter(({ next }) => next.length > 0),
  };
}

function showPage(
  { app }: Awaited<ReturnType<typeof signedInApp>>,
  remaining = 160_000,
  given: Partial<PayOnlineProps> = {},
) {
  const api = app.api!;
  // Makes a new read of the bill agree with the props until a test changes `left`.
  left = remaining;
  // Its one line fell due the day before `today`, so the page opens on what is due and asks for 60
  // 000 without any further choice.
  const bill = {
    minimum: 1000,
    remaining,
    lines: [{ id: 'a', label: 'Scolarité', dueDate: '2026-01-01', remaining: 60_000 }],
    today: '2026-01-02',
    declared: 0,
  };
  return showScreen(
    <PayOnlinePage
      app={app}
      title="Paiement pour Yao"
      currency="XOF"
      providerLabel={null}
      testMode={false}
      {...bill}
      studentId={YAO}
      onStart={(request) => startOnlinePayment(api, { ...request, studentId: YAO })}
      onRefresh={(payment) => refreshOnlinePayment(api, payment)}
      readBill={async () => {
        // `left` is read after this wait, so the answer holds its value at the time of release.
        await told;
        return { ...bill, remaining: left };
      }}
      {...given}
    />,
  );
}

/** The person looks at the provider's page, then comes back. */
async function comeBack() {
  // The browser's tab can't really be hidden from here, so the getter is replaced and the event
  // sent by hand. The timer between the two events lets the page handle the first before it
  // becomes visible again.
  const hidden = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  await new Promise((resolve) => setTimeout(resolve));
  hidden.mockReturnValue('visible');
  document.dispatchEvent(new Event('visibilitychange'));
}

test('nobody pays twice: after a lost answer the first choice counts, and the page shows its amount', async () => {
  const { school, device, begun } = await openPage();
  // The school begins the payment but its answer doesn't arrive, so the page can't tell this from
  // a failure.
  school.control.loseAnswer(START);
  await id('online-go').click();
  await expect.element(failure).toHaveTextContent('Paiement impossible');
  await id('online-amount-choice').click();
  await id('online-amount').fill('5 000');
  await id('online-go').click();
  // The 60 000 comes from the school's answer, not from the form, where 5 000 stands by now. Both
  // presses carried the same operation id, which the page keeps once it is set.
  await expect.element(state).toHaveTextContent(/^Paiement en coursPaiement ENL-\d+ de 60 000 FCFA ouvert\./);
  expect(begun()).toHaveLength(1);
  expect(device.links.opened).toEqual([`https://paiement.example/${begun()[0]!.id}`]);
});

test.each([
  ['the same sum is begun once', '', /de 60\s000 FCFA ouvert/, 1],
  ['another sum is another payment', '5 000', /de 5\s000 FCFA ouvert/, 2],
])('after a lost answer, from a page opened later, %s', async (_, amount, opened, many) => {
  const { school, begun, reopen } = await openPage();
  school.control.loseAnswer(START);
  await id('online-go').click();
  await expect.element(failure).toHaveTextContent('Paiement impossible');
  // The new page has no operation id in memory and shows the form, since no answer told it of a
  // payment. The id it uses now depends on the choice: the same 60 000 is recognised, while 5 000
  // counts as a new payment.
  await reopen();
  if (amount) {
    await id('online-amount-choice').click();
    await id('online-amount').fill(amount);
  }
  await id('online-go').click();
  await expect.element(state).toHaveTextContent(opened);
  expect(begun()).toHaveLength(many);
});

test('who tries the same sum again on a page opened later, and then another one, pays once', async () => {
  const { school, begun, reopen } = await openPage();
  const goInVain = async () => {
    school.control.loseAnswer(START);
    await id('online-go').click();
    await expect.element(failure).toHaveTextContent('Paiement impossible');
  };
  await goInVain();
  await reopen();
  // This press takes up the operation of the first page and fixes it for this one too. The 5 000
  // chosen next therefore still leads to the payment of 60 000.
  await goInVain();
  await id('online-amount-choice').click();
  await id('online-amount').fill('5 000');
  await id('online-go').click();
  await expect.element(state).toHaveTextContent(/de 60\s000 FCFA ouvert/);
  expect(begun()).toHaveLength(1);
});

test('back from the browser the state shows by itself, and no failed check says that paying was impossible', async () => {
  const { device } = await openPage();
  // Coming back before anything has begun checks nothing, and the form must still work.
  await comeBack();
  await id('online-go').click();
  await expect.element(state).toHaveTextContent('ouvert');

  device.offline = true;
  await comeBack();
  await expect.element(failure).toHaveTextContent('Vérification impossible');
  // A failed check leaves the last known state in place; only the notice above it changes.
  await expect.element(state).toHaveTextContent('ouvert');
  device.offline = false;
  await comeBack();
  await expect.element(state).toHaveTextContent('En cours (');
  await expect.element(failure).not.toBeInTheDocument();
  // The first answered check told of a payment in progress. This second one tells that it is being
  // verified, which counts as over, so the button for checking goes away.
  await comeBack();
  await expect.element(state).toHaveTextContent('État du paiementEn cours de vérification (60 000 FCFA');
  await expect.element(id('online-check')).not.toBeInTheDocument();
});

test('a provider’s page that the browser refuses to open opens at the next touch', async () => {
  const { device, begun } = await openPage();
  device.links.working = false;
  await id('online-go').click();
  await expect.element(failure).toHaveTextContent(/^La page de paiement n’a pas pu s’ouvrir\./);
  // The payment itself began at the first press. The next touch opens that one again, hence one
  // opened link and one record.
  device.links.working = true;
  await id('online-reopen').click();
  await expect.element(failure).not.toBeInTheDocument();
  expect(device.links.opened).toHaveLength(1);
  expect(begun()).toHaveLength(1);
});

test('a payment that was left before its end is found again, until the school tells what became of it', async () => {
  const { device, begun, reopen } = await openPage();
  await id('online-go').click();
  await expect.element(state).toHaveTextContent('ouvert');
  const [first] = begun();

  // The new page finds the payment on the device and checks it by itself, which is why its number
  // already comes with a state.
  await reopen();
  await expect.element(state).toHaveTextContent(`En cours (60 000 FCFA, ${first!.number}).`);
  await id('online-reopen').click();
  await expect.poll(() => device.links.opened).toHaveLength(2);
  // Two openings but one distinct address: it is the same payment that is opened again.
  expect(new Set(device.links.opened).size).toBe(1);
  await id('online-another').click();
  await id('online-amount-choice').click();
  await id('online-amount').fill('5 000');
  await id('online-go').click();
  await expect.element(state).toHaveTextContent('5 000 FCFA ouvert');
  expect(begun()).toHaveLength(2);

  // Makes the next check of either payment tell that it is over.
  for (const payment of begun()) payment.next = ['VERIFYING'];
  await id('online-check').click();
  await expect.element(state).toHaveTextContent('En cours de vérification (5 000 FCFA');
  // The 5 000 was dropped once it was over, so the earlier 60 000 is the one found now. Its check
  // on opening drops it as well, and the next page starts with the form.
  await reopen();
  await expect.element(state).toHaveTextContent('En cours de vérification (60 000 FCFA');
  await reopen();
  await expect.element(id('online-go')).toBeVisible();
});

test('one that is more than what is left, since somebody else has paid, is named and checked, and no longer opened', async () => {
  const { device, reopen } = await openPage();
  await id('online-go').click();
  await expect.element(id('online-reopen')).toBeVisible();
  // One less than the payment's 60 000 is enough to take away the way back to the provider.
  await reopen(59_999);
  await expect.element(state).toHaveTextContent(/^Paiement en coursEn cours \(60.000 FCFA/);
  await expect.element(id('online-reopen')).not.toBeInTheDocument();
  device.offline = true;
  await reopen(59_999);
  await expect.element(failure).toHaveTextContent('Vérification impossible');
  // Without a network there is no state yet, and the sentence ends at “ouvert.” because the
  // request to finish the payment is left out too.
  await expect.element(state).toHaveTextContent(/60.000 FCFA ouvert\.$/);
  await expect.element(id('online-check')).toBeVisible();
  // Exactly what is left may still be paid: 60 000 against 60 000.
  await reopen(60_000);
  await expect.element(id('online-reopen')).toBeVisible();
});

test('a page that stayed open while somebody else has paid no longer opens what is more than is left', async () => {
  await openPage();
  await id('online-go').click();
  await expect.element(id('online-reopen')).toBeVisible();
  left = 5000;
  // The check on coming back also reads the bill again, and so the open page learns of the 5 000.
  await comeBack();
  await expect.element(state).toHaveTextContent(/^Paiement en coursEn cours \(60.000 FCFA/);
  await expect.element(id('online-reopen')).not.toBeInTheDocument();
  await expect.element(id('online-check')).toBeVisible();
});

test('what became of a payment shows at once; only the way back to the provider waits for what is left to pay', async () => {
  await openPage();
  await id('online-go').click();
  await expect.element(id('online-reopen')).toBeEnabled();
  // Replaced as soon as the promise below is built; TypeScript wants a value before that.
  let tell = () => {};
  told = new Promise<void>((resolve) => {
    tell = resolve;
  });
  await id('online-check').click();
  await expect.element(state).toHaveTextContent('En cours (');
  await expect.element(id('online-check')).toBeEnabled();
  await expect.element(id('online-reopen')).toBeDisabled();
  tell();
  await expect.element(id('online-reopen')).toBeEnabled();
});

test('after a refusal the form tells what is left to pay by now, and keeps the sum that was typed', async () => {
  const { school } = await openPage();
  await id('online-amount-choice').click();
  await id('online-amount').fill('100 000');
  // Changed after the amount was typed: 100 000 was within the 160 000 left when the page opened.
  left = 5000;
  school.control.refuse(START, 400, 'AMOUNT_INVALID', 'Ce montant n’est pas accepté.', { once: true });
  await id('online-go').click();
  await expect.element(browser.getByText(/^Entre 1.000 FCFA et 5.000 FCFA/)).toBeVisible();
  await expect.element(failure).toHaveTextContent('Ce montant n’est pas accepté.');
  await expect.element(id('online-amount')).toHaveValue('100 000');
  // The refusal made the page read the bill again. The typed 100 000 stays but is now above 5 000,
  // so there is nothing to ask for.
  await expect.element(id('online-go')).toBeDisabled();
});

test('an older copy of the account takes back nothing of what is declared', async () => {
  const family = await signedInApp('parent', 'parent');
  // Leaves a copy of the account on the device before the network goes.
  await new PageLoad().read(family.app.api, myPayments);
  family.device.offline = true;
  const readBill: PayOnlineProps['readBill'] = async (api) => {
    // Has to fail without a network. Were it answered from the copy, the bill below with nothing
    // declared would replace the 50 000 that was given.
    await myPayments(api);
    return { minimum: 0, remaining: 0, lines: [], today: '2026-01-02', declared: 0 };
  };
  await showPage(family, 160_000, { declared: 50_000, readBill });
  // The notice is there from the start, so the wait gives a wrong later read the time to remove
  // it.
  await new Promise((resolve) => setTimeout(resolve, 800));
  await expect.element(id('pay-declared')).toHaveTextContent(/déjà déclarés, en vérification/);
});
