/*
 * Lets a parent pick a child, a free hour and a subject, and sends them as a request for a
 * meeting. What is written lives in the draft that `useForm` holds, while the child and the hours
 * come from the page's answers; each render brings the two together in `own` and `slot`, and what
 * is shown and sent follows from these. After a success the hour moves from the free ones to the
 * meetings. After a failure the answers are read again, since the hour may be gone.
 */
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import {
  AlreadyReceived,
  ApiException,
  errorMessage,
  isOffline,
} from '../../../../core/server/api_exception';
import { type MeetingSlot, meetings, requestMeeting } from '../../../../core/server/endpoints/meetings';
import { text } from '../../../../core/server/readers';
import { useForm } from '../../../exchange/use_form';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import { Section } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { RestoredDraft } from '../../../kit/restored_draft';
import { useSnack } from '../../../navigation/messenger_host';
import { KidPicker } from '../../../shared/children/kid_picker';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { MeetingSlots } from './meeting_slots';
import { type MeetingAnswers, requestLine, withRequest } from './meetings';
import { type AskedMeeting, isOf, type MeetingWish, NO_WISH, WISH, WISH_MEMBERS } from './wish';

interface MeetingRequestProps {
  app: AppState;
  answers: MeetingAnswers;
  onChild: (studentId: string) => void;
  reload: Reload<MeetingAnswers>;
}

/**
 * Counted without the blanks around it: " ab " has two characters and leaves the button off.
 */
const SHORTEST_SUBJECT = 3;

/** Asks a teacher for a meeting at one of the hours that are free. */
export function MeetingRequest({ app, answers, onChild, reload }: MeetingRequestProps) {
  const { kids, studentId, slots } = answers;
  const snack = useSnack();
  const form = useForm(app, WISH, {
    ...WISH_MEMBERS,
    blank: () => NO_WISH,
    // The press also hands over `host` and `startsAt`; they stay out of the post. The operation id
    // is added by the form.
    post: (api, { slotId, studentId, subject, operationId }: AskedMeeting & { operationId: string }) =>
      requestMeeting(api, { slotId, studentId, subject, operationId }),
    // Tells whether an earlier send arrived after all. A cancelled meeting doesn't count, so the
    // same hour can be asked for again.
    look: async (api, asked) =>
      (await meetings(api)).some((one) => isOf(asked, one) && one.status !== 'ANNULE'),
    after: ({ id, ref }, { subject }) => {
      // Taken from the form because what was sent holds only parts of the hour, and `withRequest`
      // needs the whole record. Without one, the known answers stay until the new read.
      const { slot } = form.values;
      void reload((known) => (slot ? withRequest(known, slot, { id, subject }) : known));
      snack.show(`Demande ${text(ref)} envoyée : vous serez prévenu(e) de la confirmation.`);
    },
    failed: (failure) => {
      // Whatever the failure, the list may be out of date: the hour may be taken, or the request
      // may stand among the meetings.
      void reload();
      const taken = failure instanceof ApiException && failure.code === 'SLOT_TAKEN';
      // Only the hour is dropped; the subject stays for the next one chosen.
      if (taken) form.change({ slot: null });
      // Neither of these is a refusal, so they must not reach the "Demande refusée" message below.
      if (isOffline(failure) || failure instanceof AlreadyReceived) return void snack.error(failure);
      snack.show(
        taken
          ? 'Ce créneau vient d’être pris : choisissez-en un autre.'
          : `Demande refusée : ${errorMessage(failure)}`,
      );
    },
  });
  // The page may have turned to another child by itself, and an hour that was found again may be taken.
  const own = form.values.studentId === studentId ? form.values : NO_WISH;
  // Without an answer the hour may have left the list because it is theirs: the same press tells.
  const isTheirs = form.error instanceof AlreadyReceived || form.unsure?.slotId === own.slot?.id;
  // The draft keeps a copy of the hour, but the list decides. An id that is no longer listed gives
  // null, unless the family's own request may be what took it; then the copy is shown.
  const slot = slots.find(({ id }) => id === own.slot?.id) ?? (isTheirs ? own.slot : null);
  // Found again, it doesn't take the page away from what stands above.
  const [found, setFound] = useState(() => form.values.slot?.id);
  // With hour A in a restored draft, `found` is A and its button stands in a plain `div`. Any
  // press on an hour clears `found`, so the button then comes in an `InView`.
  const Place = slot?.id === found ? 'div' : InView;
  const { subject } = own;
  const wanted = subject.trim();
  // Writes child, hour and subject as they are shown, not as the draft has them. A draft of
  // another child is blank here, so none of its parts can slip into this one.
  const change = (changed: Partial<MeetingWish>) => form.change({ studentId, slot, subject, ...changed });
  const choose = (chosen: MeetingSlot) => {
    setFound(undefined);
    change({ slot: chosen });
  };
  // An hour is offered for one child, so it doesn't go along to another. A subject does: "Les
  // notes" with an hour becomes "Les notes" for the new child without one, while an hour alone
  // leaves both members null.
  const chooseChild = (other: string) => {
    onChild(other);
    // The child alone is no wish.
    if (slot || subject) change({ studentId: subject ? other : null, slot: null });
  };
  return (
    <Panel>
      <Section icon={EventAvailable} title="Demander un rendez-vous" />
      <Fields sending={form.busy} gap={0}>
        {/* The subject shows beside an hour: the one that was chosen may be taken. */}
        {slot && <RestoredDraft data-testid="meeting-draft" draft={form} />}
        {!studentId && <None>Aucun enfant pour lequel vous pouvez demander un rendez-vous.</None>}
        <KidPicker kids={kids} selected={studentId} onChanged={chooseChild} />
        {studentId && slots.length === 0 && (
          <None>Aucun créneau ouvert : les enseignants de la classe n’en ont pas encore proposé.</None>
        )}
        <MeetingSlots slots={slots} chosen={slot} onChoose={choose} />
        {/* Taken by somebody else, an hour goes: what is being written for it stays for another one. */}
        {(slot || (subject && slots.length > 0)) && (
          <Wish>
            {slot && <b>{requestLine(slot)}</b>}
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
        <Place key={ds(slot.id)}>
          <Button
            fullWidth
            variant="contained"
            startIcon={<Send />}
            data-testid="meeting-send"
            disabled={wanted.length < SHORTEST_SUBJECT}
            loading={form.busy}
            onClick={() => {
              // `host` and `startsAt` go along so that `look` has more than the slot's id to find
              // the meeting by.
              const { id: slotId, host, startsAt } = slot;
              form.send({ slotId, host, startsAt, studentId, subject: wanted });
            }}
          >
            Envoyer la demande
          </Button>
        </Place>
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
