/*
 * Ranks students by the points they gained within a period and a scope. Each request starts from
 * the players in scope, sums their gains since the cut-off, drops those without points and sorts
 * the rest, so ranks are computed afresh and never stored. Names go through the profile's choice
 * before they leave.
 */
import { type Asked, paths } from '../frame';
import { type Pupil, usualName } from '../pupils';
import { studiesOf } from '../records/registrations';
import { circleOf, everyPlayer, initialsOf, player } from './players';
import { gainsOf } from './points';
import { profileOf } from './profile';

const DAY = 86_400_000;
const DAYS: Record<string, number> = { SEMAINE: 7, MOIS: 30 };

/** With fewer players, a hidden name would be easy to guess. */
const FEWEST = 3;

function playersIn(c: Asked, scope?: string): Pupil[] {
  const { school } = c.var;
  const me = player(c);
  // A scope other than these two, or none, gives the player's whole circle.
  if (scope === 'ETABLISSEMENT') return everyPlayer(school);
  const programme = studiesOf(school, me)?.programme;
  const circle = circleOf(school, me);
  return scope === 'FILIERE'
    ? circle.filter((one) => studiesOf(school, one)?.programme === programme)
    : circle;
}

function shownAs(c: Asked, one: Pupil) {
  const { showName, pseudonym } = profileOf(c.var.school, one);
  if (showName) return { name: usualName(one), initials: initialsOf(one) };
  return { name: pseudonym ?? 'Joueur anonyme' };
}

export const rankings = paths();

rankings.get('/academy/jeu/leaderboard', (c) => {
  const { school } = c.var;
  const { id: me } = player(c);
  // An unknown or absent period stands for all time: the cut-off becomes minus infinity, which
  // every gain passes.
  const since =
    school.now().getTime() - (DAYS[c.req.query('period') ?? ''] ?? Number.POSITIVE_INFINITY) * DAY;
  const ranked = playersIn(c, c.req.query('scope'))
    .map((one) => {
      const gains = gainsOf(school, one.id).filter(({ at }) => at >= since);
      return { one, xp: gains.reduce((sum, { points }) => sum + points, 0) };
    })
    .filter(({ xp }) => xp > 0)
    .toSorted((a, b) => b.xp - a.xp);
  // Whoever has as many points has the same rank.
  const rankOf = (points: number) => 1 + ranked.filter(({ xp }) => xp > points).length;
  // This limits ranks, not rows: equals at rank 10 are all shown, so there can be more than ten
  // rows.
  const top = ranked.length > 100 ? 100 : 10;
  const mine = ranked.find(({ one }) => one.id === me);
  // When too few have scored, the rows are emptied and the player's rank is null, but the total
  // and the player's own points are still told.
  const tooFew = ranked.length < FEWEST;
  const rows = tooFew ? [] : ranked.map(({ one, xp }) => ({ one, xp, rank: rankOf(xp) }));
  return c.json({
    rows: rows
      .filter(({ rank }) => rank <= top)
      .map(({ one, ...row }) => ({ ...row, ...shownAs(c, one), me: one.id === me })),
    me: { rank: mine && !tooFew ? rankOf(mine.xp) : null, total: ranked.length, xp: mine?.xp ?? 0 },
    top,
    note: tooFew && mine ? 'Le classement paraît dès que trois joueurs ont marqué des points.' : undefined,
  });
});
