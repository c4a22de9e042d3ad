/*
 * Checks the payload of a service request against the exact set of members that its operation and
 * service call for. MEMBERS gives the names, CHECKS the rule for each name, and `holds` joins them
 * into one test: a member missing, a member too many or a wrong value fails it. Nothing is
 * corrected on the way; a payload passes as it is or is refused.
 */
import { isDay } from '../days';
import { type JsonObject, refuse } from '../frame';
import type { JsonValue } from '../json';

export const OPERATIONS = {
  INSCRIPTION: 'inscription',
  MODIFICATION: 'modification',
  DESINSCRIPTION: 'désinscription',
  RENOUVELLEMENT: 'renouvellement',
};

export type Operation = keyof typeof OPERATIONS;

/** What each request tells, neither more nor less: by operation, by both, or by service. */
const MEMBERS: Record<string, string> = {
  DESINSCRIPTION: 'startsOn reason activityId info',
  'CANTINE MODIFICATION': 'regime days startsOn info',
  CANTINE: 'feeItemId regime periodId startsOn endsOn days info',
  'TRANSPORT MODIFICATION': 'outboundStopId returnStopId pickupAddress startsOn info',
  TRANSPORT:
    'pickupAddress zone outboundStopId returnStopId emergencyContact pickupPerson startsOn feeItemId info',
  BIBLIOTHEQUE: 'startsOn rulesAccepted info',
  ACTIVITES: 'activityId startsOn feeItemId info',
};

type Check = (value: JsonValue) => boolean;

/**
 * Spaces at either end are refused rather than trimmed, and so is an empty text.
 */
const isText: Check = (value) => typeof value === 'string' && value !== '' && value === value.trim();
/**
 * Nothing to say is told by null, not by an empty text.
 */
const isOptional: Check = (value) => value === null || isText(value);

/**
 * Builds a check for an object from the checks of its members. Names are sorted on both sides, so
 * their order doesn't matter: {phone, name} matches {name, phone}, while {self, name} fails
 * against {self}. Names are compared before values, which is why each value can then be read
 * without a test for its presence.
 */
const holds =
  (checks: Record<string, Check>): Check =>
  (value) =>
    typeof value === 'object' &&
    value !== null &&
    !Array.isArray(value) &&
    Object.keys(value).sort().join() === Object.keys(checks).sort().join() &&
    Object.entries(checks).every(([name, isRight]) => isRight(value[name]!));

const isGuardian = holds({ self: (self) => self === true });
/**
 * `self` decides which of the two shapes applies: with true nothing else may follow, with false
 * the other three must be there, though `relation` may be null.
 */
const isOtherPerson = holds({
  self: (self) => self === false,
  name: isText,
  phone: isText,
  relation: isOptional,
});

/** From Monday to Saturday. */
const WEEK: JsonValue[] = [1, 2, 3, 4, 5, 6];

/** Any other member is a text or null. */
const CHECKS: Record<string, Check> = {
  startsOn: isDay,
  endsOn: isDay,
  // At least one day, as numbers: [1, 4] passes, while [], [7] and ["1"] fail.
  days: (days) => Array.isArray(days) && days.length > 0 && days.every((day) => WEEK.includes(day)),
  rulesAccepted: (accepted) => accepted === true,
  emergencyContact: holds({ name: isText, phone: isText }),
  // The two shapes exclude each other through `self`, so the order of the two tests doesn't
  // matter.
  pickupPerson: (person) => isGuardian(person) || isOtherPerson(person),
};

export function checkPayload(service: string, operation: Operation, payload: JsonValue | undefined): void {
  // From the general to the particular and back: DESINSCRIPTION asks for the same four members
  // whatever the service; CANTINE MODIFICATION has its own entry; BIBLIOTHEQUE MODIFICATION has
  // none and falls back on BIBLIOTHEQUE.
  const members = MEMBERS[operation] ?? MEMBERS[`${service} ${operation}`] ?? MEMBERS[service];
  if (!members) refuse(400, 'OPERATION_CLOSED', 'Ce service ne reçoit pas cette demande en ligne.');
  // A name without a rule of its own, such as `regime`, may be null, but it must still be present.
  const checks = members.split(' ').map((name) => [name, CHECKS[name] ?? isOptional]);
  // The cast proves nothing; `holds` itself turns away a missing payload, null or a list.
  if (!holds(Object.fromEntries(checks))(payload as JsonObject)) {
    refuse(400, 'PAYLOAD_INVALID', `Cette demande doit dire, et rien d’autre : ${members}.`);
  }
}
