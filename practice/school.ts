import { Hono } from 'hono';
import { administration } from './administration';
import { devicesOf, messageFor, type PushMessage } from './common/push';
import { quickUnlockDoor } from './common/quick_unlock';
import { unfinished } from './common/session';
import { type Asked, refuse, type SchoolEnv } from './frame';
import { enrolment } from './gate';
import { panelOf } from './panel';
import { reception } from './reception';
import { SPACES } from './spaces';
import { SchoolState } from './state';

interface SchoolOptions {
  /** The establishments that this server answers for; several share one address. */
  codes?: string[];
  clock?: () => Date;
  /** Pupils in each of the three classes of an establishment. */
  classSize?: number;
  /**
   * The certificate (PEM) of the establishment's own authority. Such a school moved to https: over http it only
   * gives that certificate and sends everything else to the same place over https.
   */
  authority?: string;
}

const CERTIFICATE_PATH = '/certificat/brindelo-ac.crt';

/** Paths that need no session. */
const OPEN = [reception, administration, quickUnlockDoor, enrolment];

/**
 * A school server without a network: a function from request to answer. It runs in Node and in a page, remembers
 * what it is told, and computes on its own account all that a device must prove.
 */
export class PracticeSchool {
  readonly state: SchoolState;
  readonly control: SchoolState['control'];
  readonly authority: string | null;
  /** The messaging service: whoever connects devices to this school sets it. */
  deliver: (deviceToken: string, message: PushMessage) => void = () => {};
  private readonly _paths: Hono<SchoolEnv>;

  constructor({ codes = ['palmiers'], clock = () => new Date(), classSize, authority }: SchoolOptions) {
    this.state = new SchoolState(codes, SPACES, clock, classSize);
    this.control = this.state.control;
    this.authority = authority ?? null;
    this._paths = new Hono<SchoolEnv>();
    this._paths.use(async (c, next) => {
      c.set('school', this.state);
      await next();
      c.header('Date', this.state.now().toUTCString());
    });
    this._paths.route('/api/v1', api);
    this._paths.route('/practice', panelOf(this));
  }

  /** `Response.error()` stands for a connection cut before any answer. */
  fetch = async (request: Request): Promise<Response> => {
    const { protocol, host, pathname, search } = new URL(request.url);
    if (pathname.startsWith('/practice')) return this._paths.fetch(request);
    if (this.control.off) return Response.error();
    if (pathname === CERTIFICATE_PATH) return this._certificate();
    if (this.authority && protocol === 'http:') {
      return Response.redirect(`https://${host}${pathname}${search}`, 307);
    }
    const effect = this.control.effectOn(request.method, pathname);
    if (effect?.kind === 'refuse') return Response.json(effect.body, { status: effect.status });
    if (effect?.kind === 'maintenance') {
      return new Response('<!doctype html><h1>Maintenance</h1>', {
        headers: { 'content-type': 'text/html' },
      });
    }
    if (effect?.kind === 'wait') await effect.until();
    const answer = await this._paths.fetch(request);
    return effect?.kind === 'lose' ? Response.error() : answer;
  };

  /** Sends a push message to the devices that this account subscribed; tells how many there are. */
  notify(username: string, title: string, body: string): number {
    const owners = this.state.people.filter((person) => person.username === username);
    const sent = owners.flatMap(({ id }) => {
      const message = messageFor(this.state, id, title, body);
      return devicesOf(this.state, id).map((token) => this.deliver(token, message));
    });
    return sent.length;
  }

  private _certificate(): Response {
    if (!this.authority) return new Response(null, { status: 404 });
    return new Response(this.authority, { headers: { 'content-type': 'application/x-pem-file' } });
  }
}

export function createPracticeSchool(options: SchoolOptions = {}): PracticeSchool {
  return new PracticeSchool(options);
}

const api = new Hono<SchoolEnv>();
for (const paths of OPEN) api.route('/', paths);
api.use(async (c, next) => {
  recogniseSession(c);
  await next();
});
api.route('/', unfinished);
api.use(async (c, next) => {
  refuseUnfinishedSession(c);
  await next();
});
for (const paths of SPACES.flatMap((space) => space.paths)) api.route('/', paths);
api.all('*', () => refuse(404, 'NOT_FOUND', 'Cette adresse n’existe pas dans l’école d’entraînement.'));

function recogniseSession(c: Asked): void {
  const [, token] = /^Bearer (.+)$/.exec(c.req.header('authorization') ?? '') ?? [];
  if (!token) refuse(401, 'UNAUTHENTICATED', 'Connectez-vous pour continuer.');
  const session = c.var.school.sessions.get(token);
  if (!session) refuse(401, 'SESSION_EXPIRED', 'Votre session a expiré : reconnectez-vous.');
  c.set('session', session);
}

function refuseUnfinishedSession(c: Asked): void {
  const { owes } = c.var.session;
  if (owes.secondFactor) refuse(403, 'MFA_REQUIRED', 'Saisissez d’abord le code de vérification.');
  if (owes.password) refuse(403, 'PASSWORD_CHANGE_REQUIRED', 'Choisissez d’abord un mot de passe personnel.');
}
