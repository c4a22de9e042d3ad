/*
 * Lists one child's fees and payments in two panels for the phone. Both read their rows from the
 * child's account, say so in words when there are none, and turn the school's codes into labelled
 * tags. The values come from the school unchecked, so they pass through readers such as `text` and
 * `count` before they are shown or compared.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import EventNote from '@mui/icons-material/EventNoteOutlined';
import ReceiptLong from '@mui/icons-material/ReceiptLongOutlined';
import type { PayingChild } from '../../../../core/server/endpoints/payments';
import { count, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { StatusColors } from '../../../theme/status_colors';
import { AmountAndStatus } from '../amount_and_status';
import { linesOf, paymentsOf } from '../family_account';
import { ReceiptButton } from '../receipt_button';
import { feeStatus, paymentStatus } from '../statuses';

/**
 * The currency is handed on as the school sent it; `money` deals with its form.
 */
interface AccountPanelProps {
  child: PayingChild;
  currency: unknown;
}

/** What was billed, and when it is due. */
export function FeePanel({ child, currency }: AccountPanelProps) {
  // A row tells two amounts: the text has what was billed, the end has what is left. A fee of 20
  // 000 with 5 000 unpaid shows both. Once nothing is left, the comparison gives `false`, and the
  // status stands without an amount.
  const lines = linesOf(child);
  // A fee without an id takes its place in the list as key, so that rows still have distinct keys.
  // Payments below do the same.
  return (
    <Panel>
      <Section icon={EventNote} title="Échéances" />
      {lines.length === 0 && <Nothing>Aucun frais facturé pour le moment.</Nothing>}
      <LongList items={lines} of={text(child.studentId)}>
        {({ id, label, installmentLabel, dueDate, due, remaining, status }, place) => (
          <FactRow
            key={ds(id) || place}
            title={joined(text(label), text(installmentLabel))}
            text={`Échéance ${dateFr(text(dueDate))} · ${money(due, currency)}`}
            end={
              <AmountAndStatus
                amount={count(remaining) > 0 && money(remaining, currency)}
                status={feeStatus(status)}
              />
            }
          />
        )}
      </LongList>
    </Panel>
  );
}

/** What the school has recorded, with its receipts. */
export function PaymentPanel({ app, child, currency }: AccountPanelProps & { app: AppState }) {
  const payments = paymentsOf(child);
  return (
    <Panel>
      <Section icon={ReceiptLong} title="Paiements et reçus" />
      {payments.length === 0 && <Nothing>Aucun paiement enregistré.</Nothing>}
      <LongList items={payments} of={text(child.studentId)}>
        {(payment, place) => {
          // The receipt's number decides what ends the row: with one, the button that opens the
          // receipt takes the place of the status, whatever that status is. Without one, the tag
          // tells how far the payment has come.
          const { id, amount, method, createdAt, number, status, refusedReason, receiptNumber } = payment;
          // Read once as text because an absent reason must add nothing: an empty string cuts the
          // `&&` short and no line break is added. A reason, when there is one, goes on a line of
          // its own below the date and number.
          const reason = text(refusedReason);
          return (
            <FactRow
              key={ds(id) || place}
              start={<IconTile icon={ReceiptLong} color={StatusColors.confirmeFg} size={40} />}
              title={joined(money(amount, currency), text(method))}
              text={joined(dateFr(text(createdAt)), ds(number)) + (reason && `\n${reason}`)}
              end={
                receiptNumber ? (
                  <ReceiptButton app={app} paymentId={id} about={ds(receiptNumber)} icon={Description} />
                ) : (
                  <Tag {...paymentStatus(status)} />
                )
              }
            />
          );
        }}
      </LongList>
    </Panel>
  );
}
