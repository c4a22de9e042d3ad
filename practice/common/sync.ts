/*
 * Receives the work that staff phones and gate tablets did offline, and hands them the reference
 * data to keep. All three paths call clientOf, which checks the account and the installation's
 * identifier. A batch is then checked for its form, compared with its digest, put on the school's
 * time, and decided operation by operation. Final decisions stay in receivedOperations, so a batch
 * sent again after a lost answer doesn't repeat the work.
 */
import type { Acknowledgement } from '../control';
import { decide } from '../field_work';
import { type Asked, bodyOf, type JsonObject, memory, paths, refuse, signedIn, UUID } from '../frame';
import { gateDeviceOf } from '../gate';
import type { JsonValue } from '../json';
import { digestOfOperations, type SentOperation } from '../proofs';
import { changesSince, referenceSetOf } from '../reference';

export const sync = paths();

const CLIENT_ID = new RegExp(`^${UUID}$`);
const BATCH_ID = new RegExp(`^lot-${UUID}$`);
const OPERATION_ID = new RegExp(`^op-${UUID}$`);
const UTC_TIME = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;
const BATCH_SIZE = 100;

interface ReceivedOperation extends SentOperation {
  decision: Acknowledgement;
}

/** Every operation that the school has decided on, in the order of arrival. */
export const receivedOperations = memory(() => new Map<string, ReceivedOperation>());

sync.get('/sync/status', (c) => {
  clientOf(c, c.req.query('clientId'));
  return c.json({ serverTime: c.var.school.now().toISOString() });
});

sync.get('/sync/reference', async (c) => {
  const clientId = clientOf(c, c.req.query('clientId'));
  const since = c.req.query('since') ?? '';
  if (!/^\d+$/.test(since)) refuse(400, 'INVALID_QUERY', '« since » doit être un nombre entier.');
  const set = await referenceSetOf(c);
  if (!set) refuse(404, 'NOTHING_OFFLINE', 'Rien à garder hors ligne pour ce compte.');
  const changes = await changesSince(c, set, clientId, Number(since));
  const { control } = c.var.school;
  if (control.wrongDigests > 0) {
    control.wrongDigests -= 1;
    // The result surely differs: a leading 0 becomes 1, another character 0, so « a3… » turns into
    // « 03… » with its length kept.
    changes.digest = changes.digest.replace(/^./, (first) => (first === '0' ? '1' : '0'));
  }
  return c.json(changes);
});

sync.post('/sync/operations', async (c) => {
  const body = await bodyOf(c);
  clientOf(c, body.clientId);
  const operations = readBatch(body);
  // Compared before deviceTime is corrected, on the operations as they were sent, since the sender
  // made its digest from those.
  if (body.digest !== (await digestOfOperations(operations))) {
    refuse(400, 'DIGEST_MISMATCH', 'L’empreinte du lot ne correspond pas à ses opérations.');
  }
  // Negative when the phone is ahead: a day too early gives -86,400,000, which schoolTimeOf adds
  // to deviceTime.
  const gap = c.var.school.now().getTime() - Date.parse(String(body.sentAt));
  const results = [];
  // One after the other, in order of seq, since a decision can depend on the one before: a badge
  // read twice in a batch is DEJA_ENREGISTRE the second time.
  for (const operation of operations) {
    const { opId, deviceTime } = operation;
    const corrected = { ...operation, deviceTime: schoolTimeOf(deviceTime, gap) };
    results.push({ opId, ...(await acknowledge(c, corrected)) });
  }
  return c.json({ results });
});

/** Only staff and gate tablets synchronise, each installation under its own identifier. */
function clientOf(c: Asked, clientId: JsonValue | undefined): string {
  if (signedIn(c).kind !== 'STAFF') refuse(403, 'FORBIDDEN', 'Ce compte ne synchronise rien.');
  if (typeof clientId !== 'string' || !CLIENT_ID.test(clientId)) {
    refuse(400, 'CLIENT_ID_INVALID', 'L’identifiant de l’installation est absent ou mal formé.');
  }
  return clientId;
}

/**
 * Anything but an array becomes an empty batch and is refused. The seq must rise strictly, though
 * gaps are allowed: 1, 3, 7 passes, 1, 3, 3 doesn't. pending may exceed the batch, as when a phone
 * holding 140 operations sends 100 first.
 */
function readBatch({ batchId, sentAt, pending, operations }: JsonObject): SentOperation[] {
  const sent = (Array.isArray(operations) ? operations : []) as unknown as SentOperation[];
  const sound =
    BATCH_ID.test(String(batchId)) &&
    UTC_TIME.test(String(sentAt)) &&
    sent.length > 0 &&
    sent.length <= BATCH_SIZE &&
    Number(pending) >= sent.length &&
    sent.every(isSound) &&
    sent.every((one, index) => index === 0 || one.seq > sent[index - 1]!.seq);
  if (!sound) refuse(400, 'BATCH_INVALID', 'Ce lot d’opérations est mal formé.');
  return sent;
}

/** The school's time is right: a phone that is a day ahead sends its batch tomorrow. A batch may take a minute. */
const schoolTimeOf = (deviceTime: string, gap: number) =>
  Math.abs(gap) < 60_000 ? deviceTime : new Date(Date.parse(deviceTime) + gap).toISOString();

function isSound({ opId, seq, deviceTime, authorUserId, payload }: SentOperation): boolean {
  return (
    OPERATION_ID.test(opId) &&
    Number.isInteger(seq) &&
    UTC_TIME.test(deviceTime) &&
    typeof authorUserId === 'string' &&
    typeof payload === 'object' &&
    payload !== null
  );
}

/** An operation is decided once: sent again, it gets the first decision back. */
async function acknowledge(c: Asked, operation: SentOperation) {
  const received = receivedOperations(c.var.school);
  const first = received.get(operation.opId)?.decision;
  if (first) return { outcome: 'DEJA_RECUE', original: { outcome: first.outcome, code: first.code ?? '' } };
  // Taken after the lookup, so a repeated operation doesn't use up an answer prepared for a new
  // one.
  const asked = c.var.school.control.nextAcknowledgement();
  const decision = asked ?? (await decide(c.var.school, operation, signedIn(c), gateDeviceOf(c)));
  // These two outcomes aren't kept, so the same operation sent again is decided anew.
  const final = decision.outcome !== 'A_REESSAYER' && decision.outcome !== 'EN_ATTENTE';
  if (final) received.set(operation.opId, { ...operation, decision });
  return decision;
}
