import type { ExternalLinks } from '../platform/platform';

/** Opens another site's page outside the application: only over https. False when it is not open. */
export async function ouvrirLienExterne(links: ExternalLinks, link: string): Promise<boolean> {
  // A browser would find a host in an address that has none: it must be written.
  const secure = /^https:\/\/[^/?#\\]/i.test(link) && URL.canParse(link);
  return secure && links.open(link);
}
