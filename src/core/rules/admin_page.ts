import type { AdminPageQuery } from '../server/endpoints/session';
import { isObject, parseJson, text, textOrNull } from '../server/readers';
import { parseAddress } from '../server/server_address';
import { cleanColor } from './branding';
import { type Edition, editionOf } from './edition';

/** The page where the head and the administrative staff of one establishment sign in. */
export interface AdminPage {
  /** The establishment's code, in lower case. */
  tenant: string;
  /** Which school, where one code covers several. */
  school: string | null;
  name: string;
  city: string | null;
  edition: Edition;
  /** `#rrggbb`, as `accent`. */
  primary: string;
  accent: string;
  /** One to three characters, shown when there is no logo. */
  initials: string;
  logo: boolean;
  /** Kept as the server gives it; the device doesn't use it. */
  path: string | null;
}

export interface AdminPageLink {
  /** Scheme, host and port. */
  base: string;
  /** At most the establishment's code and the school, as written. */
  segments: string[];
}

/** Reads a link to an administration page, scanned or typed; null when it is anything else. */
export function parseAdminPageLink(typed: string): AdminPageLink | null {
  const link = typed.trim();
  if (/\s/.test(link)) return null;
  const url = parseAddress(link.includes('://') ? link : `https://${link}`);
  if (!url || url.username || url.password) return null;
  const [first, ...segments] = url.pathname.split('/').filter(Boolean);
  if (first?.toLowerCase() !== 'administration' || segments.length > 2) return null;
  if (!segments.every((segment) => /^[A-Za-z0-9][A-Za-z0-9_-]{0,62}$/.test(segment))) return null;
  return { base: url.origin, segments };
}

/** What to ask the server, in order: a single segment may be an establishment's code as well as a school. */
export function adminPageCandidates({ segments: [first, second] }: AdminPageLink): AdminPageQuery[] {
  if (first === undefined) return [{}];
  const tenant = first.toLowerCase();
  return second === undefined ? [{ tenant }, { school: first }] : [{ tenant, school: second }];
}

export function adminPageQuery({ tenant, school }: AdminPage): AdminPageQuery {
  return school === null ? { tenant } : { tenant, school };
}

/** Reads the server's description of a page; null when it names no establishment. */
export function readAdminPage(value: unknown): AdminPage | null {
  if (!isObject(value) || !text(value.tenant) || typeof value.name !== 'string') return null;
  const name = value.name.trim();
  const initials = text(value.initials).trim() || initialsOf(name);
  return {
    tenant: text(value.tenant).toLowerCase(),
    school: text(value.school) || null,
    name: name || 'Établissement',
    city: textOrNull(value.city),
    edition: editionOf(value.edition),
    primary: cleanColor(value.primary) ?? '#0f1f3d',
    accent: cleanColor(value.accent) ?? '#2563eb',
    initials: [...initials].slice(0, 3).join(''),
    logo: value.logo === true,
    path: textOrNull(value.path),
  };
}

export function adminPageToStored(page: AdminPage): string {
  return JSON.stringify(page);
}

export function adminPageFromStored(stored: string | null): AdminPage | null {
  return readAdminPage(parseJson(stored));
}

/** The first letters of the first and of the last word that begin with a letter. */
function initialsOf(name: string): string {
  const letters = name
    .split(/\s+/)
    .map(([first = '']) => first)
    .filter((first) => first.toUpperCase() !== first.toLowerCase());
  return ((letters[0] ?? 'E') + (letters.length > 1 ? letters.at(-1) : '')).toUpperCase();
}

/** The town and the kind of establishment, for the line under its name. */
export function adminPagePlace({ city, edition }: AdminPage): string {
  const kind = edition === 'ACADEMY' ? 'Torquelin Academy' : 'Établissement scolaire';
  return [city?.trim(), kind].filter(Boolean).join(' · ');
}
