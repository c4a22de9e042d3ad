/*
 * Holds the written questions on research method: citing, searching, judging sources and reading
 * figures. It is data only, in the same shape as the other hand-written themes, with five
 * questions for each of the four levels. The easier levels ask what a thing is called or where it
 * is found, while the later ones turn to reasoning, such as a correlation that is not a cause or
 * what a p-value supposes. Explanations are worded to stand on their own, without pointing to
 * another question.
 */
import type { Theme } from './theme';

/**
 * The caution stands on the theme as a whole, not on single questions, because citation rules vary
 * between fields of study and that bears on the entire subject. As elsewhere, the right answer is
 * recognisable only by being first among the choices, so their order must not be changed. A trap
 * usually answers one particular wrong choice: the one on bibliographies is about « La vie de
 * l’auteur », and would lose its subject if that choice were replaced. Each level has one question
 * with a situation, which must be read before its statement: « De quoi s’agit-il ? » means nothing
 * alone.
 */
export const METHOD: Theme = {
  code: 'methode-sources',
  title: 'Méthode et sources',
  competence: 'Recherche',
  description: 'Chercher, vérifier, citer : ce que tout travail universitaire demande.',
  caution: {
    text: 'Les règles de citation changent d’une filière à l’autre.',
    context: 'Ces questions suivent l’usage le plus courant à l’université.',
    whereToAsk: 'Demandez à la bibliothèque la feuille de style de votre filière.',
  },
  questions: {
    DEBUTANT: [
      {
        statement: 'Pourquoi citer une source ?',
        choices: [
          'Pour que chacun puisse vérifier, et rendre à l’auteur ce qui est à lui',
          'Pour allonger le devoir',
          'Parce que cela évite de réfléchir',
          'Pour montrer que l’on a beaucoup lu',
        ],
        explanation:
          'Une source se retrouve et se discute : sans elle, une affirmation ne vaut que pour vous.',
      },
      {
        situation: 'Vous recopiez trois phrases d’un article, sans guillemets ni référence.',
        statement: 'De quoi s’agit-il ?',
        choices: ['D’un plagiat', 'D’un résumé', 'D’une citation', 'D’une paraphrase'],
        explanation: 'Reprendre un texte sans le dire est un plagiat, même pour trois phrases.',
        trap: 'Une paraphrase reformule, et cite pourtant sa source.',
      },
      {
        statement: 'Où trouve-t-on le plan d’un livre ?',
        choices: [
          'Dans la table des matières',
          'Dans l’index',
          'Dans la bibliographie',
          'Sur la page de garde',
        ],
        explanation: 'L’index classe des mots ; la table des matières suit l’ordre des chapitres.',
        helped: true,
      },
      {
        statement: 'Que contient une bibliographie ?',
        choices: [
          'Les références des documents utilisés',
          'La vie de l’auteur',
          'Les définitions des mots difficiles',
          'Les remerciements',
        ],
        explanation: 'Chaque référence permet de retrouver le document : auteur, titre, éditeur, année.',
        trap: 'La vie de l’auteur est une biographie.',
      },
      {
        statement: 'Quelle est la première question à poser devant une page trouvée en ligne ?',
        choices: [
          'Qui l’a écrite, et pour quoi ?',
          'Est-elle bien présentée ?',
          'Est-elle en tête des résultats ?',
          'Est-elle assez longue ?',
        ],
        explanation: 'Un auteur et une intention se vérifient ; une belle page ne prouve rien.',
      },
    ],
    INTERMEDIAIRE: [
      {
        statement: 'Que cherche l’opérateur « ET » entre deux mots ?',
        choices: [
          'Les documents qui contiennent les deux',
          'Ceux qui contiennent l’un ou l’autre',
          'Ceux qui ne contiennent que le premier',
          'Les deux mots côte à côte',
        ],
        explanation: '« ET » resserre la recherche, « OU » l’élargit.',
        trap: 'Pour deux mots côte à côte, on met des guillemets.',
      },
      {
        statement: 'Qu’est-ce qu’une source primaire ?',
        choices: [
          'Un document d’origine : une loi, une lettre, des données',
          'La première trouvée',
          'La plus connue',
          'Un manuel de première année',
        ],
        explanation: 'Les sources secondaires commentent les primaires.',
      },
      {
        situation: 'Un article cite un chiffre sans dire d’où il vient.',
        statement: 'Que faites-vous ?',
        choices: [
          'Je cherche l’étude d’origine avant de le reprendre',
          'Je le reprends en citant l’article',
          'Je l’arrondis',
          'Je le présente comme une estimation',
        ],
        explanation:
          'Un chiffre sans origine ne peut pas être discuté : l’étude dira comment il a été obtenu.',
        trap: 'Citer l’article dit où vous l’avez lu, non s’il est juste.',
      },
      {
        statement: 'Que veut dire « ibid. » dans une note ?',
        choices: ['Même source que la note précédente', 'Et les autres', 'Voir plus haut', 'Sans date'],
        explanation: 'Abréviation d’ibidem : « au même endroit ».',
        source: 'Guide de rédaction de la bibliothèque',
        helped: true,
      },
      {
        statement: 'À quoi sert la problématique d’un devoir ?',
        choices: [
          'À poser la question à laquelle le plan répond',
          'À résumer le cours',
          'À annoncer la conclusion',
          'À définir chaque mot du sujet',
        ],
        explanation: 'Sans question, un plan range des idées ; avec elle, il les fait avancer.',
      },
    ],
    AVANCE: [
      {
        statement: 'Qu’est-ce qu’une revue à comité de lecture ?',
        choices: [
          'Des spécialistes examinent chaque article avant qu’il paraisse',
          'Ses lecteurs votent pour les articles',
          'Elle est réservée aux bibliothèques',
          'Elle ne publie que des comptes rendus',
        ],
        explanation: 'Cet examen n’exclut pas l’erreur, mais il en arrête beaucoup.',
      },
      {
        situation: 'Dans une enquête, les étudiants qui dorment peu ont de moins bonnes notes.',
        statement: 'Que peut-on en conclure ?',
        choices: [
          'Que les deux vont ensemble, sans savoir ce qui cause quoi',
          'Que le manque de sommeil fait baisser les notes',
          'Que les mauvaises notes empêchent de dormir',
          'Que l’enquête est fausse',
        ],
        explanation:
          'Une corrélation n’est pas une cause : un travail de nuit, par exemple, expliquerait les deux.',
        trap: 'L’explication est vraisemblable, mais l’enquête seule ne la montre pas.',
      },
      {
        statement: 'Qu’est-ce qu’un échantillon biaisé ?',
        choices: [
          'Certains avaient plus de chances que d’autres d’en faire partie',
          'Il est trop petit',
          'Ses réponses se contredisent',
          'Il a été tiré au sort',
        ],
        explanation: 'Même très grand, il représente mal l’ensemble.',
        trap: 'Un petit échantillon est imprécis, non biaisé.',
      },
      {
        statement: 'Que vérifie-t-on en « croisant » des sources ?',
        choices: [
          'Que des sources indépendantes disent la même chose',
          'Qu’elles ont la même date',
          'Qu’elles se citent entre elles',
          'Qu’elles sont dans la même langue',
        ],
        explanation: 'Deux sources qui se recopient n’en font qu’une.',
      },
      {
        statement: 'Où place-t-on une information utile qui couperait le raisonnement ?',
        choices: [
          'En note ou en annexe',
          'Dans le titre',
          'Dans la conclusion',
          'Nulle part : on la supprime',
        ],
        explanation: 'Le texte garde le fil ; la note et l’annexe gardent la preuve.',
      },
    ],
    EXPERT: [
      {
        statement: 'Que mesure une valeur p de 0,03 ?',
        choices: [
          'La probabilité d’un écart au moins aussi grand, si le hasard seul jouait',
          'La probabilité que l’hypothèse soit fausse',
          'L’importance de l’effet',
          'La part des réponses manquantes',
        ],
        explanation:
          'Elle suppose le hasard et regarde les données ; elle ne dit rien de la taille de l’effet.',
        trap: 'La probabilité d’une hypothèse demande d’autres informations que les données.',
      },
      {
        statement: 'Qu’est-ce qu’une revue systématique ?',
        choices: [
          'Une synthèse dont la recherche et le tri suivent une méthode annoncée',
          'Une revue qui paraît à date fixe',
          'La lecture de tous les livres d’un rayon',
          'Un état de l’art sans sources',
        ],
        explanation: 'Un autre chercheur doit pouvoir refaire la même sélection.',
      },
      {
        statement: 'Que montre un conflit d’intérêts déclaré ?',
        choices: [
          'Un lien qui a pu peser sur le travail, et qu’il faut connaître pour le lire',
          'Une fraude',
          'Une dispute entre auteurs',
          'Une erreur corrigée',
        ],
        explanation: 'Le lien n’annule pas l’étude : il invite à regarder sa méthode de près.',
      },
      {
        situation: 'Vous excluez d’une enquête les cinq réponses qui contredisent votre hypothèse.',
        statement: 'Comment cela s’appelle-t-il ?',
        choices: ['Une falsification', 'Un nettoyage des données', 'Une pondération', 'Une triangulation'],
        explanation: 'Écarter des données parce qu’elles dérangent fausse le résultat.',
        trap: 'On nettoie des erreurs de saisie, selon une règle fixée avant de voir le résultat.',
      },
      {
        statement: 'À quoi sert l’identifiant DOI d’un article ?',
        choices: [
          'À le retrouver même si son adresse change',
          'À prouver qu’il est exact',
          'À compter ses lecteurs',
          'À en protéger l’accès',
        ],
        explanation: 'Une adresse se perd ; l’identifiant reste et mène toujours au document.',
      },
    ],
  },
};
