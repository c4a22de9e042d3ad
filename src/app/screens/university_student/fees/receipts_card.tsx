/*
 * Lists the payments recorded for a student, with a download button for those whose receipt is
 * ready and a waiting tag for the others. The account is filtered and ordered by receiptsOf, and a
 * tap hands the payment's id to the callback, which does the opening.
 */
import Download from '@mui/icons-material/Download';
import ReceiptLong from '@mui/icons-material/ReceiptLongOutlined';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import type { StudentAccount } from '../../../../core/server/endpoints/student_fees';
import { text } from '../../../../core/server/readers';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { FactRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { academyTone } from '../../../shared/academy_tone';
import { PRIMARY, tonec } from '../../../theme/palette';
import { receiptsOf } from './student_account';

const GREEN = tonec('#16A34A');

interface ReceiptsCardProps {
  /**
   * Passed whole, since receiptsOf picks the payments out of it.
   */
  account: StudentAccount;
  /** Opens the receipt of a payment. */
  onReceipt: (paymentId: string) => void;
}

/** What the cash desk has recorded, with its receipts. */
export function ReceiptsCard({ account, onReceipt }: ReceiptsCardProps) {
  // Refused payments are already gone here, so a student whose payments were all refused sees the
  // notice for an empty list.
  const payments = receiptsOf(account);
  return (
    <Card2 icon={ReceiptLong} color={GREEN} title="Mes reçus" data-testid="acad-fees-receipts">
      {payments.length === 0 && (
        <Nothing>
          Aucun paiement enregistré cette année. Chaque paiement au guichet donne un reçu numéroté,
          téléchargeable ici.
        </Nothing>
      )}
      <LongList items={payments}>
        {(payment) => {
          // Turned into text once, because the key, the test id and the callback all need the same
          // form of it.
          const id = ds(payment.id);
          // Falls back to the payment's own number while no receipt number exists. The title and
          // the spoken label of the button share it, so that several download buttons can be told
          // apart by ear.
          const number = text(payment.receiptNumber) || ds(payment.number);
          // The date follows the same pattern: the day of confirmation, or that of creation for a
          // payment not yet confirmed. The button needs downloadable to be exactly true; a missing
          // value gives the waiting tag.
          return (
            <FactRow
              key={id}
              start={<ReceiptLong style={{ color: GREEN }} />}
              title={joined(number, ds(payment.amountLabel))}
              text={joined(dateFr(text(payment.confirmedAt) || text(payment.createdAt)), ds(payment.method))}
              end={
                payment.downloadable === true ? (
                  <Tooltip title="Télécharger le reçu">
                    <IconButton
                      aria-label={`Télécharger le reçu ${number}`}
                      onClick={() => onReceipt(id)}
                      data-testid={`acad-receipt-${id}`}
                      style={{ color: PRIMARY }}
                    >
                      <Download />
                    </IconButton>
                  </Tooltip>
                ) : (
                  <Tag label="En attente" tone={academyTone('EN_ATTENTE')} />
                )
              }
            />
          );
        }}
      </LongList>
    </Card2>
  );
}
