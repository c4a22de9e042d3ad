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

const stagesIn =
  (school: SchoolState) =>
  (status: Status, ago: number, message?: string): Stage => ({
    status,
    at: moment(school.day(-ago), '08:10'),
    message,
  });

/** One that stands in each status, and an event that awaits its guests. */
function applicationsOf(school: SchoolState): Application[] {
  const stage = stagesIn(school);
  const [year, month, day] = school.day(3).split('-');
  const interview = `Rendez-vous le ${day}/${month}/${year} à 14 h 30, à la permanence. Demandez Mme Soro.`;
  const told: [offerId: string, ...history: Application['history']][] = [
    ['assistant-juridique', stage('ENVOYEE', 0)],
    ['stage-greffe', stage('ENVOYEE', 4), stage('VUE', 2)],
    ['stage-permanence', stage('ENVOYEE', 9), stage('VUE', 7), stage('ENTRETIEN', 1, interview)],
    ['visite-audience', stage('RETENUE', 10)],
    ['bourse-merite', stage('ENVOYEE', 14), stage('RETIREE', 12)],
    ['stage-contentieux', stage('ENVOYEE', 20), stage('VUE', 15), stage('NON_RETENUE', 5)],
    [
      'bourse-mobilite',
      stage('ENVOYEE', 40),
      stage('VUE', 30),
      stage('RETENUE', 12, 'Félicitations ! Le service des bourses vous écrit pour préparer le départ.'),
    ],
  ];
  return told.map(([offerId, ...history], index) => ({
    id: `candidature-${told.length - index}`,
    offerId,
    history,
  }));
}

/** To every second offer of a long list. */
function manyApplications(school: SchoolState): Application[] {
  const stage = stagesIn(school);
  const outcomes: Status[] = ['VUE', 'ENTRETIEN', 'RETENUE', 'NON_RETENUE', 'RETIREE'];
  return Array.from({ length: 60 }, (_, index) => ({
    id: `candidature-${60 - index}`,
    offerId: `offre-${2 * index + 1}`,
    history: [stage('ENVOYEE', 3 * index + 2), stage(outcomes[index % outcomes.length]!, 3 * index + 1)],
  }));
}

/** By user name. */
const EARLIER: Record<string, (school: SchoolState) => Application[]> = {
  etudiant: applicationsOf,
  'etudiant.ancien': manyApplications,
};

/** The applications of whoever asks, the newest first. */
export const applicationsBy = personal((school, { username }) => EARLIER[username]?.(school) ?? []);

export const currentStage = ({ history }: Application): Stage => history.at(-1)!;

/** The answer that an offer has; one that was withdrawn leaves it free. */
export const answerTo = (c: Asked, { id }: Offer): Application | undefined =>
  applicationsBy(c).find((one) => one.offerId === id && currentStage(one).status !== 'RETIREE');
