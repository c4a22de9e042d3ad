/*
 * Draws one child's fee lines as a table in a card, with amounts in the family's currency and a
 * last cell that holds a receipt button, a button to declare a payment, or nothing. The lines, the
 * currency and the right to declare are read through the family account helpers on each render,
 * then `actionOf` settles the last cell row by row. No state is held here: declaring is handed to
 * `paying`.
 */
import ListAlt from '@mui/icons-material/ListAltOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { FeeLine, PayingChild } from '../../../../core/server/endpoints/payments';
import { count, objects, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { named } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { LongList } from '../../../kit/long_list';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { PK } from '../../../theme/palette';
import { accountOf, currencyOf, linesOf, takesDeclarations } from '../family_account';
import { ReceiptButton } from '../receipt_button';
import { feeStatus } from '../statuses';
import type { LayoutProps } from '../view';

/**
 * The child comes as a whole object beside the layout props, since the layout's view holds at most
 * a string for it.
 */
type FeeTableProps = Pick<LayoutProps, 'app' | 'family' | 'paying'> & { child: PayingChild };

/**
 * Same order and number as the eight cells of a row below; a column added to one must be added to
 * the other. The texts also serve as React keys, so no two may be equal.
 */
const heads = ['Type de frais', 'Description', 'Échéance', 'Montant dû', 'Payé', 'Reste', 'Statut', 'Action'];

/** Everything that was billed for one child. */
export function FeeTable({ app, family, paying, child }: FeeTableProps) {
  const lines = linesOf(child);
  const currency = currencyOf(family);
  // Asked once for the child: it holds for all the lines below, whatever their category.
  const declares = takesDeclarations(family, child);
  // A receipt goes before a declaration: a line with one receipt and 20000 still remaining shows
  // the receipt button, not the other.
  const actionOf = ({ receipts, remaining, category, label, installmentLabel }: FeeLine) => {
    // Tells apart buttons whose visible words are the same from row to row.
    const about = joined(text(category) || text(label), text(installmentLabel));
    // With no receipt in the list, `first` is undefined and the next check is passed over; with
    // several, the first one gets the button.
    const [first] = objects<{ paymentId?: unknown }>(receipts);
    if (first) return <ReceiptButton app={app} paymentId={first.paymentId} label="Voir reçu" about={about} />;
    if (count(remaining) <= 0 || !declares) return null;
    return (
      <Button
        {...named('Déclarer', about)}
        size="small"
        variant="contained"
        onClick={() => void paying.declare(child)}
      />
    );
  };
  return (
    <Card2
      icon={ListAlt}
      title={`Détail des frais - ${text(child.name)}`}
      trailing={<Year>{text(accountOf(child)?.yearLabel)}</Year>}
    >
      <Place>
        <Table>
          <thead>
            <tr>
              {heads.map((head) => (
                <th key={head}>{head}</th>
              ))}
            </tr>
          </thead>
          <tbody>
            <LongList items={lines} of={text(child.studentId)}>
              {(line, place) => {
                // A line with a label but neither category nor installment label shows that label
                // in both of the first two columns. The row's key is its place when `ds(id)` comes
                // out empty.
                const { id, category, label, installmentLabel, dueDate, due, paid, remaining, status } = line;
                return (
                  <tr key={ds(id) || place}>
                    <td>{text(category) || text(label)}</td>
                    <td>{text(installmentLabel) || text(label)}</td>
                    <td>{dateFr(text(dueDate))}</td>
                    <td>{money(due, currency)}</td>
                    <td>{money(paid, currency)}</td>
                    <td>
                      <b>{money(remaining, currency)}</b>
                    </td>
                    <td>
                      <Tag {...feeStatus(status)} />
                    </td>
                    <td>{actionOf(line)}</td>
                  </tr>
                );
              }}
            </LongList>
          </tbody>
        </Table>
      </Place>
      {lines.length === 0 && <Nothing>Aucun frais facturé pour le moment.</Nothing>}
    </Card2>
  );
}

const Year = styled('span')({ color: PK.muted, fontSize: 13 });

/**
 * Lets the table scroll sideways inside the card instead of widening the page.
 */
const Place = styled('div')({ overflowX: 'auto' });

/** Its columns share the card: where that is narrow, a currency goes under its amount. */
const Table = styled('table')({
  width: '100%',
  borderCollapse: 'collapse',
  color: PK.ink,
  fontSize: 13,
  '& th': { color: PK.muted, fontSize: 12, fontWeight: 600, textAlign: 'left' },
  '& th, & td': { padding: '8px 8px 8px 0' },
  '& th:last-child, & td:last-child': { paddingRight: 0 },
  '& td': { borderTop: `1px solid ${PK.lineSoft}` },
  '& button': { minWidth: 0, paddingInline: 6 },
});
