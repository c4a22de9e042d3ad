import type { FreeRooms, Occupation, Room } from '../server/endpoints/teacher';
import { list, numberOrNull, objects, text } from '../server/readers';

export interface RoomCriteria {
  /** From now on for so many minutes, else on a day between two times. */
  now?: boolean;
  minutes?: number;
  date: string;
  start: string;
  end: string;
  /** The least number of places, if it matters. */
  minCapacity?: number | null;
}

export function freeRoomsQuery(schoolId: string, criteria: RoomCriteria): Record<string, string> {
  const { now = true, minutes = 60, date, start, end, minCapacity } = criteria;
  return {
    schoolId,
    ...(now ? { now: '1', minutes: String(minutes) } : { date, start, end }),
    ...(minCapacity && minCapacity > 0 ? { minCapacity: String(minCapacity) } : {}),
  };
}

const TIME = /^([01]\d|2[0-3]):[0-5]\d$/;

export const slotValid = (start: string, end: string): boolean =>
  TIME.test(start) && TIME.test(end) && end > start;

/** 08 h 30; where a slot ends with the day, it says so. */
export const slH = (time: unknown): string =>
  time === '24:00' ? 'la fin de la journée' : text(time).replace(':', ' h ');

/** 0 salle libre, 2 salles libres. */
export const slPlural = (count: number, one: string, several: string): string =>
  `${count} ${count < 2 ? one : several}`;

const roomKinds = new Map<unknown, string>([
  ['LABORATOIRE', 'Laboratoire'],
  ['SALLE_SPECIALISEE', 'Salle spécialisée'],
  ['ADMINISTRATIVE', 'Salle administrative'],
  ['TERRAIN', 'Terrain'],
  ['AUTRE', 'Autre'],
]);

const occupationKinds = new Map<unknown, string>([
  ['COURS', 'Cours'],
  ['BROUILLON', 'Séance en brouillon'],
  ['RESERVATION', 'Réservation'],
  ['EXAMEN', 'Examen'],
  ['SOUTENANCE', 'Soutenance'],
  ['INDISPONIBILITE', 'Indisponible'],
]);

function roomKind(kind: unknown, academy: boolean): string {
  if (kind === 'SALLE') return academy ? 'Salle de cours' : 'Salle de classe';
  return roomKinds.get(kind) ?? text(kind);
}

export function freeRoomFacts({ capacity, kind, equipment }: Room, academy: boolean): string {
  const places = numberOrNull(capacity);
  const size = places === null ? 'capacité non renseignée' : `${places} places`;
  return [size, roomKind(kind, academy), ...list(equipment).map(text)].filter(Boolean).join(' · ');
}

export function occupationsText({ start, end, kind, label }: Occupation): string {
  const wholeDay = start === '00:00' && end === '24:00';
  const when = wholeDay ? 'toute la journée' : `${text(start)}–${text(end)}`;
  const purpose = text(label) && ` (${text(label)})`;
  return `${when} : ${occupationKinds.get(kind) ?? text(kind)}${purpose}`;
}

/** Whether this room is taken for that purpose, and for the slot that was searched. */
export function isBooked({ start, end, busy }: FreeRooms, { id }: Room, purpose: string): boolean {
  const room = objects<Room>(busy).find((one) => one.id === id);
  return objects<Occupation>(room?.occupations).some(
    (one) => one.kind === 'RESERVATION' && one.label === purpose && one.start === start && one.end === end,
  );
}

/** What the school will answer once this room is booked for the slot that was searched. */
export function withBooking(answer: FreeRooms, room: Room, purpose: string): FreeRooms {
  const { start, end } = answer;
  const occupations = [{ start, end, kind: 'RESERVATION', label: purpose }];
  return {
    ...answer,
    free: objects<Room>(answer.free).filter(({ id }) => id !== room.id),
    busy: [...objects<Room>(answer.busy), { ...room, occupations }],
  };
}
