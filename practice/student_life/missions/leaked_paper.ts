/*
 * Holds a mission about an exam paper offered for sale the night before, and a friend who wants to
 * split the price. One step gives three answers: refuse and offer something else, stay silent, or
 * pay. Paying is answered without blame but with its risks, and the closing advice returns to fear
 * as the cause, so the reply and `retour` carry one message in two places.
 */
import { HONEST, type Mission, OWN_ACTION, SUPPORT } from '../mission';

/**
 * The code 'sujet-qui-circule' is the key by which a play is started, and plays.test.ts starts
 * this mission by it and expects its finish to be refused with 409; a new code has to be changed
 * there too. The two outcomes of paying cover both cases, a false paper and a true one, so the
 * chain's single consequence, « Un risque plus grand que la note », has to hold for either.
 * `OWN_ACTION` stands beside one ready-made action, which leaves the student a way to write their
 * own instead of taking the suggestion.
 */
export const leakedPaper: Mission = {
  code: 'sujet-qui-circule',
  title: 'Le sujet qui circule',
  minutes: 3,
  content: {
    situation:
      'La veille de l’examen, quelqu’un propose dans un groupe de discussion « le vrai sujet, deux mille francs ». Un ami vous demande si vous partagez le prix avec lui.',
    lienVieReelle:
      'Ces offres reviennent à chaque session. Beaucoup sont des arnaques ; les autres peuvent coûter une année.',
    etapes: [
      {
        question: 'Que répondez-vous à votre ami ?',
        noteChoix: HONEST,
        choix: [
          {
            texte: '« Sans moi. On révise ensemble ce soir, si tu veux. »',
            detail: 'Refuser, sans le juger.',
            consequencesPossibles: [
              'Il vient, et vous revoyez deux chapitres.',
              'Il achète quand même, et vous en veut un peu.',
            ],
            retourChoix: 'Proposer autre chose rend un refus plus facile à entendre.',
            chaine: {
              pensee: 'Il a peur, comme moi',
              emotion: 'De l’inquiétude',
              decision: 'Refuser, et rester son ami',
              action: 'Proposer de réviser',
              consequence: 'Une soirée utile, ou un froid passager',
              apprentissage: 'Dire non à une offre n’est pas dire non à quelqu’un',
            },
          },
          {
            texte: 'Ne pas répondre',
            detail: 'La question se réglera toute seule.',
            consequencesPossibles: ['Il se décide sans vous.', 'Il prend votre silence pour un oui.'],
            retourChoix: 'Se taire est tentant quand on ne sait pas quoi dire. Un mot court suffit souvent.',
            chaine: {
              pensee: 'Je ne veux pas m’en mêler',
              emotion: 'Du malaise',
              decision: 'Rester en dehors',
              action: 'Poser le téléphone',
              consequence: 'Un doute, de chaque côté',
              apprentissage: 'Un silence peut être mal compris',
            },
          },
          {
            texte: 'Payer ma part : tout le monde le fait',
            detail: 'Pour ne pas partir avec du retard.',
            consequencesPossibles: [
              'Le sujet est faux, et la nuit de révision perdue.',
              'Le sujet est vrai : vous risquez l’annulation, et le conseil de discipline.',
            ],
            retourChoix:
              'La peur d’échouer explique ce choix. Elle a d’autres issues : une session de rattrapage, un tuteur, un report.',
            chaine: {
              pensee: 'Les autres auront un avantage',
              emotion: 'De la peur',
              decision: 'Faire comme les autres',
              action: 'Envoyer l’argent',
              consequence: 'Un risque plus grand que la note',
              apprentissage: 'Sous la peur, on voit mal les autres solutions',
            },
          },
        ],
      },
    ],
    retour: {
      titre: 'Quand la peur décide',
      texte: 'On accepte rarement ce genre d’offre par goût de tricher, plus souvent parce qu’on a peur.',
      points: [
        'Attendre une heure avant de répondre à une offre pressante.',
        'Demander au secrétariat ce qui est possible quand on n’est pas prêt.',
      ],
    },
    questionReflexion: { texte: 'Vers qui vous tournez-vous quand vous ne vous sentez pas prêt ?' },
    actionsProposees: ['Me renseigner sur la session de rattrapage', OWN_ACTION],
    rappelSoutien: SUPPORT,
  },
};
