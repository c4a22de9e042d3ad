/*
 * Answers what a family reads about the daily services of a child: open modules, canteen, bus,
 * library and activities. The child in the address goes through demandChild before anything is
 * answered, then fixed sample data is returned, with days counted from the school's own today. A
 * child without such data gets an empty list instead of an error. modulesOf is shared with the
 * document requests, which use it to decide whether a child may have one.
 */
import { moment } from '../days';
import { type Child, demandChild, filled, isBusy, myChildren } from '../family/children';
import { type JsonObject, paths, signedIn } from '../frame';
import { localId, usualName } from '../pupils';
import type { SchoolState } from '../state';

const EVERYTHING = ['CANTINE', 'TRANSPORT', 'BIBLIOTHEQUE', 'ACTIVITES', 'DEMANDES'];

/**
 * Keyed by the id without its school, as localId gives it, so the same entries serve whichever
 * school the child belongs to.
 */
const MODULES: Record<string, string[]> = {
  'el-1': EVERYTHING,
  'el-30': ['TRANSPORT', 'DEMANDES'],
  'el-52': EVERYTHING,
};

/**
 * A child that isn't in the table has no module, which closes document requests for that child as
 * well.
 */
export const modulesOf = ({ studentId }: Child): string[] => MODULES[localId(studentId)] ?? [];

export const details = paths();

// A relative doesn't see DEMANDES, in step with the 403 that the same person gets when posting a
// document request.
details.get('/me/services', (c) =>
  c.json(
    myChildren(c).map((child) => ({
      ...filled({ id: child.studentId, name: usualName(child), classCode: child.classCode }),
      modules: modulesOf(child).filter((module) => module !== 'DEMANDES' || !signedIn(c).relative),
    })),
  ),
);

details.get('/me/children/:id/canteen', (c) => {
  const { school } = c.var;
  if (!isBusy(demandChild(c, c.req.param('id')))) return c.json({ menus: [] });
  // The subscription runs from 105 days ago to 90 days ahead, so it covers today whatever the
  // date. The menus take consecutive days from today: index 0 is today, index 5 is five days
  // later.
  return c.json({
    subscription: {
      label: 'demi-pension',
      startsOn: school.day(-105),
      endsOn: school.day(90),
      regime: 'sans porc',
      status: 'ACTIF',
    },
    menus: MENUS.map((menu, index) => ({ day: school.day(index), ...menu })),
  });
});

/**
 * Declared below its handler without harm, since the handler reads it when a request comes in,
 * after the module has loaded. Dessert and allergens may be missing, and the page has to cope with
 * that.
 */
const MENUS = [
  { main: 'Attiéké et poisson braisé', dessert: 'mangue', allergens: 'poisson' },
  { main: 'Riz sauce arachide', dessert: 'yaourt', allergens: 'arachide, lait' },
  { main: 'Alloco et œufs', allergens: 'œuf' },
  { main: 'Foutou sauce graine' },
  { main: 'Kedjenou de poulet', dessert: 'papaye' },
  { main: 'Placali sauce gombo', dessert: 'banane' },
];

details.get('/me/children/:id/transport', (c) => {
  const child = demandChild(c, c.req.param('id'));
  // The rides belong to el-30 alone. Another child gets an empty `recent` and no subscription,
  // even where TRANSPORT is among the modules.
  return c.json(localId(child.studentId) === 'el-30' ? carried(c.var.school) : { recent: [] });
});

/** Five times on or off the bus, the newest first; the last time without its hour. */
function carried(school: SchoolState): JsonObject {
  // Kind, days ago, hour. The order is that of the answer, as nothing sorts it afterwards:
  // yesterday's 17:22 stands before yesterday's 06:43.
  const times = [
    ['MONTEE', 0, '06:41'],
    ['DESCENTE', 1, '17:22'],
    ['MONTEE', 1, '06:43'],
    ['DESCENTE', 2, null],
    ['MONTEE', 2, '06:40'],
  ] as const;
  return {
    subscription: { outboundStop: 'Riviera 2', outboundTime: '06:40', returnStop: 'Riviera 2' },
    recent: times.map(([kind, ago, at]) => {
      const day = school.day(-ago);
      // A null hour leaves `at` out altogether, so the ride is known by its day alone.
      return { kind, day, ...(at && { at: moment(day, at) }) };
    }),
  };
}

details.get('/me/children/:id/library', (c) => {
  const { school } = c.var;
  if (!isBusy(demandChild(c, c.req.param('id')))) return c.json({ loans: [] });
  // `daysLate` is written by hand and must agree with `dueOn`: due three days ago is 3 days late,
  // due in nine days is 0.
  return c.json({
    loans: [
      { title: 'L’Enfant noir', dueOn: school.day(-3), daysLate: 3 },
      { title: 'Le Petit Prince', dueOn: school.day(9), daysLate: 0 },
    ],
  });
});

details.get('/me/children/:id/activities', (c) => {
  if (!isBusy(demandChild(c, c.req.param('id')))) return c.json({ activities: [] });
  // The second activity has neither day nor hour, which a reader must accept.
  return c.json({
    activities: [
      { name: 'Football', dayOfWeek: 3, startsAt: '15:00', attended: 8, sessions: 9 },
      { name: 'Journal du collège', attended: 2, sessions: 2 },
    ],
  });
});
