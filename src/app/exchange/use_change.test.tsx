/*
 * Drives `useChange` through rendered pages, against a small in-memory library whose answers and
 * reads can be made to fail. `Loans` reads the count and hands it with `reload` to `Books`, whose
 * button gives one book back; `Home` opens `Loans` above itself and shows the count from a read of
 * its own. The tests compare what is on the page with what the library recorded: its reads, the
 * identifiers it received and the calls of `arrived`.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { ApiException } from '../../core/server/api_exception';
import { signedInApp } from '../../testing/practice_app';
import { showScreen } from '../../testing/show_screen';
import { MBtn } from '../kit/buttons';
import { useSnack } from '../navigation/messenger_host';
import { useNavigator } from '../navigation/navigator';
import type { AppState } from '../state/app_state';
import { Online } from './load_frame';
import { useChange } from './use_change';
import type { Reload } from './use_page_load';

/** What the school holds, and how it behaves. */
class Library {
  lent = 2;
  reads = 0;
  identifiers: string[] = [];
  /** Settles what is sent; by default at once. */
  answer: () => Promise<void> = async () => {};
  unreadable = false;
  /** What was typed has gone, as often. */
  arrived = 0;

  read = async () => {
    this.reads += 1;
    if (this.unreadable) throw new ApiException(500, 'PANNE', 'Lecture impossible.');
    return this.lent;
  };

  /**
   * The count goes down before `answer` settles, so even a try that ends in a failure has changed
   * what the next read gives.
   */
  giveBack = async ({ operationId }: { operationId: string }) => {
    this.identifiers.push(operationId);
    this.lent -= 1;
    await this.answer();
  };
}

interface LoansProps {
  app: AppState;
  library: Library;
}

function Loans({ app, library }: LoansProps) {
  return (
    <Online app={app} title="Prêts" load={library.read}>
      {(lent, reload) => <Books library={library} lent={lent} reload={reload} />}
    </Online>
  );
}

function Books({ library, lent, reload }: { library: Library; lent: number; reload: Reload<number> }) {
  const snack = useSnack();
  const change = useChange(lent, reload, snack.error);
  const giveBack = () =>
    void change.make({
      content: { book: 'Soundjata' },
      send: library.giveBack,
      done: (now) => now - 1,
      // `lent` is the count at the time of the tap: with 2 on the page, a later read that gives 1
      // proves the change, since 1 < 2.
      isDone: (now) => now < lent,
      arrived: () => void library.arrived++,
      after: () => snack.show('Rendu.'),
    });
  return (
    <>
      <p>{lent} prêtés</p>
      {change.error !== null && <p>Envoi impossible</p>}
      <MBtn label="Rendre" onTap={!change.busy && giveBack} />
    </>
  );
}

function Home({ app, library }: LoansProps) {
  const navigator = useNavigator();
  return (
    <>
      <Online app={app} title="Accueil" load={library.read}>
        {(many) => <p>{many} à la maison</p>}
      </Online>
      <MBtn label="Ouvrir" onTap={() => void navigator.push(<Loans app={app} library={library} />)} />
    </>
  );
}

const lent = (many: number) => expect.element(browser.getByText(`${many} prêtés`)).toBeVisible();
const giveBack = browser.getByRole('button', { name: 'Rendre' });
/** In passing: a page that can't be read again says so above it. */
const message = browser.getByRole('status').last();
const failed = browser.getByText('Envoi impossible');
/**
 * Without an answer the outcome stays in doubt and the page may still prove it done; the 409 below
 * settles it as a refusal.
 */
const lost = () => Promise.reject(new ApiException(0, 'UNREACHABLE', 'Pas de connexion.'));
const refused = () => Promise.reject(new ApiException(409, 'DEJA_RENDU', 'Ce livre est déjà rendu.'));

async function opened() {
  const { app } = await signedInApp('parent', 'parent');
  const library = new Library();
  await showScreen(<Loans app={app} library={library} />);
  await lent(2);
  return library;
}

test('what was done shows at once, also when the page can’t be read again', async () => {
  const library = await opened();
  library.unreadable = true;
  await giveBack.click();
  await lent(1);
  await expect.element(message).toHaveTextContent('Rendu.');
  // One read on opening and one after the change. The second fails, so the 1 on the page comes
  // from `done`, which made it out of 2.
  expect(library.reads).toBe(2);
});

test('a failure is told, and taken back once the page shows that the school has done it', async () => {
  const library = await opened();
  library.answer = lost;
  library.unreadable = true;
  await giveBack.click();
  await expect.element(message).toHaveTextContent('Pas de connexion');
  await expect.element(failed).toBeVisible();
  // The library already holds 1, but the read after the failure failed too: the page still shows
  // 2, `isDone` finds no proof and the error stays.
  await lent(2);
  expect(library.arrived).toBe(0);

  library.unreadable = false;
  // Undoes the first try, so that the second one again goes from 2 to 1 and the read after it can
  // show that.
  library.lent = 2;
  library.answer = lost;
  await giveBack.click();
  await lent(1);
  await expect.element(failed).not.toBeInTheDocument();
  await expect.element(message).toBeEmptyDOMElement();
  // Each try that the page proves calls `arrived`, and the earlier one may still be in doubt
  // beside this one, so no exact count is expected.
  expect(library.arrived).toBeGreaterThan(0);
});

test('a refusal stands, also when the page shows that somebody else has done the same', async () => {
  const library = await opened();
  library.answer = refused;
  await giveBack.click();
  // The library lowered its count before refusing, which stands for somebody else's change:
  // `isDone` would hold, yet only a try in doubt may be proven by it.
  await lent(1);
  await expect.element(message).toHaveTextContent('Ce livre est déjà rendu.');
  await expect.element(failed).toBeVisible();
});

test('what the page showed as done is sent anew when it is asked for again', async () => {
  const library = await opened();
  library.answer = lost;
  await giveBack.click();
  await lent(1);
  // Once the error has gone, the first sending has been ended. Giving back the same book is then a
  // new sending with its own identifier, hence the two different ones below.
  await expect.element(failed).not.toBeInTheDocument();
  library.answer = async () => {};
  await giveBack.click();
  await lent(0);
  expect(new Set(library.identifiers).size).toBe(2);
});

test('who leaves during the send finds the page before as the school then has it', async () => {
  const { app } = await signedInApp('parent', 'parent');
  const library = new Library();
  let end = () => {};
  // Keeps the sending under way until the test calls `end`, which is the promise's own `resolve`
  // from the moment the request is made.
  library.answer = () => new Promise((done) => (end = done));
  const { stack } = await showScreen(<Home app={app} library={library} />);
  await browser.getByRole('button', { name: 'Ouvrir' }).click();
  await lent(2);
  await giveBack.click();
  await stack.back();
  const before = library.reads;
  await expect.element(browser.getByText('2 à la maison')).toBeVisible();
  // The library holds 1 by now, so the 2 still on the page shows that `Home` waits for the sending
  // to end before it reads again.
  expect(library.reads).toBe(before);
  end();
  await expect.element(browser.getByText('1 à la maison')).toBeVisible();
  expect(library.arrived).toBe(1);
});
