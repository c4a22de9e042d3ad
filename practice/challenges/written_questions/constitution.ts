/*
 * Holds the written questions on constitutional law as plain data, with no logic of its own. They
 * are grouped under the four levels, five questions each, going from who votes the law to finer
 * notions such as negative incompetence. Within an entry, the statement and its choices put the
 * question, the explanation gives the reason for the answer, and the optional trap takes up a
 * tempting mistake. The Theme annotation makes the compiler check the shape of every entry, but
 * not whether the law in it is right.
 */
import type { Theme } from './theme';

/**
 * No field marks the right answer: in every entry it is the first of the four choices, so sorting
 * or reordering choices here changes what counts as correct. The texts of an entry lean on one
 * another. With 255 seats, half is 127.5, hence 128 as the first choice and 127 as the rounding
 * mistake; another number of seats means rewriting the situation, the choices and the explanation
 * together. Cautions sit on single questions here, where the answer varies by country, and may
 * hold a text alone. The two easier levels have one helped question each, the others none.
 */
export const CONSTITUTION: Theme = {
  code: 'droit-constitutionnel',
  title: 'Droit constitutionnel',
  competence: 'Institutions',
  description: 'Qui fait la loi, qui l’applique et qui la contrôle.',
  questions: {
    DEBUTANT: [
      {
        statement: 'Qui vote la loi ?',
        choices: ['Le Parlement', 'Le gouvernement', 'Les tribunaux', 'Les préfets'],
        explanation: 'Le pouvoir législatif appartient au Parlement ; le gouvernement fait exécuter la loi.',
        trap: 'Le gouvernement propose beaucoup de lois, mais il ne les vote pas.',
      },
      {
        statement: 'Que veut dire « séparation des pouvoirs » ?',
        choices: [
          'Faire la loi, l’exécuter et juger reviennent à des organes différents',
          'Chaque région a ses propres lois',
          'Le président et le Parlement ne se parlent pas',
          'Les ministres changent chaque année',
        ],
        explanation: 'Partager ces trois fonctions empêche un seul organe de tout décider.',
        source: 'Montesquieu, De l’esprit des lois, livre XI',
      },
      {
        situation: 'Une loi contredit la Constitution.',
        statement: 'Laquelle des deux l’emporte ?',
        choices: ['La Constitution', 'La plus récente', 'La plus précise', 'Celle que le juge préfère'],
        explanation: 'La Constitution est au sommet : une loi qui la contredit peut être écartée.',
        trap: 'Entre deux lois, la plus récente l’emporte ; la Constitution n’est pas une loi comme les autres.',
      },
      {
        statement: 'Qu’est-ce qu’un référendum ?',
        choices: [
          'Un vote des citoyens sur une question ou un texte',
          'Un vote des députés sur le budget',
          'L’élection des maires',
          'Un sondage officiel',
        ],
        explanation: 'Les électeurs y décident eux-mêmes, sans passer par leurs représentants.',
        helped: true,
      },
      {
        statement: 'Comment appelle-t-on un Parlement fait de deux assemblées ?',
        choices: ['Bicaméral', 'Bipartite', 'Binational', 'Bilatéral'],
        explanation: 'Une chambre, camera en latin : deux chambres font un Parlement bicaméral.',
      },
    ],
    INTERMEDIAIRE: [
      {
        statement: 'Qu’est-ce qui caractérise un régime parlementaire ?',
        choices: [
          'Le gouvernement est responsable devant le Parlement',
          'Le président est élu par le peuple',
          'Il n’y a pas de chef de l’État',
          'Le Parlement siège toute l’année',
        ],
        explanation: 'Le Parlement peut renverser le gouvernement ; souvent, celui-ci peut le dissoudre.',
        trap: 'Un président élu par le peuple existe aussi dans des régimes parlementaires.',
      },
      {
        situation: 'Une majorité de députés vote une motion de censure.',
        statement: 'Que doit faire le gouvernement ?',
        choices: [
          'Présenter sa démission',
          'Changer de politique',
          'Organiser un référendum',
          'Saisir le juge',
        ],
        explanation: 'Sans la confiance de l’assemblée, le gouvernement ne peut plus rester en place.',
      },
      {
        statement: 'Qu’est-ce que le pouvoir constituant dérivé ?',
        choices: [
          'Celui de réviser la Constitution, dans les formes qu’elle prévoit',
          'Celui d’écrire la première Constitution',
          'Celui d’interpréter la loi',
          'Celui de nommer les juges',
        ],
        explanation: 'Il « dérive » de la Constitution elle-même, qui fixe sa procédure et ses limites.',
        caution: {
          text: 'Chaque pays fixe sa propre procédure de révision.',
          context: 'La question porte sur la notion, commune à tous.',
          whereToAsk: 'Pour la procédure de votre pays, relisez le dernier titre de sa Constitution.',
        },
        trap: 'Écrire la première Constitution revient au pouvoir constituant originaire.',
      },
      {
        statement: 'Que fait un règlement autonome ?',
        choices: [
          'Il règle une matière que la Constitution ne réserve pas à la loi',
          'Il remplace une loi annulée',
          'Il organise une région indépendante',
          'Il complète un traité',
        ],
        explanation: 'Hors du domaine de la loi, le pouvoir réglementaire décide sans loi à appliquer.',
        helped: true,
      },
      {
        statement: 'Qu’est-ce que la promulgation ?',
        choices: [
          'L’acte par lequel le chef de l’État constate la loi et la rend exécutoire',
          'Le vote définitif de la loi',
          'La parution de la loi au Journal officiel',
          'Le contrôle de la loi par le juge',
        ],
        explanation: 'La loi votée est promulguée, puis publiée ; elle s’impose à tous ensuite.',
        trap: 'La publication vient après : elle porte la loi à la connaissance de tous.',
      },
    ],
    AVANCE: [
      {
        statement:
          'Dans un contrôle de constitutionnalité « a posteriori », quand la loi est-elle contrôlée ?',
        choices: [
          'Après son entrée en vigueur',
          'Avant sa promulgation',
          'Pendant les débats',
          'Avant son dépôt',
        ],
        explanation: 'Le contrôle a priori précède la promulgation ; l’autre naît souvent d’un procès.',
      },
      {
        situation: 'Une assemblée compte 255 sièges. Un texte demande la majorité absolue de ses membres.',
        statement: 'Combien de voix faut-il ?',
        choices: ['128', '127', '170', 'Plus de la moitié des présents'],
        explanation:
          'La moitié de 255 est 127,5 : il faut au moins 128 voix, quel que soit le nombre de présents.',
        trap: 'La majorité des suffrages exprimés se compte parmi les votants, pas parmi les membres.',
      },
      {
        statement: 'Que permet le contreseing ministériel ?',
        choices: [
          'Il engage la responsabilité du ministre sur l’acte du chef de l’État',
          'Il annule l’acte du chef de l’État',
          'Il dispense l’acte de publication',
          'Il transforme l’acte en loi',
        ],
        explanation:
          'Le chef de l’État n’étant pas responsable devant le Parlement, un ministre répond de l’acte.',
      },
      {
        statement: 'Qu’est-ce qui distingue un État fédéral d’un État unitaire décentralisé ?',
        choices: [
          'Ses entités ont leur propre Constitution et un pouvoir législatif garanti',
          'Ses régions élisent leurs conseils',
          'Il a plusieurs langues officielles',
          'Il a deux assemblées',
        ],
        explanation:
          'Une collectivité décentralisée tient ses compétences de la loi, qui peut les reprendre.',
        trap: 'Des conseils régionaux élus existent aussi dans un État unitaire.',
        caution: { text: 'Le mot « région » n’a pas le même sens dans tous les pays.' },
      },
      {
        statement: 'Que veut dire « opposable » pour une règle ?',
        choices: [
          'On peut l’invoquer contre quelqu’un',
          'On peut la refuser',
          'Elle a été contestée',
          'Elle attend un vote',
        ],
        explanation: 'Une règle publiée peut être invoquée contre chacun, qui n’est plus censé l’ignorer.',
      },
    ],
    EXPERT: [
      {
        statement: 'Selon Kelsen, d’où une norme tire-t-elle sa validité ?',
        choices: [
          'D’une norme supérieure',
          'De son efficacité',
          'De la morale',
          'De l’accord de ceux qu’elle oblige',
        ],
        explanation: 'Chaque norme est valable parce qu’une autre, plus haute, a permis de la créer.',
        source: 'Hans Kelsen, Théorie pure du droit',
      },
      {
        statement: 'Qu’est-ce qu’une réserve d’interprétation ?',
        choices: [
          'La loi est jugée conforme, à condition d’être comprise d’une certaine façon',
          'Le juge refuse de se prononcer',
          'Un État écarte une clause d’un traité',
          'Le Parlement se réserve de préciser la loi',
        ],
        explanation: 'Le juge constitutionnel évite ainsi de censurer un texte qui peut être bien appliqué.',
        trap: 'La réserve à un traité porte un nom voisin, mais c’est un État qui la fait.',
      },
      {
        statement: 'Qu’appelle-t-on « cavalier législatif » ?',
        choices: [
          'Une disposition sans lien avec le texte où elle est insérée',
          'Un député sans groupe',
          'Une loi votée en urgence',
          'Un amendement du gouvernement',
        ],
        explanation:
          'Il profite d’un texte en discussion ; le juge peut le censurer pour cette seule raison.',
      },
      {
        situation:
          'Une loi renvoie à un décret « les conditions d’application », sans rien préciser d’essentiel.',
        statement: 'Quel grief peut être soulevé ?',
        choices: [
          'L’incompétence négative du législateur',
          'L’excès de pouvoir',
          'La voie de fait',
          'La forfaiture',
        ],
        explanation:
          'Le législateur reste en deçà de sa compétence quand il laisse au décret ce qui revient à la loi.',
        trap: 'L’excès de pouvoir vise les actes de l’administration, non la loi.',
      },
      {
        statement: 'Que désigne la « désuétude » d’une règle constitutionnelle ?',
        choices: [
          'Elle n’est plus appliquée depuis longtemps, sans avoir été abrogée',
          'Elle a été remplacée par un traité',
          'Elle est trop ancienne pour être lue',
          'Elle n’a jamais été publiée',
        ],
        explanation: 'Le texte demeure : on discute si un long abandon suffit à lui ôter sa force.',
      },
    ],
  },
};
