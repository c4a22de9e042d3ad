/*
 * Shows in one line the time of the last roll call and the state of its sending, with the message
 * that came back if it was decided against.
 */
import { styled } from '@mui/material/styles';
import { hhmm } from '../../../../core/rules/days';
import type { QueuedOp } from '../../../../core/sync/queued_op';
import { OpStatusChip } from '../../../shared/sync/op_status_chip';
import { PK } from '../../../theme/palette';

/** What became of the roll call that this device recorded last for the half-day. */
export function LastRoll({ op }: { op: QueuedOp }) {
  // In any other status the message is left out, even where the operation carries one.
  const decided = op.status === 'CONFLIT' || op.status === 'REFUSEE';
  // The hour is that of the recording on the device, not that of the sending.
  const time = hhmm(new Date(op.deviceTime));
  return (
    <Line>
      <span>
        {`Dernier appel de ce créneau sur l’appareil : ${time}`}
        {decided && ` - ${op.message ?? ''}`}
      </span>
      <OpStatusChip op={op} />
    </Line>
  );
}

const Line = styled('p')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 10px',
  margin: 0,
  color: PK.body,
  fontSize: 12.5,
  '& > span:first-of-type': { flex: '1 1 14em' },
});
