/** In small letters without accents, in which names and codes that people write are compared. */
export const plainLetters = (text: string): string =>
  text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '');
