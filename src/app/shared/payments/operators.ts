/** Through whom a payment at a distance is made, in the order in which families are offered them. */
export const operatorLabels: ReadonlyMap<string, string> = new Map([
  ['MTN', 'Mobile Money MTN'],
  ['MOOV', 'Mobile Money Moov'],
  ['AUTRE', 'Mobile Money (autre opérateur)'],
  ['BANQUE', 'Virement bancaire'],
]);
