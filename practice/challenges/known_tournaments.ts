/*
 * Turns a table of told tournaments into dated ones and picks those that concern a student. The
 * table speaks in hours and short numbers, which are resolved against the school's start and the
 * university's prefix when the list is built. A student sees a tournament as soon as one of its
 * players belongs to their circle, even without taking part.
 */
import { isUniversity } from '../establishments';
import { type Asked, memory } from '../frame';
import { circleOf, player } from './players';
import { findChallenge } from './themes';
import type { Tournament } from './tournament';

const HOUR = 3_600_000;

interface Told extends Pick<Tournament, 'name' | 'maxPlayers' | 'reward' | 'cancelled' | 'past'> {
  challenge: [themeCode: string, level: string];
  /** By the end of their identifiers. */
  players: number[];
  /** How many hours after the school was started. */
  starts: number;
}

/**
 * Lists consecutive numbers: from(301, 63) runs from 301 to 363. Together with player 61 that
 * makes 64, which fills the last tournament.
 */
const from = (first: number, count: number) => Array.from({ length: count }, (_, index) => first + index);

const TOLD: Told[] = [
  {
    name: 'Coupe des pourcentages',
    challenge: ['pourcentages', 'DEBUTANT'],
    players: [2, 10, 12, 14, 16, 18, 1],
    maxPlayers: 8,
    starts: -20,
    reward: 'Un bon d’achat à la librairie de l’université',
  },
  {
    name: 'Tournoi du second semestre',
    challenge: ['droit-constitutionnel', 'INTERMEDIAIRE'],
    players: [2, 10, 11, 12, 14, 16, 18, 19, 20, 21, 22],
    maxPlayers: 16,
    starts: 48,
    reward: 'Deux places pour le théâtre universitaire',
  },
  {
    name: 'Les huit méthodiques',
    challenge: ['methode-sources', 'AVANCE'],
    players: [2, 10, 11, 12, 19, 20, 24, 25],
    maxPlayers: 8,
    starts: 30,
  },
  {
    name: 'Tournoi de rentrée',
    challenge: ['methode-sources', 'DEBUTANT'],
    players: [1, 2, 10, 12, 18, 20, 22, 24],
    maxPlayers: 8,
    starts: -1400,
    reward: 'Un an d’abonnement à une revue juridique',
    past: true,
  },
  {
    name: 'Nuit du droit',
    challenge: ['droit-constitutionnel', 'EXPERT'],
    players: [10, 12, 25],
    maxPlayers: 32,
    starts: -300,
    cancelled: true,
  },
  {
    name: 'Grand tournoi du tronc commun',
    challenge: ['pourcentages', 'INTERMEDIAIRE'],
    players: [...from(301, 63), 61],
    maxPlayers: 64,
    starts: -3,
  },
];

const tournaments = memory((school): Tournament[] => {
  const place = school.establishments.find(isUniversity);
  if (!place) return [];
  // The three fields taken out here need converting; the rest is copied as told. The id comes from
  // the rank, so inserting or reordering entries changes the ids of those that follow.
  return TOLD.map(({ challenge, players, starts, ...told }, rank) => {
    // Negative hours lie before the school's start. Registration closes 12 hours ahead of play: a
    // start at 48 closes at 36, and a start at -3 closed at -15.
    const startsAt = school.startedAt.getTime() + starts * HOUR;
    return {
      ...told,
      ...findChallenge(...challenge),
      id: `tournoi-${rank + 1}`,
      players: players.map((number) => `${place.prefix}-el-${number}`),
      startsAt,
      closesAt: startsAt - 12 * HOUR,
    };
  });
});

/** Those of whoever plays with this student. */
export function tournamentsAround(c: Asked): Tournament[] {
  // The circle includes the student, so their own tournaments are found too. Someone who belongs
  // to no circle is alone in theirs and sees just the tournaments that name them.
  const around = new Set(circleOf(c.var.school, player(c)).map(({ id }) => id));
  return tournaments(c.var.school).filter(({ players }) => players.some((one) => around.has(one)));
}
