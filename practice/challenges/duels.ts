/*
 * Serves the duel routes: inviting, deciding on an invitation, answering and following the state.
 * A duel has no stored status; the routes write instants and answers onto the shared Duel object,
 * and statusAt and turnsOf derive the rest from the clock. Reading the state is itself a write,
 * since it marks the player as present and may start the duel. Devices are expected to repeat
 * requests, so decisions and answers accept being sent twice.
 */
import { type Asked, bodyOf, nothing, once, paths, refuse } from '../frame';
import { type Duel, isPresent, sidesOf, statusAt, turnsOf } from './duel';
import { shownDuel, shownResult } from './duel_state';
import { duelsOf, invite } from './known_duels';
import { tournamentsAround } from './known_tournaments';
import { refuseWhilePaused } from './pause';
import { findPlayer, player, shownPlayer } from './players';
import { profileOf } from './profile';
import { findChallenge } from './themes';
import { roundsOf } from './tournament';

/**
 * Looks only among the player's own duels, so somebody else's answers 404 as an unknown one does.
 */
function duelAsked(c: Asked): Duel {
  const duel = duelsOf(c.var.school, player(c).id).find(({ id }) => id === c.req.param('id'));
  return duel ?? refuse(404, 'DUEL_NOT_FOUND', 'Ce duel n’existe pas.');
}

/** Looking at a duel is being there; it begins once both players are. */
function joined(c: Asked, duel: Duel) {
  const now = c.var.school.now().getTime();
  const [me, them] = sidesOf(duel, player(c).id);
  me.seenAt = now;
  // The first start is kept, because the times of all questions are counted from it; moving it
  // would shift every turn. The other player must have been seen within the last ten seconds, or
  // play alone.
  if (statusAt(duel, now) === 'ACCEPTE' && isPresent(them, now)) duel.startedAt ??= now;
  return c.json(shownDuel(c.var.school, duel, me.student));
}

/**
 * The text for INVITE is never sent, since decide refuses on the other statuses only.
 */
const CLOSED = {
  INVITE: '',
  ACCEPTE: 'Ce duel est déjà accepté.',
  TERMINE: 'Ce duel est terminé.',
  REFUSE: 'Cette invitation a été refusée.',
  EXPIRE: 'Cette invitation a expiré.',
  ANNULE: 'Cette invitation a été annulée.',
};

/** Writes down what became of an invitation; the same decision may arrive again. */
function decide(c: Asked, duel: Duel, decision: 'acceptedAt' | 'refusedAt' | 'cancelledAt'): void {
  const now = c.var.school.now().getTime();
  const decides = decision === 'cancelledAt' ? duel.challenger : duel.opponent;
  if (decides.student !== player(c).id) refuse(403, 'FORBIDDEN', 'C’est à l’autre joueur d’en décider.');
  // Comes before the status check: a repeated accept finds the duel already ACCEPTE and would
  // otherwise get a 409. An instant still to come does not count as decided.
  if (duel[decision] !== undefined && duel[decision] <= now) return;
  const status = statusAt(duel, now);
  if (status !== 'INVITE') refuse(409, 'DUEL_CLOSED', CLOSED[status]);
  // A cancellation made before a classmate's planned acceptance wins, because statusAt looks at
  // cancelledAt first.
  duel[decision] = now;
}

export const duels = paths();

duels.get('/academy/jeu/duels', (c) => {
  const { school } = c.var;
  const { id: student } = player(c);
  // The matches that can be played now stand among the duels.
  for (const tournament of tournamentsAround(c)) roundsOf(school, tournament);
  return c.json(
    duelsOf(school, student).map((duel) => {
      const [me, them] = sidesOf(duel, student);
      const status = statusAt(duel, school.now().getTime());
      return {
        id: duel.id,
        status,
        mine: me === duel.challenger ? 'CHALLENGER' : 'OPPONENT',
        opponent: shownPlayer(findPlayer(school, them.student)),
        themeTitle: duel.theme.title,
        level: duel.level,
        result: status === 'TERMINE' ? shownResult(school, duel, student) : undefined,
      };
    }),
  );
});

duels.post('/academy/jeu/duels', async (c) => {
  const { school } = c.var;
  const { opponentId, themeCode, level, operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    refuseWhilePaused(c);
    const opponent = findPlayer(school, opponentId);
    if (!profileOf(school, opponent).acceptsDuels) {
      refuse(409, 'DUELS_REFUSED', 'Ce camarade n’accepte plus de duels.');
    }
    const challenge = findChallenge(themeCode, level);
    // The operationId becomes the id of the duel.
    invite(school, { ...challenge, id: String(operationId), from: player(c).id, to: opponent.id });
    return {};
  });
});

duels.post('/academy/jeu/duels/:id/rematch', async (c) => {
  const { theme, level, ...duel } = duelAsked(c);
  const { operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    refuseWhilePaused(c);
    // sidesOf hands over the asker first, so whoever asks for the rematch becomes its challenger.
    const [me, them] = sidesOf({ theme, level, ...duel }, player(c).id);
    invite(c.var.school, { theme, level, id: String(operationId), from: me.student, to: them.student });
    return {};
  });
});

duels.get('/academy/jeu/duels/:id/etat', (c) => joined(c, duelAsked(c)));

duels.post('/academy/jeu/duels/:id/accept', (c) => {
  refuseWhilePaused(c);
  const duel = duelAsked(c);
  decide(c, duel, 'acceptedAt');
  // Accepting also counts as being there, so the duel can start in this same request. Refusing and
  // cancelling leave presence alone.
  return joined(c, duel);
});

duels.post('/academy/jeu/duels/:id/refuse', (c) => {
  decide(c, duelAsked(c), 'refusedAt');
  return nothing(c);
});

duels.post('/academy/jeu/duels/:id/cancel', (c) => {
  decide(c, duelAsked(c), 'cancelledAt');
  return nothing(c);
});

duels.post('/academy/jeu/duels/:id/answers', async (c) => {
  const { school } = c.var;
  const duel = duelAsked(c);
  const { position, choice, operationId } = await bodyOf(c);
  await once(c, operationId, () => {
    const at = school.now().getTime();
    const [me] = sidesOf(duel, player(c).id);
    // Undefined for a position out of range, and for any position while the duel has not started;
    // both end in the refusal below.
    const turn = turnsOf(duel)[Number(position)];
    // The first answer that arrived counts.
    if (turn?.given.has(me)) return null;
    // Checked after the repeat, so resending a counted answer is no error even once the question
    // has closed. The window excludes its end: for a question that starts at 0, an answer at
    // 19,999 ms counts and one at 20,000 ms is refused.
    if (!turn || at < turn.startsAt || at >= turn.endsAt) {
      refuse(409, 'QUESTION_CLOSED', 'Le temps de cette question est écoulé.');
    }
    // If the other side has answered too, this brings the end of the turn forward, and the
    // following turns move with it.
    me.answers.set(turn.position, { choice: Number(choice), at });
    return null;
  });
  // Stays outside once, so a repeated request gets the state as it is now.
  return joined(c, duel);
});
