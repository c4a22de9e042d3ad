/*
 * Describes a mission about being asked to volunteer on a day set aside for revision. Everything
 * hangs on one step with two choices, a limited yes and a no that offers another date; both are
 * answered kindly and neither is marked as the right one. The general advice in `retour` is
 * attached to the mission, so it has to make sense after either answer.
 */
import { HONEST, type Mission, OWN_ACTION, SUPPORT } from '../mission';

/**
 * Details named in a choice come back in its outcomes, so they change together: « jusqu’à midi »
 * returns as « À midi, il est difficile de partir », and « en mars » as « On vous rappelle en mars
 * ». `fromUniversity` is written out here because it is optional in `Mission`; a mission without
 * it simply lacks the field. The student's words stand in « », which need no escaping inside the
 * quotes.
 */
export const helpingHand: Mission = {
  code: 'coup-de-main',
  title: 'Un coup de main, ou un de trop',
  minutes: 3,
  fromUniversity: true,
  content: {
    situation:
      'L’association qui accueille les nouveaux étudiants cherche des volontaires pour samedi. Vous aviez prévu de réviser. On vous dit : « On compte sur toi. »',
    lienVieReelle:
      'S’engager sur le campus fait rencontrer du monde et apprend beaucoup. Dire oui à tout épuise.',
    etapes: [
      {
        question: 'Que répondez-vous ?',
        noteChoix: HONEST,
        choix: [
          {
            texte: '« Je viens le matin, jusqu’à midi. »',
            detail: 'Une partie, clairement dite.',
            consequencesPossibles: [
              'L’équipe s’organise autour de vos heures.',
              'À midi, il est difficile de partir : vous l’aviez dit, cela aide.',
            ],
            retourChoix: 'Un engagement limité, et tenu, vaut mieux qu’un grand oui à moitié.',
            chaine: {
              pensee: 'Je peux aider sans tout donner',
              emotion: 'De l’envie, et un peu de pression',
              decision: 'Dire oui, avec une limite',
              action: 'Annoncer mes heures',
              consequence: 'Du temps pour les deux',
              apprentissage: 'Une limite claire rassure tout le monde',
            },
          },
          {
            texte: '« Pas cette fois, mais pensez à moi en mars. »',
            detail: 'Les examens d’abord.',
            consequencesPossibles: [
              'On vous rappelle en mars.',
              'Vous regrettez un peu, samedi, en entendant la musique.',
            ],
            retourChoix: 'Un non qui propose une date reste une façon de s’engager.',
            chaine: {
              pensee: 'Je vais les décevoir',
              emotion: 'De la culpabilité',
              decision: 'Garder mon samedi',
              action: 'Refuser en proposant une date',
              consequence: 'Des révisions faites, un lien gardé',
              apprentissage: 'Refuser tôt aide les autres à s’organiser',
            },
          },
        ],
      },
    ],
    retour: {
      titre: 'Aider sans s’épuiser',
      texte: 'On tient plus longtemps quand on choisit ce que l’on donne.',
      points: ['Demander combien de temps cela prendra.', 'Répondre vite, même si c’est non.'],
    },
    questionReflexion: { texte: 'Pour quoi aimeriez-vous donner un peu de votre temps ?' },
    actionsProposees: ['Me renseigner sur une association du campus', OWN_ACTION],
    rappelSoutien: SUPPORT,
  },
};
