/*
 * Follows one unread conversation from the list to its page and back, with the list refused by the
 * server in between. What the card shows at the end can therefore only come from what the page
 * handed back, not from a new reading.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { conversations } from '../../../core/server/endpoints/conversations';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { MessagesSection } from './messages_section';

test('what was read and written shows in the list, also when the school can’t be asked again', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  const list = await conversations(app.api!);
  // The practice account must have a conversation with unread messages, or the test stops here.
  const { topic, unread } = list.findLast((one) => Number(one.unread) > 0)!;
  const { stack } = await showScreen(<MessagesSection app={app} onChanged={() => {}} />);
  const card = browser.getByRole('button', { name: String(topic) });
  await expect.element(card).toHaveTextContent(new RegExp(`${unread}$`));
  await card.click();
  await browser.getByTestId('msg-text').fill('Je viendrai jeudi.');
  // Has to come after the list was first loaded and before the sending, so that the reload which
  // follows fails.
  school.control.refuse('GET /api/v1/me/conversations', 500, 'PANNE', 'Panne.');
  await browser.getByTestId('msg-send').click();
  await expect.element(browser.getByRole('article').last()).toHaveTextContent('Je viendrai jeudi.');
  await stack.back();
  // The end of the pattern matters: the card's text ended with the unread count before, and now
  // ends with the message, so the count is gone too.
  await expect.element(card).toHaveTextContent(/Je viendrai jeudi\.$/);
});
