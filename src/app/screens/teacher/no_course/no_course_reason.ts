/*
 * Turns the server's diagnostic into one French sentence. The causes are tried in a fixed order
 * and the first that applies is returned: inactive staff file, assignment awaiting approval,
 * assignment yet to start, then no assignment at all.
 */
import type { Teaching, TeachingDiagnostic } from '../../../../core/server/endpoints/teacher';
import { count, isObject, text } from '../../../../core/server/readers';
import { dateFr } from '../../../format/dates';

/** Why a teacher has no course today. */
export function noCourseReason({ diagnostic }: Teaching, university: boolean): string {
  if (!isObject<TeachingDiagnostic>(diagnostic)) return 'Aucun cours affecté aujourd’hui.';
  const status = text(diagnostic.status);
  // A missing status does not count as inactive, so the later causes still get their turn.
  if (status && status !== 'ACTIF') {
    // The raw code is made readable rather than translated: EN_CONGE becomes "en conge", without
    // its accent.
    const said = status.toLowerCase().replaceAll('_', ' ');
    return `Votre dossier du personnel n’est pas actif aujourd’hui (${said}) : vos cours sont suspendus.`;
  }
  if (count(diagnostic.pending) > 0) {
    return 'Votre affectation est en attente de validation par la direction : vos cours apparaîtront dès qu’elle sera validée.';
  }
  const upcoming = text(diagnostic.upcoming);
  if (upcoming) {
    return `Votre affectation commence le ${dateFr(upcoming)} : vos cours apparaîtront à partir de cette date.`;
  }
  const what = university ? 'enseignements' : 'classes (Organisation pédagogique › Qui enseigne quoi)';
  return `Aucune affectation à votre nom : demandez à la direction de vous attribuer vos ${what}.`;
}
