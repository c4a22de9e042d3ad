/*
 * Turns a school's dashboard into the key figures of its home. `availableBlock` first decides
 * whether a part is told at all, then one function per figure words what it finds or gives null,
 * and the nulls are dropped at the end. A school that tells little therefore gets fewer figures,
 * not empty ones.
 */
import type {
  AttendanceBlock,
  EnrollmentBlock,
  FinanceBlock,
  SchoolDashboard,
} from '../../../../core/server/endpoints/direction_home';
import { count, isObject, type JsonObject } from '../../../../core/server/readers';
import { counted, groupInt, pctFr, schoolCurrency } from '../../../format/amounts';
import { joined } from '../../../format/texts';
import type { Kpi } from '../../../kit/figures/key_figures';

/** A part of the dashboard, or null where the school doesn't tell it. */
export function availableBlock<T extends object = JsonObject>(block: unknown): T | null {
  // Only a literal `true` opens a block. The cast checks no field, which is why the fields are
  // read through `count`, `counted` or null tests afterwards.
  return isObject(block) && block.available === true ? (block as T) : null;
}

/** The key figures of a school, each where its block tells it. */
export function schoolKpis(dashboard: SchoolDashboard): Kpi[] {
  // Without a school year neither attendance figure is made, even if the block says it is
  // available.
  const attendance = dashboard.year == null ? null : availableBlock<AttendanceBlock>(dashboard.attendance);
  return [
    pupils(availableBlock<EnrollmentBlock>(dashboard.enrollment)),
    attendance && presences(attendance),
    attendance && absences(attendance),
    fees(availableBlock<FinanceBlock>(dashboard.finance)),
  ].filter((figure) => figure !== null);
}

function pupils(block: EnrollmentBlock | null): Kpi | null {
  // Only the block's presence counts: a school with 0 pupils still shows its figure.
  if (!block) return null;
  const detail = `${counted(block.girls, 'fille')} · ${counted(block.boys, 'garçon')}`;
  return { key: 'eleves', value: groupInt(block.total), label: 'Élèves inscrits', detail, alert: false };
}

export interface PresentPupils {
  classesWithRoll?: unknown;
  attended?: unknown;
  enrolled?: unknown;
  attendanceRate?: unknown;
}

/**
 * Three outcomes: a dash with its reason when there is no class or no roll yet, null when the
 * pupils' counts can't be read, and otherwise the number present.
 */
function presences({ schoolDay, students }: AttendanceBlock): Kpi | null {
  const figure = { key: 'presences', value: '-', label: 'Présences du jour', alert: false };
  if (schoolDay !== true) return { ...figure, detail: 'pas de cours aujourd’hui' };
  if (!isObject<PresentPupils>(students)) return null;
  const { classesWithRoll, attended, enrolled, attendanceRate } = students;
  // Both must be 0, and a missing number counts as 0. This keeps a morning without any roll from
  // being shown as nobody present.
  if (count(classesWithRoll) === 0 && count(attended) === 0) {
    return { ...figure, detail: 'aucun appel enregistré' };
  }
  // The rate is the one the server gives, not one computed from the two counts: 57 of 60 with a
  // rate of 95.4 reads "95 % des 60 élèves".
  const detail = `${pctFr(attendanceRate, { whole: true })} des ${counted(enrolled, 'élève')}`;
  return { ...figure, value: groupInt(attended), detail };
}

/** Those that are confirmed wait for nobody any more. */
function absences({ absentProposed, toVerify, justificationsPending }: AttendanceBlock): Kpi {
  // Only these two make up the value and the alert: 2 proposed and 1 doubtful give 3, whatever the
  // number of confirmed absences. Pending justifications appear in the detail without being added.
  const [proposed, doubtful] = [count(absentProposed), count(toVerify)];
  const detail = joined(
    proposed > 0 && `${groupInt(proposed)} à confirmer`,
    doubtful > 0 && `${groupInt(doubtful)} à vérifier`,
    justificationsPending != null && `${counted(justificationsPending, 'justificatif')} en attente`,
  );
  return {
    key: 'absences',
    value: groupInt(proposed + doubtful),
    label: 'Absences à traiter',
    detail: detail || 'rien en attente',
    alert: proposed + doubtful > 0,
  };
}

function fees(block: FinanceBlock | null): Kpi | null {
  // Covers both a missing block and an untold amount. A remainder of 0 is kept, since a school
  // that is fully paid up is worth showing.
  if (block?.remaining == null) return null;
  return {
    key: 'frais',
    value: groupInt(block.remaining),
    label: 'Restant dû sur l’année',
    detail: `${schoolCurrency(block.currency)} · ${pctFr(block.yearRecoveryRate)} recouvré`,
    alert: false,
  };
}
