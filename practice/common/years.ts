import { periodsOf, yearLabel } from '../days';
import { isUniversity } from '../establishments';
import { type Asked, paths, refuse, signedIn } from '../frame';

export const OPEN_YEAR = 'annee';

/** The periods of the year under way, as an establishment has opened them. */
export function periodsShown(c: Asked): object[] {
  const { school } = c.var;
  const place = school.establishmentOf(signedIn(c));
  if (isUniversity(place)) {
    return [
      {
        id: 'semestre-1',
        name: 'Semestre 1',
        startsOn: school.day(-110),
        endsOn: school.day(40),
        status: 'OPEN',
      },
      {
        id: 'semestre-2',
        name: 'Semestre 2',
        startsOn: school.day(41),
        endsOn: school.day(190),
        status: 'OPEN',
      },
    ];
  }
  const periods = periodsOf(school).map((period) => ({
    ...period,
    status: period.endsOn < school.day() ? 'CLOSED' : 'OPEN',
  }));
  // Here the last period is closed and the next not open yet.
  if (place.code === 'savanes') return periods.slice(0, 1);
  // Here nobody has said when the current one ends.
  if (place.code === 'manguiers') return [periods[0]!, { ...periods[1]!, endsOn: undefined }];
  return periods;
}

/** The year under way and the one before. An institute that has just opened has none. */
export const years = paths();

years.get('/schools/:id/years', (c) => {
  const { school } = c.var;
  const { schools } = school.establishmentOf(signedIn(c));
  const place = schools.find(({ id }) => id === c.req.param('id'));
  if (!place) refuse(404, 'NOT_FOUND', 'Cette école n’existe pas.');
  if (place !== schools[0]) return c.json([]);
  return c.json([
    { id: 'annee-precedente', label: 'Année précédente', status: 'CLOSED', periods: [] },
    { id: OPEN_YEAR, label: yearLabel(school), status: 'OPEN', periods: periodsShown(c) },
  ]);
});
