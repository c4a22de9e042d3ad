/*
 * Holds the text of a longer mission, a quarrel over night-time noise in a room shared by three.
 * Four steps tell one story in array order: the night itself, the opening words of the talk, an
 * arrangement, and the view of the third person two weeks later. The first step has three choices
 * and the others two. No choice names a step to go to, so the story does not branch in this data,
 * and the text of a step has to follow from what came before it whichever answer was picked.
 */
import { HONEST, type Mission, OWN_ACTION, SUPPORT } from '../mission';

/**
 * plays.test.ts leans on the number of steps: it leaves this mission at position 3, which counts
 * from 1 and so means the step where Kader answers, and expects position 5 to be refused, one past
 * the four steps. Adding or removing a step means looking at that test again. Names and facts also
 * run through the steps: Kader is named in the opening, and Awa is introduced only in the fourth.
 * `OWN_ACTION` stands second of three in `actionsProposees`, so code that looks for it cannot
 * count on it being last.
 */
export const sharedRoom: Mission = {
  code: 'chambre-a-trois',
  title: 'Une chambre à trois',
  minutes: 6,
  content: {
    situation:
      'Vous partagez une chambre à trois, près du campus. Depuis une semaine, Kader écoute de la musique jusqu’à une heure du matin. Votre premier cours commence à sept heures.',
    lienVieReelle:
      'Vivre avec des personnes que l’on n’a pas choisies est nouveau pour beaucoup d’étudiants. Les désaccords y sont ordinaires : bruit, vaisselle, visites, argent du loyer.',
    etapes: [
      {
        question: 'Il est minuit passé. Que faites-vous ?',
        noteChoix: HONEST,
        choix: [
          {
            texte: 'Attendre demain pour lui en parler au calme',
            detail: 'Cette nuit sera courte, mais la conversation meilleure.',
            consequencesPossibles: [
              'Vous trouvez un moment tranquille à midi.',
              'Le lendemain passe, et vous n’osez plus.',
            ],
            retourChoix:
              'Attendre aide à choisir ses mots. Fixer l’heure évite de remettre toujours à plus tard.',
            chaine: {
              pensee: 'Si je parle maintenant, je vais m’énerver',
              emotion: 'De l’agacement',
              decision: 'Remettre à demain',
              action: 'Essayer de dormir',
              consequence: 'Une nuit courte, des mots plus calmes',
              apprentissage: 'Le bon moment se choisit',
            },
          },
          {
            texte: 'Lui demander tout de suite de baisser le son',
            detail: 'En une phrase, sans discuter.',
            consequencesPossibles: ['Il baisse, et vous dormez.', 'Il baisse ce soir, et recommence demain.'],
            retourChoix: 'Une demande claire règle souvent la soirée. Pour la suite, il faudra se reparler.',
            chaine: {
              pensee: 'Il ne se rend pas compte',
              emotion: 'De l’impatience',
              decision: 'Le dire maintenant',
              action: 'Demander de baisser',
              consequence: 'Le calme revient, pour cette nuit',
              apprentissage: 'Une demande n’est pas un reproche',
            },
          },
          {
            texte: 'Mettre des bouchons d’oreilles et ne rien dire',
            detail: 'Pour garder la paix dans la chambre.',
            consequencesPossibles: [
              'Vous dormez un peu mieux.',
              'L’agacement revient chaque soir, un peu plus fort.',
            ],
            retourChoix: 'S’adapter est permis. Si cela vous pèse, en parler reste possible, même plus tard.',
            chaine: {
              pensee: 'Je ne veux pas d’histoires',
              emotion: 'De la lassitude',
              decision: 'M’adapter',
              action: 'Mettre des bouchons',
              consequence: 'La paix dehors, pas toujours dedans',
              apprentissage: 'Se taire a aussi un prix',
            },
          },
        ],
      },
      {
        question: 'Vous en parlez finalement avec Kader. Par quoi commencez-vous ?',
        noteChoix: 'Lisez chaque phrase comme si on vous la disait.',
        choix: [
          {
            texte: '« Je dors mal depuis lundi, et je m’endors en cours. »',
            detail: 'Parler de ce que je vis.',
            consequencesPossibles: ['Il écoute jusqu’au bout.', 'Il est surpris, et demande pourquoi.'],
            retourChoix: 'Ce que vous vivez ne se discute pas : il peut seulement en tenir compte.',
            chaine: {
              pensee: 'Il ne peut pas le deviner',
              emotion: 'Un peu d’appréhension',
              decision: 'Parler de moi',
              action: 'Dire ce que cela me fait',
              consequence: 'Il n’a pas à se défendre',
              apprentissage: 'Dire « je » laisse la porte ouverte',
            },
          },
          {
            texte: '« Tu ne penses qu’à toi. »',
            detail: 'Dire ce que j’ai sur le cœur.',
            consequencesPossibles: [
              'Il se ferme, ou répond sur le même ton.',
              'Il comprend que c’est sérieux, mais reste blessé.',
            ],
            retourChoix: 'La colère dit que cela compte pour vous. On peut la dire sans juger l’autre.',
            chaine: {
              pensee: 'Il le fait exprès',
              emotion: 'De la colère',
              decision: 'Vider mon sac',
              action: 'L’accuser',
              consequence: 'On parle de lui, plus du bruit',
              apprentissage: 'Un fait se règle, un jugement se discute',
            },
          },
        ],
      },
      {
        situation:
          '« Je ne savais pas que ça te gênait. Mais le soir, c’est le seul moment où je souffle », répond Kader.',
        question: 'Que proposez-vous ?',
        noteChoix: 'Il a ses raisons, et vous les vôtres.',
        choix: [
          {
            texte: 'Des écouteurs après vingt-deux heures',
            detail: 'Il garde sa musique, vous gardez votre nuit.',
            consequencesPossibles: [
              'Il accepte tout de suite.',
              'Ses écouteurs sont cassés : il faut en trouver d’autres.',
            ],
            retourChoix: 'Une règle simple, avec une heure, se tient mieux qu’un « fais attention ».',
            chaine: {
              pensee: 'Nous pouvons y gagner tous les deux',
              emotion: 'De l’espoir',
              decision: 'Chercher un arrangement',
              action: 'Proposer une heure précise',
              consequence: 'Une règle que chacun comprend',
              apprentissage: 'Chercher ce dont chacun a besoin',
            },
          },
          {
            texte: 'Rien pour l’instant : il traverse peut-être une période difficile',
            detail: 'Le bruit attendra quelques jours.',
            consequencesPossibles: [
              'Il se sent compris, et baisse de lui-même.',
              'Vous continuez à mal dormir.',
            ],
            retourChoix: 'Comprendre l’autre ne demande pas de s’oublier. Vous pourrez en reparler.',
            chaine: {
              pensee: 'Il en a plus besoin que moi',
              emotion: 'De la compassion',
              decision: 'Laisser passer',
              action: 'Changer de sujet',
              consequence: 'Il souffle, vous attendez',
              apprentissage: 'Mon sommeil compte autant que son repos',
            },
          },
        ],
      },
      {
        situation:
          'Deux semaines plus tard, la règle tient, sauf hier soir. Awa, qui partage aussi la chambre, dit qu’on ne lui a jamais demandé son avis.',
        question: 'Comment réagissez-vous ?',
        noteChoix: 'Dernière décision de cette mission.',
        choix: [
          {
            texte: 'Proposer de revoir la règle à trois',
            detail: 'Dix minutes, ce week-end.',
            consequencesPossibles: [
              'Awa ajoute une idée à laquelle personne n’avait pensé.',
              'La discussion dérive sur la vaisselle, qui en avait besoin aussi.',
            ],
            retourChoix: 'Une règle décidée ensemble est mieux suivie, même si elle change un peu.',
            chaine: {
              pensee: 'Elle a raison, on l’a oubliée',
              emotion: 'Un peu d’embarras',
              decision: 'Rouvrir la discussion',
              action: 'Choisir un moment à trois',
              consequence: 'Une règle qui est aussi la sienne',
              apprentissage: 'Demander l’avis de chacun évite d’y revenir',
            },
          },
          {
            texte: 'Garder la règle : elle marche presque toujours',
            detail: 'Ne pas tout recommencer pour un soir.',
            consequencesPossibles: ['La chambre reste calme.', 'Awa se sent de trop, sans le redire.'],
            retourChoix: 'On peut garder la règle et écouter Awa : l’un n’empêche pas l’autre.',
            chaine: {
              pensee: 'On ne va pas discuter sans fin',
              emotion: 'De la fatigue',
              decision: 'Ne rien changer',
              action: 'Rappeler la règle',
              consequence: 'Le calme, et une voix qui manque',
              apprentissage: 'Ce qui marche pour deux peut peser sur la troisième',
            },
          },
        ],
      },
    ],
    retour: {
      titre: 'Dire ce qui gêne, sans se fâcher',
      texte: 'Un désaccord se règle mieux quand il est petit, précis et récent.',
      points: [
        'Choisir un moment où personne n’est pressé.',
        'Dire ce que l’on vit, puis ce que l’on demande.',
        'Décider d’une règle simple, et d’un jour pour en reparler.',
      ],
    },
    questionReflexion: { texte: 'Qu’est-ce qui vous aide à dire qu’une chose vous gêne ?' },
    actionsProposees: [
      'Dire une petite chose qui me gêne, en commençant par « je »',
      OWN_ACTION,
      'Fixer une règle simple avec les personnes qui vivent avec moi',
    ],
    rappelSoutien: SUPPORT,
  },
};
