/*
 * Writes text to the browser's clipboard; a failure becomes a message asking to copy by hand.
 */
import type { Clipboard } from './platform';

export const browserClipboard: Clipboard = {
  async write(text) {
    try {
      await navigator.clipboard.writeText(text);
    } catch (cause) {
      throw new Error('Copie impossible : recopiez-le à la main.', { cause });
    }
  },
};
