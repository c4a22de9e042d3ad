/*
 * Turns a team into what one player may see of it at this instant. Status, current turn, answers
 * and proposals all derive from the same `now`, so they agree with each other, and the score is
 * added up from the corrections instead of being stored.
 */
import type { Asked } from '../frame';
import { usualName } from '../pupils';
import { findPlayer, player } from './players';
import { correctionOf, shownQuestion } from './questions';
import {
  canLock,
  proposalsAt,
  ROLES,
  type Team,
  teamStatus,
  teamTurns,
  teamWorth,
  turnUnderWay,
} from './team';

const freeRoles = ({ members }: Team) => ROLES.filter((role) => !members.some((one) => one.role === role));

/** The team as this player sees it now. */
export function shownTeam(c: Asked, team: Team) {
  const { school } = c.var;
  const now = school.now().getTime();
  const { id: me } = player(c);
  const status = teamStatus(team, now);
  // The student must be a member, since the role is looked up without a fallback.
  const shown = (student: string) => {
    const name = usualName(findPlayer(school, student));
    const { role } = team.members.find((one) => one.student === student)!;
    return { name: student === me ? `${name} (vous)` : name, role, me: student === me };
  };
  // The status is checked first because a cancelled team can still have an open turn.
  const current = status === 'EN_COURS' ? turnUnderWay(team, now) : undefined;
  // Only answered turns carry a correction, so the right choice of the question under way stays
  // untold. With three members at DEBUTANT, a right answer brings 30.
  const answered = teamTurns(team, now).flatMap(({ position, question, answer }) =>
    answer ? [{ position: position + 1, ...correctionOf(question, answer.choice, teamWorth(team)) }] : [],
  );
  return {
    id: team.id,
    name: team.name,
    status,
    themeTitle: team.theme.title,
    level: team.level,
    count: team.questions.length,
    score: answered.reduce((sum, { points }) => sum + points, 0),
    members: team.members.map(({ student }) => shown(student)),
    freeRoles: status === 'FORMATION' ? freeRoles(team) : [],
    proposals: current
      ? proposalsAt(team, current, now).map(({ student, choice }) => ({ ...shown(student), choice }))
      : [],
    canLock: canLock(team, now),
    answered,
    question: current ? { position: current.position + 1, ...shownQuestion(current.question) } : null,
  };
}
