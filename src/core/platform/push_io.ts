/*
 * Keeps a request open to the device shell and hands each line of its answer to the receiver as a
 * message. A token, given to `start` or fetched by `token`, begins a loop that asks, reads until
 * the answer ends or its time is up, pauses and asks again, until `deleteToken` aborts it. The
 * current token is shared: the loop itself replaces it when the shell answers 404, and tells the
 * receiver.
 */
import { text } from '../server/readers';
import { askShell } from './device_shell';
import type { PushBinding, PushPermission, PushReceiver } from './notifications';

const ANSWER_WAIT = 12_000;
/** A sleeping phone loses its line without a word: it is taken up again this often. */
const LISTENING_TIME = 300_000;
/**
 * Follows failed rounds too, so that a shell that refuses at once is not asked without rest.
 */
const PAUSE = 5_000;

/** Receives the school's messages from the device shell, as long as the page lives. */
export class ShellPush implements PushBinding {
  private _receiver: PushReceiver | null = null;
  private _token: string | null = null;
  private _listening = new AbortController();

  async start(receiver: PushReceiver, token: string | null): Promise<boolean> {
    this._receiver = receiver;
    if (token) this._listen(token);
    return 'Notification' in globalThis;
  }

  async permission(): Promise<PushPermission> {
    return 'Notification' in globalThis ? Notification.permission : 'unsupported';
  }

  async requestPermission(): Promise<PushPermission> {
    return 'Notification' in globalThis ? Notification.requestPermission() : 'unsupported';
  }

  async token(): Promise<string | null> {
    if (this._token === null) {
      const token = await newToken().catch(() => null);
      if (token) this._listen(token);
    }
    return this._token;
  }

  async deleteToken(): Promise<void> {
    this._listening.abort();
    this._token = null;
  }

  private _listen(token: string): void {
    this._token = token;
    // An aborted controller stays aborted, so each listening needs its own; a loop keeps the
    // signal it began with.
    this._listening = new AbortController();
    void this._keepListening(this._listening.signal);
  }

  private async _keepListening(stop: AbortSignal): Promise<void> {
    while (!stop.aborted) {
      // A failure, the time limit included, ends this round and not the loop.
      await this._hear(stop).catch(() => undefined);
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }

  /** The shell knows no token of before its own start: the device then takes another. */
  private async _hear(stop: AbortSignal): Promise<void> {
    const signal = AbortSignal.any([stop, AbortSignal.timeout(LISTENING_TIME)]);
    let answer = await askShell('push', { token: this._token }, signal);
    if (answer.status === 404) {
      const token = await newToken();
      // `deleteToken` may have run during the wait: going on would bring back the token it
      // cleared.
      if (!token || stop.aborted) return;
      this._token = token;
      this._receiver?.tokenChanged(token);
      answer = await askShell('push', { token }, signal);
    }
    if (answer.ok) for await (const message of messages(answer)) this._receiver?.message(message);
  }
}

async function newToken(): Promise<string | null> {
  const answer = await askShell('push-token', {}, AbortSignal.timeout(ANSWER_WAIT));
  return answer.ok ? text((await answer.json()).token) || null : null;
}

/** One a line, as they come. */
async function* messages(answer: Response): AsyncGenerator<unknown> {
  const reader = answer.body!.pipeThrough(new TextDecoderStream()).getReader();
  let heard = '';
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    // A piece may end inside a line: after `{"a":1}\n{"b"`, the first object is handed on and
    // `{"b"` waits for the rest.
    const lines = (heard + part.value).split('\n');
    heard = lines.pop()!;
    for (const line of lines) yield JSON.parse(line);
  }
}
