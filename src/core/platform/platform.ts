import type { Attachment, ComingAttachment } from '../files/attachment';
import type { DownloadedFile } from '../server/downloaded_file';
import type { LocalNotifications, PushBinding } from './notifications';

/**
 * What the application asks of whatever hosts it. The browser and the device shell offer it in production, and
 * `src/testing` offers the same in memory. Nothing else in the application touches the browser.
 */
export interface Platform {
  readonly settings: PlatformSettings;
  readonly secrets: SecretStorage;
  readonly database: DatabaseFiles;
  readonly coursFiles: CoursFiles;
  readonly picker: FilePicker;
  readonly camera: Camera;
  readonly openedFiles: OpenedFiles;
  readonly notifications: LocalNotifications;
  readonly push: PushBinding;
  readonly links: ExternalLinks;
  readonly clipboard: Clipboard;
  readonly voice: Voice;
  /** A client whose only trusted root is the given certificate (PEM), or the system's authorities when null. */
  createHttpClient(trustedCa: string | null): HttpClient;
}

/** What whoever installs the application decides; empty where they decided nothing. */
export interface PlatformSettings {
  /** The service that finds an establishment's server by its code. */
  directoryUrl: string;
  /** The domain under which the publisher hosts establishments itself. */
  publisherDomain: string;
}

/** Small texts that never lie in clear on the device: keys, tokens, trusted certificates. */
export interface SecretStorage {
  read(key: string): Promise<string | null>;
  write(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
  /** Everything, but for the key that is named. */
  deleteAll(kept?: { but: string }): Promise<void>;
}

/** Where the database lives: whole files in memory, whose every write is repeated, in order, on a durable copy. */
export interface DatabaseFiles {
  /** The files whose names begin with `name`. Fails with `StorageInUse` when another window holds them. */
  open(name: string): Promise<Map<string, Uint8Array<ArrayBuffer>>>;
  /** Hands on what was written, in order. */
  apply(operations: FileOperation[]): void;
  /** Resolves once all that was handed on so far is on disk; fails with `StorageRefused` when some of it is not. */
  flush(): Promise<void>;
  /** Asks the host never to delete the files by itself. Nobody waits: it may put the question to the person. */
  persist(): void;
  /** Lets go of the files, so that another window may open them. */
  close(): Promise<void>;
  delete(name: string): Promise<void>;
}

export type FileOperation =
  | { op: 'write'; name: string; offset: number; bytes: Uint8Array<ArrayBuffer> }
  | { op: 'truncate'; name: string; size: number }
  | { op: 'sync' | 'delete'; name: string };

export class StorageInUse extends Error {
  constructor() {
    super(
      'L’application est déjà ouverte dans une autre fenêtre de cet appareil. Fermez l’autre fenêtre, puis réessayez.',
    );
    this.name = 'StorageInUse';
  }
}

/** Nothing can be kept here, as in a private window of some browsers. */
export class StorageMissing extends Error {
  constructor() {
    super(
      'Ce navigateur ne garde aucun fichier : c’est le cas des fenêtres de navigation privée. Ouvrez l’application dans une fenêtre ordinaire.',
    );
    this.name = 'StorageMissing';
  }
}

/** The disk is full, or takes nothing more for another reason: what was to be kept is not. */
export class StorageRefused extends Error {
  constructor(cause?: unknown) {
    super(
      'Le stockage de cet appareil est plein ou ne répond plus : rien n’a été enregistré. Libérez de l’espace, puis recommencez.',
      { cause },
    );
    this.name = 'StorageRefused';
  }
}

/** The course documents that stay readable without network. Paths are relative, with `/` between folders. */
export interface CoursFiles {
  /** An older copy stays until the new one is whole. */
  write(path: string, bytes: Uint8Array<ArrayBuffer>): Promise<void>;
  read(path: string): Promise<Uint8Array<ArrayBuffer> | null>;
  /** Everything, or one folder. */
  deleteAll(folder?: string): Promise<void>;
}

/**
 * Files that a person joins to what they send. Null when they change their mind. Pictures are made lighter than `max`,
 * the bytes that the form takes; most take `ATTACHMENT_LIMIT`. That takes a while: `onChosen` is told as soon as there is
 * a file, of what will be there.
 */
export interface FilePicker {
  /** A PDF or an image. */
  pickFile(max?: number, onChosen?: (coming: ComingAttachment) => void): Promise<Attachment | null>;
  /** A photo of at most 1600 by 1600. */
  takePhoto(max?: number, onChosen?: (coming: ComingAttachment) => void): Promise<Attachment | null>;
}

/** The rear lens, which reads QR codes. */
export interface Camera {
  /**
   * Shows in `view` what the lens sees, until `signal` stops it. Several times a second, `onLook` receives the text of
   * the QR code in sight, or null. Fails with a `CameraFailure`, also when the camera is lost on the way.
   */
  film(view: HTMLVideoElement, onLook: (code: string | null) => void, signal: AbortSignal): Promise<void>;
}

export type CameraFailureKind = 'refused' | 'missing' | 'busy' | 'unsupported' | 'other';

export class CameraFailure extends Error {
  readonly kind: CameraFailureKind;

  constructor(kind: CameraFailureKind, message: string = kind) {
    super(message);
    this.name = 'CameraFailure';
    this.kind = kind;
  }
}

/** Copies of received files that other applications read: they outlive the page that opened them. */
export interface OpenedFiles {
  /** Hands a copy to another application. Fails with a sentence to show when none takes it. */
  open(file: DownloadedFile): Promise<void>;
  /** Takes every copy back. Never fails. */
  purge(): Promise<void>;
}

/** Pages of other sites, such as a payment provider's. */
export interface ExternalLinks {
  /** Outside the application; whether it opened. Screens go through `ouvrirLienExterne`. */
  open(address: string): Promise<boolean>;
}

/** What was copied last, for other applications. */
export interface Clipboard {
  /** Fails with a sentence to show: an older text would be pasted in its place. */
  write(text: string): Promise<void>;
}

/** Reading aloud. */
export interface Voice {
  /** Whether a voice is ready: without one, no reading is offered. */
  prepare(): Promise<boolean>;
  stop(): Promise<void>;
}

export interface HttpRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string;
  /** How long, in milliseconds, nothing may move: a slow line takes the time that it needs. */
  timeout: number;
  /** Resolve as soon as status and headers are in, and drop the body. */
  headersOnly?: boolean;
  signal?: AbortSignal;
}

/** Redirects are never followed here: whoever asks decides. */
export interface HttpAnswer {
  status: number;
  /** Names in lower case. */
  headers: Record<string, string>;
  body: Uint8Array<ArrayBuffer>;
}

export type HttpFailureKind = 'refused' | 'no-route' | 'unknown-name' | 'timeout' | 'certificate' | 'other';

export class HttpFailure extends Error {
  readonly kind: HttpFailureKind;

  constructor(kind: HttpFailureKind, message: string = kind) {
    super(message);
    this.name = 'HttpFailure';
    this.kind = kind;
  }
}

/** Whoever carries the request won't, and says why in a sentence to show. */
export class HttpRefusal extends HttpFailure {
  constructor(sentence: string) {
    super('other', sentence);
    this.name = 'HttpRefusal';
  }
}

export interface HttpClient {
  /** Fails with an `HttpFailure`. */
  send(request: HttpRequest): Promise<HttpAnswer>;
  close(): void;
}
