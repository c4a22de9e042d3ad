/*
 * Checks which links reach the platform's opener, and that a refused link never gets there.
 */
import { expect, test } from 'vitest';
import { MemoryLinks } from '../../testing/memory_notifications';
import { ouvrirLienExterne } from './lien_externe';

test.each([
  ['https://paiement.example/p?id=4', true],
  ['HTTPS://paiement.example', true],
  ['http://paiement.example', false],
  ['javascript:alert(1)//https://paiement.example', false],
  ['https:///chemin', false],
  ['https:paiement.example', false],
  ['https://', false],
  ['https://:443/', false],
  ['', false],
])('"%s" is opened: %s', async (link, opened) => {
  const links = new MemoryLinks();

  expect(await ouvrirLienExterne(links, link)).toBe(opened);
  expect(links.opened).toEqual(opened ? [link] : []);
  links.working = false;
  expect(await ouvrirLienExterne(links, link)).toBe(false);
});
