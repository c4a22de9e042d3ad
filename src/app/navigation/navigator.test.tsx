/*
 * Opens pages, dialogs and sheets over a drawn Navigator in a real browser, then checks what is
 * visible, where the focus lies, which step the history is at, and what the promise of the opener
 * resolves to. Before each test `beforeEach` makes a new stack, and `show` hands it to the
 * Navigator, so a test can call `stack` directly and see the drawn pages follow. Entries join the
 * stack at once, but drawing, fading, focus, history and change listeners come later. That is why
 * most of those checks wait or poll, while the state of the stack itself is read straight away.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Navigator, useBackGuard, useNavigator, usePage } from './navigator';
import { PageStack } from './page_stack';

let stack: PageStack;

beforeEach(() => {
  stack = new PageStack();
});

/**
 * `first` becomes the content of the first entry, the one that cannot be closed; a test passes its
 * own when the default page has nothing to press or to remove.
 */
const show = (first = <Home />) => render(<Navigator stack={stack}>{first}</Navigator>);
const title = (name: string) => browser.getByRole('heading', { name });
const button = (name: string) => browser.getByRole('button', { name });

function Home() {
  const [answer, setAnswer] = useState('none');
  const navigator = useNavigator();
  // The promise settles when the question closes. `String` makes a plain return readable as
  // "undefined", distinct from "none", which means that nothing has been answered yet.
  const open = async () => setAnswer(String(await navigator.push<string>(<Question />)));
  return (
    <>
      <h1>Home</h1>
      <input aria-label="note" />
      <button type="button" onClick={open}>
        Ask
      </button>
      <output>{answer}</output>
    </>
  );
}

function Question() {
  const page = usePage<string>();
  return (
    <>
      <h1>Question</h1>
      <button type="button" onClick={() => page.close('yes')}>
        Yes
      </button>
      <button type="button" onClick={() => void page.back()}>
        Back
      </button>
    </>
  );
}

function Named({ name, guard = null }: { name: string; guard?: (() => boolean | Promise<boolean>) | null }) {
  // With `null` no guard is registered, so such a page adds nothing to what is asked on the way
  // back.
  useBackGuard(guard);
  return <h1>{name}</h1>;
}

/** Its title comes with what it has read. */
function Slow({ waiting, children }: { waiting?: ReactNode; children?: ReactNode }) {
  const [read, setRead] = useState(false);
  // `void` drops the timer's number: an effect may return nothing but a cleanup function.
  useEffect(() => void setTimeout(() => setRead(true), 50), []);
  return (
    <>
      {!read && waiting}
      {children}
      {read && <h1>Read</h1>}
    </>
  );
}

/** Under the finger wherever it stays. */
function Large({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <button type="button" style={{ width: '100%', height: 600 }} onClick={onPress}>
      {name}
    </button>
  );
}

function Broken(): never {
  throw new Error('nothing to draw');
}

/** A first page with steps of its own. */
function Steps() {
  const [step, setStep] = useState(2);
  // At step 2 the guard moves to step 1 and answers false, so the page stays. At step 1 it is
  // `null`, and the back gesture finds nothing more to do here.
  useBackGuard(
    step > 1
      ? () => {
          setStep(step - 1);
          return false;
        }
      : null,
  );
  return <h1>Step {step}</h1>;
}

test('a page answers whoever opened it, and the page underneath keeps its state and its focus', async () => {
  await show();
  await browser.getByLabelText('note').fill('kept');
  await button('Ask').click();
  await expect.element(title('Question')).toBeVisible();
  await expect.element(title('Home')).not.toBeInTheDocument();
  // The query by role passes over hidden content, so the check above would also hold if Home had
  // been unmounted. The plain selector finds the first heading still drawn; were Home gone, that
  // would be Question's, which is not inside anything inert.
  expect(document.querySelector('h1')?.closest('[inert]')).not.toBeNull();

  await button('Yes').click();
  await expect.element(browser.getByRole('status')).toHaveTextContent('yes');
  await expect.element(button('Ask')).toHaveFocus();
  await expect.element(browser.getByLabelText('note')).toHaveValue('kept');
  await expect.element(title('Question')).not.toBeInTheDocument();

  await button('Ask').click();
  await button('Back').click();
  // Going back passes no result and nothing was sent from the page, so the opener gets
  // `undefined`.
  await expect.element(browser.getByRole('status')).toHaveTextContent('undefined');
});

test('the title of a page takes the focus, however late it comes, unless a field there has it', async () => {
  await show();
  void stack.push(<Slow />);
  await expect.element(title('Read')).toHaveFocus();
  await stack.back();
  // Here a provisional title is there from the start and is removed when the real one arrives, so
  // the focus has to move on from an element that no longer exists.
  void stack.push(<Slow waiting={<h1>Reading</h1>} />);
  await expect.element(title('Read')).toHaveFocus();
  void stack.push(
    <Slow>
      {/* biome-ignore lint/a11y/noAutofocus: as a form does. */}
      <input autoFocus aria-label="name" />
    </Slow>,
  );
  // Waits for the late title first; checked earlier, the field would have the focus simply because
  // nothing had yet competed for it.
  await expect.element(title('Read')).toBeVisible();
  await expect.element(browser.getByLabelText('name')).toHaveFocus();
});

test('a sheet can be closed by keyboard', async () => {
  await show();
  const closed = stack.sheet(<Named name="Choose" />);
  await expect.element(title('Choose')).toBeVisible();
  // `Named` draws nothing but a heading, so what Tab reaches and Enter presses belongs to the
  // sheet's own frame.
  await userEvent.keyboard('{Tab}{Enter}');
  expect(await closed).toBeUndefined();
});

test('a second quick press does nothing in what the first one opened, nor in what it closed', async () => {
  // `stack.top` is read at the moment of the press, so a press that gets through closes whatever
  // is on top then.
  const sheet = <Large name="Choose" onPress={() => stack.top.close()} />;
  await show(<Large name="Open" onPress={() => void stack.sheet(sheet)} />);
  await button('Open').dblClick();
  await expect.element(button('Choose')).toBeVisible();
  // Had the second press reached Choose, which lies under the same point, the sheet would already
  // be closed and the first page on top again.
  expect(stack.top.canGoBack).toBe(true);
  await button('Choose').dblClick();
  await expect.element(button('Open')).toBeVisible();
  // The reverse case: a second press that reached Open would have opened the sheet once more.
  expect(stack.top.canGoBack).toBe(false);
});

/** A list that shortens, and a second step in place of the whole. */
function Shortening() {
  const [left, setLeft] = useState(['One', 'Two']);
  if (left.length === 0) return <h1>Empty</h1>;
  return (
    <ul>
      {left.map((name) => (
        <li key={name}>
          <button type="button" onClick={() => setLeft(left.filter((other) => other !== name))}>
            {name}
          </button>
        </li>
      ))}
    </ul>
  );
}

test('a second quick press does nothing in what takes the place of what the first one removed', async () => {
  await show(<Shortening />);
  // The first press removes One and Two moves up under the pointer. The second belongs to the same
  // series but meets another control, so it is held back; otherwise the list would be empty.
  await button('One').dblClick();
  await expect.element(button('One')).not.toBeInTheDocument();
  await expect.element(button('Two')).toBeVisible();
});

test('when what has the focus goes away, what is left around it takes the focus', async () => {
  await show(<Shortening />);
  await button('One').click();
  await expect.element(browser.getByRole('list')).toHaveFocus();
  // From the list Tab goes on to Two, and Enter removes it. The list itself then disappears, so
  // the heading that replaces it must take the focus.
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(title('Empty')).toHaveFocus();
});

test('so it does when a dialog had just given the focus back', async () => {
  await show(<Shortening />);
  // An entry notes the focused element as its opener when it is created, so One needs the focus
  // before the dialog opens.
  await userEvent.tab();
  void stack.dialog(<Question />);
  await button('Yes').click();
  await expect.element(button('One')).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await expect.element(browser.getByRole('list')).toHaveFocus();
});

test('a page closes itself, not the one that has opened above it', async () => {
  await show();
  const below = stack.push<number>(<Named name="Below" />);
  // `push` adds its entry before it returns, so the top is already the page called Below, even
  // though it has not been drawn yet.
  const entry = stack.top;
  void stack.push(<Named name="Above" />);
  // The entry removes itself by identity from the middle of the stack, and its opener gets 7 while
  // Above stays open.
  entry.close(7);
  expect(await below).toBe(7);
  await expect.element(title('Above')).toBeVisible();
  await stack.back();
  await expect.element(title('Home')).toBeVisible();
  // An entry that has already gone is not removed again, so a second close neither answers anyone
  // nor touches the first page.
  entry.close(8);
  expect(stack.top.canGoBack).toBe(false);
});

test('the back gesture closes the top page, the innermost first, and a guard can keep it', async () => {
  const guard = vi.fn(() => false);
  const inner = new PageStack();
  await show(
    <Navigator stack={inner}>
      <Home />
    </Navigator>,
  );
  void inner.push(<Named name="Inner" />);
  void stack.push(<Named name="Outer" guard={guard} />);
  await expect.element(title('Outer')).toBeVisible();
  // Two steps: one for Outer on the outer stack, and one for Inner on the stack nested in its
  // first page.
  await historyAt(2);

  // The guard refuses, which counts as having handled the gesture. Nothing closes, so the history
  // has to return to step 2 after the browser has moved it back.
  history.back();
  await expect.poll(() => guard.mock.calls.length).toBe(1);
  await historyAt(2);
  await expect.element(title('Outer')).toBeVisible();

  guard.mockReturnValue(true);
  history.back();
  await expect.element(title('Inner')).toBeVisible();
  await historyAt(1);

  // The outer stack has nothing but its first page left, so the gesture goes to the stack nested
  // there and closes Inner.
  history.back();
  await expect.element(title('Home')).toBeVisible();
  await historyAt(0);
});

test('a first page can use the back gesture for its own steps, in a stack inside another too', async () => {
  await show(
    <Navigator>
      <Steps />
    </Navigator>,
  );
  // No page has been opened in either stack; the single step comes from the guard on the inner
  // first page, which counts as one thing to go back from.
  await historyAt(1);
  history.back();
  await expect.element(title('Step 1')).toBeVisible();
  await historyAt(0);
});

test('a page that fails while it is drawn leaves the others as they are', async () => {
  await show();
  void stack.push(<Broken />);
  // `Broken` never draws anything, so this button belongs to what is shown in its place.
  await button('Retour').click();
  await expect.element(title('Home')).toBeVisible();
});

test('a dialog opened from a nested stack covers the application; Escape and a touch outside leave it', async () => {
  const inner = new PageStack();
  await show(
    <Navigator stack={inner}>
      <Home />
    </Navigator>,
  );
  const first = inner.dialog<boolean>(<Named name="Sure?" />);
  await expect.element(browser.getByRole('dialog')).toBeVisible();
  // The dialog was asked of the inner stack but landed on the root. That link to the outer stack
  // exists once the inner Navigator is mounted, so `show` must have finished before.
  expect(stack.top.kind).toBe('dialog');
  await userEvent.keyboard('{Escape}');
  expect(await first).toBeUndefined();

  const outside = inner.dialog(<Named name="Still sure?" />);
  await expect.element(title('Still sure?')).toBeVisible();
  // A point five pixels below the top edge, outside the dialog, so the click lands on what
  // surrounds it.
  (document.elementFromPoint(195, 5) as HTMLElement).click();
  expect(await outside).toBeUndefined();

  const guard = vi.fn(async () => false);
  const second = inner.sheet<boolean>(<Named name="Choose" guard={guard} />);
  const sheet = stack.top;
  await expect.element(title('Choose')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.poll(() => guard.mock.calls.length).toBe(1);
  await expect.element(title('Choose')).toBeVisible();
  // The guard would still answer false, but closing with a result does not ask it.
  sheet.close(true);
  expect(await second).toBe(true);
});

test('a touch outside, or Escape, leaves what was typed in a dialog; the next one closes it', async () => {
  await show();
  const outside = () => document.querySelector<HTMLElement>('[data-kind] > :first-child')!.click();
  const escapeKey = () => userEvent.keyboard('{Escape}');
  for (const leave of [outside, escapeKey]) {
    const closed = vi.fn();
    void stack.dialog(<textarea aria-label="reason" />).then(closed);
    const reason = browser.getByLabelText('reason');
    // The second round types again after a first attempt to leave: new text earns a new reprieve.
    // Only the attempt after the loop, with nothing typed since the last one, closes the dialog.
    for (const typed of ['Ill', 'Ill since Monday']) {
      await reason.fill(typed);
      await leave();
      await expect.element(reason).not.toHaveFocus();
      await expect.element(reason).toHaveValue(typed);
    }
    expect(closed).not.toHaveBeenCalled();
    await leave();
    await expect.poll(() => closed.mock.calls.length).toBe(1);
    // A closed dialog is still drawn while it fades. Waiting until it is gone also keeps the next
    // round from finding two fields with the same label.
    await expect.element(reason).not.toBeInTheDocument();
  }
});

test('going back to the first page closes everything at once and answers everyone', async () => {
  await show();
  const answers = [
    stack.push(<Named name="One" guard={() => false} />),
    stack.dialog(<Named name="Two" />),
    stack.push(<Named name="Three" />),
  ];
  await expect.element(title('Three')).toBeVisible();
  // This closes the entries directly instead of going back through them, so the guard on One,
  // which always refuses, is not consulted.
  stack.popUntilFirst();
  expect(await Promise.all(answers)).toEqual([undefined, undefined, undefined]);
  await expect.element(title('Home')).toBeVisible();
  // The closed entries are cut off at once, without waiting for them to fade.
  expect(stack.entries).toHaveLength(1);
});

/** The history follows the pages a little later, and then stays there. */
async function historyAt(step: number): Promise<void> {
  // An entry of the history without a recorded step counts as step 0.
  const now = () => history.state?.step ?? 0;
  await expect.poll(now).toBe(step);
  // Polling alone would accept a step that is merely passed through; the second look, 50 ms later,
  // shows that it has settled.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(now()).toBe(step);
}

test('a form closes with what has arrived, however it is left, once the last send has ended', async () => {
  let fail = () => {};
  const sending = new Promise<string>((_, reject) => {
    fail = () => reject(new Error('no answer'));
  });
  await show();
  const readAgain = vi.fn();
  // Nothing has been pushed yet, so this listens on Home, the page that the form is opened from.
  stack.top.onChange(readAgain);
  const answer = stack.push<string[]>(<Named name="Form" />);
  const form = stack.top;
  await form.tries(Promise.resolve('first'));
  form.tries(sending).catch(() => {});
  const known = vi.fn();
  void answer.then(known);
  // The form leaves the stack now, but its answer is held until the pending send has ended.
  await form.back();
  expect(known).not.toHaveBeenCalled();
  fail();
  // The successful try gives ["first"] and the failed one an empty list; joined, they make
  // ["first"].
  expect(await answer).toEqual(['first']);
  await expect.poll(() => readAgain.mock.calls.length).toBe(1);

  // Nothing is sent from this second form, so it closes with `undefined` and Home is not told
  // again: the count stays at one.
  const untouched = stack.push(<Named name="Form" />);
  await stack.back();
  expect(await untouched).toBeUndefined();
  expect(readAgain).toHaveBeenCalledOnce();
});

test('what was sent from a page reaches those under it one by one, and the one that takes its place', async () => {
  await show();
  const home = vi.fn();
  stack.top.onChange(home);
  const list = stack.push<unknown[]>(<Named name="List" />);
  const under = stack.top;
  const told = vi.fn();
  under.onChange(told);
  const form = stack.push<string[]>(<Named name="Form" />);
  // The new page takes over the opener and the pending answer, so `form` goes on waiting although
  // the page it was opened with is gone.
  stack.top.replace(<Named name="Next form" />);
  void stack.top.tries(Promise.resolve('sent'));
  stack.top.close();
  expect(await form).toEqual(['sent']);
  await expect.poll(() => told.mock.calls.length).toBe(1);
  // Word of a change goes one opener at a time: Home hears of it when the list closes, not when
  // the form does.
  expect(home).not.toHaveBeenCalled();
  // The list kept the form's work without its values, as one empty list; closing joins [[]] into
  // [], not `undefined`.
  under.close();
  // What it was belongs to the list: whoever opened that only reads again.
  expect(await list).toEqual([]);
  await expect.poll(() => home.mock.calls.length).toBe(1);
});
