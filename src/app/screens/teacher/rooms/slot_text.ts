import { slH } from '../../../../core/rules/salles_libres';
import type { FreeRooms } from '../../../../core/server/endpoints/teacher';
import { text } from '../../../../core/server/readers';
import { hdm } from '../../../format/dates';

/** The slot that was searched: 05/03 de 08 h 00 à 10 h 00 */
export const slotText = ({ date, start, end }: FreeRooms): string =>
  `${hdm(text(date))} de ${slH(start)} à ${slH(end)}`;
