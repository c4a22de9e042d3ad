/*
 * Builds a school's teams from a few told examples and works out what their answers earned. The
 * list is made through memory(), with members and roles resolved against the first university
 * found. An example may carry a change, which runs on the finished team object to give it a past
 * or cancel it. Gains are read back from the team's turns, so a locked answer is the one record
 * behind them.
 */
import { isUniversity } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import { isAccount } from './players';
import { ROLES, type Role, type Team, teamTurns } from './team';
import { type Challenge, drawnFrom, findChallenge, WORTH } from './themes';

const DAY = 86_400_000;
const A_QUESTION = 25_000;

/**
 * A member without an account is marked alone, meaning nobody plays for them.
 */
export const newMember = (school: SchoolState, student: string, role: Role) => ({
  student,
  role,
  alone: !isAccount(school, student),
});

type NewTeam = Challenge & Pick<Team, 'name' | 'members'>;

/**
 * The turn chooses where the draw of questions begins. Proposals and locks start empty, and
 * startedAt stays unset until something starts the team.
 */
export function newTeam({ theme, level, name, members }: NewTeam, turn: number): Team {
  const questions = drawnFrom({ theme, level }, turn);
  const id = crypto.randomUUID();
  return { id, name, theme, level, members, questions, proposals: new Map(), locks: new Map() };
}

interface Told {
  name: string;
  challenge: [themeCode: string, level: string];
  members: string[];
  change?: (team: Team, school: SchoolState) => void;
}

/** Every answer was locked in time; all but the second one were right. */
function finish(team: Team, { startedAt }: SchoolState): void {
  // This has to be set before the loop, which dates the locks from it: 25 seconds after the start
  // for position 0, 50 for position 1, and so on.
  team.startedAt = startedAt.getTime() - 9 * DAY;
  for (const [position, { correctIndex }] of team.questions.entries()) {
    // The remainder keeps the wrong choice among four indexes: a correct index of 3 becomes 0.
    const choice = position === 1 ? (correctIndex + 1) % 4 : correctIndex;
    team.locks.set(position, { choice, at: team.startedAt + (position + 1) * A_QUESTION });
  }
}

const TOLD: Told[] = [
  {
    name: 'Les Constituants',
    challenge: ['droit-constitutionnel', 'AVANCE'],
    members: ['el-1', 'el-2'],
  },
  {
    name: 'Les Bibliothécaires',
    challenge: ['methode-sources', 'INTERMEDIAIRE'],
    members: ['el-16', 'el-18'],
  },
  {
    name: 'Les Calculateurs',
    challenge: ['pourcentages', 'INTERMEDIAIRE'],
    members: ['el-10', 'el-1', 'el-12'],
    change: finish,
  },
  {
    name: 'Les Lève-tôt',
    challenge: ['methode-sources', 'AVANCE'],
    members: ['el-14', 'el-1'],
    change: (team) => {
      team.cancelled = true;
    },
  },
];

/** The newest first. */
export const teams = memory((school): Team[] => {
  const place = school.establishments.find(isUniversity);
  if (!place) return [];
  return TOLD.map(({ name, challenge, members, change }, turn) => {
    // The order of the names decides the roles, the first one taking ROLES[0]. A longer list of
    // members needs as many entries in ROLES.
    const present = members.map((one, rank) => newMember(school, `${place.prefix}-${one}`, ROLES[rank]!));
    const team = newTeam({ ...findChallenge(...challenge), name, members: present }, turn);
    change?.(team, school);
    return team;
  });
});

/** What a student won with teams, and when. */
export function teamGainsOf(school: SchoolState, student: string) {
  const mine = teams(school).filter(({ members }) => members.some((one) => one.student === student));
  // An unanswered turn yields nothing, while a wrong answer yields a dated gain of 0 points, which
  // still shows that the student played that day. A right answer gives its full worth to each
  // member and is not divided among them.
  return mine.flatMap((team) =>
    teamTurns(team, school.now().getTime()).flatMap(({ question, answer }) =>
      answer
        ? [{ at: answer.at, points: answer.choice === question.correctIndex ? WORTH[team.level] : 0 }]
        : [],
    ),
  );
}
