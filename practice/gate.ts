/*
 * Turns one-time codes into tokens for tablets at the gate, and reads such a token back from the
 * header of a later request. The token itself carries the establishment, the code and the label,
 * so `gateDeviceOf` needs no list of devices.
 */
import { type Asked, memory, paths, refuse, textsOf } from './frame';
import type { SchoolState } from './state';

/** A tablet that records arrivals. Its token says whose it is, so that it outlives a restart of the school. */
export interface GateDevice {
  establishment: string;
  code: string;
  label: string;
}

type Invitation = { label: string; state: 'valid' | 'used' | 'expired' };

export const EXPIRED_INVITATION = 'ZQTFN-3MY68';

/**
 * Kept per school, so a code used in one is still valid in the others.
 */
const invitations = memory(
  () =>
    new Map<string, Invitation>([
      ['TRHMZ-9QD27', { label: 'Portail principal', state: 'valid' }],
      ['KXWPB-4NC83', { label: 'Portail des bus', state: 'valid' }],
      ['VDGLR-7HJ52', { label: 'Entrée du personnel', state: 'valid' }],
      [EXPIRED_INVITATION, { label: 'Ancien portail', state: 'expired' }],
    ]),
);

/** The one-time codes that can still enrol a tablet. */
export function validInvitations(school: SchoolState): string[] {
  return [...invitations(school)].filter(([, { state }]) => state === 'valid').map(([code]) => code);
}

export const enrolment = paths();

enrolment.post('/attendance/devices/enroll', async (c) => {
  const { tenant, code } = await textsOf(c, 'tenant', 'code');
  const invitation = invitations(c.var.school).get(code);
  // An unknown establishment gets the same refusal as a bad code, and leaves the code unspent.
  if (!c.var.school.establishments.some((one) => one.code === tenant) || invitation?.state !== 'valid') {
    refuse(400, 'ENROLMENT_INVALID', 'Code d’enregistrement inconnu, expiré ou déjà utilisé.');
  }
  invitation.state = 'used';
  const device = { code: `PT-${code.slice(0, 2)}`, label: invitation.label };
  // The label is percent-encoded because a colon in it would shift the parts: "Portail principal"
  // becomes Portail%20principal.
  const parts = [tenant, device.code, encodeURIComponent(device.label), crypto.randomUUID()];
  return c.json({ deviceToken: `gate:${parts.join(':')}`, device });
});

/** The enrolled tablet that asks, when one does. */
export function gateDeviceOf(c: Asked): GateDevice | null {
  const token = c.req.header('x-device-token');
  // A request without the header is an ordinary one and gives null; a token that lacks a part is
  // refused.
  if (token === undefined) return null;
  const [kind, establishment, code, label] = token.split(':');
  if (kind !== 'gate' || !establishment || !code || !label) {
    refuse(403, 'DEVICE_UNKNOWN', 'Cet appareil n’est pas enregistré dans l’établissement.');
  }
  return { establishment, code, label: decodeURIComponent(label) };
}
