/*
 * Lists the classmates a student may challenge, and compares two players before a duel. Both
 * routes derive levels from points at the time of the request. The list is limited to the
 * student's circle, whereas the comparison accepts any student whom findPlayer knows.
 */
import { paths } from '../frame';
import { plain } from '../plain';
import { localId, type Pupil } from '../pupils';
import { fullTitle } from '../records/programmes';
import { studiesOf } from '../records/registrations';
import type { SchoolState } from '../state';
import { catalogFor } from './catalog';
import { circleOf, findPlayer, player, shownPlayer } from './players';
import { levelAt, pointsOf } from './points';
import { profileOf } from './profile';

function shownOpponent(school: SchoolState, me: Pupil, one: Pupil) {
  const programme = studiesOf(school, one)?.programme;
  // The check for undefined matters: two students without a programme would otherwise compare as
  // equal and count as being in the same one.
  return {
    studentId: one.id,
    ...shownPlayer(one),
    programTitle: programme && fullTitle(programme),
    level: levelAt(pointsOf(school, one.id)),
    sameProgram: programme !== undefined && programme === studiesOf(school, me)?.programme,
  };
}

export const opponents = paths();

opponents.get('/academy/jeu/opponents', (c) => {
  const { school } = c.var;
  const me = player(c);
  // The query and the names both go through plain(), so they are compared in the same form.
  const wanted = plain(c.req.query('q') ?? '');
  const willing = circleOf(school, me).filter(
    (one) => one.id !== me.id && profileOf(school, one).acceptsDuels,
  );
  const shown = willing.map((one) => shownOpponent(school, me, one));
  return c.json(shown.filter(({ name }) => plain(name).includes(wanted)));
});

/** Follows no advice on what to play. */
const WITHOUT_SUGGESTION = 'el-9';

opponents.get('/academy/jeu/fairness/:student', (c) => {
  const { school } = c.var;
  const me = player(c);
  const them = findPlayer(school, c.req.param('student'));
  const { name } = shownPlayer(them);
  const [mine, theirs] = [me, them].map((one) => levelAt(pointsOf(school, one.id)));
  // Equal levels fall into the second branch, which is harmless since the sentence is dropped for
  // a gap below 2. With levels 6 and 3 the student reads that they have 3 levels more; with 4 and
  // 3, advantage is undefined and JSON leaves it out.
  const [ahead, behind] = theirs! > mine! ? [`${name} a`, 'vous'] : ['Vous avez', name];
  const gap = Math.abs(theirs! - mine!);
  // It can be played alone too, while the classmate is away.
  const suggested = catalogFor(c).find(
    ({ outsideProgram, status }) => !outsideProgram && status === 'NOUVEAU',
  );
  return c.json({
    explanation: 'Vous recevrez tous les deux les mêmes questions, dans le même ordre et avec le même délai.',
    advantage: gap > 1 ? `${ahead} ${gap} niveaux de plus que ${behind}.` : undefined,
    suggested: localId(them.id) === WITHOUT_SUGGESTION ? undefined : suggested,
  });
});
