import { moment } from '../days';
import type { SchoolState } from '../state';

/** What happens at the school, by days from today. */
interface SchoolEvent {
  day: number;
  title: string;
  /** Only what has an hour stands in the agenda. */
  time?: string;
  location?: string;
  kind: 'EVENEMENT' | 'VACANCES';
}

const EVENTS: SchoolEvent[] = [
  { day: 2, time: '16:00', title: 'Rencontre avec l’infirmière', location: 'Infirmerie', kind: 'EVENEMENT' },
  { day: 6, time: '17:30', title: 'Réunion des parents', location: 'Salle polyvalente', kind: 'EVENEMENT' },
  { day: 9, title: 'Visite du jardin botanique', location: 'Classes de 6e', kind: 'EVENEMENT' },
  { day: 20, time: '09:00', title: 'Fête de l’école', kind: 'EVENEMENT' },
  { day: 30, title: 'Début des congés', kind: 'VACANCES' },
];

const startOf = (school: SchoolState, { day, time }: SchoolEvent) =>
  time ? moment(school.day(day), time) : school.day(day);

export function agendaOf(school: SchoolState) {
  return EVENTS.filter(({ time }) => time).map((event) => {
    const { title, location } = event;
    return { startsAt: startOf(school, event), title, ...(location && { location }) };
  });
}

/** Those that the agenda leaves out. */
export function wholeDaysOf(school: SchoolState) {
  return EVENTS.filter(({ time }) => !time).map(({ day, title, location, kind }) => ({
    day: school.day(day),
    title,
    ...(location && { sub: location }),
    kind,
  }));
}

/** As a calendar marks them: a day, or an instant. */
export function marksOfCalendar(school: SchoolState) {
  return EVENTS.map((event) => ({ from: startOf(school, event), label: event.title }));
}
