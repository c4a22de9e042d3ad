/*
 * Words the title and subtitle of three phone tabs from the tab's key and the lecturer's record.
 * Each has a general subtitle or a fixed one, so a record that is missing or incomplete still
 * gives a full pair.
 */
import type { LecturerRecord } from '../../../../../core/server/endpoints/lecturer';
import { object, text } from '../../../../../core/server/readers';
import { months } from '../../../../format/dates';
import { capFirst, ds } from '../../../../format/texts';
import { monthBefore } from '../lecturer_data';

/**
 * Reads the month from YYYY-MM: "2025-03" gives 3, hence index 2. A number outside the year gives
 * an empty name.
 */
const monthName = (month: string) => months[Number(month.slice(5, 7)) - 1] ?? '';

/** What stands above a tab of a phone; null for those under the person's own header. */
export function tabTitle(tab: string, me: LecturerRecord | undefined): [string, string] | null {
  // Seven characters when the date is there, fewer when it is missing; the length check below
  // relies on this.
  const month = text(me?.today).slice(0, 7);
  const contract = ds(object<{ contractRef?: unknown }>(me?.teacher).contractRef);
  switch (tab) {
    case 'seances':
      return [
        'Séances à confirmer',
        month.length === 7
          ? `${capFirst(monthName(monthBefore(month)))} et ${monthName(month)} ${month.slice(0, 4)}`
          : 'Vos séances du mois',
      ];
    case 'heures':
      return ['Mes heures', contract ? `Contrat ${contract}` : 'Heures confirmées et états de service'];
    case 'paiements':
      return ['Paiements', 'Éléments transmis à la comptabilité'];
    default:
      return null;
  }
}
