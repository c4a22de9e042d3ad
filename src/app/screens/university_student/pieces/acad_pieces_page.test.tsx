/*
 * Sends a refused photo again through the real list and send page, in a browser with a practice
 * school and a fake picker. Both tests start from a chosen file and then disturb one answer: the
 * next read of the list, or that of the deposit.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Attachment } from '../../../../core/files/attachment';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadPiecesPage } from './acad_pieces_page';

/**
 * Used as it stands for reading the list, and with a wildcard behind it for the deposit of one
 * paper.
 */
const PIECES = '/api/v1/academy/portal/pieces';
const refused = browser.getByTestId('piece-envoyer-PHOTO');
const send = browser.getByTestId('piece-send');

async function chooseFile() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const screen = await showScreen(<AcadPiecesPage app={student.app} />);
  await refused.click();
  await expect.element(browser.getByTestId('piece-send-motif')).toBeVisible();
  await expect.element(browser.getByText('PDF, photo JPEG ou PNG, 5 Mo au maximum.')).toBeVisible();
  await expect.element(send).toBeDisabled();
  // Has to be set before the click, which takes the picker's next file. Its 2,000,000 bytes stay
  // under the 5 Mo shown above.
  student.device.picker.next = new Attachment('portrait.jpg', new Uint8Array(2_000_000));
  await browser.getByTestId('attach-photo').click();
  return { ...student, ...screen };
}

test('a refused document that was sent again no longer waits, also when the list can’t be read again', async () => {
  const { school } = await chooseFile();
  // Set once the list has loaded, so it is the reading again that fails; the line must then change
  // from what the page itself knows.
  school.control.refuse(PIECES, 500, 'PANNE');
  await send.click();
  await expect.element(browser.getByText('Pièce envoyée : la scolarité la vérifie.')).toBeVisible();
  await expect.element(browser.getByTestId('piece-PHOTO')).toHaveTextContent(/envoyée le/);
  await expect.element(refused).not.toBeInTheDocument();
});

test('a document whose answer was lost is found', async () => {
  const { school } = await chooseFile();
  school.control.loseAnswer(`POST ${PIECES}/*`);
  await send.click();
  await expect.element(browser.getByText('Pièce envoyée : la scolarité la vérifie.')).toBeVisible();
  await expect.element(browser.getByTestId('piece-PHOTO')).toHaveTextContent('En vérification');
  await expect.element(refused).not.toBeInTheDocument();
});
