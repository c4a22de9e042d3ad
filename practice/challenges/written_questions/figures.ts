/*
 * Makes percentage questions by calculation instead of writing them out. CALCULATIONS holds one
 * recipe per level, calculations runs it over growing amounts and a cycle of rates, and calculated
 * gathers the four levels into a Theme. FIGURES and the 56 themes of MANY_FIGURES differ by their
 * texts and by the amount they start from. All of it is built once, when the module loads, so the
 * constants must stay above these two exports. Nothing is random: the same place always gives the
 * same question.
 */
import { francs } from '../../records/vacation_contracts';
import type { Level, WrittenQuestion } from '../questions';
import type { Theme } from './theme';

/**
 * Whole rates keep the results whole, since the amounts are multiples of 10 000. A rate of 50
 * would make two choices equal at the first level, where the new price and the reduction would
 * both be half the amount, and again in the question on tax.
 */
const RATES = [10, 20, 25, 5, 40, 30];

/** So that those who come back find new questions: twelve a level, and five to a play. */
const A_LEVEL = 12;

/**
 * The amount is in francs and the rate in percent, so 20 means 20 %, not 0.2.
 */
type Calculation = (amount: number, rate: number) => WrittenQuestion;

/**
 * Each recipe puts the right result first and three wrong ones after it, each the outcome of a
 * particular mistake, and no field says which is right. The choices must stay different from one
 * another once formatted. map returns a plain string[], so the cast to Choices is needed, and it
 * also stops the compiler from checking how many there are. map passes the index to francs as
 * well, which matters if francs ever takes a second parameter.
 */
const CALCULATIONS: Record<Level, Calculation> = {
  // With 10 000 at 10 %, the reduction is 1 000 and the choices are 9 000, 11 000, 1 000 and 9
  // 990: the right price, a rise instead of a fall, the reduction alone, and the rate taken off as
  // if it were francs.
  DEBUTANT: (amount, rate) => {
    const reduction = (amount * rate) / 100;
    return {
      statement: `Un article à ${francs(amount)} baisse de ${rate} %. Quel est son nouveau prix ?`,
      choices: [amount - reduction, amount + reduction, reduction, amount - rate].map(francs) as Choices,
      explanation: `La baisse est de ${francs(reduction)} : il reste ${francs(amount - reduction)}.`,
      trap: 'Un pourcentage se prend du prix ; il ne s’en retire pas comme des francs.',
    };
  },
  // With 10 000 at 10 %, once is 11 000 and twice is 12 100. The wrong choices are 12 000, from
  // adding the two rises, then 11 000, from stopping after the first, and 10 000, from no rise at
  // all.
  INTERMEDIAIRE: (amount, rate) => {
    const once = (amount * (100 + rate)) / 100;
    const twice = (once * (100 + rate)) / 100;
    return {
      situation: `Une recette de ${francs(amount)} augmente de ${rate} %, puis encore de ${rate} %.`,
      statement: 'À combien s’élève-t-elle ?',
      choices: [twice, amount + 2 * (once - amount), once, amount].map(francs) as Choices,
      explanation: `Après la première hausse, elle vaut ${francs(once)} : la seconde se calcule sur ce montant.`,
      trap: 'Deux hausses ne s’ajoutent pas : la seconde porte aussi sur la première.',
    };
  },
  // Works backwards: amount is the answer, and the price shown is derived from it, so the division
  // the pupil has to do falls on a whole number. With 10 000 at 10 %, the price shown is 11 000
  // and the choices are 10 000, 9 900, 10 990 and 1 100. The divisor in the explanation is written
  // the French way, as 1,1.
  AVANCE: (amount, rate) => {
    const taxed = (amount * (100 + rate)) / 100;
    return {
      statement: `Un prix, taxe de ${rate} % comprise, est de ${francs(taxed)}. Quel est-il hors taxe ?`,
      choices: [amount, (taxed * (100 - rate)) / 100, taxed - rate, (taxed * rate) / 100].map(
        francs,
      ) as Choices,
      explanation: `On divise par ${((100 + rate) / 100).toLocaleString('fr-FR')} : la taxe a été calculée sur ${francs(amount)}.`,
      trap: `Retirer ${rate} % du prix payé retire trop : la taxe portait sur un montant plus petit.`,
    };
  },
  // Gaining and then losing the same rate leaves amount × (1 − rate² / 10 000), whence lost. With
  // 10 000 at 10 %, the value rises to 11 000 and falls by 1 100 to 9 900, so lost is 100 and the
  // choices are 9 900, 10 000, 10 100 and 9 800.
  EXPERT: (amount, rate) => {
    const lost = (amount * rate * rate) / 10_000;
    return {
      situation: `Un placement de ${francs(amount)} gagne ${rate} % la première année et perd ${rate} % la seconde.`,
      statement: 'Que vaut-il à la fin ?',
      choices: [amount - lost, amount, amount + lost, amount - 2 * lost].map(francs) as Choices,
      explanation: `La perte porte sur un montant plus grand que le gain : il manque ${francs(lost)}.`,
      trap: 'Les deux pourcentages se ressemblent, mais ne portent pas sur la même somme.',
    };
  },
};

type Choices = WrittenQuestion['choices'];

/**
 * The question at a given rank is about (first + rank) × 10 000 francs, with the rates taken in
 * turn: from first = 1, rank 0 gives 10 000 at 10 % and rank 7 gives 80 000 at 20 %. first must be
 * at least 1, because an amount of 0 would make several choices equal. The modulo keeps the index
 * inside RATES, which is what the ! relies on. Ranks 3 and 8 are the helped ones.
 */
function calculations(level: Level, first: number): WrittenQuestion[] {
  return Array.from({ length: A_LEVEL }, (_, rank) => ({
    ...CALCULATIONS[level]((first + rank) * 10_000, RATES[rank % RATES.length]!),
    helped: rank % 5 === 3,
  }));
}

/**
 * Uses the same first for the four levels, so a given rank has the same amount and rate at each of
 * them and only the recipe changes.
 */
function calculated(told: Pick<Theme, 'code' | 'title' | 'description'>, first: number): Theme {
  const questions = {
    DEBUTANT: calculations('DEBUTANT', first),
    INTERMEDIAIRE: calculations('INTERMEDIAIRE', first),
    AVANCE: calculations('AVANCE', first),
    EXPERT: calculations('EXPERT', first),
  };
  return { ...told, competence: 'Calcul', questions };
}

/**
 * Starts at 10 000 francs, one step below the first theme of MANY_FIGURES.
 */
export const FIGURES = calculated(
  {
    code: 'pourcentages',
    title: 'Pourcentages et prix',
    description: 'Remises, taxes, hausses et placements : calculer juste, sans se presser.',
  },
  1,
);

const FIELDS = ['Fiscalité', 'Banque', 'Assurance', 'Commerce', 'Transport', 'Tourisme', 'Agriculture'];

/** Of whoever has studied for ten semesters. */
export const MANY_FIGURES = Array.from({ length: 56 }, (_, index) => {
  // The fields turn fastest: indexes 0 to 6 are chapter 1 of each field, and index 7 is «
  // Fiscalité, chapitre 2 ». The code counts themes, not chapters, so that one has the code
  // chapitre-8; this keeps codes distinct where chapter numbers repeat.
  const chapter = Math.floor(index / FIELDS.length) + 1;
  const title = `${FIELDS[index % FIELDS.length]}, chapitre ${chapter}`;
  const description = 'Les calculs de ce chapitre, du plus simple au plus trompeur.';
  // index + 2 starts each theme one step of 10 000 above the one before. Neighbouring themes share
  // amounts but pair them with other rates: 20 000 goes with 20 % in FIGURES and with 10 % in
  // chapitre-1.
  return calculated({ code: `chapitre-${index + 1}`, title, description }, index + 2);
});
