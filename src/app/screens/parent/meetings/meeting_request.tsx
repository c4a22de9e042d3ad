import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import { type MeetingSlot, requestMeeting } from '../../../../core/server/endpoints/meetings';
import { text } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import { Section } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { KidPicker } from '../../../shared/children/kid_picker';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { MeetingSlots } from './meeting_slots';
import { type MeetingAnswers, requestLine, withRequest } from './meetings';

interface MeetingRequestProps {
  app: AppState;
  answers: MeetingAnswers;
  onChild: (studentId: string) => void;
  /** What the family has chosen and typed is kept by the page. */
  slot: MeetingSlot | null;
  onSlot: (slot: MeetingSlot | null) => void;
  subject: string;
  onSubject: (subject: string) => void;
  reload: Reload<MeetingAnswers>;
}

const SHORTEST_SUBJECT = 3;

/** Asks a teacher for a meeting at one of the hours that are free. */
export function MeetingRequest({ app, answers, onChild, reload, ...wish }: MeetingRequestProps) {
  const { kids, studentId, slots } = answers;
  // The chosen slot stays when it is no longer offered: it may be this family's, asked for in vain but for the answer.
  const { slot, onSlot, subject, onSubject } = wish;
  const snack = useSnack();
  const sendOnce = useSendOnce();
  const sending = useAction((failure) => {
    const taken = failure instanceof ApiException && failure.code === 'SLOT_TAKEN';
    if (taken) onSlot(null);
    snack.show(
      taken
        ? 'Ce créneau vient d’être pris : choisissez-en un autre.'
        : `Demande refusée : ${errorMessage(failure)}`,
    );
    void reload();
  });

  const wanted = subject.trim();
  const send = (chosen: MeetingSlot) =>
    sending.run(
      () =>
        sendOnce({ slotId: chosen.id, studentId, subject: wanted }, (request) =>
          requestMeeting(app.api!, request),
        ),
      ({ id, ref }) => {
        snack.show(`Demande ${text(ref)} envoyée : vous serez prévenu(e) de la confirmation.`);
        onSlot(null);
        onSubject('');
        void reload((known) => withRequest(known, chosen, { id, subject: wanted }));
      },
    );
  return (
    <Panel>
      <Section icon={EventAvailable} title="Demander un rendez-vous" />
      <Fields sending={sending.busy} gap={0}>
        {!studentId && <None>Aucun enfant pour lequel vous pouvez demander un rendez-vous.</None>}
        <KidPicker kids={kids} selected={studentId} onChanged={onChild} />
        {studentId && slots.length === 0 && (
          <None>Aucun créneau ouvert : les enseignants de la classe n’en ont pas encore proposé.</None>
        )}
        <MeetingSlots slots={slots} chosen={slot} onChoose={onSlot} />
        {slot && (
          <Wish>
            <b>{requestLine(slot)}</b>
            <TextField
              label="Objet du rendez-vous"
              value={subject}
              onChange={({ target }) => onSubject(target.value)}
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
