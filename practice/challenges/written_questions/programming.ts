/*
 * Holds the written questions on logic and programming, as data only, to be answered without a
 * machine. Five questions stand at each of the four levels, from what a loop does up to deadlock,
 * hashing and the halting problem. Code appears as prose, as in « x = x + 2 », and not in the
 * syntax of a particular language. Unlike the themes on law and on method, this one names a
 * programme, and neither it nor its questions carry a caution.
 */
import type { Theme } from './theme';

/**
 * Choices are strings even when they are numbers, and the first is the right one, so putting '2',
 * '1', '8', '256' in numeric order would make 1 the answer. Several entries rest on a calculation
 * to redo if a number changes. From 1 to 10 by steps of 3, the loop passes 1, 4, 7 and 10, which
 * makes 4 turns. 13 is 8 + 4 + 1, hence 1101, while 1011 is 11 and 1110 is 14. For 1 000 names,
 * nine halvings cover only 512, but ten cover 1 024.
 */
export const PROGRAMMING: Theme = {
  code: 'logique-programmation',
  title: 'Logique et programmation',
  competence: 'Algorithmes',
  description: 'Lire une condition, une boucle, un algorithme, sans machine.',
  programme: 'Informatique',
  questions: {
    DEBUTANT: [
      {
        statement: 'Que fait une boucle ?',
        choices: [
          'Elle répète des instructions',
          'Elle choisit entre deux instructions',
          'Elle efface la mémoire',
          'Elle arrête le programme',
        ],
        explanation: 'Elle recommence tant qu’une condition est vraie, ou un nombre de fois donné.',
        trap: 'Choisir entre deux instructions revient à une condition.',
      },
      {
        statement: 'Combien de valeurs un bit peut-il prendre ?',
        choices: ['2', '1', '8', '256'],
        explanation: 'Zéro ou un. Huit bits font un octet, qui prend 256 valeurs.',
        helped: true,
      },
      {
        situation: 'x vaut 3. On exécute : x = x + 2.',
        statement: 'Que vaut x ensuite ?',
        choices: ['5', '3', '2', 'C’est impossible'],
        explanation: 'Le signe range dans x le résultat de x + 2 : ce n’est pas une équation.',
        trap: 'En mathématiques, x = x + 2 n’a pas de solution.',
      },
      {
        statement: '« A et B » est vrai quand…',
        choices: [
          'A et B sont vrais tous les deux',
          'L’un des deux est vrai',
          'A est vrai',
          'Aucun ne l’est',
        ],
        explanation: 'Un seul faux suffit à rendre l’ensemble faux.',
      },
      {
        statement: 'Quel est le premier indice d’un tableau dans la plupart des langages ?',
        choices: ['0', '1', '−1', 'Celui que l’on veut'],
        explanation: 'L’indice compte les cases à sauter depuis le début : aucune pour la première.',
      },
    ],
    INTERMEDIAIRE: [
      {
        statement: 'Quelle est la négation de « A ou B » ?',
        choices: ['Ni A ni B', 'Non A ou non B', 'A et B', 'A mais pas B'],
        explanation: 'Pour que « A ou B » soit faux, les deux doivent l’être.',
        source: 'Lois de De Morgan',
      },
      {
        situation: 'Une boucle va de 1 à 10, de 3 en 3.',
        statement: 'Combien de tours fait-elle ?',
        choices: ['4', '3', '10', '5'],
        explanation: 'Elle passe par 1, 4, 7 et 10.',
        trap: 'Dix divisé par trois donne trois, mais le premier tour compte aussi.',
      },
      {
        statement: 'Que s’écrit 13 en binaire ?',
        choices: ['1101', '1011', '1110', '10011'],
        explanation: '13 = 8 + 4 + 1.',
      },
      {
        statement: 'Comment sort-on les éléments d’une pile ?',
        choices: [
          'Le dernier entré d’abord',
          'Le premier entré d’abord',
          'Le plus petit d’abord',
          'Au hasard',
        ],
        explanation: 'Comme une pile d’assiettes : on prend celle du dessus.',
        trap: 'Le premier entré sort d’abord d’une file.',
      },
      {
        statement: 'À quoi sert un paramètre de fonction ?',
        choices: [
          'À lui donner une valeur à chaque appel',
          'À garder son résultat',
          'À la rendre plus rapide',
          'À la nommer',
        ],
        explanation: 'La même fonction travaille ainsi sur des valeurs différentes.',
        helped: true,
      },
    ],
    AVANCE: [
      {
        situation:
          'On cherche un nom dans une liste triée de 1 000 noms, en coupant chaque fois la liste en deux.',
        statement: 'Combien de comparaisons faut-il au plus ?',
        choices: ['Une dizaine', '500', '1 000', 'Une centaine'],
        explanation: 'Dix coupes suffisent : 2 puissance 10 fait 1 024.',
      },
      {
        statement: 'Qu’est-ce qui manque à une fonction récursive qui ne s’arrête jamais ?',
        choices: ['Un cas de base', 'Une boucle', 'Un paramètre', 'Un commentaire'],
        explanation: 'Un cas doit se résoudre sans que la fonction s’appelle elle-même.',
      },
      {
        statement: 'Que devient le temps d’un tri par insertion quand la liste double ?',
        choices: [
          'Il est multiplié par quatre environ',
          'Il double',
          'Il ne change pas',
          'Il augmente d’une étape',
        ],
        explanation:
          'Chaque élément est comparé à ceux qui précèdent : le travail suit le carré de la taille.',
        trap: 'Il double quand la liste est déjà presque triée.',
      },
      {
        statement: 'Qu’est-ce qu’une clé primaire ?',
        choices: [
          'Ce qui désigne une ligne et une seule dans une table',
          'Le mot de passe d’une base',
          'La première colonne',
          'Une colonne triée',
        ],
        explanation: 'Deux lignes ne partagent jamais la même clé primaire.',
      },
      {
        statement: 'Pourquoi 0,1 + 0,2 ne donne-t-il pas toujours 0,3 ?',
        choices: [
          '0,1 et 0,2 n’ont pas d’écriture finie en binaire',
          'Les machines calculent au hasard',
          'L’addition n’est pas commutative',
          'La mémoire est pleine',
        ],
        explanation: 'Ces nombres sont arrondis, et l’erreur d’arrondi se voit dans la somme.',
      },
    ],
    EXPERT: [
      {
        statement: 'Que garantit un invariant de boucle ?',
        choices: [
          'Une propriété vraie avant et après chaque tour',
          'Un nombre de tours constant',
          'Une variable qui ne change pas',
          'La fin de la boucle',
        ],
        explanation: 'Joint à la condition de sortie, il montre que le résultat est juste.',
        trap: 'Que la boucle finisse se montre à part, avec une valeur qui décroît.',
      },
      {
        statement: 'Quand deux programmes sont-ils en interblocage ?',
        choices: [
          'Chacun attend ce que l’autre tient',
          'Ils écrivent au même endroit',
          'L’un est plus lent que l’autre',
          'Ils partagent un processeur',
        ],
        explanation: 'Prendre les ressources toujours dans le même ordre évite cette attente sans fin.',
      },
      {
        statement: 'Quelle structure retrouve une clé en temps moyen constant ?',
        choices: ['Une table de hachage', 'Une liste chaînée', 'Un arbre équilibré', 'Une pile'],
        explanation: 'La clé donne presque directement sa case.',
        trap: 'Un arbre équilibré demande un temps logarithmique.',
      },
      {
        statement: 'Que veut dire « idempotente » pour une opération ?',
        choices: [
          'La refaire ne change plus rien',
          'Elle ne peut pas échouer',
          'Elle s’annule elle-même',
          'Elle est la plus rapide',
        ],
        explanation: 'Après une réponse perdue, on peut la renvoyer sans crainte.',
      },
      {
        statement: 'Que dit le problème de l’arrêt ?',
        choices: [
          'Aucun programme ne peut dire de tout programme s’il s’arrête',
          'Tout programme finit par s’arrêter',
          'Une boucle infinie est toujours une erreur',
          'Un programme long est indécidable',
        ],
        explanation: 'On peut le dire de beaucoup de programmes, mais jamais de tous par une même méthode.',
        source: 'Alan Turing, 1936',
      },
    ],
  },
};
