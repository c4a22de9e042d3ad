import type { Apparence } from '../../theme/day_night';

const LABELS: Record<Apparence, string> = {
  clair: 'Clair',
  sombre: 'Sombre',
  auto: 'Automatique (suit le téléphone)',
};

/** The person's choice of look, in a line. */
export function apparenceLabel(apparence: Apparence, darkAtNight: boolean): string {
  const label = LABELS[apparence];
  return darkAtNight && apparence !== 'sombre' ? `${label} · sombre la nuit` : label;
}
