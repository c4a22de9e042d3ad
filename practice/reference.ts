import { badgesOf } from './badges';
import { type Asked, memory, signedIn } from './frame';
import { type GateDevice, gateDeviceOf } from './gate';
import type { JsonValue } from './json';
import type { Person } from './people';
import { canonicalText, digestOfItems, sha256, tokenHash } from './proofs';
import { byName } from './pupils';
import { classesTaughtBy } from './records/courses';
import { HOURS, halfDaysOf } from './records/timetable';
import type { SchoolState } from './state';

/** What a device may keep for its work without network, and for whom. */
interface ReferenceSet {
  scope: { kind: 'POINT' | 'CLASSES'; of: string };
  items: Map<string, JsonValue>;
}

/** What each device was last sent: the next answer only holds what changed since. */
interface Sent {
  scope: string;
  version: number;
  hashes: Map<string, string>;
}

const sentTo = memory(() => new Map<string, Sent>());

/** Two passages of one badge within this time count as one. Short, so that a second read can be shown. */
const ANTI_REPLAY_SECONDS = 20;
const DAYS_AHEAD = 5;

/** The set of whoever asks; null when there is nothing to keep for them. */
export async function referenceSetOf(c: Asked): Promise<ReferenceSet | null> {
  const device = gateDeviceOf(c);
  if (device)
    return { scope: { kind: 'POINT', of: device.code }, items: await gateItems(c.var.school, device) };
  const person = signedIn(c);
  if (person.classes.length === 0) return null;
  return { scope: { kind: 'CLASSES', of: person.id }, items: classItems(c.var.school, person) };
}

async function gateItems(school: SchoolState, device: GateDevice): Promise<Map<string, JsonValue>> {
  const point = { name: device.label, code: device.code, antiReplaySeconds: ANTI_REPLAY_SECONDS };
  const items = new Map<string, JsonValue>([['point', point]]);
  for (const { establishment, pupil, number, token, lost } of await badgesOf(school)) {
    if (lost || establishment !== device.establishment) continue;
    const { id, lastName, firstNames, classCode } = pupil;
    const qr = await tokenHash(token);
    items.set(`badge:${id}`, { qr, number, studentId: id, lastName, firstNames, classCode });
  }
  return items;
}

function classItems(school: SchoolState, person: Person): Map<string, JsonValue> {
  const days = Array.from({ length: DAYS_AHEAD + 1 }, (_, offset) => school.day(offset));
  return new Map(
    classesTaughtBy(school, person).map((one) => {
      const { id, code, schoolId, pupils } = one;
      const students = byName(pupils).map(({ id, lastName, firstNames }) => ({ id, lastName, firstNames }));
      const open = days.map((day) => ({
        day,
        slots: halfDaysOf(school, one, day).map((slot) => ({ slot, ...HOURS[slot] })),
      }));
      return [`classe:${id}`, { id, code, schoolId, students, days: open }];
    }),
  );
}

/** What changed in the set since the version that the device holds; everything when the school can't tell. */
export async function changesSince(c: Asked, set: ReferenceSet, clientId: string, since: number) {
  const scope = JSON.stringify(set.scope);
  const before = sentTo(c.var.school).get(clientId);
  const known = before?.version === since && before.scope === scope ? before.hashes : null;
  const hashes = new Map<string, string>();
  for (const [key, data] of set.items) hashes.set(key, await sha256(canonicalText(data)));

  const upserts = [...set.items]
    .filter(([key]) => known?.get(key) !== hashes.get(key))
    .map(([key, data]) => ({ key, hash: hashes.get(key)!, data }));
  const removals = [...(known?.keys() ?? [])].filter((key) => !hashes.has(key));
  const unchanged = known !== null && upserts.length === 0 && removals.length === 0;
  const version = unchanged ? since : Math.max(since, before?.version ?? 0) + 1;
  sentTo(c.var.school).set(clientId, { scope, version, hashes });
  const digest = await digestOfItems(hashes);
  return { full: known === null, upserts, removals, version, digest, scope: set.scope };
}
