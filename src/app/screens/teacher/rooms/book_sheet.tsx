import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { freeRoomsQuery, isBooked } from '../../../../core/rules/salles_libres';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import { bookRoom, type FreeRooms, freeRooms, type Room } from '../../../../core/server/endpoints/teacher';
import { text } from '../../../../core/server/readers';
import { useMakeOne } from '../../../exchange/use_make_one';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { Fields } from '../../../kit/fields/fields';
import { submits } from '../../../kit/fields/submits';
import { MInfo, Nothing } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { slotText } from './slot_text';

interface BookSheetProps {
  app: AppState;
  schoolId: string;
  room: Room;
  /** The search that found it: its slot is the one that is booked, whatever the form holds by now. */
  answer: FreeRooms;
}

export function BookSheet({ app, schoolId, room, answer }: BookSheetProps) {
  const page = usePage();
  const [typed, setTyped] = useState('');
  const [tooShort, setTooShort] = useState(false);
  const { busy, error, run } = useAction();
  /** Gives what the room is booked for. */
  const bookOne = useMakeOne<string>();

  const send = () => {
    const purpose = typed.trim();
    setTooShort(purpose.length < 3);
    if (purpose.length < 3) return;
    const [date, start, end] = [text(answer.date), text(answer.start), text(answer.end)];
    const book = async () => {
      await bookRoom(app.api!, schoolId, text(room.id), date, start, end, purpose);
      return purpose;
    };
    const look = async () => {
      const now = await freeRooms(app.api!, freeRoomsQuery(schoolId, { now: false, date, start, end }));
      return isBooked(now, room, purpose) ? purpose : null;
    };
    void run(
      () => page.tries(bookOne({ purpose }, book, look), ({ made }) => made),
      () => page.close(),
    );
  };
  const refused = error === null ? null : refusal(error);
  const problem = tooShort ? 'Indiquez l’objet (3 caractères au moins).' : refused;
  return (
    <SheetFrame title={`Réserver ${text(room.code)}`}>
      <Form onSubmit={submits(send)}>
        <Nothing data-testid="sl-book-slot">{slotText(answer)}</Nothing>
        <Fields sending={busy}>
          <TextField
            autoFocus
            label="Objet"
            placeholder="ex. Réunion pédagogique, rattrapage"
            value={typed}
            onChange={({ target }) => setTyped(target.value)}
            slotProps={{ htmlInput: { maxLength: 160, 'data-testid': 'sl-purpose' } }}
          />
        </Fields>
        {problem && (
          <MInfo kind="bad" data-testid="sl-book-error">
            {problem}
          </MInfo>
        )}
        <Button type="submit" variant="contained" disabled={busy} data-testid="sl-book-submit">
          {busy ? 'Réservation…' : 'Réserver'}
        </Button>
        <Nothing sx={{ fontSize: 12.5 }}>Elle s’annule avec un motif dans « Matériel et salles ».</Nothing>
      </Form>
    </SheetFrame>
  );
}

/** Somebody may have taken the room since the search. */
function refusal(failure: unknown): string {
  const taken = failure instanceof ApiException && failure.code === 'ROOM_CONFLICT';
  return `${errorMessage(failure)}${taken ? ' Relancez la recherche.' : ''}`;
}

const Form = styled('form')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 12,
  marginTop: 4,
});
