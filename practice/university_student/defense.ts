/*
 * Shows a student their own defences in three ways: split into pairs and solo work, as a list of
 * theses, and as the members of one defence. Every route starts from mine, which keeps only the
 * records of the student who asks, so the id of somebody else's defence ends in a 404.
 */
import { type Asked, paths, refuse } from '../frame';
import { usualName } from '../pupils';
import { type Defense, defenses } from '../records/defenses';
import { myself } from './myself';

const mine = (c: Asked) => defenses(c.var.school).filter(({ studentId }) => studentId === myself(c).id);

/**
 * Minutes win over a planned date, so a defence that has both reads as signed. With neither, the
 * status is undefined and drops out of the JSON.
 */
const statusOf = ({ planned, minutes }: Defense) =>
  minutes ? 'PV_SIGNE' : planned ? 'PLANIFIEE' : undefined;

/** The defence of a thesis, and what became of it. */
export const defense = paths();

defense.get('/academy/me/defense', (c) => {
  const all = mine(c);
  return c.json({
    student: { name: usualName(myself(c)) },
    pairs: all.flatMap((one) => {
      const { id, title, thesisId, supervisorName, pair, planned, minutes, history } = one;
      // Inside flatMap an empty array adds nothing, so this skips solo work while the object
      // returned below stays one item.
      if (!pair) return [];
      return {
        ...{ id: pair.id, ref: pair.ref, title, thesisId, supervisorName, history },
        partners: [{ name: pair.partner }],
        defense: { id, ...planned, status: statusOf(one) },
        pv: minutes,
      };
    }),
    solo: all
      .filter(({ pair }) => !pair)
      .map((one) => ({ thesisId: one.thesisId, title: one.title, ...one.planned, status: statusOf(one) })),
  });
});

defense.get('/academy/me/thesis', (c) =>
  c.json({
    theses: mine(c).map(({ thesisId, id, minutes, corrections }) => ({
      id: thesisId,
      defense: { id, pv: minutes, corrections: corrections?.text, correctionsDueOn: corrections?.dueOn },
    })),
  }),
);

defense.get('/academy/defenses/:id', (c) => {
  const found = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!found) refuse(404, 'NOT_FOUND', 'Cette soutenance n’est pas la vôtre.');
  // At most one entry, and it gives only the scale; the list is empty until there are minutes.
  return c.json({ members: found.members, pvs: found.minutes ? [{ scale: found.minutes.scale }] : [] });
});
