/*
 * Books a room that a search found free, for the slot of that search and a purpose typed here.
 * Sending trims and checks the purpose, then hands the whole booking to the form, which has one
 * function to post it and one to look it up at the school. When it is done, the sheet closes with
 * the purpose; a refusal is shown above the button.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { freeRoomsQuery, isBooked } from '../../../../core/rules/salles_libres';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import { bookRoom, type FreeRooms, freeRooms, type Room } from '../../../../core/server/endpoints/teacher';
import { text } from '../../../../core/server/readers';
import { useForm } from '../../../exchange/use_form';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { Fields } from '../../../kit/fields/fields';
import { submits } from '../../../kit/fields/submits';
import { MInfo, Nothing } from '../../../kit/notices';
import { RestoredDraft } from '../../../kit/restored_draft';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { slotText } from './slot_text';

/**
 * Everything that a request needs, put together at the moment of sending. Posting and looking up
 * thus work from the same values, even if the field is edited meanwhile.
 */
interface Booking {
  roomId: string;
  day: string;
  startsAt: string;
  endsAt: string;
  purpose: string;
}

interface BookSheetProps {
  app: AppState;
  schoolId: string;
  room: Room;
  /** The search that found it: its slot is the one that is booked, whatever the form holds by now. */
  answer: FreeRooms;
}

/** Closes with what the room was booked for. */
export function BookSheet({ app, schoolId, room, answer }: BookSheetProps) {
  const page = usePage();
  const [tooShort, setTooShort] = useState(false);
  // The room's id is part of the key, so that a purpose typed for one room doesn't turn up in
  // another.
  const form = useForm(app, `salle-${text(room.id)}`, {
    // Only the purpose is typed, so it alone is a value of the form; room and slot join it when it
    // is sent.
    blank: () => ({ purpose: '' }),
    post: (api, { roomId, day, startsAt, endsAt, purpose }: Booking) =>
      bookRoom(api, schoolId, roomId, day, startsAt, endsAt, purpose),
    // Searches the same slot again and looks for this room with this purpose. An object means that
    // the booking is there, null that it is not. `now` is false because the times are those of the
    // booking, not the present moment.
    proof: async (api, { roomId, day, startsAt, endsAt, purpose }) => {
      const slot = { now: false, date: day, start: startsAt, end: endsAt };
      const found = await freeRooms(api, freeRoomsQuery(schoolId, slot));
      return isBooked(found, { id: roomId }, purpose) ? {} : null;
    },
    // What the sheet closes with is taken from the booking that was sent, not from the answer.
    told: (_, { purpose }) => purpose,
    after: () => page.close(),
  });
  const { busy, error } = form;

  const send = () => {
    // Trimmed before it is measured: " ab " has 2 characters and is refused, " TP1 " has 3 and
    // goes out as "TP1".
    const purpose = form.values.purpose.trim();
    setTooShort(purpose.length < 3);
    // Measured again and not read from `tooShort`, which still holds its old value until the next
    // draw.
    if (purpose.length < 3) return;
    const [day, startsAt, endsAt] = [text(answer.date), text(answer.start), text(answer.end)];
    form.send({ roomId: text(room.id), day, startsAt, endsAt, purpose });
  };
  const refused = error === null ? null : refusal(error);
  // A purpose that is too short comes before an earlier refusal, as it is about the latest
  // attempt. Editing the field takes it away.
  const problem = tooShort ? 'Indiquez l’objet (3 caractères au moins).' : refused;
  return (
    <SheetFrame title={`Réserver ${text(room.code)}`}>
      <Form onSubmit={submits(send)}>
        <Nothing data-testid="sl-book-slot">{slotText(answer)}</Nothing>
        <Fields sending={busy} onEdit={() => setTooShort(false)}>
          <RestoredDraft data-testid="sl-book-draft" draft={form} />
          <TextField
            autoFocus
            label="Objet"
            placeholder="ex. Réunion pédagogique, rattrapage"
            value={form.values.purpose}
            onChange={({ target }) => form.change({ purpose: target.value })}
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
  // Only this code calls for a new search, since the slot on screen is no longer free. Other
  // failures read as their message alone.
  const taken = failure instanceof ApiException && failure.code === 'ROOM_CONFLICT';
  return `${errorMessage(failure)}${taken ? ' Relancez la recherche.' : ''}`;
}

/**
 * The zero minimum lets the column shrink with the sheet instead of being held open by its widest
 * content.
 */
const Form = styled('form')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 12,
  marginTop: 4,
});
