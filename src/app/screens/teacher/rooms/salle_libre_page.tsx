/*
 * Keeps two things apart: the form as it stands, and the query last asked. Typing changes only the
 * first; a valid search copies it into the second, which makes Online load again, and the answer
 * goes to FoundRooms. Since the form's state lives here, above Online, what was typed is still
 * there after a search.
 */
import { useState } from 'react';
import { isoDay } from '../../../../core/rules/days';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { freeRoomsQuery, slotValid } from '../../../../core/rules/salles_libres';
import { freeRooms } from '../../../../core/server/endpoints/teacher';
import { schoolClock } from '../../../../core/server/school_clock';
import { Online } from '../../../exchange/load_frame';
import { useSnack } from '../../../navigation/messenger_host';
import { DPage, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { FoundRooms } from './found_rooms';
import { RoomForm, type RoomSearch } from './room_form';

/** Finds a room that is free now, or at a time to come, and books it. */
export function SalleLibrePage({ app, direction }: { app: AppState; direction: DirectionSpace }) {
  const { schoolId, edition } = direction;
  const snack = useSnack();
  const [search, setSearch] = useState<RoomSearch>(() => ({
    now: true,
    minutes: 60,
    date: isoDay(schoolClock.now()),
    start: '08:00',
    end: '10:00',
    places: '',
  }));
  // The first query is made from the initial form, so the page opens with the rooms free now for
  // 60 minutes. The rank numbers the searches: asking the same thing twice still gives Online a
  // new choice.
  const [asked, setAsked] = useState(() => ({ rank: 0, query: freeRoomsQuery(schoolId, search) }));

  const ask = () => {
    // The times matter only for a chosen date. A refused search returns before setAsked, so the
    // previous answer stays on the screen.
    if (!search.now && !slotValid(search.start, search.end)) {
      snack.show('L’heure de fin doit suivre l’heure de début.', { seconds: 4 });
      return;
    }
    const places = search.places.trim();
    // Only digits count: « 30 » with spaces around it gives 30, while an empty field or « 30 p »
    // gives null and the search runs without a minimum.
    const minCapacity = /^\d+$/.test(places) ? Number(places) : null;
    setAsked({ rank: asked.rank + 1, query: freeRoomsQuery(schoolId, { ...search, minCapacity }) });
  };
  return (
    <DPage title="Trouver une salle libre" subtitle="Emplois du temps">
      <Online
        app={app}
        title="Salles libres"
        choice={String(asked.rank)}
        load={(api) => freeRooms(api, asked.query)}
      >
        {(answer, reload) => (
          <DScroll>
            <RoomForm search={search} onChange={setSearch} onSearch={ask} />
            <FoundRooms
              app={app}
              schoolId={schoolId}
              academy={edition === 'ACADEMY'}
              answer={answer}
              reload={reload}
            />
          </DScroll>
        )}
      </Online>
    </DPage>
  );
}
