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

/** What keeps one class busy, from today on. */
const OF_CLASS: Record<string, { lastDay: number; label: string }> = {
  '5e B': { lastDay: 1, label: 'Journées pédagogiques : les élèves restent à la maison.' },
};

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

/** As the calendar of a class marks them: a day, an instant, or a first and a last day. */
export function marksOfCalendar(school: SchoolState, classCode: string | null) {
  const own = classCode && OF_CLASS[classCode];
  return [
    ...(own ? [{ from: school.day(), to: school.day(own.lastDay), label: own.label }] : []),
    ...EVENTS.map((event) => ({ from: startOf(school, event), label: event.title })),
  ];
}
