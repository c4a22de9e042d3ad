/*
 * Lists the family's meetings and lets it cancel one or answer a move that was proposed. An entry,
 * or the move inside it, describes a change as a request together with the members that it leaves
 * different, and the list runs it through one shared `useChange`. The same members serve to show
 * the result early and to recognise it in what the school tells. Where a reason is needed it is
 * asked for first, and the written words are let go only when the change has arrived. While one
 * change is under way, the buttons of the other entries are off too.
 */
import ListAlt from '@mui/icons-material/ListAlt';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import {
  cancelMeeting,
  decideMeetingMove,
  type Meeting,
  type MeetingMove,
} from '../../../../core/server/endpoints/meetings';
import { isObject, text, textOrNull } from '../../../../core/server/readers';
import { settleForm } from '../../../exchange/drafts';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { useWords } from '../../../exchange/use_words';
import { whenFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { wholeWords } from '../../../kit/cut_text';
import { ReasonDialog } from '../../../kit/dialogs/reason_dialog';
import { Section } from '../../../kit/headings';
import { Tag } from '../../../kit/marks';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import {
  isDecided,
  type MeetingAnswers,
  mayCancel,
  mayDecide,
  moveLine,
  statusOf,
  withChange,
} from './meetings';
import { type AskedMeeting, isOf, WISH, WISH_MEMBERS } from './wish';

interface MeetingListProps {
  app: AppState;
  answers: MeetingAnswers;
  reload: Reload<MeetingAnswers>;
}

/** The family's meetings, with what it may still change in them. */
export function MeetingList({ app, answers, reload }: MeetingListProps) {
  const { meetings } = answers;
  const snack = useSnack();
  const changing = useChange(answers, reload, snack.error);
  return (
    <Panel>
      <Section icon={ListAlt} title="Mes rendez-vous" />
      {meetings.length === 0 && <Quiet>Aucun rendez-vous pour le moment.</Quiet>}
      {meetings.map((meeting) => (
        <MeetingEntry
          key={ds(meeting.id)}
          app={app}
          meeting={meeting}
          busy={changing.busy}
          change={({ send, success, changed, arrived }) =>
            void changing.make({
              content: { meeting: meeting.id, changed },
              send,
              // Puts the changed members on the entry with this id and leaves the other meetings
              // as they are.
              done: (now) => withChange(now, meeting, changed),
              // Compares with `meeting` as it was at the press. A refused move of a meeting at
              // 16:00 counts as done when that move is gone and the hour is still 16:00; had the
              // other parent accepted it, the hour would differ and the answer be no.
              isDone: (now) => isDecided(now, meeting, changed),
              arrived,
              after: () => snack.show(success),
            })
          }
          // It may be what had no answer: the same again is then another request.
          cancelled={() => settleForm(app, WISH, WISH_MEMBERS, (asked: AskedMeeting) => isOf(asked, meeting))}
        />
      ))}
    </Panel>
  );
}

/**
 * One change as an entry hands it over; the list adds which meeting it is about.
 */
interface MeetingChange {
  send: () => Promise<unknown>;
  /** What is said once it is done. */
  success: string;
  /** What it makes of the meeting. */
  changed: Meeting;
  /** As `useChange` takes it. */
  arrived?: () => void;
}

interface MeetingProps {
  app: AppState;
  meeting: Meeting;
  busy: boolean;
  change: (change: MeetingChange) => void;
  /**
   * Called when the cancellation has arrived, not when the button is pressed.
   */
  cancelled: () => void;
}

function MeetingEntry({ app, meeting, busy, change, cancelled }: MeetingProps) {
  const words = useWords(app);
  const { pendingMove } = meeting;
  const id = ds(meeting.id);
  const cancel = async () => {
    const question = 'Annuler le rendez-vous';
    // Names the words by action and meeting, so that a reason begun here stays apart from another
    // meeting's and from the one for refusing a move.
    const about = `annuler ${id}`;
    const reason = await words.ask(about, (asked) => (
      <ReasonDialog title={question} confirm={question} {...asked} />
    ));
    // Without a reason nothing is sent and the meeting stands.
    if (!reason) return;
    // Prepared here but run only in `arrived`: a cancellation that fails must not cost the parent
    // the reason already written.
    const wordsGo = words.leave(about);
    // As `changed` has a status here, `isDecided` compares the status alone; an hour that was
    // moved in the meantime makes no difference.
    change({
      send: () => cancelMeeting(app.api!, id, reason),
      success: 'Rendez-vous annulé',
      changed: { status: 'ANNULE', cancelReason: reason },
      arrived: () => {
        wordsGo();
        cancelled();
      },
    });
  };
  return (
    <Entry>
      <Head>
        <b>{`${text(meeting.host)} · ${whenFr(textOrNull(meeting.startsAt))}`}</b>
        <Tag {...statusOf(meeting)} />
      </Head>
      <span>{`${text(meeting.student)} · ${text(meeting.subject)}`}</span>
      {text(meeting.cancelReason) && <Quiet>{`Motif : ${text(meeting.cancelReason)}`}</Quiet>}
      {isObject<MeetingMove>(pendingMove) && (
        <Move app={app} move={pendingMove} busy={busy} change={change} />
      )}
      {mayCancel(meeting) && (
        <Button
          data-testid={`cancel-${id}`}
          disabled={busy}
          onClick={() => void cancel()}
          sx={{ alignSelf: 'flex-end', color: StatusColors.alerteFg }}
        >
          Annuler
        </Button>
      )}
    </Entry>
  );
}

/** Another time for a meeting. */
function Move({
  app,
  move,
  busy,
  change,
}: Omit<MeetingProps, 'meeting' | 'cancelled'> & { move: MeetingMove }) {
  const words = useWords(app);
  const id = ds(move.id);
  // Accepting needs no reason and is sent at once. For a meeting moved from 16:00 to 12:00 the
  // next day, it counts as done only when the school shows the new hour and no longer this move.
  const accept = () =>
    change({
      send: () => decideMeetingMove(app.api!, id, 'ACCEPTER'),
      success: 'Déplacement accepté',
      changed: { startsAt: move.startsAt, pendingMove: null },
    });
  // Asks for the reason first, as cancelling does. `changed` names no hour, so the meeting is
  // expected to keep its own; a further move with another id doesn't make the refusal count as
  // undone.
  const refuse = async () => {
    const about = `déplacer ${id}`;
    const reason = await words.ask(about, (asked) => (
      <ReasonDialog title="Refuser le déplacement" confirm="Refuser" {...asked} />
    ));
    if (!reason) return;
    change({
      send: () => decideMeetingMove(app.api!, id, 'REFUSER', reason),
      success: 'Déplacement refusé',
      changed: { pendingMove: null },
      arrived: words.leave(about),
    });
  };
  return (
    <MoveBox>
      <span>{moveLine(move)}</span>
      {text(move.reason) && <span>{text(move.reason)}</span>}
      {mayDecide(move) && (
        <div>
          <Button disabled={busy} onClick={() => void refuse()}>
            Refuser
          </Button>
          <Button variant="contained" disabled={busy} onClick={accept}>
            Accepter
          </Button>
        </div>
      )}
    </MoveBox>
  );
}

const Quiet = styled('span')({ color: PK.muted });

/**
 * The line is drawn between two neighbours only, so the first entry has none above it.
 */
const Entry = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 2,
  padding: '10px 0',
  color: PK.body,
  fontSize: 14,
  '& + &': { borderTop: `1px solid ${PK.lineSoft}` },
});

/**
 * A long host and date push the tag to the next row instead of squeezing it.
 */
const Head = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'flex-start',
  gap: '2px 8px',
  '& > b': { ...wholeWords, color: PK.ink, fontWeight: 700 },
});

/**
 * The nested rule reaches the row of buttons only, as the lines of text are spans.
 */
const MoveBox = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  marginTop: 6,
  padding: 10,
  borderRadius: 10,
  backgroundColor: StatusColors.surveillerBg,
  color: PK.ink,
  '& > div': { display: 'flex', justifyContent: 'flex-end', gap: 8, marginTop: 6 },
});
