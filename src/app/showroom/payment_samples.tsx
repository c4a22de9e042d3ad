/*
 * Shows the ways to pay a school beside the online payments already made, from fixed data. The
 * clipboard is the browser's real one, passed in as a dependency.
 */
import { browserClipboard } from '../../core/platform/clipboard_io';
import type { OnlinePayment, SchoolPayments } from '../../core/server/endpoints/payments';
import { Panel } from '../kit/cards';
import { AdaptiveGrid } from '../kit/layout';
import { OnlinePaymentsPanel } from '../shared/payments/online_payments_panel';
import { WaysToPay } from '../shared/payments/ways_to_pay';

/**
 * Fills in mobile money, bank and instructions together, with two operators so that the list has
 * more than one entry.
 */
const SCHOOL: SchoolPayments = {
  modes: { MOBILE_MONEY: true },
  mobileMoney: [
    { operator: 'MTN', holder: 'Collège Les Palmiers', number: '05 00 00 00 01' },
    { operator: 'MOOV', holder: 'Collège Les Palmiers', number: '01 00 00 00 02' },
  ],
  bank: { name: 'Banque des Lagunes', holder: 'Collège Les Palmiers', iban: 'CI00 0000 0000 0001' },
  instructions: 'Indiquez le nom et la classe de l’élève.',
};

/**
 * Covers two stages: a payment being verified, with neither student nor receipt, and a confirmed
 * one that has both. Amounts are plain numbers, 60_000 being 60000; the currency is given
 * separately to the panel.
 */
const PAYMENTS: OnlinePayment[] = [
  { number: 'EL-12', amount: 60_000, createdAt: '2025-03-12', state: 'VERIFYING', label: 'En vérification' },
  {
    number: 'EL-9',
    amount: 25_000,
    createdAt: '2025-02-03',
    student: 'Yao KOUASSI',
    state: 'CONFIRMED',
    label: 'Confirmé',
    payment: { receiptNumber: 'REC-310' },
  },
];

export function PaymentSamples() {
  return (
    <AdaptiveGrid>
      <Panel>
        <WaysToPay clipboard={browserClipboard} school={SCHOOL} />
      </Panel>
      <OnlinePaymentsPanel payments={PAYMENTS} currency="XOF" />
    </AdaptiveGrid>
  );
}
