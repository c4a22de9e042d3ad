import type { HalfDay, SchoolDay } from '../../../core/server/endpoints/attendance';
import { isObject, objects, text } from '../../../core/server/readers';

/** One moment of a school day. */
interface TimelineRow {
  time: string;
  title: string;
  detail: string;
  /** Empty while nothing is known. */
  status: string;
  label: string;
}

/** The day of a pupil: the gate first, then each half-day. */
export function timelineRows(today: SchoolDay): TimelineRow[] {
  const entry = text(today.portalIn);
  const gate = {
    time: entry || '-',
    title: 'Entrée au portail',
    detail: entry ? 'Arrivée enregistrée' : 'Pas encore enregistrée',
    status: entry && 'PRESENT',
    label: entry ? 'Enregistrée' : 'En attente',
  };
  return [gate, ...objects<HalfDay>(today.halfDays).map(halfDayRow)];
}

function halfDayRow({ half, start, end, status, statusLabel, at }: HalfDay): TimelineRow {
  const called = text(status) !== '';
  const confirmed = `Confirmé par l’établissement${text(at) && ` à ${text(at)}`}`;
  return {
    time: `${text(start)} – ${text(end)}`,
    title: half === 'AM' ? 'Cours du matin' : 'Cours de l’après-midi',
    detail: called ? confirmed : 'Appel pas encore effectué',
    status: text(status),
    label: called ? text(statusLabel) : 'En attente',
  };
}

/** Whether the school tells of the device's day: its "today" may be a copy of yesterday. */
export const isOn = (currentDay: string, { day }: SchoolDay): boolean =>
  (text(day) || currentDay) === currentDay;

/** Whether some of the school day is still to be called. A copy of yesterday tells nothing of that. */
export function isUnderWay(today: SchoolDay, currentDay: string): boolean {
  const awaited = objects<HalfDay>(today.halfDays).some(({ status }) => (status ?? null) === null);
  return today.schoolDay !== false && isOn(currentDay, today) && awaited;
}

/** The day of a pupil in a word or two: what was confirmed last. Null where the server tells nothing of today. */
export function todayMark(today: unknown, currentDay: string): { label: string; status: string } | null {
  if (!isObject<SchoolDay>(today) || !isOn(currentDay, today)) return null;
  if (today.schoolDay === false) return { label: 'Pas de cours', status: '' };
  const [gate, ...halfDays] = timelineRows(today);
  const called = halfDays.findLast(({ status }) => status !== '');
  if (called) return called;
  return gate?.status
    ? { label: `Arrivée à ${gate.time}`, status: gate.status }
    : { label: 'En attente', status: '' };
}
