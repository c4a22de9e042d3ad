import { HONEST, type Mission, OWN_ACTION } from '../mission';

/** One decision and nothing to write: the shortest of all. */
export const endOfMonth: Mission = {
  code: 'fin-du-mois',
  title: 'La fin du mois',
  minutes: 2,
  points: 40,
  badge: { icon: 'sprout', label: 'Premiers repères' },
  content: {
    situation:
      'Nous sommes le 20. Il vous reste neuf mille francs pour dix jours, et la promotion organise une sortie à cinq mille.',
    lienVieReelle:
      'Beaucoup d’étudiants gèrent un budget pour la première fois. Les fins de mois difficiles s’apprennent, elles aussi.',
    etapes: [
      {
        question: 'Que faites-vous ?',
        noteChoix: HONEST,
        choix: [
          {
            texte: 'Dire que ce mois-ci, je ne peux pas',
            detail: 'Sans inventer d’excuse.',
            consequencesPossibles: [
              'Une autre personne avoue qu’elle non plus.',
              'La sortie se fait sans vous, et vous y pensez un peu ce jour-là.',
            ],
            retourChoix: 'Le dire simplement libère souvent quelqu’un d’autre.',
            chaine: {
              pensee: 'Ils vont croire que je ne veux pas venir',
              emotion: 'De la gêne',
              decision: 'Dire la vérité',
              action: 'Répondre « pas ce mois-ci »',
              consequence: 'Dix jours plus tranquilles',
              apprentissage: 'Un budget se dit sans honte',
            },
          },
          {
            texte: 'Proposer une sortie qui ne coûte rien',
            detail: 'La plage, un ballon, et chacun apporte à manger.',
            consequencesPossibles: [
              'Plus de monde peut venir.',
              'Le groupe garde son idée, et retient la vôtre pour une autre fois.',
            ],
            retourChoix: 'Une idée de plus met tout le monde à l’aise, même si elle n’est pas retenue.',
            chaine: {
              pensee: 'Ce qui compte, c’est d’être ensemble',
              emotion: 'De l’entrain',
              decision: 'Chercher une autre idée',
              action: 'La proposer au groupe',
              consequence: 'Une sortie pour toutes les bourses',
              apprentissage: 'On peut changer le plan plutôt que le budget',
            },
          },
          {
            texte: 'Y aller, et emprunter pour finir le mois',
            detail: 'Je rembourserai au début du mois prochain.',
            consequencesPossibles: [
              'Vous passez une belle journée.',
              'Le mois prochain commence avec une dette.',
            ],
            retourChoix:
              'S’offrir une sortie est permis. Notez tout de suite ce qu’il faudra rendre, et quand.',
            chaine: {
              pensee: 'Je ne veux pas manquer cela',
              emotion: 'De l’envie',
              decision: 'Y aller quand même',
              action: 'Emprunter à un proche',
              consequence: 'Un bon souvenir, et une somme à rendre',
              apprentissage: 'Un emprunt se décide avec sa date de retour',
            },
          },
        ],
      },
    ],
    retour: {
      titre: 'Voir venir la fin du mois',
      texte:
        'Un budget d’étudiant tient sur une page : ce qui entre, ce qui est dû, ce qui reste par semaine.',
      points: [
        'Mettre de côté le loyer et le transport dès le premier jour.',
        'Partager le reste en quatre semaines.',
      ],
    },
    actionsProposees: ['Noter mes dépenses pendant trois jours', OWN_ACTION],
    rappelSoutien: 'Le service social de l’université aide aussi pour l’argent.',
  },
};
