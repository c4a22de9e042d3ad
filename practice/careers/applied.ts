import { moment } from '../days';
import { type Asked, personal } from '../frame';
import type { SchoolState } from '../state';
import type { Offer } from './posted/offer';

export type Status = 'ENVOYEE' | 'VUE' | 'ENTRETIEN' | 'RETENUE' | 'NON_RETENUE' | 'RETIREE';

interface Stage {
  status: Status;
  at: string;
  message?: string;
}

/** A student's answer to an offer, and what came of it, the oldest first. */
export interface Application {
  id: string;
  offerId: string;
  history: [Stage, ...Stage[]];
}

/** One that stands in each status, and an event that awaits its guests. */
function applicationsOf(school: SchoolState): Application[] {
  const sent = (ago: number): Stage => ({ status: 'ENVOYEE', at: moment(school.day(-ago), '08:10') });
  const then = (status: Status, ago: number, message?: string): Stage => ({
    status,
    at: moment(school.day(-ago), '15:40'),
    message,
  });
  const [year, month, day] = school.day(3).split('-');
  const interview = `Rendez-vous le ${day}/${month}/${year} à 14 h 30, à la permanence. Demandez Mme Soro.`;
  const told: [offerId: string, ...history: Application['history']][] = [
    ['assistant-juridique', sent(0)],
    ['stage-greffe', sent(4), then('VUE', 2)],
    ['stage-permanence', sent(9), then('VUE', 7), then('ENTRETIEN', 1, interview)],
    ['visite-audience', then('RETENUE', 10)],
    ['bourse-merite', sent(8), then('RETIREE', 6)],
    ['stage-contentieux', sent(20), then('VUE', 15), then('NON_RETENUE', 5)],
    [
      'bourse-mobilite',
      sent(40),
      then('VUE', 30),
      then('RETENUE', 12, 'Félicitations ! Le service des bourses vous écrit pour préparer le départ.'),
    ],
  ];
  return told.map(([offerId, ...history], index) => ({
    id: `candidature-${told.length - index}`,
    offerId,
    history,
  }));
}

/** The applications of whoever asks, the newest first. */
export const applicationsBy = personal((school, { username }) =>
  username === 'etudiant' ? applicationsOf(school) : [],
);

export const currentStage = ({ history }: Application): Stage => history.at(-1)!;

/** The answer that an offer has; one that was withdrawn leaves it free. */
export const answerTo = (c: Asked, { id }: Offer): Application | undefined =>
  applicationsBy(c).find((one) => one.offerId === id && currentStage(one).status !== 'RETIREE');
