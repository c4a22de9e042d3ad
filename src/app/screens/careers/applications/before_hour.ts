/** What a message says up to its first hour, "Entretien le 12/03 à 14 h 30": what must not be missed. */
export const beforeHour = (message: string): string =>
  /^(.*?\d{1,2} ?h(?:\s?\d{2})?).*$/.exec(message)?.[1] ?? '';
