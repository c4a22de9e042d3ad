/** How the schools of an establishment take payments at a distance. */
const BANK = {
  name: 'Banque des Lagunes',
  holder: 'Compte de scolarité',
  iban: 'CI00 LA01 0000 1234 5678 9012',
  rib: 'LA010 01234 567890123456 78',
};

/**
 * The answer for an establishment that has no entry of its own in OTHERS.
 */
const EVERY_WAY = {
  available: true,
  modes: { MOBILE_MONEY: true, TRANSFER: true },
  mobileMoney: [
    { operator: 'MTN', holder: 'Caisse de l’établissement', number: '05 00 00 00 01' },
    { operator: 'MOOV', holder: 'Caisse de l’établissement', number: '01 00 00 00 02' },
    { operator: 'AUTRE', holder: 'Caisse de l’établissement', number: '07 00 00 00 03' },
  ],
  bank: BANK,
  instructions: 'Indiquez le nom et la classe de l’élève.',
  online: { available: true, minimum: 1000, providerLabel: 'la Caisse des Lagunes' },
};

/**
 * An entry replaces EVERY_WAY whole, nothing is merged in on lookup. One that wants the common
 * values spreads them itself, and spreads online again, since a plain nested object would drop its
 * minimum and providerLabel.
 */
const OTHERS: Record<string, object> = {
  'univ-demo': {
    ...EVERY_WAY,
    instructions: 'Indiquez votre matricule et votre nom.',
    online: { ...EVERY_WAY.online, test: true },
  },
  flamboyants: {
    available: true,
    modes: { MOBILE_MONEY: false, TRANSFER: true },
    mobileMoney: [],
    bank: BANK,
    online: { available: false, reason: 'Le paiement en ligne ouvrira à la prochaine rentrée.' },
  },
  savanes: {
    available: false,
    reason: 'Le paiement à distance reprendra après l’inventaire de la caisse.',
    online: { available: true, test: true },
  },
};

/**
 * The cast gives every entry the full type, yet savanes has no modes, mobileMoney or bank: look at
 * available before reading those.
 */
export const waysToPay = (establishment: string) => (OTHERS[establishment] ?? EVERY_WAY) as typeof EVERY_WAY;
