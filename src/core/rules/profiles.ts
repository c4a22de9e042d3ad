import { isObject, list, object, parseJson, text, textOrNull } from '../server/readers';
import { appMode, modeLabel } from './app_mode';
import { brandingFromStored, defaultBranding } from './branding';
import { hhmm, inTime, isoDay } from './days';
import { directionSpaceFromStored } from './direction';

/**
 * What belongs to one account among the store's settings: copied when the account is put aside, loaded when it is
 * opened again, erased when it leaves the device.
 */
export const PROFILE_KEYS = [
  'server_url',
  'tenant',
  'mode',
  'user_id',
  'user_name',
  'edition',
  'branding',
  'acad_staff',
  'username',
  'direction',
  'admin_page',
] as const;
/** Those that tie the device to its establishment, whoever uses it. */
export const CONNECTION_KEYS: readonly ProfileKey[] = [
  'server_url',
  'tenant',
  'mode',
  'branding',
  'admin_page',
];

export type ProfileKey = (typeof PROFILE_KEYS)[number];

/** One account kept on the device. */
export interface AppProfile {
  /** Made on the device when the account first signs in; never changes. */
  readonly id: string;
  readonly meta: Readonly<Record<ProfileKey, string | null>>;
  /** When it was last opened or put aside, as `isoUtc` writes it: these texts sort in time order. */
  readonly lastUsedAt: string | null;
}

/** Every key of a profile, from wherever the reader finds them. */
export function profileMeta(read: (key: ProfileKey) => string | null): AppProfile['meta'] {
  return Object.fromEntries(PROFILE_KEYS.map((key) => [key, read(key)])) as AppProfile['meta'];
}

/** What is not a profile in the stored list is left out. */
export function decodeProfiles(stored: string | null): AppProfile[] {
  return list(parseJson(stored)).flatMap((entry) => {
    if (!isObject(entry) || typeof entry.id !== 'string' || !isObject(entry.meta)) return [];
    const kept = entry.meta;
    return [
      {
        id: entry.id,
        meta: profileMeta((key) => textOrNull(kept[key])),
        lastUsedAt: textOrNull(entry.lastUsedAt),
      },
    ];
  });
}

export function encodeProfiles(profiles: readonly AppProfile[]): string {
  return JSON.stringify(profiles.map(({ id, meta, lastUsedAt }) => ({ id, meta, lastUsedAt })));
}

/** The same person on the same establishment's server. */
export function sameAccount(a: AppProfile, b: AppProfile): boolean {
  if (a.meta.user_id === null) return false;
  return (['user_id', 'server_url', 'tenant'] as const).every((key) => a.meta[key] === b.meta[key]);
}

/**
 * The same account at another address of its school. Two schools may use one code, and number their people alike: what is
 * not known of both tells nothing.
 */
export function sameAccountElsewhere(a: AppProfile, b: AppProfile): boolean {
  const known = ({ meta }: AppProfile) => {
    const school = brandingFromStored(meta.branding)?.name;
    return [meta.user_id, meta.username, meta.tenant, school === defaultBranding.name ? null : school];
  };
  const others = known(b);
  return a.id !== b.id && known(a).every((fact, index) => fact && fact === others[index]);
}

/** Puts a profile at the end of the list, in place of itself and of any other profile of the same account. */
export function upsertProfile(
  profiles: readonly AppProfile[],
  profile: AppProfile,
): { profiles: AppProfile[]; removed: string[] } {
  const others = profiles.filter((other) => other.id !== profile.id);
  return {
    profiles: [...others.filter((other) => !sameAccount(other, profile)), profile],
    removed: others.filter((other) => sameAccount(other, profile)).map((other) => other.id),
  };
}

/** The open profile first, then the others from the most recently used. */
export function sortedProfiles(profiles: readonly AppProfile[], activeId: string | null): AppProfile[] {
  const usedAt = ({ id, lastUsedAt }: AppProfile) => (id === activeId ? 'now' : (lastUsedAt ?? ''));
  // Plain order of the characters: letters come after the digits of a date.
  return profiles.toSorted((a, b) => inTime(usedAt(b), usedAt(a)));
}

export const sessionSecretKey = (id: string) => `session_token@${id}`;
export const caSecretKey = (id: string) => `server_ca@${id}`;
export const quickUnlockSecretKey = (id: string) => `quick_unlock@${id}`;

/** The establishment's name, else its code. */
export function profileSchoolName({ meta }: AppProfile): string {
  return text(object(parseJson(meta.branding)).name).trim() || (meta.tenant ?? '-');
}

export function profileRoleLabel({ meta }: AppProfile): string {
  const mode = appMode(meta.mode);
  if (!mode) return 'Profil';
  return mode === 'enseignant' ? staffLabel(meta) : modeLabel(mode, meta.edition === 'ACADEMY');
}

const DIRECTION_LABELS = {
  DIRECTION: 'Direction',
  PRESIDENCE: 'Présidence',
  DOYEN: 'Doyen',
  SCOLARITE: 'Scolarité',
} as const;

function staffLabel(meta: AppProfile['meta']): string {
  const staff = object(parseJson(meta.acad_staff));
  if (staff.category === 'VACATAIRE') return 'Enseignant vacataire';
  if (staff.responsable === true) return 'Responsable de mention';
  const direction = directionSpaceFromStored(meta.direction);
  if (direction) return DIRECTION_LABELS[direction.profile];
  return meta.admin_page === null ? 'Enseignant' : 'Administration';
}

const SHORT_LABELS = new Map([
  ['Enseignant vacataire', 'Vacataire'],
  ['Garant ou payeur', 'Garant'],
  ['Responsable de mention', 'Responsable'],
]);

/** The role, short enough for a chip. */
export function profileChipLabel(profile: AppProfile): string {
  const label = profileRoleLabel(profile);
  return SHORT_LABELS.get(label) ?? label;
}

const ARTICLES = ['le', 'la', 'les', 'l’', "l'", 'de', 'du', 'des', 'd’', "d'"];

/** The letter of an establishment's badge: of its first word that is neither an acronym nor an article. */
export function schoolInitial(name: string): string {
  const words = name.split(/\s+/).filter(Boolean);
  const telling = words.find(
    (word) => !/^[A-ZÀ-Ý]{1,4}$/.test(word) && !ARTICLES.includes(word.toLowerCase()),
  );
  const [initial = 'E'] = telling ?? words[0] ?? '';
  return initial.toUpperCase();
}

/** When a profile was last used, in French, seen from `now`: "hier à 08:15". */
export function openedWhen(instant: string | null, now: Date, withTime = true): string {
  const opened = new Date(instant ?? Number.NaN);
  if (Number.isNaN(opened.getTime())) return '';
  return dayWhen(opened, now) + (withTime ? ` à ${hhmm(opened)}` : '');
}

function dayWhen(opened: Date, now: Date): string {
  // Rounded, because a day on which the clocks change has 23 or 25 hours.
  const days = Math.round((midnight(now) - midnight(opened)) / 86_400_000);
  if (days <= 0) return 'aujourd’hui';
  if (days === 1) return 'hier';
  if (days <= 6) return opened.toLocaleDateString('fr-FR', { weekday: 'long' });
  const [, month, day] = isoDay(opened).split('-');
  return `le ${day}/${month}`;
}

const midnight = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate()).getTime();
