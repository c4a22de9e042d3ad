/*
 * Runs `AttachmentField` inside a small form that keeps the attachment, as a real one must, with
 * pickers controlled by the tests. One test follows a file that is too heavy, the other a photo
 * that is announced before it is ready. Both look at what the person sees: the buttons, the
 * problem and whether sending is possible.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Attachment, attachmentProblem, ComingAttachment } from '../../../core/files/attachment';
import type { FilePicker } from '../../../core/platform/platform';
import { MemoryPicker } from '../../../testing/memory_platform';
import { showScreen } from '../../../testing/show_screen';
import { AttachmentField } from './attachment_field';

const choose = browser.getByRole('button', { name: 'Choisir un fichier' });
const remove = browser.getByRole('button', { name: 'Retirer la pièce jointe' });

/**
 * The send button follows `attachmentProblem`, the rule that the field leaves to its form. With
 * nothing attached it is enabled, as the attachment is optional here.
 */
function Form({ picker }: { picker: FilePicker }) {
  const [attachment, setAttachment] = useState<Attachment | null>(null);
  return (
    <>
      <AttachmentField
        picker={picker}
        label="Pièce jointe"
        hint="PDF ou photo"
        attachment={attachment}
        onChange={setAttachment}
      />
      <button type="button" disabled={attachmentProblem(attachment) !== null}>
        Envoyer
      </button>
    </>
  );
}

test('a chosen file takes the place of the buttons; too heavy, it stays with its problem until removed', async () => {
  const picker = new MemoryPicker();
  await showScreen(<Form picker={picker} />);
  // `next` isn't set yet, so this press brings no file and the buttons must remain.
  await choose.click();
  await expect.element(choose).toBeVisible();

  // 2,000,000 bytes read as 2,0 Mo, in thousands rather than in 1024s.
  picker.next = new Attachment('Certificat.PDF', new Uint8Array(2_000_000));
  await choose.click();
  await expect.element(browser.getByText('Certificat.PDF · 2,0 Mo')).toBeVisible();
  await expect.element(browser.getByRole('alert')).toHaveTextContent('Fichier trop lourd (2,0 Mo)');
  await expect.element(choose).not.toBeInTheDocument();

  await remove.click();
  await expect.element(choose).toBeVisible();
  await expect.element(browser.getByRole('alert')).not.toBeInTheDocument();
});

test('nothing is sent while a photo is made lighter; one that fails says why and frees the form', async () => {
  // Replaced each time a photo is taken, so they settle the latest promise. The test thus decides
  // when the preparation ends, and how.
  let ready = (_: Attachment) => {};
  let fail = (_: Error) => {};
  const takePhoto: FilePicker['takePhoto'] = (_, onChosen) => {
    // Announces the photo before any bytes exist. The field passes this placeholder to the form,
    // where it counts as a problem and blocks sending.
    onChosen?.(new ComingAttachment('IMG.jpg'));
    return new Promise((resolve, reject) => {
      [ready, fail] = [resolve, reject];
    });
  };
  await showScreen(<Form picker={{ takePhoto, pickFile: takePhoto }} />);
  const take = browser.getByRole('button', { name: 'Prendre une photo' });
  const send = browser.getByRole('button', { name: 'Envoyer' });

  await take.click();
  await expect.element(browser.getByText('Préparation de la photo…')).toBeVisible();
  await expect.element(send).toBeDisabled();
  // As the photo was announced, `usePicking` first sets the attachment back to null, which frees
  // the form, then passes the error on to be shown.
  fail(new Error('image illisible.'));
  await expect
    .element(browser.getByRole('status'))
    .toHaveTextContent('Pièce jointe impossible : image illisible.');
  await expect.element(send).toBeEnabled();

  // A second try after the failure shows that the field can be used again; this time the finished
  // file replaces the placeholder.
  await take.click();
  await expect.element(send).toBeDisabled();
  ready(new Attachment('IMG.jpg', new Uint8Array(1000)));
  await expect.element(browser.getByText('IMG.jpg · 1 ko')).toBeVisible();
  await expect.element(send).toBeEnabled();
});
