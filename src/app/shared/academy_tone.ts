import { tonec } from '../theme/palette';
import { calloutTones, neutralTone, type Tone } from '../theme/status_colors';

/** For what is official, or only an example. */
export const violetTone: Tone = { background: tonec('#EDE9FE'), foreground: tonec('#6D28D9') };

const { confirme, surveiller, alerte, aide } = calloutTones;

const tones = new Map<unknown, Tone>([
  ...['VALIDEE', 'VALIDE', 'ACCORDE', 'ACQUISE'].map((status) => [status, confirme] as const),
  ...['PROVISOIRE', 'A_VALIDER', 'NON_CONFORME'].map((status) => [status, surveiller] as const),
  ...['REFUSEE', 'REFUSE', 'NON_ACQUISE'].map((status) => [status, alerte] as const),
  ...['PUBLIE', 'DEFINITIF'].map((status) => [status, violetTone] as const),
  ...['EN_ATTENTE', 'EN_COURS', 'RENVOYEE', 'INCOMPLETE'].map((status) => [status, aide] as const),
]);

/** The colours of a status of a university, for a `Tag` or for an icon. One that is not known here is neutral. */
export const academyTone = (status: unknown): Tone => tones.get(status) ?? neutralTone;
