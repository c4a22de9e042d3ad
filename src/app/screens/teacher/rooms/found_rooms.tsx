/*
 * Shows the answer to a room search: a heading with the count and the slot, the free rooms with
 * their booking button, then the taken ones and the school's notice. Booking opens a sheet whose
 * result decides what follows, a message and a reload of the answer. Everything is read from the
 * answer rather than from the search form, so a booking concerns the slot that was really
 * searched.
 */
import { slPlural, withBooking } from '../../../../core/rules/salles_libres';
import type { FreeRooms, Room } from '../../../../core/server/endpoints/teacher';
import { count, object, objects, text } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { Kick } from '../../../kit/headings';
import { MInfo, Nothing } from '../../../kit/notices';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { BookSheet } from './book_sheet';
import { FreeRoom } from './free_room';
import { slotText } from './slot_text';
import { TakenRooms } from './taken_rooms';

interface FoundRoomsProps {
  app: AppState;
  schoolId: string;
  academy: boolean;
  answer: FreeRooms;
  reload: Reload<FreeRooms>;
}

/** What a search has found, with the way to book. */
export function FoundRooms({ app, schoolId, academy, answer, reload }: FoundRoomsProps) {
  const navigator = useNavigator();
  const snack = useSnack();
  const free = objects<Room>(answer.free);
  const past = answer.past === true;
  // The right must be exactly true, so a missing or odd value counts as no right. A slot in the
  // past overrides it. When this is false, FreeRoom gets false for onBook and draws no button.
  const mayBook = object<{ book?: unknown }>(answer.rights).book === true && !past;

  const book = async (room: Room) => {
    const purposes = await navigator.sheet<string[]>(
      <BookSheet app={app} schoolId={schoolId} room={room} answer={answer} />,
    );
    if (purposes?.length) snack.show(`Salle ${text(room.code)} réservée.`);
    // An undefined result changes nothing. An empty list shows no message but still reloads. With
    // purposes A and B, the reduce applies withBooking for A to the shown answer, then for B to
    // that result.
    if (purposes) {
      void reload((shown) => purposes.reduce((now, purpose) => withBooking(now, room, purpose), shown));
    }
  };
  return (
    <>
      <Kick>
        {`${slPlural(free.length, 'salle libre', 'salles libres')} · ${answer.now === true ? 'maintenant, ' : ''}${slotText(answer)}`}
      </Kick>
      {past && <MInfo kind="warn">Ce créneau est passé : aucune réservation n’est possible.</MInfo>}
      {free.length === 0 && <NoRoom answer={answer} />}
      {free.map((room) => (
        <FreeRoom
          key={text(room.id)}
          room={room}
          academy={academy}
          onBook={mayBook && (() => void book(room))}
        />
      ))}
      <TakenRooms rooms={objects<Room>(answer.busy)} limited={answer.limited === true} />
      <Nothing sx={{ fontSize: 12.5 }} data-testid="sl-notice">
        {text(answer.notice)}
      </Nothing>
    </>
  );
}

function NoRoom({ answer }: { answer: FreeRooms }) {
  // A school without a single room gets its own message, since another time would not help there.
  if (count(answer.roomCount) === 0) {
    return (
      <MInfo kind="info" data-testid="sl-no-room">
        Aucune salle enregistrée : les salles se créent sur ordinateur, dans « Créneaux et salles ».
      </MInfo>
    );
  }
  // With 3 rooms filtered out the message adds « (3 écartée(s) par le nombre de places) »; with 0
  // it adds nothing.
  const tooSmall = count(answer.filteredOut);
  return (
    <MInfo kind="info" data-testid="sl-none">
      {`Aucune salle libre sur ce créneau${tooSmall >= 1 ? ` (${tooSmall} écartée(s) par le nombre de places)` : ''} : essayez un autre horaire.`}
    </MInfo>
  );
}
