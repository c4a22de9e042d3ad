import type { ExternalLinks } from './platform';

/** A new tab, which knows nothing of the page that opened it. */
export const browserLinks: ExternalLinks = {
  async open(address) {
    // Asked for a tab without opener, a browser doesn't say whether it opened one: the tie is cut before the address.
    const tab = window.open('about:blank', '_blank');
    if (!tab) return false;
    tab.opener = null;
    tab.location.replace(address);
    return true;
  },
};
