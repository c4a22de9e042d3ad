import { parseJson } from '../server/readers';
import { HttpFailure, type PlatformSettings } from './platform';

interface Welcome extends PlatformSettings {
  /** Proves to the shell that a call comes from its own page. */
  secret: string;
}

const REMEMBERED = 'settings';
const WELCOME_WAIT = 12_000;

/** What the page was given. */
let settings: PlatformSettings | null = null;
let welcome: Promise<Welcome> | null = null;

/**
 * Calls the device shell that served this page. Fails with an `HttpFailure` when it can't be reached. `call` names the
 * call for `isUnderWay`.
 */
export async function askShell(
  name: string,
  body: object,
  signal?: AbortSignal,
  call?: string,
): Promise<Response> {
  const answer = await post(name, body, (await welcomed()).secret, signal, call);
  if (answer.status !== 401) return answer;
  // The shell has started again since, with another secret.
  welcome = null;
  return post(name, body, (await welcomed()).secret, signal, call);
}

/** Whether the shell still works on a call: it ends by itself those on which nothing moves. */
export async function isUnderWay(call: string, wait: number): Promise<boolean> {
  try {
    const answer = await askShell('under-way', { call }, AbortSignal.timeout(wait));
    return answer.ok && (await answer.json()).underWay === true;
  } catch {
    return false;
  }
}

/** Those of the last visit serve at once, also without network; what the shell says takes their place. */
export function shellSettings(): PlatformSettings {
  const remembered = parseJson(localStorage.getItem(REMEMBERED));
  const given = Object.assign({ directoryUrl: '', publisherDomain: '' }, remembered);
  settings = given;
  welcomed().catch(() => {});
  return given;
}

function welcomed(): Promise<Welcome> {
  welcome ??= post('settings', {}, '', AbortSignal.timeout(WELCOME_WAIT))
    .then(async (answer) => {
      if (!answer.ok) throw new HttpFailure('other', `device shell: ${answer.status}`);
      const { secret, ...said }: Welcome = await answer.json();
      if (settings) localStorage.setItem(REMEMBERED, JSON.stringify(Object.assign(settings, said)));
      return { secret, ...said };
    })
    .catch((failure) => {
      welcome = null;
      throw failure;
    });
  return welcome;
}

async function post(
  name: string,
  body: object,
  secret: string,
  signal?: AbortSignal,
  call = '',
): Promise<Response> {
  const headers = { 'content-type': 'application/json', 'x-device-secret': secret, 'x-device-call': call };
  try {
    return await fetch(`/device/${name}`, { method: 'POST', headers, body: JSON.stringify(body), signal });
  } catch (failure) {
    signal?.throwIfAborted();
    throw new HttpFailure('no-route', String(failure));
  }
}
