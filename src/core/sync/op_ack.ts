import { invalidAnswer } from '../server/endpoints/request';
import { isObject } from '../server/readers';
import { isOpStatus, type OpStatus } from './queued_op';

/** What the server says of one operation that it was sent. */
export interface OpAck {
  opId: string;
  /** A status of the outbox, `A_REESSAYER`, or a word that only a later version knows. */
  outcome: string;
  code: string;
  message: string;
  conflictRef: string | null;
  /** For an operation received before: what was decided the first time. */
  originalOutcome: string | null;
  originalCode: string | null;
}

/** Fails on a member of the wrong kind: a half-understood answer must not settle an operation. */
export function opAck(answer: unknown): OpAck {
  if (!isObject(answer)) throw invalidAnswer();
  const original = answer.original ?? {};
  if (!isObject(original)) throw invalidAnswer();
  const opId = optionalText(answer.opId);
  const outcome = optionalText(answer.outcome);
  if (opId === null || outcome === null) throw invalidAnswer();
  return {
    opId,
    outcome,
    code: optionalText(answer.code) ?? '',
    message: optionalText(answer.message) ?? '',
    conflictRef: optionalText(answer.conflictRef),
    originalOutcome: optionalText(original.outcome),
    originalCode: optionalText(original.code),
  };
}

/** The status and code that an operation takes, or null when it must be sent again. */
export function decisionOf(ack: OpAck): { status: OpStatus; code: string } | null {
  const { outcome, code, originalOutcome, originalCode } = ack;
  if (!isOpStatus(outcome)) return null;
  // The answer to the first sending was lost: what it said is what the person must see.
  if (outcome === 'DEJA_RECUE' && originalOutcome !== null) {
    return { status: isOpStatus(originalOutcome) ? originalOutcome : outcome, code: originalCode ?? code };
  }
  return { status: outcome, code };
}

function optionalText(value: unknown): string | null {
  if (value === undefined || value === null) return null;
  if (typeof value !== 'string') throw invalidAnswer();
  return value;
}
