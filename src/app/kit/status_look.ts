/*
 * Maps the code of an attendance status to colours and an icon, through a table built once when
 * the module loads.
 */
import Cancel from '@mui/icons-material/Cancel';
import CheckCircle from '@mui/icons-material/CheckCircle';
import HourglassEmpty from '@mui/icons-material/HourglassEmpty';
import Schedule from '@mui/icons-material/Schedule';
import Verified from '@mui/icons-material/Verified';
import { calloutTones, neutralTone, type Tone } from '../theme/status_colors';
import type { Icon } from './icon';

interface StatusLook extends Tone {
  readonly icon: Icon;
}

/**
 * One object for two codes, so a change here shows in both.
 */
const present: StatusLook = { ...calloutTones.confirme, icon: CheckCircle };

const looks = new Map<string, StatusLook>([
  ['PRESENT', present],
  ['SORTIE_AUTORISEE', present],
  ['EN_RETARD', { ...calloutTones.surveiller, icon: Schedule }],
  ['ABSENT', { ...calloutTones.alerte, icon: Cancel }],
  ['ABSENCE_JUSTIFIEE', { ...calloutTones.aide, icon: Verified }],
]);

/** How an attendance status shows, by its code. */
export function statusLook(status: string): StatusLook {
  // Codes must match exactly: "present" in small letters gets the neutral colours and the
  // hourglass, like any code not in the table.
  return looks.get(status) ?? { ...neutralTone, icon: HourglassEmpty };
}
