/*
 * Finds the first problem in a filled-in request and returns its message. `missing` tries the
 * date, then the checks of the service in the order of their table, and last the attached files.
 * Each check pairs a test that is true when the value fails with the sentence to show, so the
 * order of a table is the order in which a family meets its messages.
 */
import { attachmentProblem } from '../../../../core/files/attachment';
import type { Piece } from '../pieces';
import type { Demand, Values } from './values';

/** `change`: an enrolment that stands is only changed, and less is asked. */
type Check = [fails: (values: Values, change: boolean) => boolean, problem: string];

/**
 * Spaces at the ends don't count: 'ab ' has a length of 2 and fails a least of 3.
 */
const shorter = (text: string, least: number) => text.trim().length < least;
/**
 * One of the two is enough to fail: a good name with the phone '12345' is still nobody, as 5 is
 * less than 6.
 */
const nobody = (name: string, phone: string) => shorter(name, 2) || shorter(phone, 6);

const dated: Check = [({ startsOn }) => !startsOn, 'Indiquez la date.'];
const reasoned: Check = [({ reason }) => shorter(reason, 3), 'Indiquez la raison de la demande.'];
const leftActivity: Check = [({ activityId }) => !activityId, 'Choisissez l’activité concernée.'];

/**
 * Both ends of a period may be the same day, since only an earlier end fails.
 */
const checks: Record<string, Check[]> = {
  CANTINE: [
    [({ days }) => days.length === 0, 'Choisissez au moins un jour.'],
    [({ startsOn, endsOn }, change) => !change && endsOn < startsOn, 'La fin de période précède son début.'],
  ],
  TRANSPORT: [
    [
      ({ outboundStopId, returnStopId }) => !outboundStopId && !returnStopId,
      'Choisissez au moins un point de montée ou de descente.',
    ],
    [
      ({ pickupAddress, zone }, change) => !change && (shorter(pickupAddress, 3) || shorter(zone, 2)),
      'Indiquez l’adresse de prise en charge et le quartier.',
    ],
    [
      ({ ecName, ecPhone }, change) => !change && nobody(ecName, ecPhone),
      'Indiquez le contact d’urgence (nom et téléphone).',
    ],
    [
      ({ pickupSelf, puName, puPhone }, change) => !change && !pickupSelf && nobody(puName, puPhone),
      'Indiquez le nom et le téléphone de la personne autorisée à récupérer l’enfant.',
    ],
  ],
  BIBLIOTHEQUE: [[({ rulesAccepted }) => !rulesAccepted, 'Acceptez le règlement de la bibliothèque.']],
  ACTIVITES: [[({ activityId }) => !activityId, 'Choisissez une activité.']],
};

/** The first thing to put right before the request can be looked through; null when there is none. */
export function missing({ service, operation, values }: Demand, pieces: readonly Piece[]): string | null {
  const leaving = operation === 'DESINSCRIPTION';
  // An unknown service has no checks of its own, so only the date and the files are judged.
  const asked = leaving
    ? [reasoned, ...(service === 'ACTIVITES' ? [leftActivity] : [])]
    : (checks[service] ?? []);
  const failed = [dated, ...asked].find(([fails]) => fails(values, operation === 'MODIFICATION'));
  if (failed) return failed[1];
  // Nobody is kept in a service by a heavy file.
  if (leaving) return null;
  const problems = pieces.map(({ file }) => attachmentProblem(file));
  return problems.find((problem) => problem !== null) ?? null;
}
