/*
 * Holds one mission as a single typed constant: a student who loses the thread in a crowded
 * lecture hall. It is data only; loading it does no more than read three shared texts from
 * '../mission' and put them in place. Two steps follow each other in array order, the first with
 * three choices and the second with two. Each choice carries its own outcomes, reply and chain of
 * thought, so showing it needs no lookup. The closing advice, the question to reflect on and the
 * proposed actions belong to the mission as a whole, not to a choice.
 */
import { HONEST, type Mission, OWN_ACTION, SUPPORT } from '../mission';

/**
 * The first step has no `situation` because the opening one sets its scene; the second brings its
 * own, as the story has moved outside the door. Swapping them would ask about the way out before
 * the lecture is over. In a choice, `chaine` retells the outcomes and has to agree with them:
 * leaving with the plan but with gaps to fill becomes « Le plan est là, les détails manquent ».
 * The texts use the curved ’ since a straight apostrophe would end the single-quoted string.
 * `points` and `badge` are left out, which `Mission` allows.
 */
export const firstLecture: Mission = {
  code: 'premier-amphi',
  title: 'Le premier amphi',
  minutes: 4,
  content: {
    situation:
      'Huit heures. L’amphi est plein et vous ne connaissez personne. L’enseignante parle vite, sans rien écrire au tableau. Au bout de dix minutes, vous avez perdu le fil.',
    lienVieReelle:
      'Au lycée, on écrivait souvent sous la dictée. Ici, personne n’attend que vous ayez fini : presque tout le monde décroche, les premières semaines.',
    etapes: [
      {
        question: 'Que faites-vous jusqu’à la fin du cours ?',
        noteChoix: HONEST,
        choix: [
          {
            texte: 'Noter seulement les titres et les mots qui reviennent',
            detail: 'Le reste se retrouvera plus tard.',
            consequencesPossibles: [
              'Vous repartez avec le plan du cours.',
              'Il reste des trous à combler le soir même.',
            ],
            retourChoix: 'Un plan à trous se complète. Une page copiée sans comprendre, plus difficilement.',
            chaine: {
              pensee: 'Je n’arriverai pas à tout écrire',
              emotion: 'Un peu de pression',
              decision: 'Garder l’essentiel',
              action: 'Écrire des mots-clés',
              consequence: 'Le plan est là, les détails manquent',
              apprentissage: 'Prendre des notes, c’est choisir',
            },
          },
          {
            texte: 'Demander à la personne d’à côté où on en est',
            detail: 'À voix basse, entre deux phrases.',
            consequencesPossibles: [
              'Elle vous montre sa feuille.',
              'Elle s’est perdue aussi : vous êtes deux.',
            ],
            retourChoix: 'Demander prend trois secondes, et c’est souvent ainsi qu’on se connaît.',
            chaine: {
              pensee: 'Les autres suivent sûrement mieux que moi',
              emotion: 'De la gêne, puis du soulagement',
              decision: 'Poser la question quand même',
              action: 'Se pencher vers sa voisine',
              consequence: 'Le fil revient, ou l’inquiétude se partage',
              apprentissage: 'On est rarement seul à ne pas comprendre',
            },
          },
          {
            texte: 'Poser le stylo et écouter',
            detail: 'Les notes viendront d’ailleurs.',
            consequencesPossibles: [
              'Vous comprenez mieux l’idée générale.',
              'Il faudra trouver les notes de quelqu’un.',
            ],
            retourChoix: 'Écouter est aussi une façon de suivre, si quelqu’un peut vous prêter ses notes.',
            chaine: {
              pensee: 'Écrire m’empêche de comprendre',
              emotion: 'De la fatigue',
              decision: 'Ne plus écrire',
              action: 'Écouter sans noter',
              consequence: 'L’idée reste, pas les exemples',
              apprentissage: 'Compter sur les notes des autres se prépare',
            },
          },
        ],
      },
      {
        situation: 'À la sortie, trois étudiants comparent leurs feuilles devant la porte.',
        question: 'Et vous ?',
        noteChoix: 'Vous pouvez aussi passer cette question.',
        choix: [
          {
            texte: 'Aller vers eux et montrer ma feuille',
            detail: 'Même avec ses trous.',
            consequencesPossibles: [
              'Chacun complète ce qui manque à l’autre.',
              'Ils sont pressés et s’en vont : vous les reverrez jeudi.',
            ],
            retourChoix: 'Une feuille à trous est une bonne raison de parler à quelqu’un.',
            chaine: {
              pensee: 'Je vais les déranger',
              emotion: 'De la timidité',
              decision: 'Essayer une fois',
              action: 'Dire « il me manque la deuxième partie »',
              consequence: 'Un échange, long ou court',
              apprentissage: 'Un premier contact peut être tout petit',
            },
          },
          {
            texte: 'Rentrer et chercher le cours dans la bibliothèque',
            detail: 'Au calme, à mon rythme.',
            consequencesPossibles: [
              'Vous trouvez un manuel qui explique autrement.',
              'Vous y passez deux heures pour un seul chapitre.',
            ],
            retourChoix: 'Travailler à son rythme compte autant. Fixez-vous une heure de fin.',
            chaine: {
              pensee: 'Je comprendrai mieux dans le calme',
              emotion: 'De la détermination',
              decision: 'Reprendre le cours au calme',
              action: 'Ouvrir un manuel',
              consequence: 'C’est plus clair, et plus long',
              apprentissage: 'Le temps de travail se limite aussi',
            },
          },
        ],
      },
    ],
    retour: {
      titre: 'Décrocher n’est pas échouer',
      texte: 'Suivre un cours magistral s’apprend, comme le reste. Quelques habitudes y aident.',
      points: [
        'Relire ses notes le jour même, dix minutes.',
        'Garder une marge pour les questions.',
        'Connaître une personne à qui demander ce qui manque.',
      ],
    },
    questionReflexion: { texte: 'Qu’est-ce qui vous aide le plus à suivre un cours ?' },
    actionsProposees: [
      'Relire mes notes le soir du prochain cours',
      'Demander son prénom à la personne assise à côté de moi',
      OWN_ACTION,
    ],
    rappelSoutien: SUPPORT,
  },
};
