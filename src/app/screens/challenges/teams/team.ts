/*
 * Derives what the team screens show from a team record, without keeping anything. The small
 * readers at the top take the lists out of the record, and the functions below them build on those
 * for proposals, member states, the lock threshold and the closing title. The student is
 * recognised by `me === true`, not by name.
 */
import type { Correction, GameQuestion } from '../../../../core/server/endpoints/challenges';
import type { GameTeam, TeamMember, TeamProposal } from '../../../../core/server/endpoints/game_teams';
import { isObject, list, objects, whole } from '../../../../core/server/readers';
import { ds, plural } from '../../../format/texts';
import { roleOf } from './team_roles';

export const membersOf = (team: GameTeam) => objects<TeamMember>(team.members);
export const proposalsOf = (team: GameTeam) => objects<TeamProposal>(team.proposals);
export const answersOf = (team: GameTeam) => objects<Correction>(team.answered);
export const freeRolesOf = (team: GameTeam) => list(team.freeRoles).map((code) => ds(code));

export const ownMember = (team: GameTeam) => membersOf(team).find(({ me }) => me === true) ?? null;

export const isForming = ({ status }: GameTeam) => status === 'FORMATION';
/**
 * Defined by exclusion: a status other than these two, even one not known here, counts as over.
 */
export const isTeamOver = ({ status }: GameTeam) => status !== 'FORMATION' && status !== 'EN_COURS';

/** What the team is asked now; null before it plays, and between two questions. */
export const teamQuestion = ({ status, question }: GameTeam): GameQuestion | null =>
  status === 'EN_COURS' && isObject<GameQuestion>(question) ? question : null;

/** The student's own name comes marked. */
export const cleanName = (name: unknown): string => ds(name).replaceAll(' (vous)', '');

/**
 * The choice is clamped to 0 to 3 before the letter is picked, so 1 gives B, 7 gives D and -2
 * gives A.
 */
export const letterOf = (choice: unknown): string => 'ABCD'.charAt(Math.min(3, Math.max(0, whole(choice))));

/** What the student proposed; null before. */
export function ownProposal(team: GameTeam): number | null {
  const own = proposalsOf(team).find(({ me }) => me === true);
  // Choice 0 is a real proposal, so callers must compare with null and not test for a falsy value.
  return own ? whole(own.choice) : null;
}

/** Who proposed a choice; null for nobody. */
export function proposedBy(team: GameTeam, choice: number): string | null {
  const names = proposalsOf(team)
    .filter((proposal) => whole(proposal.choice) === choice)
    .map(({ me, name, role }) => (me === true ? 'Vous' : `${cleanName(name)} (${roleOf(role).label})`));
  return names.length > 0 ? `Proposé par : ${names.join(', ')}` : null;
}

/** What a member is doing. */
export function memberState(team: GameTeam, { me, name, role }: TeamMember): string {
  if (me === true) return 'Vous';
  // Members and proposals are paired by role and name together. The mark is taken off both names,
  // so a marked and an unmarked spelling still match.
  const proposal = proposalsOf(team).find(
    (one) => one.role === role && cleanName(one.name) === cleanName(name),
  );
  return proposal ? `A proposé ${letterOf(proposal.choice)}` : 'Réfléchit';
}

/** How many must have proposed something before the answer can be locked. */
export const lockThreshold = (team: GameTeam): number => Math.ceil(membersOf(team).length / 2);

export function endTitle(team: GameTeam): string {
  if (team.status === 'ANNULEE') return 'Défi d’équipe annulé';
  // An answer counts as good only when `correct` is exactly true; a missing value adds nothing to
  // the score.
  const good = answersOf(team).filter(({ correct }) => correct === true).length;
  const s = plural(good);
  return `Défi terminé : ${good} bonne${s} réponse${s} sur ${whole(team.count)}`;
}
