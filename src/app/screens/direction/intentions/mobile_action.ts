import type { DirectionSpace } from '../../../../core/rules/direction';

/** What the application does itself, of all that the school server may propose to a head. */
type MobileAction = 'relancer' | 'absences' | 'validerUe' | 'quiEnseigneQuoi' | 'salleLibre';

const actions = new Map<string, MobileAction>([
  ['ecole.relancer', 'relancer'],
  ['ecole.impayes', 'relancer'],
  ['ecole.absences-jour', 'absences'],
  ['acad.valider-ue', 'validerUe'],
  ['acad.attribuer-enseignement', 'quiEnseigneQuoi'],
  ['acad.organiser-enseignements', 'quiEnseigneQuoi'],
  ['ecole.salle-libre', 'salleLibre'],
  ['acad.salle-libre', 'salleLibre'],
]);

export function mobileActionOf(id: unknown): MobileAction | null {
  return actions.get(String(id)) ?? null;
}

/** The same, for what concerns the establishment at hand: a school does nothing of a university. */
export function mobileActionIn({ edition }: DirectionSpace, id: unknown): MobileAction | null {
  const prefix = edition === 'ACADEMY' ? 'acad.' : 'ecole.';
  return String(id).startsWith(prefix) ? mobileActionOf(id) : null;
}
