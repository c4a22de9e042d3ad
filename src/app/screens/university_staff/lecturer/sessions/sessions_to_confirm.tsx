/*
 * Lists the sessions that wait for the lecturer's word, each with a button to confirm it and one
 * to say that it was not held. Nothing is decided here: a tap hands the session to the parent,
 * which asks, sends, and passes a new list without the settled one. The count in the card's head
 * is the length of that list, so the two can't disagree.
 */
import Check from '@mui/icons-material/Check';
import EditCalendar from '@mui/icons-material/EditCalendarOutlined';
import EventBusy from '@mui/icons-material/EventBusyOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { GivenSession } from '../../../../../core/server/endpoints/lecturer';
import { text } from '../../../../../core/server/readers';
import { hoursText } from '../../../../format/amounts';
import { hdm } from '../../../../format/dates';
import { ds, joined } from '../../../../format/texts';
import { named, Primary } from '../../../../kit/buttons';
import { Card2 } from '../../../../kit/cards';
import { Nothing } from '../../../../kit/notices';
import { inkc, PK, PRIMARY } from '../../../../theme/palette';
import { calloutTones } from '../../../../theme/status_colors';
import { SessionRow, sessionName } from './session_row';

interface SessionsToConfirmProps {
  sessions: readonly GivenSession[];
  /** An answer is on its way. */
  busy: boolean;
  /**
   * Both callbacks get the whole session, as the parent needs its date and label as well as its
   * id.
   */
  onConfirm: (session: GivenSession) => void;
  onNotHeld: (session: GivenSession) => void;
}

/** What the lecturer gave, or didn't, and has not told the school yet. */
export function SessionsToConfirm({ sessions, busy, onConfirm, onNotHeld }: SessionsToConfirmProps) {
  return (
    <Card2
      icon={EditCalendar}
      title="À confirmer"
      trailing={<Count>{sessions.length}</Count>}
      data-testid="vac-to-confirm"
    >
      {sessions.length === 0 && <Nothing>Aucune séance à confirmer : tout est à jour.</Nothing>}
      {sessions.map((session) => {
        const { id, date, hours, room, cahier } = session;
        // The buttons read alike in every item, so this goes into their accessible names to tell
        // them apart: a `TD` of `Algorithmique` gives `TD Algorithmique, ` and then the day.
        const about = `${sessionName(session)}, ${hdm(text(date))}`;
        // While `busy`, both buttons of every item are off: `onTap` is false for the first and
        // `disabled` is true for the second. `cahier` must be exactly true to count as filled, so
        // a missing value shows `cahier non rempli` too.
        return (
          <Item key={ds(id)}>
            <SessionRow
              session={session}
              facts={joined(hoursText(hours), ds(room), cahier !== true && 'cahier non rempli')}
              status="À faire"
              tone={calloutTones.aide}
            />
            <Primary
              icon={Check}
              label="Confirmer la séance"
              about={about}
              onTap={!busy && (() => onConfirm(session))}
              data-testid={`vac-confirm-${ds(id)}`}
            />
            <Button
              {...named('Séance non faite', about)}
              fullWidth
              variant="outlined"
              startIcon={<EventBusy />}
              disabled={busy}
              onClick={() => onNotHeld(session)}
              data-testid={`vac-notdone-${ds(id)}`}
              sx={{ minHeight: 48, borderRadius: '12px' }}
            />
          </Item>
        );
      })}
    </Card2>
  );
}

const Count = styled('b')({ color: inkc(PRIMARY), fontSize: 16 });

/**
 * `& + &` draws the line between two items and so never above the first.
 */
const Item = styled('div')({
  display: 'grid',
  gap: 8,
  padding: '4px 0 14px',
  '& + &': { borderTop: `1px solid ${PK.lineSoft}` },
  '&:last-child': { paddingBottom: 0 },
});
