/*
 * Holds the contents of three tablet tabs: totals by kind of fee, the payments, and the receipts.
 * The three start from `shownChildren`, so they cover the same children, and they work out their
 * rows again on each render without keeping state. The receipts are the payment list narrowed
 * down, not a list of their own. Each card shows a notice in place of rows when it has none.
 */
import Category from '@mui/icons-material/CategoryOutlined';
import Description from '@mui/icons-material/DescriptionOutlined';
import Download from '@mui/icons-material/Download';
import HistoryIcon from '@mui/icons-material/History';
import { text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { StatusColors } from '../../../theme/status_colors';
import { currencyOf } from '../family_account';
import { ReceiptButton } from '../receipt_button';
import { paymentStatus } from '../statuses';
import type { LayoutProps } from '../view';
import { kindsOfFee, paymentsOfAll, shownChildren } from './family_figures';

/** What is owed for schooling, for the canteen… */
export function ByKind({ family }: LayoutProps) {
  const currency = currencyOf(family);
  // Rows are keyed by `name` alone, so a kind must come once from `kindsOfFee`, with the amounts
  // of the children already added up.
  const kinds = kindsOfFee(shownChildren(family));
  return (
    <Card2 icon={Category} title="Par type de frais">
      {kinds.length === 0 && <Nothing>Aucun frais facturé.</Nothing>}
      {kinds.map(({ name, due, paid, remaining }) => (
        <FactRow
          key={name}
          title={name}
          text={`Dû ${money(due, currency)} · payé ${money(paid, currency)}`}
          end={<b>{`Reste ${money(remaining, currency)}`}</b>}
        />
      ))}
    </Card2>
  );
}

export function History({ family }: LayoutProps) {
  // Payments of several children are mixed in one list, so each entry carries its child, whose
  // first names go on the row.
  const payments = paymentsOfAll(shownChildren(family));
  return (
    <Card2 icon={HistoryIcon} title="Historique des paiements">
      {payments.length === 0 && <Nothing>Aucun paiement enregistré.</Nothing>}
      <LongList items={payments}>
        {({ child, payment: { id, amount, method, createdAt, number, status } }, place) => (
          <FactRow
            key={ds(id) || place}
            title={joined(money(amount, currencyOf(family)), text(method))}
            text={joined(dateFr(text(createdAt)), text(child.firstNames), ds(number))}
            end={<Tag {...paymentStatus(status)} />}
          />
        )}
      </LongList>
    </Card2>
  );
}

export function Receipts({ app, family }: LayoutProps) {
  // Filtered before anything is drawn, so that both the notice and the rows depend on receipts and
  // not on payments. Of three payments with one receipt number, one row shows; with no number on
  // any, the notice does. An empty number counts as none.
  const receipts = paymentsOfAll(shownChildren(family)).filter(({ payment }) => payment.receiptNumber);
  return (
    <Card2 icon={Description} title="Reçus">
      {receipts.length === 0 && <Nothing>Aucun reçu émis pour le moment.</Nothing>}
      <LongList items={receipts}>
        {({ child, payment: { id, amount, createdAt, receiptNumber } }, place) => (
          <FactRow
            key={ds(id) || place}
            start={<IconTile icon={Description} color={StatusColors.alerteFg} size={40} />}
            title={ds(receiptNumber)}
            text={joined(money(amount, currencyOf(family)), dateFr(text(createdAt)), text(child.firstNames))}
            end={<ReceiptButton app={app} paymentId={id} about={ds(receiptNumber)} icon={Download} />}
          />
        )}
      </LongList>
    </Card2>
  );
}
