/*
 * Has a student justify an absence in a browser, against a practice school that refuses requests
 * or loses its answers. `openForm` brings each test to the open form of the first absence that can
 * be justified. The tests then check that a recorded justification shows whatever became of the
 * answer, and that a refusal is shown only until the form changes.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Attachment } from '../../../../core/files/attachment';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadAbsencesView } from './acad_absences_view';

const ABSENCES = '/api/v1/academy/portal/absences';
const SENDING = 'POST /api/v1/academy/portal/justifications';
const toJustify = browser.getByRole('button', { name: 'Justifier' });
const send = browser.getByTestId('abs-justif-send');

async function openForm() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const screen = await showScreen(<AcadAbsencesView app={student.app} />);
  await expect.element(toJustify.first()).toBeVisible();
  // Held by its own test id: `toJustify.first()` is looked up anew each time and would mean the
  // next absence once this one is gone.
  const absence = browser.getByTestId(toJustify.first().element().getAttribute('data-testid')!);
  await absence.click();
  return { ...student, ...screen, absence };
}

test('what was justified with a photo shows at once, also when the list can’t be read again', async () => {
  const { device, school, absence } = await openForm();
  // One byte more than the form accepts; the photo of exactly 1,500,000 bytes further down goes
  // through.
  device.picker.next = new Attachment('certificat.jpg', new Uint8Array(1_500_001));
  await browser.getByTestId('attach-photo').click();
  await expect.element(send).toBeDisabled();
  await browser.getByRole('button', { name: 'Retirer la pièce jointe' }).click();
  device.picker.next = new Attachment('certificat.jpg', new Uint8Array(1_500_000));
  await browser.getByTestId('attach-photo').click();

  // The list can't be read after the sending, so the absence can only go because the view applies
  // the result itself.
  school.control.refuse(ABSENCES, 500, 'PANNE');
  await send.click();
  await expect.element(browser.getByText(/^Justificatif JUS-\d+ envoyé à la scolarité\.$/)).toBeVisible();
  await expect.element(absence).not.toBeInTheDocument();
});

test('what a refusal said goes once the justification is changed', async () => {
  const { school } = await openForm();
  school.control.refuse(SENDING, 422, 'UNREADABLE', 'Le certificat est illisible.');
  await send.click();
  const refusal = browser.getByTestId('abs-justif-error');
  await expect.element(refusal).toHaveTextContent('Le certificat est illisible.');
  // Any change to the form makes the refusal out of date, even if the cause may remain.
  await browser.getByTestId('abs-justif-comment').fill('Certificat demain.');
  await expect.element(refusal).not.toBeInTheDocument();
});

test('a justification whose answer was lost is found', async () => {
  const { school, absence } = await openForm();
  // Only the answer to the sending is lost; the absences can still be read, and that is how the
  // recorded justification is found.
  school.control.loseAnswer(SENDING);
  await send.click();
  await expect.element(browser.getByText(/^Justificatif \S+ envoyé à la scolarité\.$/)).toBeVisible();
  await expect.element(absence).not.toBeInTheDocument();
});

test('whoever goes back after a lost answer finds the absence justified', async () => {
  const { school, stack, absence } = await openForm();
  school.control.loseAnswer(SENDING);
  // Now the reading after the lost answer fails too, so the form has to show an error. `once` lets
  // a later reading succeed, and after going back the absence is found justified without a second
  // sending.
  school.control.refuse(`GET ${ABSENCES}`, 500, 'PANNE', '', { once: true });
  await send.click();
  await expect.element(browser.getByTestId('abs-justif-error')).toBeVisible();
  await stack.back();
  await expect.element(absence).not.toBeInTheDocument();
});
