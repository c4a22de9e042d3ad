/*
 * Holds a mission about a revision group that laughs more than it works, ten days before the
 * exams. The first step asks what to do about the evening and gives three choices; the second
 * turns to one member who admits she is lost and gives two. Both steps share the opening
 * situation, while the second adds a scene of its own. The closing part draws on both, with advice
 * for the group and for what is left to revise alone, and is the same whatever was chosen.
 */
import { HONEST, type Mission, OWN_ACTION, SUPPORT } from '../mission';

/**
 * The first step takes the shared `HONEST` note, while the second uses `noteChoix` for a fact of
 * the story, the quarter of an hour that is left. That figure comes back in an outcome, « Un quart
 * d’heure ne suffit pas », and in the chain's decision, « Donner un quart d’heure », so changing
 * it means changing all three. Each choice has one outcome that goes well and one that costs
 * something, and the chain keeps both: a good evening and the same chapters tomorrow become « Du
 * repos, et un jour de moins ». The constant is one object shared by its importers, so a change
 * made at run time would reach them all.
 */
export const studyGroup: Mission = {
  code: 'reviser-a-plusieurs',
  title: 'Réviser à plusieurs',
  minutes: 5,
  content: {
    situation:
      'Les examens commencent dans dix jours. Vous révisez à cinq, dans une salle libre. Une heure a passé : on a beaucoup ri, et ouvert un seul cahier.',
    lienVieReelle:
      'Un groupe de révision peut faire gagner du temps ou en faire perdre. Cela se joue souvent dans les dix premières minutes.',
    etapes: [
      {
        question: 'Que faites-vous ?',
        noteChoix: HONEST,
        choix: [
          {
            texte: 'Proposer que chacun explique un chapitre aux autres',
            detail: 'Dix minutes chacun, puis une pause.',
            consequencesPossibles: [
              'Chacun découvre ce qu’il n’arrive pas encore à expliquer.',
              'Un chapitre n’a trouvé personne : c’est bon à savoir.',
            ],
            retourChoix: 'Expliquer à voix haute montre vite ce que l’on sait vraiment.',
            chaine: {
              pensee: 'Il nous manque juste un cadre',
              emotion: 'De l’envie d’avancer',
              decision: 'Proposer une méthode',
              action: 'Répartir les chapitres',
              consequence: 'Le groupe se met au travail, ou en discute',
              apprentissage: 'Un groupe a besoin d’un plan, pas d’un chef',
            },
          },
          {
            texte: 'Partir réviser dans un coin plus calme',
            detail: 'En disant pourquoi.',
            consequencesPossibles: [
              'Vous avancez de deux chapitres.',
              'Une question vous bloque, et personne n’est là pour répondre.',
            ],
            retourChoix: 'Partir n’est pas trahir le groupe. Vous pouvez revenir avec vos questions.',
            chaine: {
              pensee: 'Je perds mon temps ici',
              emotion: 'De l’inquiétude',
              decision: 'Travailler à part',
              action: 'Changer de salle',
              consequence: 'Plus de calme, moins d’aide',
              apprentissage: 'Savoir quand le groupe aide, et quand il n’aide plus',
            },
          },
          {
            texte: 'Rester et profiter du moment',
            detail: 'On travaillera mieux demain.',
            consequencesPossibles: [
              'La soirée fait du bien à tout le monde.',
              'Demain, il restera le même nombre de chapitres.',
            ],
            retourChoix: 'Se détendre avant un examen est utile, surtout quand on l’a décidé.',
            chaine: {
              pensee: 'Nous avons besoin de souffler',
              emotion: 'De la bonne humeur',
              decision: 'Laisser la soirée suivre son cours',
              action: 'Ranger le cahier',
              consequence: 'Du repos, et un jour de moins',
              apprentissage: 'Une pause choisie repose mieux qu’une pause subie',
            },
          },
        ],
      },
      {
        situation:
          'Vers la fin, Mariam avoue tout bas qu’elle n’a rien compris au deuxième chapitre, et qu’elle n’ose pas le dire aux autres.',
        question: 'Que lui répondez-vous ?',
        noteChoix: 'Il vous reste un quart d’heure ce soir.',
        choix: [
          {
            texte: '« Montre-moi où tu t’es arrêtée. »',
            detail: 'Reprendre avec elle, tout de suite.',
            consequencesPossibles: [
              'En l’aidant, vous comprenez mieux vous-même.',
              'Un quart d’heure ne suffit pas : vous convenez d’un autre moment.',
            ],
            retourChoix: 'Partir de ce qu’elle sait déjà lui évite de tout recommencer.',
            chaine: {
              pensee: 'À sa place, j’aimerais qu’on m’aide',
              emotion: 'De la sympathie',
              decision: 'Donner un quart d’heure',
              action: 'Reprendre le premier exercice',
              consequence: 'Deux personnes avancent',
              apprentissage: 'Aider, c’est aussi réviser',
            },
          },
          {
            texte: '« Et si on posait la question au chargé de TD ? »',
            detail: 'Elle n’est sûrement pas la seule.',
            consequencesPossibles: [
              'Toute la salle profite de la réponse.',
              'Elle préfère que vous la posiez à sa place.',
            ],
            retourChoix: 'Une question posée pour tous ne désigne personne.',
            chaine: {
              pensee: 'Je risque de mal lui expliquer',
              emotion: 'De la prudence',
              decision: 'Chercher la bonne personne',
              action: 'Préparer la question ensemble',
              consequence: 'Une réponse sûre, un peu plus tard',
              apprentissage: 'Orienter quelqu’un est aussi une aide',
            },
          },
        ],
      },
    ],
    retour: {
      titre: 'Ce qui fait un bon groupe',
      texte: 'Réviser ensemble sert surtout à découvrir ce que l’on croyait savoir.',
      points: [
        'Venir avec une question chacun.',
        'Décider d’une heure de fin avant de commencer.',
        'Finir par ce qui reste à revoir seul.',
      ],
    },
    questionReflexion: { texte: 'Avec qui révisez-vous le mieux, et pourquoi ?' },
    actionsProposees: [
      'Expliquer un chapitre à quelqu’un cette semaine',
      'Préparer une question pour le prochain TD',
      OWN_ACTION,
    ],
    rappelSoutien: SUPPORT,
  },
};
