import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { uuid } from '../../../../core/rules/uuid';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import { requestMeeting } from '../../../../core/server/endpoints/family';
import { type JsonObject, text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { KidPicker } from '../../../kit/children/kid_picker';
import { Section } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { MeetingSlots } from './meeting_slots';
import { type MeetingAnswers, requestLine } from './meetings';

interface MeetingRequestProps {
  app: AppState;
  answers: MeetingAnswers;
  onChild: (studentId: string) => void;
  /** Kept by the page, because the slots are read again more often than the family changes its mind. */
  subject: string;
  onSubject: (subject: string) => void;
  onReload: () => void;
}

const SHORTEST_SUBJECT = 3;

/** Asks a teacher for a meeting at one of the hours that are free. */
export function MeetingRequest({ app, answers, onChild, subject, ...page }: MeetingRequestProps) {
  const { kids, studentId, slots } = answers;
  const { onSubject, onReload } = page;
  const [slot, setSlot] = useState<JsonObject | null>(null);
  const snack = useSnack();
  const sending = useAction((failure) => {
    if (failure instanceof ApiException && failure.code === 'SLOT_TAKEN') {
      snack.show('Ce créneau vient d’être pris : choisissez-en un autre.');
      onReload();
    } else {
      snack.show(`Demande refusée : ${errorMessage(failure)}`);
    }
  });

  const wanted = subject.trim();
  const send = (chosen: JsonObject) =>
    sending.run(
      () => requestMeeting(app.api!, { slotId: chosen.id, studentId, subject: wanted, operationId: uuid() }),
      ({ ref }) => {
        snack.show(`Demande ${text(ref)} envoyée : vous serez prévenu(e) de la confirmation.`);
        onSubject('');
        onReload();
      },
    );
  return (
    <Panel>
      <Section icon={EventAvailable} title="Demander un rendez-vous" />
      {!studentId && <None>Aucun enfant pour lequel vous pouvez demander un rendez-vous.</None>}
      <KidPicker kids={kids} selected={studentId} onChanged={onChild} />
      {studentId && slots.length === 0 && (
        <None>Aucun créneau ouvert : les enseignants de la classe n’en ont pas encore proposé.</None>
      )}
      <MeetingSlots slots={slots} chosen={slot} onChoose={setSlot} />
      {slot && (
        <InView key={ds(slot.id)}>
          <Fields>
            <b>{requestLine(slot)}</b>
            <TextField
              label="Objet du rendez-vous"
              value={subject}
              onChange={({ target }) => onSubject(target.value)}
              slotProps={{ htmlInput: { 'data-testid': 'meeting-subject' } }}
            />
            <Button
              variant="contained"
              startIcon={<Send />}
              data-testid="meeting-send"
              disabled={wanted.length < SHORTEST_SUBJECT}
              loading={sending.busy}
              onClick={() => void send(slot)}
            >
              Envoyer la demande
            </Button>
          </Fields>
        </InView>
      )}
    </Panel>
  );
}

const None = styled('p')({ margin: '0 0 8px', color: PK.muted });

const Fields = styled('div')({
  display: 'grid',
  gap: 12,
  marginTop: 8,
  '& > b': { color: PK.ink, fontWeight: 600 },
});
