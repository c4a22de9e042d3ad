/*
 * Checks side by side, for each edition and action id, which page the phone opens and what the
 * button says. The two answers come from separate functions, so a change to one shows up here
 * against the other.
 */
import { expect, test } from 'vitest';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { directButton } from './direct_button';
import { mobileActionIn } from './mobile_action';

/**
 * Only the edition varies; the other fields just complete the type.
 */
const space = (edition: DirectionSpace['edition']): DirectionSpace => ({
  schoolId: 's1',
  schoolName: '',
  edition,
  profile: 'DIRECTION',
});

// The label doesn't always mirror the page. In ACADEMY, 'acad.attribuer-enseignement' has a mobile
// action yet is labelled "Voir où le faire", and in SCOLAIRE 'acad.valider-ue' has none but keeps
// "Ouvrir la liste".
test.each<[DirectionSpace['edition'], string | undefined, string | null, string]>([
  ['SCOLAIRE', 'ecole.relancer', 'relancer', 'Préparer la relance'],
  ['SCOLAIRE', 'ecole.impayes', 'relancer', 'Ouvrir la liste'],
  ['SCOLAIRE', 'ecole.salle-libre', 'salleLibre', 'Chercher une salle'],
  ['SCOLAIRE', 'acad.valider-ue', null, 'Ouvrir la liste'],
  ['SCOLAIRE', 'ecole.inscrire', null, 'Voir où le faire'],
  ['SCOLAIRE', undefined, null, 'Voir où le faire'],
  ['ACADEMY', 'acad.valider-ue', 'validerUe', 'Ouvrir la liste'],
  ['ACADEMY', 'acad.salle-libre', 'salleLibre', 'Chercher une salle'],
  ['ACADEMY', 'acad.attribuer-enseignement', 'quiEnseigneQuoi', 'Voir où le faire'],
  ['ACADEMY', 'ecole.relancer', null, 'Voir où le faire'],
])('in %s, %s opens %s under "%s"', (edition, id, action, label) => {
  expect(mobileActionIn(space(edition), id)).toBe(action);
  expect(directButton(space(edition), id).label).toBe(label);
});
