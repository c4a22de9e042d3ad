/*
 * Shows the status of a queued operation as a small tinted label. One colour, chosen by status,
 * gives the text, the background and the border.
 */
import { styled } from '@mui/material/styles';
import type { QueuedOp } from '../../../core/sync/queued_op';
import { alpha, inkc, tonec } from '../../theme/palette';
import { opStatusLabel, opStatusTones } from './op_status';

const Chip = styled('span')({
  display: 'inline-block',
  padding: '2px 8px',
  border: '1px solid',
  borderRadius: 10,
  fontSize: 12,
  fontWeight: 600,
});

/** What became of an operation recorded on the device. */
export function OpStatusChip({ op }: { op: QueuedOp }) {
  const written = opStatusTones[op.status];
  // The tints are mixed from the toned colour, at 10% for the background and 40% for the border,
  // while `inkc` takes the colour as written.
  const tone = tonec(written);
  return (
    <Chip sx={{ color: inkc(written), backgroundColor: alpha(tone, 0.1), borderColor: alpha(tone, 0.4) }}>
      {opStatusLabel(op)}
    </Chip>
  );
}
