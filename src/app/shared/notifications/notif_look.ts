/*
 * Chooses the icon and the two colours with which a notification is drawn, from its type. A table
 * pairs lists of types with a look, most of them built by spreading one of the shared callout
 * tones beside an icon, and the lookup falls back to a bell for any other type.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import EditNote from '@mui/icons-material/EditNote';
import EventNote from '@mui/icons-material/EventNoteOutlined';
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import ReportGmailerrorred from '@mui/icons-material/ReportGmailerrorredOutlined';
import Schedule from '@mui/icons-material/Schedule';
import School from '@mui/icons-material/SchoolOutlined';
import { text } from '../../../core/server/readers';
import type { Icon } from '../../kit/icon';
import { tonec } from '../../theme/palette';
import { calloutTones, type Tone } from '../../theme/status_colors';

interface NotifLook extends Tone {
  readonly icon: Icon;
}

const { confirme, surveiller, alerte, aide } = calloutTones;
const homework: Tone = { foreground: tonec('#5B3FD1'), background: tonec('#F2EFFF') };

/**
 * No type stands in two rows, so their order doesn't matter; if one did, the first row would win.
 * Types are compared whole: 'DEVOIR_COMMUN' doesn't also match 'DEVOIR_COMMUN_ENSEIGNANT', which
 * is why both are listed.
 */
const looks: readonly (readonly [types: readonly string[], look: NotifLook])[] = [
  [['ARRIVEE_CONFIRMEE', 'SORTIE_AUTORISEE'], { icon: HowToReg, ...confirme }],
  [['RETARD', 'CHANGEMENT_EDT', 'RECTIFICATIF_PRESENCE'], { icon: Schedule, ...surveiller }],
  [['ABSENCE_CONFIRMEE', 'ABSENCE_COURS', 'ALERTE_POINTAGE'], { icon: ReportGmailerrorred, ...alerte }],
  [['PUBLICATION_BULLETIN'], { icon: School, ...aide }],
  [['RELANCE_SAISIE_NOTES'], { icon: EditNote, ...surveiller }],
  [['ACAD_RELANCE_IMPAYES', 'RELANCE_IMPAYES'], { icon: AccountBalanceWallet, ...surveiller }],
  [['DEVOIR_COMMUN', 'DEVOIR_COMMUN_ENSEIGNANT', 'NOUVEAU_DEVOIR'], { icon: EventNote, ...homework }],
];

/** How a notification shows, by its type. */
export function notifLook(type: unknown): NotifLook {
  const found = looks.find(([types]) => types.includes(text(type)));
  return found?.[1] ?? { icon: NotificationsNone, ...aide };
}
