/*
 * Lists the events that `visibleEvents` lets through for a request, in the order in which it
 * returns them. Each entry shows a label, then time and actor, then the comment if there is one.
 */
import History from '@mui/icons-material/History';
import { styled } from '@mui/material/styles';
import type { ServiceRequest } from '../../../../core/server/endpoints/services';
import { text } from '../../../../core/server/readers';
import { shortDateTimeFr } from '../../../format/dates';
import { joined, unbroken } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { Nothing } from '../../../kit/notices';
import { PK, PRIMARY } from '../../../theme/palette';
import { visibleEvents } from '../request_status';

/** What happened to a request, in the school's order. */
export function RequestHistory({ request }: { request: ServiceRequest }) {
  // Filtered once, so that the empty notice and the list judge the same events. An event without a
  // label falls back to its raw status.
  const events = visibleEvents(request);
  return (
    <Card2 icon={History} title="Historique">
      {events.length === 0 && <Nothing>Aucun événement.</Nothing>}
      <Events>
        {events.map(({ status, statusLabel, at, actor, comment }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: events have no identifier.
          <li key={place}>
            <b>{text(statusLabel) || text(status)}</b>
            <small>{joined(shortDateTimeFr(at), text(actor))}</small>
            {text(comment) && <p>{unbroken(text(comment))}</p>}
          </li>
        ))}
      </Events>
    </Card2>
  );
}

/**
 * The dot is 9px wide in a 20px padding, which leaves 11px before the text. It is placed against
 * its own `li`, hence `position: 'relative'`. `pre-line` keeps the line breaks typed in a comment.
 */
const Events = styled('ul')({
  display: 'grid',
  gap: 12,
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > li': { position: 'relative', paddingLeft: 20, color: PK.body, overflowWrap: 'anywhere' },
  '& > li::before': {
    position: 'absolute',
    top: 6,
    left: 0,
    width: 9,
    height: 9,
    borderRadius: '50%',
    backgroundColor: PRIMARY,
    content: '""',
  },
  '& b': { display: 'block', color: PK.ink, fontSize: 14.5, fontWeight: 700 },
  '& small': { color: PK.sub, fontSize: 12.5 },
  '& p': { margin: '4px 0 0', fontSize: 14, whiteSpace: 'pre-line' },
});
