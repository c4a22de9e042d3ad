/*
 * Tells the story of a disappointing grade in three decisions, from the evening it arrives to the
 * preparation of the next assignment. It is plain data: the mission routes add the codes and send
 * the content on, and no reaction carries a score or a mark of being right. The steps form one
 * line without branches, so each new situation has to make sense whichever reaction was chosen
 * before. Wording that missions can share, such as the note on honest answers and the reminder of
 * support, comes from the mission module.
 */
import { HONEST, type Mission, OWN_ACTION, SUPPORT } from '../mission';

/**
 * Leaving out `banner` means that the answer carries no `support`, and leaving out
 * `fromUniversity` makes it `false`. The first step has no `situation` because the one in
 * `content` already opens the story. The steps are coded `decision-1` to `decision-3` and their
 * two reactions `a` and `b`, by position alone, so insert or reorder with care. With 5 minutes
 * over three steps, the time left shown on resuming is 5, 4 or 2 at positions 1, 2 and 3. Each
 * `chaine` needs all six keys, or the file no longer compiles.
 */
export const badGrade: Mission = {
  code: 'note-decevante',
  title: 'Une note qui déçoit',
  minutes: 5,
  content: {
    situation:
      'Vous avez travaillé trois semaines pour ce devoir. La note tombe un vendredi soir : sept sur vingt. Dans le groupe de la promotion, d’autres annoncent la leur.',
    lienVieReelle:
      'Les premières notes de l’université sont souvent plus basses que celles du lycée, aussi pour de bons élèves. Elles disent comment on attend la réponse, pas qui vous êtes.',
    etapes: [
      {
        question: 'Que faites-vous ce soir-là ?',
        noteChoix: HONEST,
        choix: [
          {
            texte: 'Fermer le téléphone et sortir marcher',
            detail: 'On regardera la copie lundi.',
            consequencesPossibles: [
              'La déception est moins vive le lendemain.',
              'Vous y pensez encore, mais avec plus de calme.',
            ],
            retourChoix: 'Prendre de la distance n’est pas fuir, quand on sait que l’on y reviendra.',
            chaine: {
              pensee: 'Je ne veux pas y penser maintenant',
              emotion: 'De la déception',
              decision: 'Laisser passer la soirée',
              action: 'Sortir prendre l’air',
              consequence: 'Un peu de recul',
              apprentissage: 'Une émotion forte baisse d’elle-même',
            },
          },
          {
            texte: 'Relire la copie tout de suite, ligne par ligne',
            detail: 'Pour comprendre ce qui n’a pas marché.',
            consequencesPossibles: [
              'Vous trouvez deux erreurs qui coûtent cher.',
              'Fatigue aidant, tout vous semble mauvais.',
            ],
            retourChoix: 'Chercher à comprendre est utile. Le faire reposé l’est davantage.',
            chaine: {
              pensee: 'Il faut que je sache pourquoi',
              emotion: 'De la frustration',
              decision: 'Chercher l’erreur ce soir',
              action: 'Relire la copie',
              consequence: 'Des réponses, et une nuit agitée',
              apprentissage: 'Comprendre demande aussi du repos',
            },
          },
        ],
      },
      {
        situation:
          'Lundi, un ami vous dit que l’enseignant reçoit les étudiants le mardi, et qu’il explique ses notes.',
        question: 'Y allez-vous ?',
        noteChoix: 'Personne ne vous y oblige.',
        choix: [
          {
            texte: 'Oui, avec deux questions écrites',
            detail: 'Pour ne pas les oublier une fois devant lui.',
            consequencesPossibles: [
              'Il vous montre ce qu’il attendait.',
              'Il a peu de temps, mais répond à la première.',
            ],
            retourChoix:
              'Demander une explication n’est pas réclamer des points : la plupart des enseignants l’apprécient.',
            chaine: {
              pensee: 'Il va me prendre pour quelqu’un qui réclame',
              emotion: 'De l’appréhension',
              decision: 'Y aller quand même',
              action: 'Préparer deux questions',
              consequence: 'Une attente devient claire',
              apprentissage: 'On progresse plus vite en demandant',
            },
          },
          {
            texte: 'Non, je compare avec la copie d’un camarade',
            detail: 'Une bonne copie dit beaucoup.',
            consequencesPossibles: [
              'Vous voyez comment il a construit sa réponse.',
              'Certaines remarques restent un mystère.',
            ],
            retourChoix: 'Une copie réussie est un modèle, à condition d’en chercher la méthode.',
            chaine: {
              pensee: 'Je serai plus à l’aise avec un camarade',
              emotion: 'De la curiosité',
              decision: 'Passer par un ami',
              action: 'Comparer les deux copies',
              consequence: 'Une méthode à essayer',
              apprentissage: 'On apprend aussi de ses voisins',
            },
          },
        ],
      },
      {
        situation: 'Le prochain devoir est dans trois semaines.',
        question: 'Que changez-vous dans votre façon de travailler ?',
        noteChoix: 'Une seule chose suffit.',
        choix: [
          {
            texte: 'Faire un devoir d’entraînement en temps réel',
            detail: 'Deux heures, sans le cours.',
            consequencesPossibles: [
              'Vous apprenez à finir à temps.',
              'Le résultat vous déçoit, mais il ne compte pas.',
            ],
            retourChoix: 'S’entraîner dans les mêmes conditions enlève une partie de la surprise.',
            chaine: {
              pensee: 'Je savais le cours, pas l’exercice',
              emotion: 'De la détermination',
              decision: 'M’entraîner autrement',
              action: 'Faire un ancien sujet',
              consequence: 'Une idée plus juste de mon niveau',
              apprentissage: 'Savoir et savoir répondre sont deux choses',
            },
          },
          {
            texte: 'Travailler moins longtemps, mais plus souvent',
            detail: 'Une demi-heure par jour.',
            consequencesPossibles: [
              'Le cours reste frais dans la mémoire.',
              'Les jours chargés, la demi-heure saute.',
            ],
            retourChoix: 'Un rythme modeste que l’on tient vaut mieux qu’un grand projet abandonné.',
            chaine: {
              pensee: 'Les longues nuits ne m’ont pas réussi',
              emotion: 'De la lucidité',
              decision: 'Répartir le travail',
              action: 'Réserver une demi-heure',
              consequence: 'Moins de fatigue la veille',
              apprentissage: 'La régularité remplace les nuits blanches',
            },
          },
        ],
      },
    ],
    retour: {
      texte:
        'Une note mesure une copie, un jour donné. Elle ne mesure ni votre intelligence ni votre avenir.',
      points: [
        'Attendre un jour avant de relire la copie.',
        'Chercher la remarque qui revient le plus souvent.',
        'Changer une seule habitude à la fois.',
      ],
    },
    questionReflexion: { texte: 'Que diriez-vous à un ami qui aurait reçu cette note ?' },
    actionsProposees: [
      'Relire une copie et noter une seule chose à changer',
      'Aller voir un enseignant avec une question',
      OWN_ACTION,
    ],
    rappelSoutien: SUPPORT,
  },
};
