import type { TeachingSession } from '../../../../core/server/endpoints/teaching_day';
import { count, isObject, text } from '../../../../core/server/readers';
import { counted } from '../../../format/amounts';
import { ds, joined, plural } from '../../../format/texts';

export const hoursOf = ({ start, end }: TeachingSession): string => `${text(start)} – ${text(end)}`;

/** CM · Algorithmique */
export const sessionTitle = ({ sessionType, label }: TeachingSession): string =>
  `${text(sessionType) || 'Séance'} · ${text(label)}`;

/** What the recorded roll call is listed as. */
export const rollLabel = ({ sessionType, label }: TeachingSession): string =>
  `${text(sessionType)} ${text(label)}`.trim();

/** The title of its sheet, without the details of its label. */
export const sheetTitle = ({ sessionType, label }: TeachingSession): string =>
  `Appel · ${text(sessionType)} ${text(label).split(' · ')[0]}`.replaceAll('  ', ' ');

/** For whom it is, where, and how many they are. */
export function audienceOf({ target, room, students }: TeachingSession): string {
  return joined(text(target), text(room), `${count(students)} étudiant${plural(count(students))}`);
}

/** Under the title of a row; `reason`: why its roll can't be called. */
export function rowFacts({ target, unit }: TeachingSession, reason: string): string {
  const { code, credits } = isObject(unit) ? unit : {};
  return joined(text(target), isObject(unit) && `UE ${ds(code)} · ${counted(credits, 'crédit')}`, reason);
}
