/*
 * Computes the key figures at the top of the home for a presidency and for a dean, four each, in
 * the order in which they are shown. Each figure is made from one read: if the part it needs is
 * missing, `unknownKpi` turns the read into a dash with a reason, otherwise the counts become a
 * value and a detail. The figures about students come from a neighbouring module that also serves
 * the registrar's office.
 */
import type { AcademyOverview } from '../../../../core/server/endpoints/university_dashboard';
import { count, isObject, numberOrNull, object } from '../../../../core/server/readers';
import { counted, groupInt, pctFr, schoolCurrency } from '../../../format/amounts';
import { joined, plural } from '../../../format/texts';
import type { Kpi } from '../../../kit/figures/key_figures';
import type { AcademyHomeData } from '../home/home_data';
import {
  acadLevels,
  acadSplit,
  studentsKpi,
  toValidateKpi,
  ueKpi,
  unknownKpi,
  waitingKpi,
} from './student_kpis';
import { unitsWith, vacationKpis } from './todo/vacation_todo';

/**
 * Takes just the three reads it uses, so that tests need not build a whole home.
 */
export function presidenceKpis({
  finances,
  overview,
  scolarite,
}: Pick<AcademyHomeData, 'finances' | 'overview' | 'scolarite'>): Kpi[] {
  return [
    studentsKpi(scolarite, 'Étudiants inscrits', ({ byProgram }) => acadSplit(byProgram)),
    toValidateKpi(scolarite),
    maquettesKpi(overview),
    fraisKpi(finances),
  ];
}

export function doyenKpis({
  overview,
  scolarite,
  vacations,
}: Pick<AcademyHomeData, 'overview' | 'scolarite' | 'vacations'>): Kpi[] {
  return [
    studentsKpi(scolarite, 'Étudiants de la composante', ({ byLevel }) => acadLevels(byLevel)),
    ueKpi(scolarite),
    maquettesKpi(overview),
    seancesKpi(vacations),
  ];
}

/**
 * Counts by state as the server sends them, unchecked. A state that is left out counts as zero.
 */
export interface Curricula {
  inForce?: unknown;
  toApprove?: unknown;
  drafts?: unknown;
  without?: unknown;
}

/**
 * The counts stay unknown in type, so a caller passes them through `count` before doing sums or
 * comparisons.
 */
export const countsOf = (overview: AcademyOverview | null) =>
  object<{ components?: unknown; programs?: unknown }>(overview?.counts);

function maquettesKpi(overview: AcademyHomeData['overview']): Kpi {
  const figure = { key: 'maquettes', label: 'Maquettes en vigueur' };
  const curricula = overview.answer?.curricula;
  // An answer may lack this part, so having an answer is not enough to show a figure.
  if (!isObject<Curricula>(curricula)) return unknownKpi(figure, overview);
  const programmes = count(countsOf(overview.answer).programs);
  const [proposed, drafts, without] = [
    count(curricula.toApprove),
    count(curricula.drafts),
    count(curricula.without),
  ];
  // Parts at zero are false and drop out of the sentence: 2 proposed, 0 drafts and 3 without give
  // `2 proposées · 3 mentions sans maquette`. If all are zero the text is empty, and the `||`
  // below then says that every programme has its curriculum.
  const open = joined(
    proposed > 0 && `${groupInt(proposed)} proposée${plural(proposed)}`,
    drafts > 0 && `${groupInt(drafts)} en brouillon`,
    without > 0 && `${counted(without, 'mention')} sans maquette`,
  );
  return {
    ...figure,
    value: `${groupInt(count(curricula.inForce))} / ${groupInt(programmes)}`,
    detail:
      programmes === 0 ? 'aucune mention pour l’instant' : open || 'toutes les mentions ont leur maquette',
    alert: false,
  };
}

function fraisKpi(finances: AcademyHomeData['finances']): Kpi {
  const figure = { key: 'frais', label: 'Frais recouvrés' };
  const totals = finances.answer?.totals;
  if (!isObject<{ paidPct?: unknown; paid?: unknown }>(totals)) return unknownKpi(figure, finances);
  // Prepared even when it goes unused: the detail shows it only if the rate is a number, since an
  // amount of zero would suggest that fees had been billed.
  const paid = `${groupInt(count(totals.paid))} ${schoolCurrency(finances.answer?.currency)} encaissés`;
  return {
    ...figure,
    value: pctFr(totals.paidPct),
    detail: numberOrNull(totals.paidPct) === null ? 'aucun frais facturé pour l’instant' : paid,
    alert: false,
  };
}

function seancesKpi(vacations: AcademyHomeData['vacations']): Kpi {
  const figure = { key: 'seances', label: 'Séances à confirmer' };
  const { answer } = vacations;
  if (!isObject(answer?.kpis)) return unknownKpi(figure, vacations);
  // The names of the units with sessions to confirm are the detail; when there are none to name,
  // the whole component is meant.
  return waitingKpi(
    figure,
    vacationKpis(answer).toConfirm,
    unitsWith(answer) || 'dans votre composante',
    'toutes les séances passées sont confirmées',
  );
}
