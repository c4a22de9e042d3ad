/*
 * Turns the status code of a tournament into a coloured tag, and holds the tones that other views
 * of tournaments use for their own tags.
 */
import { ds } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { tonec } from '../../../theme/palette';
import type { Tone } from '../../../theme/status_colors';

/** Of what is over without a winner, or not known here. */
export const greyTone: Tone = { foreground: tonec('#475569'), background: tonec('#EEF1F7') };
export const greenTone: Tone = { foreground: tonec('#15803D'), background: tonec('#DCFCE7') };
const blueTone: Tone = { foreground: tonec('#1D4ED8'), background: tonec('#DBEAFE') };
export const tealTone: Tone = { foreground: tonec('#0F766E'), background: tonec('#CCFBF1') };

const statuses = new Map([
  ['INSCRIPTIONS', { label: 'Inscriptions ouvertes', tone: blueTone }],
  ['EN_COURS', { label: 'En cours', tone: tealTone }],
  ['TERMINE', { label: 'Terminé', tone: greenTone }],
  ['ANNULE', { label: 'Annulé', tone: greyTone }],
]);

export function TournamentChip({ status }: { status: unknown }) {
  // A code that the map doesn't know still shows, as it is and in grey, so a further status needs
  // no change here to be visible.
  const code = ds(status);
  return <Tag {...(statuses.get(code) ?? { label: code, tone: greyTone })} />;
}
