import type { JsonValue } from './json';

type Effect =
  | { kind: 'refuse'; status: number; body: Record<string, JsonValue> }
  /** Shows a page to whoever asks, with the status of a success. */
  | { kind: 'maintenance' }
  /** Answers once this is settled. */
  | { kind: 'wait'; until: () => Promise<unknown> }
  /** Does what is asked, then cuts the line before the answer. */
  | { kind: 'lose' };

export interface Acknowledgement {
  outcome: 'ACCEPTEE' | 'DEJA_RECUE' | 'CONFLIT' | 'REFUSEE' | 'A_REESSAYER' | 'EN_ATTENTE';
  code?: string;
  message?: string;
  conflictRef?: string;
}

interface Interference {
  place: string;
  once: boolean;
  effect: Effect;
}

interface Often {
  /** For the next request only; otherwise until `restore`. */
  once?: boolean;
}

/**
 * The switches of a practice school. A place is a path ("/api/v1/me"), a path and what follows it
 * ("/api/v1/me/*"), or either of them for one method ("POST /api/v1/me/*").
 */
export class Control {
  /** Cuts every connection, as a stopped server does. */
  off = false;
  /** How far the school's clock is ahead, in milliseconds. */
  clockOffset = 0;
  /** How many of the next answers of reference data carry a wrong digest. */
  wrongDigests = 0;
  /** Whether the student-life game is still to be opened. */
  lifeClosed = false;
  /** Whether duels and tournaments rest, as they do during examinations. */
  duelsPaused = false;
  private _interferences: Interference[] = [];
  private _acknowledgements: Acknowledgement[] = [];

  refuse(
    place: string,
    status: number,
    code: string,
    message = 'Refus demandé pour l’entraînement.',
    { once = false, details = {} }: Often & { details?: Record<string, JsonValue> } = {},
  ): void {
    this._add(place, once, { kind: 'refuse', status, body: { ...details, code, message } });
  }

  /** Nothing is answered there, unless the function that this gives is called. */
  silence(place = '/*', { once = false }: Often = {}): () => void {
    let answer = () => {};
    const asked = new Promise<void>((resolve) => {
      answer = resolve;
    });
    this._add(place, once, { kind: 'wait', until: () => asked });
    return answer;
  }

  slow(place = '/*', milliseconds = 13_000, { once = false }: Often = {}): void {
    const until = () => new Promise((done) => setTimeout(done, milliseconds));
    this._add(place, once, { kind: 'wait', until });
  }

  maintain(place = '/*', { once = false }: Often = {}): void {
    this._add(place, once, { kind: 'maintenance' });
  }

  loseAnswer(place = '/*', { once = true }: Often = {}): void {
    this._add(place, once, { kind: 'lose' });
  }

  /** The next device that synchronises is told that it was revoked, and must erase its data. */
  revokeDevice(): void {
    this.refuse('/api/v1/sync/*', 403, 'DEVICE_REVOKED', 'Appareil révoqué par l’établissement.', {
      once: true,
      details: { wipe: true },
    });
  }

  /** What the next operations received are answered, one each, in place of the school's own decision. */
  acknowledge(...next: Acknowledgement[]): void {
    this._acknowledgements.push(...next);
  }

  /** Back to a school that works. */
  restore(): void {
    this.off = false;
    this.clockOffset = 0;
    this.wrongDigests = 0;
    this.lifeClosed = false;
    this.duelsPaused = false;
    this._interferences = [];
    this._acknowledgements = [];
  }

  /** The newest switch that concerns this request. */
  effectOn(method: string, path: string): Effect | undefined {
    const found = this._interferences.findLast(({ place }) => concerns(place, method, path));
    if (found?.once) this._interferences = this._interferences.filter((one) => one !== found);
    return found?.effect;
  }

  nextAcknowledgement(): Acknowledgement | undefined {
    return this._acknowledgements.shift();
  }

  private _add(place: string, once: boolean, effect: Effect): void {
    this._interferences.push({ place, once, effect });
  }
}

function concerns(place: string, method: string, path: string): boolean {
  const [first, second] = place.split(' ');
  if (second !== undefined && first !== method) return false;
  const wanted = second ?? first!;
  return wanted.endsWith('*') ? path.startsWith(wanted.slice(0, -1)) : path === wanted;
}
