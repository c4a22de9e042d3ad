import { X509Certificate } from 'node:crypto';

/** Until when browsers take the certificate: once that is over, no phone opens the page any more. */
export function certificateEnd(certificate: string, now = new Date()): string {
  const end = new Date(new X509Certificate(certificate).validTo);
  const day = end.toLocaleDateString('fr-FR', { dateStyle: 'long' });
  return end > now ? `certificat valable jusqu’au ${day}` : `certificat expiré depuis le ${day}`;
}
