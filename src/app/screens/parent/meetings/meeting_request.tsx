import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { ApiException, errorMessage, isOffline } from '../../../../core/server/api_exception';
import { type MeetingSlot, requestMeeting } from '../../../../core/server/endpoints/meetings';
import { text } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import { Section } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { useSnack } from '../../../navigation/messenger_host';
import { KidPicker } from '../../../shared/children/kid_picker';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { MeetingSlots } from './meeting_slots';
import { childOf, isAsked, type MeetingAnswers, requestLine, withRequest } from './meetings';

/** What the family has chosen and typed. */
export interface MeetingWish {
  /** For whom. */
  studentId: string | null;
  slot: MeetingSlot | null;
  subject: string;
}

interface MeetingRequestProps {
  app: AppState;
  answers: MeetingAnswers;
  onChild: (studentId: string) => void;
  /** Kept by the page. */
  wish: MeetingWish;
  onWish: (wish: MeetingWish) => void;
  reload: Reload<MeetingAnswers>;
}

export const NO_WISH: MeetingWish = { studentId: null, slot: null, subject: '' };
const SHORTEST_SUBJECT = 3;

/** Asks a teacher for a meeting at one of the hours that are free. */
export function MeetingRequest({ app, answers, onChild, wish, onWish, reload }: MeetingRequestProps) {
  const { kids, studentId, slots } = answers;
  const child = childOf(answers);
  // The page may have turned to another child by itself.
  const own = wish.studentId === studentId ? wish : NO_WISH;
  // Asked for in vain, but for the answer.
  const arrived =
    own.slot !== null && isAsked(answers, { child, slot: own.slot, subject: own.subject.trim() });
  const { slot, subject } = arrived ? NO_WISH : own;
  const change = (changed: Partial<MeetingWish>) => onWish({ studentId, slot, subject, ...changed });
  const snack = useSnack();
  const sending = useChange(answers, reload, (failure) => {
    const taken = failure instanceof ApiException && failure.code === 'SLOT_TAKEN';
    if (taken) change({ slot: null });
    if (isOffline(failure)) return snack.error(failure);
    return snack.show(
      taken
        ? 'Ce créneau vient d’être pris : choisissez-en un autre.'
        : `Demande refusée : ${errorMessage(failure)}`,
    );
  });

  const chooseChild = (other: string) => {
    onChild(other);
    change({ studentId: other, slot: null });
  };
  const wanted = subject.trim();
  const send = (chosen: MeetingSlot) =>
    sending.make({
      content: { slotId: chosen.id, studentId, subject: wanted },
      send: (request) => requestMeeting(app.api!, request),
      done: (known, { id }) => withRequest(known, chosen, { id, subject: wanted }),
      isDone: (known) => isAsked(known, { child, slot: chosen, subject: wanted }),
      after: ({ ref }) => {
        snack.show(`Demande ${text(ref)} envoyée : vous serez prévenu(e) de la confirmation.`);
        onWish(NO_WISH);
      },
    });
  return (
    <Panel>
      <Section icon={EventAvailable} title="Demander un rendez-vous" />
      <Fields sending={sending.busy} gap={0}>
        {!studentId && <None>Aucun enfant pour lequel vous pouvez demander un rendez-vous.</None>}
        <KidPicker kids={kids} selected={studentId} onChanged={chooseChild} />
        {studentId && slots.length === 0 && (
          <None>Aucun créneau ouvert : les enseignants de la classe n’en ont pas encore proposé.</None>
        )}
        <MeetingSlots slots={slots} chosen={slot} onChoose={(chosen) => change({ slot: chosen })} />
        {slot && (
          <Wish>
            <b>{requestLine(slot)}</b>
            <TextField
              label="Objet du rendez-vous"
              value={subject}
              onChange={({ target }) => change({ subject: target.value })}
              slotProps={{ htmlInput: { 'data-testid': 'meeting-subject' } }}
            />
          </Wish>
        )}
      </Fields>
      {slot && (
        <InView key={ds(slot.id)}>
          <Button
            fullWidth
            variant="contained"
            startIcon={<Send />}
            data-testid="meeting-send"
            disabled={wanted.length < SHORTEST_SUBJECT}
            loading={sending.busy}
            onClick={() => void send(slot)}
          >
            Envoyer la demande
          </Button>
        </InView>
      )}
    </Panel>
  );
}

const None = styled('p')({ margin: '0 0 8px', color: PK.muted });

const Wish = styled('div')({
  display: 'grid',
  gap: 12,
  margin: '8px 0 12px',
  '& > b': { color: PK.ink, fontWeight: 600 },
});
