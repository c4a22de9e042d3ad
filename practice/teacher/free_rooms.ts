/*
 * Answers which rooms are free in a slot of a day, and books them. Both routes read the day's
 * occupations in the establishment of the signed-in person and use meet to find those that clash.
 * The first splits ROOMS by that result and by capacity; the second refuses a clash or adds to the
 * school's bookings.
 */
import { clock, meet } from '../days';
import { type Asked, paths, refuse, signedIn, textsOf } from '../frame';
import { bookings, COVETED, occupationsOn, ROOMS } from '../records/rooms';

/**
 * Times are compared as text, so the hours need two digits; '24:00' sorts after every time of the
 * day.
 */
interface Slot {
  date: string;
  start: string;
  end: string;
}

/** From now on for some minutes, at most until midnight; or the slot that is asked for. */
function slotOf(c: Asked): Slot {
  const { now, minutes = '60', date = '', start = '', end = '' } = c.req.query();
  if (now !== '1') return { date, start, end };
  const { school } = c.var;
  const from = school.now();
  const until = clock(new Date(from.getTime() + Number(minutes) * 60_000).toISOString());
  const begins = clock(from.toISOString());
  // At 23:30, 60 minutes more give '00:30', which sorts before '23:30', so the slot ends at
  // '24:00'.
  return { date: school.day(), start: begins, end: until < begins ? '24:00' : until };
}

const occupationsOf = (c: Asked, day: string) => occupationsOn(c.var.school, signedIn(c).establishment, day);

/** Which rooms nobody uses, and their booking. */
export const freeRooms = paths();

freeRooms.get('/timetable/free-rooms', (c) => {
  const { school } = c.var;
  const slot = slotOf(c);
  const all = occupationsOf(c, slot.date);
  const taken = all.filter((one) => meet(one, slot));
  const later = all.filter(({ start }) => start >= slot.end);
  const least = Number(c.req.query('minCapacity') ?? 0);
  // Kept apart from the capacity filter: a free room that is too small is not busy either, and is
  // counted in filteredOut.
  const free = ROOMS.filter(({ id }) => !taken.some(({ roomId }) => roomId === id));
  // A minimum of 0 turns the filter off; with 30, a room without a capacity counts as 0 and drops
  // out.
  const fitting = free.filter(({ capacity }) => least === 0 || (capacity ?? 0) >= least);
  const now = clock(school.now().toISOString());
  return c.json({
    ...slot,
    now: c.req.query('now') === '1',
    past: slot.date < school.day() || (slot.date === school.day() && slot.end <= now),
    free: fitting.map((room) => ({
      ...room,
      freeUntil: later.find(({ roomId }) => roomId === room.id)?.start ?? null,
    })),
    busy: ROOMS.filter((room) => !free.includes(room)).map((room) => ({
      ...room,
      occupations: taken.filter(({ roomId }) => roomId === room.id),
    })),
    filteredOut: free.length - fitting.length,
    roomCount: ROOMS.length,
    rights: { book: true },
    limited: false,
    notice: 'Les cours annulés libèrent leur salle.',
  });
});

freeRooms.post('/room-bookings', async (c) => {
  const { roomId, day, startsAt, endsAt, purpose } = await textsOf(
    c,
    ...(['schoolId', 'roomId', 'day', 'startsAt', 'endsAt', 'purpose'] as const),
  );
  const booking = { roomId, day, start: startsAt, end: endsAt, kind: 'RESERVATION' };
  if (occupationsOf(c, day).some((one) => one.roomId === roomId && meet(one, booking))) {
    refuse(409, 'ROOM_CONFLICT', 'Cette salle est déjà prise sur ce créneau.');
  }
  // The rival booking has to be stored first, as nothing after refuse runs.
  if (roomId === COVETED) {
    bookings(c.var.school).push({ ...booking, label: 'Conseil des professeurs' });
    refuse(409, 'ROOM_CONFLICT', 'Cette salle vient d’être réservée.');
  }
  bookings(c.var.school).push({ ...booking, label: purpose });
  return c.json(booking);
});
