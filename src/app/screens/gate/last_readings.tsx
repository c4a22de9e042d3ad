/*
 * Lists queued operations in the order they are given, each with its label, its time and a chip
 * for its status. The caller chooses how many and of which kind; an empty list gives a notice in
 * place of the frame.
 */
import { styled } from '@mui/material/styles';
import { hhmm } from '../../../core/rules/days';
import type { QueuedOp } from '../../../core/sync/queued_op';
import { Callout } from '../../kit/notices';
import { OpStatusChip } from '../../shared/sync/op_status_chip';
import { PK } from '../../theme/palette';

/** What this device recorded last, with what the server made of it. */
export function LastReadings({ operations }: { operations: QueuedOp[] }) {
  if (operations.length === 0) {
    return (
      <Callout kind="aide" title="Rien à afficher pour le moment">
        Aucun passage.
      </Callout>
    );
  }
  return (
    <List>
      {operations.map((operation) => (
        <li key={operation.opId}>
          <div>
            <strong>{operation.label}</strong>
            <p>{detail(operation)}</p>
          </div>
          <OpStatusChip op={operation} />
        </li>
      ))}
    </List>
  );
}

/**
 * The server's message joins the time only for a refusal or a conflict, as in "07:42 · " and then
 * the message. With any other status a message is left out, and a missing one leaves the separator
 * with nothing after it.
 */
function detail({ deviceTime, status, message }: QueuedOp): string {
  const time = hhmm(new Date(deviceTime));
  return status === 'REFUSEE' || status === 'CONFLIT' ? `${time} · ${message ?? ''}` : time;
}

/**
 * The line between rows is set on `li + li`, so the first row does not double the border of the
 * frame.
 */
const List = styled('ul')({
  margin: 0,
  padding: 0,
  border: `1px solid ${PK.line}`,
  borderRadius: 12,
  backgroundColor: PK.surface,
  listStyle: 'none',
  '& li': { display: 'flex', alignItems: 'center', gap: 12, padding: '8px 16px' },
  '& li + li': { borderTop: `1px solid ${PK.lineSoft}` },
  '& li > div': { flex: 1, minWidth: 0 },
  '& strong': { display: 'block', fontSize: 15, fontWeight: 500, color: PK.ink },
  '& p': { margin: 0, fontSize: 13, color: PK.text2 },
});
