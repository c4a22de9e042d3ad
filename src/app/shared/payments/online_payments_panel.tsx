/*
 * Draws one row for each online payment, in the order received, with its amount and number, its
 * date and student, its receipt if there is one, and a coloured tag for its state. The heading
 * shows even when the list is empty.
 */
import CreditCard from '@mui/icons-material/CreditCard';
import type { OnlinePayment } from '../../../core/server/endpoints/payments';
import { object, text } from '../../../core/server/readers';
import { money } from '../../format/amounts';
import { dateFr } from '../../format/dates';
import { ds, joined } from '../../format/texts';
import { Panel } from '../../kit/cards';
import { Section } from '../../kit/headings';
import { IconTile } from '../../kit/icon_tile';
import { FactRow } from '../../kit/list_row';
import { Tag } from '../../kit/marks';
import { tonec } from '../../theme/palette';

/**
 * The tag's colour comes from the state alone, never from the label shown in it. A state that is
 * not listed here gives no kind.
 */
const tones = new Map<unknown, string>([
  ['IN_PROGRESS', 'info'],
  ['VERIFYING', 'warning'],
  ['CONFIRMED', 'success'],
  ['REFUSED', 'danger'],
  ['FAILED', 'danger'],
]);

interface OnlinePaymentsPanelProps {
  payments: readonly OnlinePayment[];
  currency: unknown;
}

/** What was paid on a provider's page, and what became of it. */
export function OnlinePaymentsPanel({ payments, currency }: OnlinePaymentsPanelProps) {
  return (
    <Panel data-testid="online-payments">
      <Section icon={CreditCard} title="Mes paiements en ligne" />
      {payments.map(({ number, amount, createdAt, student, payment, state, label }, place) => {
        // When this is empty, the row's text gets no second line.
        const receipt = text(object<{ receiptNumber?: unknown }>(payment).receiptNumber);
        // A payment without a number is keyed by its place in the list.
        return (
          <FactRow
            key={ds(number) || place}
            start={<IconTile icon={CreditCard} color={tonec('#2563EB')} size={40} />}
            title={joined(money(amount, currency), ds(number))}
            text={joined(dateFr(text(createdAt)), text(student)) + (receipt && `\nReçu ${receipt}`)}
            end={<Tag label={text(label) || text(state)} kind={tones.get(state)} />}
          />
        );
      })}
    </Panel>
  );
}
