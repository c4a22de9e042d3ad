import { useState } from 'react';
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Attachment } from '../../../core/files/attachment';
import { MemoryPicker } from '../../../testing/memory_platform';
import { showScreen } from '../../../testing/show_screen';
import { AttachmentField } from './attachment_field';

const choose = browser.getByRole('button', { name: 'Choisir un fichier' });
const remove = browser.getByRole('button', { name: 'Retirer la pièce jointe' });

function Form({ picker }: { picker: MemoryPicker }) {
  const [attachment, setAttachment] = useState<Attachment | null>(null);
  return (
    <AttachmentField
      picker={picker}
      label="Pièce jointe"
      hint="PDF ou photo"
      attachment={attachment}
      onChange={setAttachment}
    />
  );
}

test('a chosen file takes the place of the buttons; too heavy, it stays with its problem until removed', async () => {
  const picker = new MemoryPicker();
  await showScreen(<Form picker={picker} />);
  await choose.click();
  await expect.element(choose).toBeVisible();

  picker.next = new Attachment('Certificat.PDF', new Uint8Array(2_000_000));
  await choose.click();
  await expect.element(browser.getByText('Certificat.PDF · 2,0 Mo')).toBeVisible();
  await expect.element(browser.getByRole('alert')).toHaveTextContent('Fichier trop lourd (2,0 Mo)');
  await expect.element(choose).not.toBeInTheDocument();

  await remove.click();
  await expect.element(choose).toBeVisible();
  await expect.element(browser.getByRole('alert')).not.toBeInTheDocument();
});

test('a picker that fails says why', async () => {
  const picker = new MemoryPicker();
  picker.takePhoto = () => Promise.reject(new Error('appareil photo refusé'));
  await showScreen(<Form picker={picker} />);
  await browser.getByRole('button', { name: 'Prendre une photo' }).click();
  await expect
    .element(browser.getByRole('status'))
    .toHaveTextContent('Pièce jointe impossible : appareil photo refusé');
});
