/*
 * Groups the called sessions of the student who asks by element code, with absences and late
 * arrivals counted overall and per element, and takes in justifications through a second route.
 * The same summary function does both counts, so the totals and the elements follow one rule.
 * Sessions attended normally count in marks and in the rate but are not listed as items.
 */
import { receiveJustification } from '../family/justifications';
import { count, isAway } from '../family/presence';
import { type Asked, bodyOf, once, paths } from '../frame';
import { type Justification, justifications } from '../records/justifications';
import { type CalledSession, calledSessionsOf } from '../records/session_absences';
import { myself } from './myself';

const LABELS: Record<Justification['status'], string> = {
  DEPOSE: 'Justificatif envoyé',
  COMPLEMENT_DEMANDE: 'Complément demandé',
  VALIDE: 'Justifiée',
  REFUSE: 'Justificatif refusé',
};

/** Of every session. */
const HOURS = 2;

function shownMiss(c: Asked, session: CalledSession) {
  const { date, start, end, sessionType } = session;
  // Takes the first justification whose period holds the day, first and last day included.
  const sent = justifications(c.var.school).find(
    ({ studentId, fromDay, toDay }) => studentId === myself(c).id && fromDay <= date && date <= toDay,
  );
  // A late arrival costs no hours and can't be justified, even when a justification covers its
  // day. An absence can be justified again after REFUSE or COMPLEMENT_DEMANDE, but not while the
  // one found is DEPOSE or VALIDE.
  const absent = isAway(session.status);
  return {
    ...{ date, start, end, sessionType },
    status: absent ? 'ABSENT' : 'RETARD',
    hours: absent ? HOURS : 0,
    canJustify: absent && sent?.status !== 'DEPOSE' && sent?.status !== 'VALIDE',
    justification: absent && sent ? { label: LABELS[sent.status], status: sent.status } : null,
  };
}

function summary(called: CalledSession[]) {
  const { absent, late } = count(called);
  return { absent, late, absenceHours: HOURS * absent };
}

/** What the roll calls say of the student who asks, and how it is explained. */
export const absences = paths();

absences.get('/academy/portal/absences', (c) => {
  const called = calledSessionsOf(c.var.school, myself(c));
  const totals = summary(called);
  const codes = [...new Set(called.map(({ code }) => code))].sort();
  // With no called session the rate is null, which avoids dividing zero by zero. Otherwise 3
  // absences in 12 sessions give 100 * (1 - 3 / 12) = 75; being late doesn't lower it.
  return c.json({
    totals: { ...totals, rate: called.length > 0 ? 100 * (1 - totals.absent / called.length) : null },
    elements: codes.map((code) => {
      // Never empty, because each code was taken from these same sessions; the name read from the
      // first one relies on that.
      const sessions = called.filter((session) => session.code === code);
      return {
        elementCode: code,
        elementName: sessions[0]!.subjectName,
        marks: sessions.length,
        ...summary(sessions),
        items: sessions
          .filter(({ status }) => isAway(status) || status === 'EN_RETARD')
          .map((session) => shownMiss(c, session)),
      };
    }),
  });
});

absences.post('/academy/portal/justifications', async (c) => {
  const body = await bodyOf(c);
  return once(c, body.operationId, () => ({ ref: receiveJustification(c, body, myself(c).id).ref }));
});
