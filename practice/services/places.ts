/*
 * Makes up the bus circuits and the activities that a service offer lists. Both are computed from
 * the establishment alone, so ids stay the same from call to call. `fullYear` switches from a
 * handful of entries to long lists, and a group of schools gets empty ones.
 */
import { type Establishment, isGroup } from '../establishments';
import { filled } from '../family/children';
import type { JsonObject } from '../frame';

const QUARTERS = ['Riviera', 'Angré', 'Cocody', 'Deux-Plateaux', 'Bingerville', 'Marcory'];
/** Of one circuit after the other; the last one counts none. */
const FREE_PLACES = [5, 0, 1, null];

/** The circuits of the school's buses, both ways, with their stops. A group of schools has none. */
export function circuitsOf(place: Establishment): JsonObject[] {
  if (isGroup(place)) return [];
  // Circuits each way and stops on each: 4 circuits of 3 stops in a small school, 24 circuits of
  // 25 stops in a full one.
  const [circuits, stops] = place.fullYear ? [12, 25] : [2, 3];
  // Codes run A1, B1 on the way out and A2, B2 on the way back. Two circuits each way hit
  // FREE_PLACES at 0, 1, 2 and 3, so each case turns up even in a small school. Stops are two
  // minutes apart from 06:10 or 17:10; with 25 of them the last timed one is at minute 10 + 23 × 2
  // = 56, and many more would run past 59. Quarters repeat after six circuits, but the ids hold
  // the circuit number and stay distinct.
  return ['ALLER', 'RETOUR'].flatMap((direction, way) =>
    Array.from({ length: circuits }, (_, index) =>
      filled({
        code: `${String.fromCharCode(65 + index)}${way + 1}`,
        direction,
        remaining: FREE_PLACES[(way * 2 + index) % 4],
        stops: Array.from({ length: stops }, (_, stop) =>
          filled({
            id: `arret-${direction.toLowerCase()}-${index + 1}-${stop + 1}`,
            name: `${QUARTERS[index % QUARTERS.length]} ${stop + 1}`,
            // The last one is served on demand.
            plannedTime: stop + 1 < stops ? `${way ? 17 : 6}:${10 + stop * 2}`.padStart(5, '0') : null,
          }),
        ),
      }),
    ),
  );
}

/**
 * Uneven on purpose of use: an end, a place, a day or a count of free places may be missing, and
 * one activity is full.
 */
const ACTIVITIES: JsonObject[] = [
  {
    id: 'activite-football',
    name: 'Football',
    dayOfWeek: 3,
    startsAt: '15:00',
    endsAt: '17:00',
    location: 'Terrain',
    remaining: 4,
  },
  {
    id: 'activite-theatre',
    name: 'Théâtre',
    dayOfWeek: 5,
    startsAt: '16:30',
    location: 'Salle polyvalente',
    remaining: 1,
  },
  { id: 'activite-echecs', name: 'Échecs', full: true, dayOfWeek: 2, remaining: 0 },
  { id: 'activite-journal', name: 'Journal du collège' },
];

/** A group of schools has none. */
export function activitiesOf(place: Establishment): JsonObject[] {
  if (isGroup(place)) return [];
  // This is the shared list itself, not a copy, so callers must not change it.
  if (!place.fullYear) return ACTIVITIES;
  // Four activities repeated ten times. Index 0 to 3 keep their ids; index 4 becomes
  // activite-football-1, "Football, groupe 2"; index 39 is activite-journal-9, "groupe 10". The
  // suffix keeps ids unique.
  return Array.from({ length: 40 }, (_, index) => {
    const activity = ACTIVITIES[index % ACTIVITIES.length]!;
    const group = Math.floor(index / ACTIVITIES.length);
    return group === 0
      ? activity
      : { ...activity, id: `${activity.id}-${group}`, name: `${activity.name}, groupe ${group + 1}` };
  });
}
