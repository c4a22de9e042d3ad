/*
 * Keeps a school's duels in one list, which starts with told examples and grows with invitations
 * and tournament matches. Later additions go to the front of the same array, so the code depends
 * on memory() handing back that array for a given school. What happens to a duel is written as
 * instants on it, some of them still to come, and readers compare these with the school's clock.
 * The gains of finished duels are derived from the list on demand and not stored.
 */
import { moment } from '../days';
import { isUniversity } from '../establishments';
import { memory } from '../frame';
import { localId } from '../pupils';
import type { SchoolState } from '../state';
import { type Duel, isOver, resultOf, type Side, turnsOf } from './duel';
import { isAccount } from './players';
import { type Challenge, drawnFrom, findChallenge } from './themes';

const SECOND = 1000;
const HOUR = 3600 * SECOND;

/** What becomes of an invitation, by classmate; the others accept it after five seconds, and play. */
const MANNERS: Record<string, 'AWAY' | 'REFUSES' | 'FORGETS'> = {
  'el-5': 'AWAY', // Mariame Koné
  'el-8': 'REFUSES', // François-Xavier Diabaté
  'el-9': 'FORGETS', // Ismaël Ouattara
};

/**
 * An account makes the side a PERSON whatever MANNERS says. Otherwise AWAY is kept, and the other
 * manners count as ALONE here because they concern the invitation and not the playing.
 */
function sideOf(school: SchoolState, student: string): Side {
  const alone = MANNERS[localId(student)] === 'AWAY' ? 'AWAY' : 'ALONE';
  return { student, plays: isAccount(school, student) ? 'PERSON' : alone, answers: new Map() };
}

interface Invitation extends Challenge {
  id: string;
  from: string;
  to: string;
}

/** The later the turn, the later in the questions of its challenge it begins. */
function newDuel(school: SchoolState, { id, from, to, theme, level }: Invitation, turn: number): Duel {
  return {
    ...{ id, theme, level },
    challenger: sideOf(school, from),
    opponent: sideOf(school, to),
    questions: drawnFrom({ theme, level }, turn),
    expiresAt: school.now().getTime() + 24 * HOUR,
  };
}

/**
 * The count means days ago in PLAYED and hours left in RECEIVED.
 */
type Told = [classmate: string, themeCode: string, level: string, count: number];

const PLAYER = 'el-1';

/** Played so many days ago, the newest first; none this week. */
const PLAYED: Told[] = [
  ['el-2', 'pourcentages', 'DEBUTANT', 8],
  ['el-10', 'droit-constitutionnel', 'DEBUTANT', 9],
  ['el-12', 'methode-sources', 'DEBUTANT', 10],
  ['el-14', 'droit-constitutionnel', 'INTERMEDIAIRE', 12],
  ['el-2', 'pourcentages', 'INTERMEDIAIRE', 15],
  ['el-16', 'methode-sources', 'INTERMEDIAIRE', 16],
  ['el-18', 'droit-constitutionnel', 'AVANCE', 22],
  ['el-20', 'pourcentages', 'DEBUTANT', 24],
  ['el-21', 'methode-sources', 'DEBUTANT', 31],
  ['el-22', 'droit-constitutionnel', 'DEBUTANT', 36],
  ['el-24', 'pourcentages', 'AVANCE', 40],
  ['el-25', 'methode-sources', 'AVANCE', 44],
];

/** Open for so many hours. */
const RECEIVED: Told[] = [
  ['el-10', 'methode-sources', 'INTERMEDIAIRE', 26],
  ['el-12', 'pourcentages', 'DEBUTANT', 3],
];

const duels = memory((school): Duel[] => {
  const place = school.establishments.find(isUniversity);
  // A school without a university starts with an empty list, which invite and openMatch can still
  // fill.
  if (!place) return [];
  const idOf = (own: string) => `${place.prefix}-${own}`;
  const from = ([classmate, themeCode, level]: Told, turn: number) => {
    const sides = { from: idOf(classmate), to: idOf(PLAYER) };
    return newDuel(school, { ...findChallenge(themeCode, level), ...sides, id: crypto.randomUUID() }, turn);
  };
  // The spread comes first so that this expiresAt replaces the 24 hours set by newDuel. It counts
  // from the start of the school, so the deadline does not depend on when the list is first read.
  const received = RECEIVED.map((told, turn) => ({
    ...from(told, turn),
    expiresAt: school.startedAt.getTime() + told[3] * HOUR,
  }));
  const played = PLAYED.map((told, turn): Duel => {
    // Both the acceptance and the start fall at 19:10 that day: a count of 8 means eight days
    // before the school's present day.
    const at = Date.parse(moment(school.day(-told[3]), '19:10'));
    const duel = from(told, turn);
    // The opponent here is el-1. Overriding plays with ALONE lets the past duel unfold without a
    // person's answers, even if that student has an account.
    return { ...duel, opponent: { ...duel.opponent, plays: 'ALONE' }, acceptedAt: at, startedAt: at };
  });
  // Invitations precede played duels, which PLAYED lists from newest to oldest. With unshift used
  // for additions, this keeps the order that duelsOf passes on.
  return [...received, ...played];
});

/** The newest first. */
export const duelsOf = (school: SchoolState, student: string): Duel[] =>
  duels(school).filter(({ challenger, opponent }) =>
    [challenger.student, opponent.student].includes(student),
  );

export function invite(school: SchoolState, invitation: Invitation): void {
  const now = school.now().getTime();
  // The length serves as the turn, so successive invitations draw from different places. With the
  // 2 received and 12 played duels, the first invitation gets turn 14 and the next 15.
  const duel = newDuel(school, invitation, duels(school).length);
  const manner = MANNERS[localId(invitation.to)];
  // The manner is looked at before the kind of player. AWAY has no branch of its own: such a
  // classmate accepts after five seconds like the others. A person with no manner listed gets no
  // acceptedAt, so the invitation stays open for an answer.
  if (manner === 'FORGETS') duel.expiresAt = now + 45 * SECOND;
  else if (manner === 'REFUSES') duel.refusedAt = now + 5 * SECOND;
  else if (duel.opponent.plays !== 'PERSON') duel.acceptedAt = now + 5 * SECOND;
  duels(school).unshift(duel);
}

/** The duel of a tournament's match, which waits for its players; a round has the same questions for all. */
export function openMatch(school: SchoolState, match: Invitation, round: number): Duel {
  // Calling this again with the same match id returns the stored duel, keeping its answers and
  // acceptance time. The round is passed as the turn, which gives matches of one round and
  // challenge the same draw.
  const all = duels(school);
  const known = all.find(({ id }) => id === match.id);
  const duel = known ?? { ...newDuel(school, match, round), acceptedAt: school.now().getTime() };
  if (!known) all.unshift(duel);
  return duel;
}

/** What a student won in duels that are over, and when. */
export function duelGainsOf(school: SchoolState, student: string) {
  const over = duelsOf(school, student).filter((duel) => isOver(duel, school.now().getTime()));
  // The gain is dated at the end of the last turn. The assertion requires that a duel counted as
  // over has at least one turn.
  return over.map((duel) => ({
    at: turnsOf(duel).at(-1)!.endsAt,
    points: resultOf(duel, student).xpGained,
  }));
}
