import { type Asked, bodyOf, memory, once, paths, refuse, signedIn, textsOf } from '../frame';
import { type GivenSession, hasEnded, isUnconfirmed, sessionsGivenBy } from '../records/given_sessions';

export function demandLecturer(c: Asked): void {
  if (!signedIn(c).permissions.includes('academy.service.self')) {
    refuse(403, 'FORBIDDEN', 'Cette page est réservée aux enseignants de l’université.');
  }
}

/** Those whose sessions were drawn from the timetable since the school was started. */
const drawn = memory(() => new Set<string>());

const LATEST = -7;

/** The earliest first. Until they are drawn from the timetable, the latest of the past ones are missing. */
export function mySessions(c: Asked): GivenSession[] {
  demandLecturer(c);
  const { school } = c.var;
  const complete = drawn(school).has(signedIn(c).id);
  return sessionsGivenBy(school, signedIn(c))
    .filter((one) => complete || !isUnconfirmed(school, one) || one.date < school.day(LATEST))
    .sort((one, other) => `${one.date} ${one.start}`.localeCompare(`${other.date} ${other.start}`));
}

export function mayConfirm(c: Asked, session: GivenSession): boolean {
  return isUnconfirmed(c.var.school, session) && !session.leftToDepartment;
}

export const labelOf = ({ element }: GivenSession) => `${element.name} · ${element.code}`;

const STATUS_LABELS: Record<GivenSession['status'], string | undefined> = {
  PREVUE: undefined,
  CONFIRMEE: 'Confirmée',
  NON_FAITE: 'Non faite',
  ANNULEE: 'Annulée',
};

function shown(c: Asked, session: GivenSession) {
  const { id, date, start, end, sessionType, hours, plannedHours, room, cahier, status } = session;
  return {
    ...{ id, date, start, end, sessionType, hours, plannedHours, room, cahier, status },
    label: labelOf(session),
    statusLabel: STATUS_LABELS[status],
    statementRef: session.statementRef,
    replacesId: session.replacesId,
    canConfirm: mayConfirm(c, session),
    future: !hasEnded(c.var.school, session),
  };
}

/** The session of this path, while its lecturer may still say what became of it. */
function openSession(c: Asked): GivenSession {
  const session = mySessions(c).find(({ id }) => id === c.req.param('id'));
  if (!session) refuse(404, 'NOT_FOUND', 'Cette séance n’est pas la vôtre.');
  if (!mayConfirm(c, session)) refuse(409, 'SESSION_CLOSED', 'Cette séance n’est plus à confirmer.');
  return session;
}

/** The sessions that a lecturer gives, and what became of them. */
export const ownSessions = paths();

ownSessions.post('/academy/vacations/sessions/sync', (c) => {
  demandLecturer(c);
  drawn(c.var.school).add(signedIn(c).id);
  return c.json({ sessions: mySessions(c).length });
});

/** The month under way comes with all that is planned after it: on its last day too, something is to come. */
ownSessions.get('/academy/vacations/sessions', (c) => {
  const { period = '' } = c.req.query();
  const underWay = c.var.school.day().startsWith(period);
  const items = mySessions(c).filter(({ date }) => date.startsWith(period) || (underWay && date > period));
  return c.json({ items: items.map((session) => shown(c, session)) });
});

ownSessions.post('/academy/vacations/sessions/:id/confirm', async (c) => {
  const { operationId, content } = await bodyOf(c);
  return once(c, operationId, () => {
    const session = openSession(c);
    session.status = 'CONFIRMEE';
    session.cahier ||= typeof content === 'string';
    return { id: session.id, status: session.status };
  });
});

ownSessions.post('/academy/vacations/sessions/:id/not-done', async (c) => {
  const { operationId, reason } = await textsOf(c, 'operationId', 'reason');
  return once(c, operationId, () => {
    const session = openSession(c);
    if (reason.trim().length < 5) refuse(422, 'REASON_REQUIRED', 'Le motif compte 5 caractères au moins.');
    session.status = 'NON_FAITE';
    return { id: session.id, status: session.status };
  });
});
