import type { ServerVerbs } from '../api';
import { text } from '../readers';
import { given, listOf, objectOf, path } from './request';

export interface LoginAnswer {
  token?: unknown;
  /** Of the second factor: whether `verificationRequired`. */
  mfa?: unknown;
  mustChangePassword?: unknown;
}

export interface SignedInUser {
  /** STUDENT, GUARDIAN or STAFF. */
  kind?: unknown;
  userId?: unknown;
  displayName?: unknown;
  edition?: unknown;
  branding?: unknown;
  /** A list of `Role`. */
  roles?: unknown;
  /** A list of `Permission`. */
  permissions?: unknown;
}

export interface Role {
  role?: unknown;
  /** Null for every school. */
  schoolId?: unknown;
}

export interface Permission {
  permission?: unknown;
  /** "ALL", or a list of identifiers. */
  schools?: unknown;
}

export interface School {
  id?: unknown;
  edition?: unknown;
  shortName?: unknown;
  name?: unknown;
}

interface QuickUnlockStatus {
  allowed?: unknown;
  reason?: unknown;
  /** Each with its `id`. */
  devices?: unknown;
}

/** `tenant`, and `school` when the page belongs to one school of the establishment. */
export type AdminPageQuery = Record<string, string>;

interface AdminPageAnswer {
  tenant?: unknown;
  school?: unknown;
  name?: unknown;
  city?: unknown;
  edition?: unknown;
  primary?: unknown;
  accent?: unknown;
  initials?: unknown;
  logo?: unknown;
  path?: unknown;
}

interface EnrolmentAnswer {
  deviceToken?: unknown;
  /** An `EnrolledDevice`. */
  device?: unknown;
}

export interface EnrolledDevice {
  code?: unknown;
  label?: unknown;
}

const establishmentCode = (typed: string) => typed.trim().toLowerCase();

/** Codes are read, copied and shown in groups: blanks don't count. */
const withoutBlanks = (typed: string) => typed.replace(/\s/g, '');

export const login = (
  api: ServerVerbs,
  tenant: string,
  username: string,
  password: string,
  profil?: string,
) =>
  objectOf<LoginAnswer>(
    api.post('/api/v1/auth/login', {
      tenant: establishmentCode(tenant),
      username: username.trim(),
      password,
      profil,
    }),
  );

export const verifyMfa = (api: ServerVerbs, code: string) =>
  api.post('/api/v1/auth/mfa/verify', { code: withoutBlanks(code) });

export const me = (api: ServerVerbs) => objectOf<SignedInUser>(api.get('/api/v1/auth/me'));

export const schools = (api: ServerVerbs) => listOf<School>(api.get('/api/v1/schools'));

/** SCOLAIRE, ACADEMY or MIXTE: what this server holds, asked before any sign-in. */
export const health = (api: ServerVerbs) => objectOf<{ edition?: unknown }>(api.get('/api/v1/health'));

/** The establishment to which this host name belongs, when it belongs to one. */
export const host = (api: ServerVerbs) =>
  objectOf<{ bound?: unknown; tenant?: unknown; edition?: unknown }>(api.get('/api/v1/auth/host'));

export const logout = (api: ServerVerbs) => api.post('/api/v1/auth/logout');

export const changePassword = (api: ServerVerbs, current: string, next: string) =>
  api.post('/api/v1/auth/password/change', { current, next });

/** Gives the server's own sentence, to show as it is. */
export const forgotPassword = async (api: ServerVerbs, tenant: string, username: string) => {
  const body = { tenant: establishmentCode(tenant), username: username.trim() };
  return text((await objectOf(api.post('/api/v1/auth/password/forgot', body))).message);
};

export const resetPassword = (
  api: ServerVerbs,
  tenant: string,
  username: string,
  code: string,
  password: string,
) =>
  api.post('/api/v1/auth/password/reset', {
    tenant: establishmentCode(tenant),
    username: username.trim(),
    code: withoutBlanks(code),
    password,
  });

export const quickUnlock = (
  api: ServerVerbs,
  tenant: string,
  token: string,
  pin: string,
  profil: string | null,
) =>
  objectOf<LoginAnswer>(
    api.post('/api/v1/auth/quick-unlock', { tenant: establishmentCode(tenant), token, pin, profil }),
  );

export const quickUnlockStatus = (api: ServerVerbs) =>
  objectOf<QuickUnlockStatus>(api.direct('/api/v1/auth/quick-unlock'));

/** `replaces` is the token of the code that this device already has. */
export const quickUnlockEnroll = (
  api: ServerVerbs,
  password: string,
  pin: string,
  deviceLabel: string,
  replaces?: string,
) =>
  objectOf<{ token?: unknown; id?: unknown }>(
    api.post('/api/v1/auth/quick-unlock/enroll', {
      password,
      pin,
      deviceLabel,
      replaces,
    }),
  );

export const quickUnlockRevoke = (api: ServerVerbs, id: string) =>
  api.delete(path`/api/v1/auth/quick-unlock/${id}`);

export const quickUnlockForget = (api: ServerVerbs, tenant: string, token: string) =>
  api.post('/api/v1/auth/quick-unlock/forget', { tenant: establishmentCode(tenant), token });

export const adminPage = (api: ServerVerbs, query: AdminPageQuery) =>
  objectOf<AdminPageAnswer>(api.direct('/api/v1/auth/administration/page', given(query)));

export const adminLogin = (
  api: ServerVerbs,
  password: string,
  school: string | null,
  tenant: string,
  username: string,
) =>
  objectOf<LoginAnswer>(
    api.post('/api/v1/auth/administration/login', {
      tenant: establishmentCode(tenant),
      school,
      username: username.trim(),
      password,
    }),
  );

/** A page without its logo is still a page: any failure, or anything but an image, gives nothing. */
export const adminLogo = async (api: ServerVerbs, query: AdminPageQuery) => {
  const search = new URLSearchParams(query).toString();
  try {
    const logo = await api.file(`/api/v1/auth/administration/logo${search && `?${search}`}`);
    return logo.mimeType.startsWith('image/') ? logo : null;
  } catch {
    return null;
  }
};

/** Makes this device a gate device of the establishment. */
export const enroll = (api: ServerVerbs, tenant: string, code: string) =>
  objectOf<EnrolmentAnswer>(
    api.post('/api/v1/attendance/devices/enroll', {
      tenant: establishmentCode(tenant),
      code: withoutBlanks(code).toUpperCase(),
    }),
  );
