/*
 * Drives the page where a parent justifies an absence, in a real browser against the practice app,
 * and compares what the family sees with what the school holds. `open` signs a parent in, reads
 * the children and shows the page; it hands back the device, the school's controls and `show`, so
 * that a test can unmount the page and open another over the same signed-in app. Drafts and
 * unanswered sends are thus seen to outlive the page. Failures are arranged through
 * `school.control` before the press that is to meet them.
 */
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { Attachment, ComingAttachment } from '../../../core/files/attachment';
import type { FilePicker } from '../../../core/platform/platform';
import { addDaysIso, isoDay } from '../../../core/rules/days';
import { myAttendance, myJustifications } from '../../../core/server/endpoints/attendance';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { dateFr, longDay } from '../../format/dates';
import { JustifyPage } from './justify_page';

const PLACE = '/api/v1/me/justifications';
const YAO = 'pal-el-1';
const today = isoDay(new Date());
const weekAgo = addDaysIso(today, -7);

const button = (name: string | RegExp) => browser.getByRole('button', { name });
/**
 * A locator looks the button up at each use, so this one serves the pages that are opened later
 * too.
 */
const send = button('Envoyer le justificatif');

async function open() {
  const family = await signedInApp('parent', 'parent');
  const kids = await myAttendance(family.app.api!);
  // Renders a new page over the same app: what it still finds of an earlier one was kept outside
  // the component.
  const show = (studentId = YAO) =>
    showScreen(<JustifyPage app={family.app} kids={kids} studentId={studentId} />);
  // `unmount` belongs to this first page. A page shown later brings its own, as `other` does
  // below.
  return { ...family, ...(await show()), show };
}

/** In the calendar that is open, a week before the day that it shows. */
async function chooseWeekBefore(day: string) {
  // Pressed before the focus has arrived, the keys would go to whatever held it and the calendar
  // would not move.
  await expect.element(button(longDay(day))).toHaveFocus();
  await userEvent.keyboard('{ArrowUp}{Enter}');
}

test('an absence is justified with a photo, once, even when the first answer was lost', async () => {
  const { app, device, school } = await open();
  // The practice family may already have sent some, so the test counts what is added and not the
  // total.
  const before = await myJustifications(app.api!);
  await button(`Du ${dateFr(today)}`).click();
  // Only the first day is chosen, yet both days are expected a week ago below: the last day
  // follows the first until it was chosen itself.
  await chooseWeekBefore(today);
  await browser.getByLabelText('Motif').selectOptions('Transport');
  // Blanks count as nothing written: the request must carry `null` and not three spaces.
  await browser.getByLabelText('Précisions (facultatif)').fill('   ');
  // Exactly the heaviest file that is accepted; a later test adds one byte and is stopped.
  device.picker.next = new Attachment('billet.jpg', new Uint8Array(1_500_000));
  await browser.getByTestId('attach-photo').click();

  // The school takes the request in but its answer is lost. As there is one press only, the page
  // has to find out by itself, and the list may grow by one, not two.
  school.control.loseAnswer(`POST ${PLACE}`);
  await send.click();
  await expect.element(browser.getByText(/^Justificatif JUS-\d+ envoyé à l’établissement/)).toBeVisible();

  const after = await myJustifications(app.api!);
  expect(after).toHaveLength(before.length + 1);
  expect(after[0]).toMatchObject({ studentId: YAO, category: 'TRANSPORT', fromDay: weekAgo, toDay: weekAgo });
  const sent = device.requests.filter(({ method }) => method === 'POST').at(-1)!;
  expect(JSON.parse(`${sent.body}`)).toMatchObject({ comment: null, file: { filename: 'billet.jpg' } });
  await expect.element(browser.getByText(`Transport · ${dateFr(weekAgo)}`, { exact: true })).toBeVisible();
});

test('a phone that is a week behind begins with the school’s day', async () => {
  const { app, school, show } = await open();
  // The school's clock goes 604,800,000 ms ahead, which leaves the phone a week behind it.
  school.control.clockOffset = 7 * 24 * 3_600_000;
  // Gives the app an answer from after the change before the page is shown again, so that the page
  // can begin with the school's day.
  await myJustifications(app.api!);
  await show();
  await expect.element(button(`Du ${dateFr(addDaysIso(today, 7))}`)).toBeVisible();
});

test('what is corrected after a lost answer is looked for first, and leaves once that was read', async () => {
  const { app, school } = await open();
  school.control.loseAnswer(`POST ${PLACE}`);
  // The page looks for a lost send by reading the list. This read fails too, so after the first
  // press it can't know whether anything arrived; `once` lets the next read succeed.
  school.control.refuse(`GET ${PLACE}`, 500, 'PANNE', 'Panne.', { once: true });
  await send.click();
  await expect.element(browser.getByTestId('justify-error')).toBeVisible();
  await expect.element(send).toBeEnabled();
  await browser.getByLabelText('Motif').selectOptions('Transport');
  // This press finds the first send and says so, without posting the correction. The press after
  // it posts the corrected one, which then stands first in the list.
  await send.click();
  await expect.element(browser.getByTestId('justify-error')).toHaveTextContent('Déjà reçu');
  await send.click();
  await expect.element(browser.getByText(/^Justificatif JUS-\d+ envoyé à l’établissement/)).toBeVisible();
  expect((await myJustifications(app.api!))[0]).toMatchObject({ category: 'TRANSPORT', fromDay: today });
});

test('the last day is never before the first one, and too heavy a file is not sent', async () => {
  const { device } = await open();
  await button(`Au ${dateFr(today)}`).click();
  // That day lies before the first one, so the choice is not taken and the last day stays today.
  await chooseWeekBefore(today);
  await expect.element(button(`Au ${dateFr(today)}`)).toBeVisible();
  // Chosen once, it no longer goes with the first day.
  await button(`Du ${dateFr(today)}`).click();
  await chooseWeekBefore(today);
  await expect.element(button(`Au ${dateFr(today)}`)).toBeVisible();

  // One byte over the limit. Sending stays off until the file is removed, though the rest of the
  // form is complete.
  device.picker.next = new Attachment('scan.pdf', new Uint8Array(1_500_001));
  await browser.getByTestId('attach-file').click();
  await expect.element(browser.getByText(/^Fichier trop lourd/)).toBeVisible();
  await expect.element(send).toBeDisabled();
  await button('Retirer la pièce jointe').click();
  await expect.element(send).toBeEnabled();
});

test('what was written for a child stands there again, for that child, until it is sent', async () => {
  const { device, unmount, show } = await open();
  const comment = browser.getByLabelText('Précisions (facultatif)');
  const child = browser.getByLabelText('Enfant', { exact: true });
  const draft = browser.getByTestId('justify-draft');
  await comment.fill('Fièvre');
  device.picker.next = new Attachment('certificat.pdf', new Uint8Array(10));
  await browser.getByTestId('attach-file').click();
  await expect.element(browser.getByText(/certificat\.pdf/)).toBeVisible();
  // Nothing was sent: the words and the file have to survive without the page.
  await unmount();

  const other = await show('pal-el-30');
  await expect.element(comment).toHaveValue('');
  await comment.fill('Mariage');
  // What was begun for Yao is neither lost nor mixed up.
  await child.selectOptions(YAO);
  await expect.element(comment).toHaveValue('Fièvre');
  await expect.element(draft).toBeVisible();
  await expect.element(browser.getByText(/certificat\.pdf/)).toBeVisible();
  // Nothing was written for this child, so what is on the page goes along. It is moved, not
  // copied: once it is sent, Yao's form is expected empty below.
  await child.selectOptions('pal-el-nouveau');
  await expect.element(comment).toHaveValue('Fièvre');
  await send.click();
  await expect.element(browser.getByText(/^Justificatif JUS-\d+ envoyé/)).toBeVisible();
  await other.unmount();

  await show();
  await expect.element(comment).toHaveValue('');
  await expect.element(draft).not.toBeInTheDocument();
  await child.selectOptions('pal-el-30');
  await expect.element(comment).toHaveValue('Mariage');
  await browser.getByTestId('justify-draft-clear').click();
  await expect.element(comment).toHaveValue('');
});

test('a photo that comes late stays away from what was written for another child', async () => {
  const { device, unmount, show } = await open();
  const comment = browser.getByLabelText('Précisions (facultatif)');
  const child = browser.getByLabelText('Enfant', { exact: true });
  await comment.fill('Fièvre');
  await unmount();
  await show('pal-el-30');
  let arrive = (_: Attachment) => {};
  // Announces a photo at once and leaves its promise open until the test calls `arrive`, which
  // gives time to switch children in between.
  const takePhoto: FilePicker['takePhoto'] = (_, onChosen) => {
    onChosen?.(new ComingAttachment('IMG.jpg'));
    return new Promise((resolve) => {
      arrive = resolve;
    });
  };
  Object.assign(device.picker, { takePhoto });
  await browser.getByTestId('attach-photo').click();
  await expect.element(browser.getByText('Préparation de la photo…')).toBeVisible();
  await child.selectOptions(YAO);
  await expect.element(comment).toHaveValue('Fièvre');
  // Yao's form is on show by now, but the photo was asked for while the other child was chosen,
  // and it has to land there.
  arrive(new Attachment('IMG.jpg', new Uint8Array(10)));
  const photo = browser.getByText(/IMG\.jpg/);
  await expect.element(photo).not.toBeInTheDocument();
  await child.selectOptions('pal-el-30');
  await expect.element(photo).toBeVisible();
});

test('what had no answer and is sent again from a page opened later is received once', async () => {
  const { app, school, unmount, show } = await open();
  const before = await myJustifications(app.api!);
  await browser.getByLabelText('Précisions (facultatif)').fill('Fièvre');
  school.control.loseAnswer(`POST ${PLACE}`);
  school.control.refuse(`GET ${PLACE}`, 500, 'PANNE', 'Panne.', { once: true });
  await send.click();
  await expect.element(browser.getByTestId('justify-error')).toBeVisible();
  await unmount();
  await show();
  await expect.element(browser.getByTestId('justify-draft')).toBeVisible();
  // Unlike the corrected send above, this one repeats the same words, so it must count as the same
  // request even from a new page.
  await send.click();
  await expect.element(browser.getByText(/^Justificatif JUS-\d+ envoyé/)).toBeVisible();
  expect(await myJustifications(app.api!)).toHaveLength(before.length + 1);
});
