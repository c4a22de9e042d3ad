/*
 * Lists the rooms that are taken during the slot, folded into a details element under a line with
 * their number. Each row joins all occupations of its room into one text. The component holds no
 * state of its own; the browser handles opening and closing.
 */
import { styled } from '@mui/material/styles';
import { occupationsText, slPlural } from '../../../../core/rules/salles_libres';
import type { Occupation, Room } from '../../../../core/server/endpoints/teacher';
import { numberOrNull, objects, text } from '../../../../core/server/readers';
import { FactRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';
import { DCard } from '../../../shared/direction_page';
import { PK } from '../../../theme/palette';

/** What the other rooms are taken by, for who wants to know. */
export function TakenRooms({ rooms, limited }: { rooms: Room[]; limited: boolean }) {
  // Without a taken room the whole card is left out, rather than a heading that counts zero.
  if (rooms.length === 0) return null;
  return (
    <DCard data-testid="sl-busy" sx={{ paddingBlock: 0 }}>
      <details>
        <Summary>{`${slPlural(rooms.length, 'salle occupée', 'salles occupées')} sur ce créneau`}</Summary>
        {rooms.map(({ id, code, capacity, occupations }) => {
          // Null leaves the places out of the title: code 12 with 30 places reads « 12 · 30 places
          // », without a known capacity just « 12 ».
          const places = numberOrNull(capacity);
          return (
            <FactRow
              key={text(id)}
              title={places === null ? text(code) : `${text(code)} · ${places} places`}
              text={objects<Occupation>(occupations).map(occupationsText).join(' ; ')}
            />
          );
        })}
        {limited && (
          <Nothing sx={{ padding: '8px 0 14px', fontSize: 12.5 }}>
            L’objet d’une occupation hors de vos mentions n’est pas affiché.
          </Nothing>
        )}
      </details>
    </DCard>
  );
}

const Summary = styled('summary')({
  padding: '14px 0',
  color: PK.ink,
  fontWeight: 700,
  cursor: 'pointer',
});
