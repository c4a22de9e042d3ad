/*
 * Turns the answer about registrations into key figures: a value, a short detail and an alert
 * flag. The builders that receive the whole answer first take the breakdown out of it; without one
 * they return a placeholder that says why the figure is unknown, and with one they format its
 * counts. A full set of four figures is built for one screen, and single figures with other
 * wording share the same helpers. Two further functions condense the lists by programme and by
 * level into one line of text.
 */
import type { RegistrationFigures } from '../../../../core/server/endpoints/university_dashboard';
import { count, objects } from '../../../../core/server/readers';
import type { OptionalRead } from '../../../exchange/optional_read';
import { counted, groupInt } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import type { Kpi } from '../../../kit/figures/key_figures';
import type { AcademyHomeData } from '../home/home_data';
import { breakdownOf } from './academy_data';

type Scolarite = AcademyHomeData['scolarite'];
type Figure = Pick<Kpi, 'key' | 'label'>;

const OUTDATED = 'Indisponible : le serveur doit être mis à jour.';

/** A figure that nobody knows, and why. The school leaves out of its answers what this person may not see. */
export function unknownKpi(figure: Figure, { answer, problem }: OptionalRead<unknown>): Kpi {
  // An answer that came without the figure is explained like a refusal, as a matter of profile.
  // Only when there is no answer and no refusal is the figure called unavailable for now.
  const reason =
    answer !== null || problem === 'refused'
      ? 'indisponible pour votre profil'
      : 'indisponible pour le moment';
  // While the answer is still awaited the detail stays empty, so no reason is given before there
  // is one.
  return { ...figure, value: '-', detail: problem === 'waiting' ? '' : reason, alert: false };
}

/** The same for one that older servers don't send. */
function uncounted(figure: Figure, scolarite: Scolarite): Kpi {
  const kpi = unknownKpi(figure, scolarite);
  // An answer without a breakdown replaces the reason about the profile by the one about the
  // server; with no answer at all, the reason from unknownKpi stands.
  return scolarite.answer ? { ...kpi, detail: OUTDATED } : kpi;
}

/** What waits for somebody, with the words for some and for none. */
export function waitingKpi(figure: Figure, waiting: unknown, some: string, none: string): Kpi {
  const many = count(waiting);
  return { ...figure, value: groupInt(many), detail: many > 0 ? some : none, alert: many > 0 };
}

export function scolariteKpis(scolarite: Scolarite): Kpi[] {
  const students = { key: 'etudiants', label: 'Étudiants inscrits' };
  const complete = { key: 'inscriptions', label: 'Inscriptions à valider' };
  const incomplete = { key: 'incomplets', label: 'Dossiers incomplets' };
  const ue = { key: 'ue', label: 'Inscriptions aux UE' };
  const breakdown = breakdownOf(scolarite.answer);
  // The four placeholders keep the keys, labels and order of the real figures, so the set has the
  // same shape whether or not the breakdown is there.
  if (!breakdown) return [students, complete, incomplete, ue].map((one) => uncounted(one, scolarite));
  const registered = count(breakdown.registered);
  return [
    {
      ...students,
      value: groupInt(registered),
      detail: registered > 0 ? acadSplit(breakdown.byProgram) : 'aucune inscription validée',
      alert: false,
    },
    waitingKpi(
      complete,
      breakdown.toValidate,
      'dossiers complets, au guichet',
      'aucun dossier complet en attente',
    ),
    waitingKpi(
      incomplete,
      breakdown.incomplete,
      'pièce ou contact manquant',
      'tous les dossiers sont complets',
    ),
    {
      ...ue,
      ...choices(breakdown, { pending: 'chez le responsable de mention', none: 'aucun étudiant inscrit' }),
    },
  ];
}

/**
 * The caller chooses the label and the detail. `detail` is called only with a breakdown that has
 * at least one registered student, so it need not word the empty case.
 */
export function studentsKpi(
  scolarite: Scolarite,
  label: string,
  detail: (breakdown: RegistrationFigures) => string,
): Kpi {
  const figure = { key: 'etudiants', label };
  const breakdown = breakdownOf(scolarite.answer);
  if (!breakdown) return uncounted(figure, scolarite);
  const registered = count(breakdown.registered);
  return {
    ...figure,
    value: groupInt(registered),
    detail: registered > 0 ? detail(breakdown) : 'aucune inscription validée pour l’instant',
    alert: false,
  };
}

export function toValidateKpi(scolarite: Scolarite): Kpi {
  const figure = { key: 'inscriptions', label: 'Inscriptions à valider' };
  const breakdown = breakdownOf(scolarite.answer);
  if (!breakdown) return uncounted(figure, scolarite);
  return waitingKpi(
    figure,
    breakdown.toValidate,
    'au guichet de la scolarité',
    'aucun dossier complet en attente',
  );
}

export function ueKpi(scolarite: Scolarite): Kpi {
  const figure = { key: 'ue', label: 'Inscriptions aux UE' };
  const breakdown = breakdownOf(scolarite.answer);
  if (!breakdown) return uncounted(figure, scolarite);
  const none = 'aucun étudiant inscrit pour l’instant';
  const told = choices(breakdown, { pending: 'à valider', none });
  // Must be spread last, as it replaces the detail from choices. With no registered student the
  // figure says so, even if some enrolments are pending; otherwise the condition is false and
  // spreads nothing.
  return { ...figure, ...told, ...(count(breakdown.registered) === 0 && { detail: none }) };
}

/** How many students have chosen their teaching units. */
function choices(
  { registered, pedValidated, pedPending }: RegistrationFigures,
  words: { pending: string; none: string },
) {
  const [students, validated, pending] = [count(registered), count(pedValidated), count(pedPending)];
  // With 120 students, 90 validated and none pending, the value is "90 / 120" and the detail
  // counts the 30 left. With 12 pending, the detail tells those 12 instead. If validated reaches
  // or exceeds the students, `left` may be zero or negative, but it is not shown.
  const left = counted(students - validated, 'étudiant');
  const rest = validated >= students ? 'toutes validées' : `${left} sans inscription validée`;
  return {
    value: `${groupInt(validated)} / ${groupInt(students)}`,
    detail: pending > 0 ? `${groupInt(pending)} ${words.pending}` : students > 0 ? rest : words.none,
    alert: false,
  };
}

/** The largest programmes: 410 en Licence Économie · 320 en Licence Droit. */
export function acadSplit(byProgram: unknown): string {
  // Programmes without students go first, so they neither take one of the three places nor cause
  // the ellipsis: counts of 410, 320, 90 and 0 give three entries and no "…". The filter also
  // makes a new array, so sorting leaves the received list in its order.
  const programmes = objects<{ name?: unknown; n?: unknown }>(byProgram)
    .filter(({ n }) => count(n) > 0)
    .sort((a, b) => count(b.n) - count(a.n));
  const first = programmes.slice(0, 3).map(({ name, n }) => `${groupInt(n)} en ${ds(name)}`);
  return first.join(' · ') + (programmes.length > 3 ? '…' : '');
}

/** L1 120 · M1 35 */
export const acadLevels = (byLevel: unknown): string =>
  objects<{ level?: unknown; n?: unknown }>(byLevel)
    .filter(({ n }) => count(n) > 0)
    .map(({ level, n }) => `${ds(level)} ${groupInt(n)}`)
    .join(' · ');
