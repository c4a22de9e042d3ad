/*
 * Tells of a friend who withdraws, in two decisions: whether to reach out, then what to do with
 * what he confides. The subject may touch the reader closely, so the mission carries a banner
 * towards help and words its notes, last action and reminder for itself instead of taking the
 * shared texts. Only a type is imported, so nothing of the mission module is needed at run time.
 * The routes treat it like any other mission, except that the banner adds a `support` part to its
 * answer.
 */
import type { Mission } from '../mission';

/**
 * Both steps use this in place of the shared `HONEST` note. That one asks readers to choose what
 * they would really do; this one asks for less and tells them that they may pass the question.
 * Whoever rewords it changes the promise made at both decisions, so it has to stay true for each
 * of them.
 */
const NOTHING_TO_PROVE = 'On fait ce que l’on peut. Vous pouvez aussi passer cette question.';

/**
 * The first step offers three reactions, as many as the routes have letters for, and the second
 * offers two. Its second situation begins with the two friends talking at last, which fits all
 * three earlier choices, even waiting. With 5 minutes over two steps, resuming at position 2 shows
 * 2.5 rounded up to 3. The last proposed action resembles `OWN_ACTION` but is a different string,
 * so a comparison with that constant would not match it. Keep the advice consistent when editing:
 * the second decision, `retour` and `rappelSoutien` all say that others can be called on for help.
 */
export const distantFriend: Mission = {
  code: 'ami-qui-s-eloigne',
  title: 'Un ami qui s’éloigne',
  minutes: 5,
  banner: 'Cette histoire vous touche de près ? Vous pouvez en parler à quelqu’un, maintenant ou plus tard.',
  content: {
    situation:
      'Depuis trois semaines, Serge ne vient presque plus en cours. Il ne mange plus avec vous, et répond à vos messages par un mot, tard dans la nuit.',
    lienVieReelle:
      'Chacun traverse des périodes plus sombres. Quand elles durent, il est difficile de demander de l’aide : un proche peut faire le premier pas.',
    etapes: [
      {
        question: 'Que faites-vous ?',
        noteChoix: NOTHING_TO_PROVE,
        choix: [
          {
            texte: 'Passer le voir et lui demander comment il va',
            detail: 'Sans chercher à régler quoi que ce soit.',
            consequencesPossibles: [
              'Il parle un peu, ou beaucoup.',
              'Il dit que tout va bien : il sait au moins que vous avez pensé à lui.',
            ],
            retourChoix: 'Écouter suffit. Vous n’avez pas à trouver la solution.',
            chaine: {
              pensee: 'Je ne saurai pas quoi dire',
              emotion: 'De l’inquiétude',
              decision: 'Y aller sans préparer de discours',
              action: 'Frapper à sa porte',
              consequence: 'Il se sent moins seul',
              apprentissage: 'Une présence compte plus que les bons mots',
            },
          },
          {
            texte: 'Lui écrire : « J’ai pensé à toi. Je suis là si tu veux. »',
            detail: 'Il répondra quand il pourra.',
            consequencesPossibles: [
              'Il répond le lendemain.',
              'Il ne répond pas : vous pouvez réessayer, ou en parler à quelqu’un.',
            ],
            retourChoix: 'Un message sans question laisse de la place, et la porte ouverte.',
            chaine: {
              pensee: 'Je ne veux pas le forcer',
              emotion: 'De l’affection',
              decision: 'Laisser une porte ouverte',
              action: 'Envoyer deux phrases',
              consequence: 'Il choisit son moment',
              apprentissage: 'On peut être là sans insister',
            },
          },
          {
            texte: 'Attendre : il a peut-être besoin d’être seul',
            detail: 'Je verrai la semaine prochaine.',
            consequencesPossibles: [
              'Il revient de lui-même.',
              'Il peut croire que personne n’a remarqué son absence.',
            ],
            retourChoix: 'Hésiter est naturel. Il n’est jamais trop tard pour prendre des nouvelles.',
            chaine: {
              pensee: 'Cela ne me regarde peut-être pas',
              emotion: 'De l’hésitation',
              decision: 'Lui laisser du temps',
              action: 'Ne rien faire pour l’instant',
              consequence: 'Le doute reste',
              apprentissage: 'Prendre des nouvelles n’est pas s’imposer',
            },
          },
        ],
      },
      {
        situation:
          'Vous finissez par vous parler. Serge dit qu’il ne dort plus, et que plus rien n’a d’importance. Il vous demande de n’en parler à personne.',
        question: 'Que faites-vous de ce qu’il vous confie ?',
        noteChoix: NOTHING_TO_PROVE,
        choix: [
          {
            texte: 'Lui proposer d’aller ensemble au service d’écoute',
            detail: 'Je l’accompagne jusqu’à la porte.',
            consequencesPossibles: [
              'Il accepte, à condition que vous veniez.',
              'Il refuse aujourd’hui : la proposition reste valable.',
            ],
            retourChoix: 'À deux, la première visite est moins difficile.',
            chaine: {
              pensee: 'C’est trop lourd pour nous deux',
              emotion: 'De l’inquiétude et de l’affection',
              decision: 'Chercher de l’aide avec lui',
              action: 'Proposer d’y aller ensemble',
              consequence: 'Quelqu’un dont c’est le métier prend le relais',
              apprentissage: 'Accompagner n’est pas soigner',
            },
          },
          {
            texte: 'En parler à une personne de confiance, même s’il ne le veut pas',
            detail: 'En lui disant que je le fais, et pourquoi.',
            consequencesPossibles: ['Il est fâché, puis soulagé.', 'Vous ne portez plus cela en silence.'],
            retourChoix:
              'Quand on craint pour la vie de quelqu’un, la promesse de se taire ne tient plus : demander de l’aide le protège.',
            chaine: {
              pensee: 'J’ai peur pour lui',
              emotion: 'De la peur',
              decision: 'Ne pas garder cela pour moi',
              action: 'Prévenir une personne de confiance',
              consequence: 'Il est entouré, et vous aussi',
              apprentissage: 'Certains secrets ne se gardent pas',
            },
          },
        ],
      },
    ],
    retour: {
      titre: 'Être là, sans tout porter',
      texte:
        'Un ami peut écouter et accompagner. Soigner est le métier d’autres personnes, que vous pouvez appeler avec lui ou pour lui.',
      points: [
        'Demander simplement : « Comment vas-tu, vraiment ? »',
        'Si vous craignez qu’il se fasse du mal, ne le laissez pas seul et appelez les secours.',
        'Prendre aussi soin de vous, et parler de ce que vous entendez.',
      ],
    },
    questionReflexion: { texte: 'À qui aimeriez-vous pouvoir parler, un jour difficile ?' },
    actionsProposees: [
      'Prendre des nouvelles de quelqu’un que je vois moins',
      'Repérer où se trouve le service d’écoute',
      'Choisir ma propre action, à mon rythme',
    ],
    rappelSoutien:
      'Pour vous ou pour quelqu’un d’autre : des personnes formées vous écoutent, en confidence.',
  },
};
