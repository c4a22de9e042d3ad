/*
 * Lets students form teams, take roles, start, propose answers and lock them. Handlers first find
 * the team among those around the player, then check membership where it matters, change the team
 * in place and answer with shownTeam. There is no stored "current question": it follows from the
 * start time and the locks, so each check works it out for the present instant. The helpers rely
 * on refuse not returning.
 */
import { type Asked, bodyOf, once, paths, refuse, textsOf } from '../frame';
import { teams as knownTeams, newMember, newTeam } from './known_teams';
import { circleOf, player } from './players';
import { canLock, ROLES, type Role, type Team, teamStatus, turnUnderWay } from './team';
import { shownTeam } from './team_state';
import { findChallenge } from './themes';

const now = (c: Asked) => c.var.school.now().getTime();

/** Those of whoever plays with this student. */
function teamsAround(c: Asked): Team[] {
  const around = new Set(circleOf(c.var.school, player(c)).map(({ id }) => id));
  return knownTeams(c.var.school).filter(({ members }) => members.some(({ student }) => around.has(student)));
}

function teamAsked(c: Asked): Team {
  // A team outside the player's circle gets the same 404 as one that doesn't exist.
  const team = teamsAround(c).find(({ id }) => id === c.req.param('id'));
  return team ?? refuse(404, 'TEAM_NOT_FOUND', 'Cette équipe n’existe pas.');
}

function ownTeam(c: Asked): Team {
  const team = teamAsked(c);
  const { id: me } = player(c);
  if (team.members.some(({ student }) => student === me)) return team;
  refuse(403, 'NOT_A_MEMBER', 'Prenez d’abord un rôle dans cette équipe.');
}

function roleOf(text: string): Role {
  const role = ROLES.find((one) => one === text);
  return role ?? refuse(400, 'INVALID_BODY', 'Ce rôle n’existe pas.');
}

/** The question that a proposal or an answer is for, as long as the team hasn't answered it. */
function questionAsked(c: Asked, team: Team, position: unknown) {
  const current = turnUnderWay(team, now(c));
  // Positions count from 1 in requests and from 0 in the team. The comparison is strict, so the
  // text "1" is refused, as is any position before the start or after the last question.
  if (current && current.position + 1 === position) return current;
  refuse(409, 'QUESTION_CLOSED', 'L’équipe a déjà répondu à cette question.');
}

export const teams = paths();

teams.get('/academy/jeu/teams', (c) => c.json(teamsAround(c).map((team) => shownTeam(c, team))));

teams.post('/academy/jeu/teams', async (c) => {
  const { school } = c.var;
  const { name, themeCode, level, role } = await textsOf(c, 'name', 'themeCode', 'level', 'role');
  // The role and the challenge are both checked before the list changes, so a refused request
  // leaves no team behind.
  const members = [newMember(school, player(c).id, roleOf(role))];
  const all = knownTeams(school);
  const team = newTeam({ ...findChallenge(themeCode, level), name, members }, all.length);
  all.unshift(team);
  return c.json(shownTeam(c, team));
});

teams.get('/academy/jeu/teams/:id/etat', (c) => c.json(shownTeam(c, teamAsked(c))));

teams.post('/academy/jeu/teams/:id/join', async (c) => {
  const team = teamAsked(c);
  const { id: me } = player(c);
  const role = roleOf((await textsOf(c, 'role')).role);
  // The body was awaited above; from here to the push nothing waits, so two requests can't both
  // find the role free.
  const holder = team.members.find((one) => one.role === role);
  // Asking again for a role already held succeeds, even once the team has started. This has to
  // come before the ALREADY_MEMBER check, which would refuse the repeat.
  if (holder?.student === me) return c.json(shownTeam(c, team));
  if (team.members.some(({ student }) => student === me)) {
    refuse(409, 'ALREADY_MEMBER', 'Vous avez déjà un rôle dans cette équipe.');
  }
  if (holder) refuse(409, 'ROLE_TAKEN', 'Ce rôle vient d’être pris : choisissez-en un autre.');
  if (teamStatus(team, now(c)) !== 'FORMATION') {
    refuse(409, 'TEAM_CLOSED', 'Cette équipe n’attend plus personne.');
  }
  team.members.push(newMember(c.var.school, me, role));
  return c.json(shownTeam(c, team));
});

teams.post('/academy/jeu/teams/:id/start', (c) => {
  const team = ownTeam(c);
  if (team.members.length < 2) refuse(409, 'TEAM_TOO_SMALL', 'Il faut au moins deux membres.');
  // A second start changes nothing: a new startedAt would move the first question's start, and the
  // classmates' timed proposals with it.
  if (teamStatus(team, now(c)) === 'FORMATION') team.startedAt = now(c);
  return c.json(shownTeam(c, team));
});

teams.post('/academy/jeu/teams/:id/proposals', async (c) => {
  const team = ownTeam(c);
  const { position: asked, choice } = await bodyOf(c);
  const { position } = questionAsked(c, team, asked);
  const proposals = team.proposals.get(position) ?? new Map<string, number>();
  // Keyed by student, so a new proposal replaces the earlier one and nobody counts twice towards
  // the half that canLock asks for.
  team.proposals.set(position, proposals.set(player(c).id, Number(choice)));
  return c.json(shownTeam(c, team));
});

teams.post('/academy/jeu/teams/:id/answers', async (c) => {
  const team = ownTeam(c);
  const { position: asked, choice, operationId } = await bodyOf(c);
  await once(c, operationId, () => {
    // Checked inside `once`: a repeat of a lock that went through would find its question closed
    // and be refused if this ran before.
    const { position } = questionAsked(c, team, asked);
    // Three members need two proposals, since one is less than 1.5. Those of classmates who play
    // alone count as well.
    if (!canLock(team, now(c))) {
      refuse(409, 'TOO_FEW_PROPOSALS', 'La moitié de l’équipe doit d’abord proposer une réponse.');
    }
    // This instant also becomes the start of the next question.
    team.locks.set(position, { choice: Number(choice), at: now(c) });
    return null;
  });
  return c.json(shownTeam(c, team));
});
