import { type AppMode, appMode } from './app_mode';
import { plainLetters } from './letters';

/**
 * What an establishment hands out to connect a device: a QR code that holds a configuration link,
 * `brindelo://configurer?serveur=192.168.1.20:8600&etablissement=palmiers&mode=parent`, or a short code.
 */
interface ConfigLink {
  /** As the administration shows it, with or without a scheme. */
  server: string;
  tenant: string;
  /** How the device will be used, when the establishment has decided it. */
  mode: AppMode | null;
}

/** Reads a scanned text; null when it is anything but a configuration link. */
export function parseConfigQr(scanned: string): ConfigLink | null {
  // Not every browser's address parser finds the host after a scheme of our own.
  const [, query] = /^brindelo:\/\/configurer(?:\/[^?#]*)?\?([^#]*)/i.exec(scanned.trim()) ?? [];
  const values = new URLSearchParams(query);
  const server = values.get('serveur')?.trim();
  const tenant = values.get('etablissement')?.trim();
  if (!server || !tenant) return null;
  return { server, tenant, mode: appMode(values.get('mode')) };
}

/** A code as people write a name, "Collège Saint Joseph", in the form that the directory knows. */
export function cleanSchoolCode(typed: string): string {
  return plainLetters(typed.trim()).replaceAll(' ', '-');
}
