import type { JsonObject } from './readers';

const SESSION_OVER = ['SESSION_EXPIRED', 'UNAUTHENTICATED', 'ACCOUNT_DISABLED'];

interface ExceptionExtras {
  /** The server orders the data of this device to be erased. */
  wipe?: boolean;
  /** The whole body of the server's refusal. */
  details?: JsonObject | null;
}

/** The one error that reaches a screen: its message is French and shown as it is. */
export class ApiException extends Error {
  readonly status: number;
  readonly code: string;
  readonly wipe: boolean;
  readonly details: JsonObject | null;

  /** `status` is the HTTP status, 0 for a local check or a network failure. */
  constructor(status: number, code: string, message: string, extras: ExceptionExtras = {}) {
    super(message);
    this.name = 'ApiException';
    this.status = status;
    this.code = code;
    this.wipe = extras.wipe ?? false;
    this.details = extras.details ?? null;
  }

  /** The server says that this session is over: the application returns to sign-in. */
  get sessionEnded(): boolean {
    return this.status === 401 && SESSION_OVER.includes(this.code);
  }

  get sessionExpired(): boolean {
    return this.status === 401;
  }

  get offline(): boolean {
    return this.status === 0;
  }
}

/** Nobody could be reached. */
export const isOffline = (failure: unknown): boolean => failure instanceof ApiException && failure.offline;

/** Of those: the request went out, and no answer came. */
export const isUnreachable = (failure: unknown): boolean =>
  failure instanceof ApiException && failure.code === 'UNREACHABLE';

/** The school itself said no: it has taken nothing. Of any other failure nobody knows what became of what was sent. */
export const isRefusal = (failure: unknown): boolean =>
  failure instanceof ApiException && failure.status >= 400 && failure.status < 500;

/** Of a correction: the school shows what was sent before it, and had no answer. Sending again sends the correction. */
export class AlreadyReceived extends Error {
  readonly title = 'Déjà reçu';

  constructor() {
    super(
      'L’établissement a déjà votre premier envoi, ou un envoi semblable. Si celui-ci doit partir aussi, appuyez de nouveau.',
    );
  }
}

/** The text to show for any failure. */
export function errorMessage(error: unknown): string {
  return error instanceof Error ? error.message : String(error);
}
