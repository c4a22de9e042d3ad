import UploadFile from '@mui/icons-material/UploadFileOutlined';
import { styled } from '@mui/material/styles';
import type { StudentAccount } from '../../../../core/server/endpoints/student_fees';
import { isObject } from '../../../../core/server/readers';
import { MBtn } from '../../../kit/buttons';
import { DeclarationsCard, QuitusCard, ScheduleCard, ShareCard } from './fee_cards';
import { KeyFigures } from './key_figures';
import { ReceiptsCard } from './receipts_card';
import { shows } from './student_account';

interface AcademyFeesViewProps {
  account: StudentAccount;
  /** Where a payment made at a distance can be declared. */
  declare?: { onTap: () => void; testId: string } | false;
  onReceipt: (paymentId: string) => void;
}

/** The fees of a student: what is shown of them, the account itself says. */
export function AcademyFeesView({ account, declare, onReceipt }: AcademyFeesViewProps) {
  return (
    <>
      {shows(account, 'FRAIS') && isObject(account.summary) && (
        <>
          <KeyFigures account={account} />
          {declare && (
            <MBtn
              secondary
              icon={UploadFile}
              label="Déclarer un paiement"
              onTap={declare.onTap}
              data-testid={declare.testId}
            />
          )}
          <ScheduleCard account={account} />
          <ShareCard account={account} />
          <DeclarationsCard account={account} />
          <QuitusCard account={account} />
        </>
      )}
      {shows(account, 'RECUS') && <ReceiptsCard account={account} onReceipt={onReceipt} />}
    </>
  );
}

/** The blocks of a page of accounts, one below the other. */
export const Blocks = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 14,
  // These keep a distance of their own.
  '&& > *': { marginBottom: 0 },
});
