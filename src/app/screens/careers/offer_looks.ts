/*
 * Gives an offer its look: label, colours and icon from its kind, a colour from its organisation,
 * and a place line to read. Kinds come from one table, which the preferences form also walks to
 * draw its chips, so an entry added there appears in both. The colours pass through tonec once,
 * when the module loads.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Label from '@mui/icons-material/LabelOutlined';
import Savings from '@mui/icons-material/SavingsOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import SyncAlt from '@mui/icons-material/SyncAlt';
import WorkOutline from '@mui/icons-material/WorkOutlineOutlined';
import WorkspacePremium from '@mui/icons-material/WorkspacePremiumOutlined';
import type { Offer } from '../../../core/server/endpoints/careers';
import { ds } from '../../format/texts';
import type { Icon } from '../../kit/icon';
import { tonec } from '../../theme/palette';

interface KindLook {
  label: string;
  ink: string;
  fill: string;
  icon: Icon;
}

/**
 * Both colours go through tonec here, so the table below can hold plain hex values.
 */
const look = (label: string, ink: string, fill: string, icon: Icon): KindLook => ({
  label,
  ink: tonec(ink),
  fill: tonec(fill),
  icon,
});

/** The kinds of offers, in the order in which students choose among them. */
export const offerKinds = new Map<unknown, KindLook>([
  ['STAGE_REMUNERE', look('Stage rémunéré', '#166534', '#E6F4EA', AccountBalanceWallet)],
  ['STAGE_ACADEMIQUE', look('Stage académique', '#0F766E', '#DFF3F0', School)],
  ['ALTERNANCE', look('Alternance', '#6D28D9', '#EDE9FE', SyncAlt)],
  ['EMPLOI', look('Emploi', '#1D4ED8', '#E3ECFD', WorkOutline)],
  ['FORMATION', look('Formation', '#B45309', '#FEF3C7', WorkspacePremium)],
  ['BOURSE', look('Bourse', '#9D174D', '#FCE7F3', Savings)],
  ['EVENEMENT', look('Événement', '#0E6E8A', '#E0F0F5', CalendarMonth)],
]);

/**
 * The look of a kind that the table lacks, or of an offer without one; its label is empty.
 */
const otherKind = look('', '#475569', '#E8ECF3', Label);

export const kindLook = (kind: unknown): KindLook => offerKinds.get(kind) ?? otherKind;

/**
 * Order and length matter: the remainder in orgColor picks by position, so adding or moving a
 * colour recolours organisations.
 */
const orgColors = ['#0E7490', '#7C3AED', '#15803D', '#475569', '#B45309'].map(tonec);
const universityColor = tonec('#1D4ED8');

/** An organisation has the same colour everywhere. */
export function orgColor({ issuerKind, orgName }: Offer): string {
  // Universities skip the sum and share one colour, whatever their name.
  if (issuerKind === 'UNIVERSITE') return universityColor;
  const name = ds(orgName);
  let sum = 0;
  // The remainder keeps the sum small at each step. For abc it goes 97, 3105, then 96354 less
  // 65536, which is 30818; divided by 5 that leaves 3, the fourth colour. An empty name stays at 0
  // and takes the first.
  for (let place = 0; place < name.length; place += 1) sum = (sum * 31 + name.charCodeAt(place)) % 65_536;
  return orgColors[sum % orgColors.length]!;
}

/** Abidjan · télétravail possible: what follows the place goes on in lower case. */
export function placeOf(offer: Offer): string {
  const place = ds(offer.placeLabel);
  const end = place.lastIndexOf(' · ');
  return end < 0 ? place : place.slice(0, end) + place.slice(end).toLowerCase();
}
