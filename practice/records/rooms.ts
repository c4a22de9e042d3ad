/*
 * Lists the rooms and works out what takes them on a given day. Three sources are joined: the
 * lessons of the establishment's classes, a closure that lasts the whole day, and the bookings
 * others add to a shared list. They meet on the room id, which is the code behind a fixed prefix.
 */
import { mondayOf } from '../days';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import { weekOf } from './timetable';

interface Room {
  id: string;
  code: string;
  name: string | null;
  /**
   * Null where no number of places is given, as for the Terrain.
   */
  capacity: number | null;
  kind: string;
  equipment: string[];
}

interface Occupation {
  roomId: string;
  day: string;
  /**
   * Hours and minutes with leading zeros, because the sort below compares them as text.
   */
  start: string;
  end: string;
  kind: string;
  label: string | null;
}

/**
 * The extra fields come last and win over the defaults.
 */
const room = (code: string, capacity: number | null, kind = 'SALLE', more: Partial<Room> = {}): Room => ({
  id: `salle-${code}`,
  code,
  name: null,
  capacity,
  kind,
  equipment: [],
  ...more,
});

/** Whoever books it learns that somebody else has just done so. */
export const COVETED = 'salle-Polyvalente';

export const ROOMS = [
  room('12', 40, 'SALLE', { equipment: ['Tableau', 'Vidéoprojecteur'] }),
  room('7', 40),
  room('5', 30),
  room('3', 12, 'SALLE', { name: 'Petite salle' }),
  room('Labo 1', 24, 'LABORATOIRE', { name: 'Sciences', equipment: ['Paillasses'] }),
  room('Bibliothèque', 60, 'SALLE_SPECIALISEE'),
  room('Polyvalente', 120, 'AUTRE'),
  room('Terrain', null, 'TERRAIN'),
  room('Conseil', 20, 'ADMINISTRATIVE'),
];

/** What somebody booked: each adds theirs here. */
export const bookings = memory((): Occupation[] => []);

/** All that takes a room on a day, the earliest first. */
export function occupationsOn(school: SchoolState, establishment: string, day: string): Occupation[] {
  // The timetable is read by whole weeks, from the Monday, and then cut down to the day. A
  // cancelled lesson is dropped, so it no longer takes its room.
  const lessons = school.classes
    .filter((one) => one.establishment === establishment)
    .flatMap((one) => weekOf(school, one, mondayOf(day)))
    .filter(({ date, flags }) => date === day && !flags.includes('ANNULE'))
    .map(({ room, start, end, classCodes }) => ({
      roomId: `salle-${room}`,
      day,
      start,
      end,
      kind: 'COURS',
      label: classCodes.join(' + '),
    }));
  // Starts at 00:00, so it sorts ahead of any lesson that begins later.
  const closed = { roomId: 'salle-Conseil', day, start: '00:00', end: '24:00' };
  return [
    ...lessons,
    { ...closed, kind: 'INDISPONIBILITE', label: null },
    ...bookings(school).filter((booking) => booking.day === day),
  ].sort((one, other) => one.start.localeCompare(other.start));
}
