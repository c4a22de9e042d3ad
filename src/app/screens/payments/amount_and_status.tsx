/*
 * Stacks an amount above a status tag, aligned to the right edge. Either may be false and is then
 * left out, so a caller can pass the result of a condition as it is.
 */
import { styled } from '@mui/material/styles';
import { unbroken } from '../../format/texts';
import { Tag } from '../../kit/marks';
import { PK } from '../../theme/palette';

interface AmountAndStatusProps {
  amount: string | false;
  /** As `statuses.ts` gives it. */
  status: { label: string; kind: string } | false;
}

/** Behind the words of a line. */
export function AmountAndStatus({ amount, status }: AmountAndStatusProps) {
  return (
    <Column>
      {amount && <b>{unbroken(amount)}</b>}
      {status && <Tag {...status} />}
    </Column>
  );
}

const Column = styled('span')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'flex-end',
  gap: 3,
  '& > b': { color: PK.ink, fontSize: 14 },
});
