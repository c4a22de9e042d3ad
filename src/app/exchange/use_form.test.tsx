/*
 * Checks when `useForm` still tells of a failed send after its page was left. The same departure
 * is played three times, with the failure held back until the person has opened another page, has
 * logged out, or has simply stayed on the page before. Only the last case shows a message.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { PASSWORD } from '../../../practice/people';
import { ApiException } from '../../core/server/api_exception';
import { signedInApp } from '../../testing/practice_app';
import { showScreen } from '../../testing/show_screen';
import { MBtn } from '../kit/buttons';
import { usePage } from '../navigation/navigator';
import type { AppState } from '../state/app_state';
import { useForm } from './use_form';

function Lesson({ app, post }: { app: AppState; post: () => Promise<void> }) {
  const page = usePage();
  const form = useForm(app, 'séance', { blank: () => ({ title: '' }), post, after: () => page.close() });
  return (
    <MBtn
      label="Publier"
      busy={form.busy}
      onTap={() => {
        form.change({ title: 'Les fractions' });
        form.send({ title: 'Les fractions' });
      }}
    />
  );
}

test('who left during a send that fails is told, unless they have gone further', async () => {
  const { app } = await signedInApp('enseignant', 'enseignant');
  const { stack } = await showScreen(<h1>Séances</h1>);
  const message = browser.getByRole('status').last();
  // Opens the form, sends, goes back while the answer is pending, and hands over the function that
  // makes it fail.
  const leaveDuringSend = async () => {
    let fail = () => {};
    const answer = new Promise<void>((_, reject) => {
      fail = () => reject(new ApiException(0, 'UNREACHABLE', 'Pas de connexion.'));
    });
    void stack.push(<Lesson app={app} post={() => answer} />);
    await browser.getByRole('button', { name: 'Publier' }).click();
    await stack.back();
    await expect.element(browser.getByRole('heading', { name: 'Séances' })).toBeVisible();
    return fail;
  };
  const failElsewhere = await leaveDuringSend();
  void stack.push(<h1>Notes</h1>);
  failElsewhere();
  // An absent message can't be waited for, so this leaves time for a wrong one to appear.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await expect.element(message).toBeEmptyDOMElement();
  await stack.back();

  // Here the person did go back and no further; the session that ended in between is what keeps
  // the failure silent.
  const failLater = await leaveDuringSend();
  await app.session.logout();
  failLater();
  await new Promise((resolve) => setTimeout(resolve, 100));
  await expect.element(message).toBeEmptyDOMElement();
  await app.session.login('enseignant', PASSWORD);

  (await leaveDuringSend())();
  await expect.element(message).toHaveTextContent('Pas de connexion : votre saisie est gardée, réessayez.');
});
