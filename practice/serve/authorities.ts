import { X509Certificate } from 'node:crypto';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type Certificate, createAuthority } from '../../tools/certificates';

const WEEK = 7 * 24 * 3600 * 1000;

/**
 * A certificate authority kept in the folder from one start to the next: devices that approved it go on trusting
 * the school. It is made anew in the last week of its life.
 */
export async function keptAuthority(folder: string, name: string): Promise<Certificate> {
  const [certificateFile, keyFile] = [join(folder, `${name}.crt`), join(folder, `${name}.key`)];
  try {
    const [cert, key] = await Promise.all([readFile(certificateFile, 'utf8'), readFile(keyFile, 'utf8')]);
    const end = Date.parse(new X509Certificate(cert).validTo);
    if (end > Date.now() + WEEK) return { cert, key };
  } catch {
    // The first start.
  }
  const made = await createAuthority(`Entraînement ${name}`);
  await mkdir(folder, { recursive: true });
  await Promise.all([writeFile(certificateFile, made.cert), writeFile(keyFile, made.key, { mode: 0o600 })]);
  return made;
}
