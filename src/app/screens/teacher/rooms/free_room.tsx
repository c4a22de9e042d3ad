/*
 * Draws one free room as a card: its code and name, its facts, how long it stays free and, for who
 * may book, a button. It holds no state; a press only calls back to the list, which knows the
 * room.
 */
import MeetingRoom from '@mui/icons-material/MeetingRoom';
import Button from '@mui/material/Button';
import { freeRoomFacts, slH } from '../../../../core/rules/salles_libres';
import type { Room } from '../../../../core/server/endpoints/teacher';
import { text } from '../../../../core/server/readers';
import { joined } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { DCard } from '../../../shared/direction_page';
import { PRIMARY } from '../../../theme/palette';

interface FreeRoomProps {
  room: Room;
  academy: boolean;
  /** False for who may not book. */
  onBook: (() => void) | false;
}

export function FreeRoom({ room, academy, onBook }: FreeRoomProps) {
  // Serves both the title and the test identifiers of the card and its button, so room 3 is found
  // as sl-free-3 and sl-book-3.
  const code = text(room.code);
  // A room without a freeUntil has nothing after the slot to name, so the text says it is free
  // until the end of the day.
  const until = room.freeUntil ? slH(room.freeUntil) : 'la fin de la journée';
  return (
    <DCard data-testid={`sl-free-${code}`} sx={{ paddingBlock: '4px' }}>
      <FactRow
        start={<IconTile icon={MeetingRoom} color={PRIMARY} size={42} />}
        title={joined(code, text(room.name))}
        text={`${freeRoomFacts(room, academy)}\nLibre jusqu’à ${until}`}
        end={
          onBook && (
            <Button variant="outlined" onClick={onBook} data-testid={`sl-book-${code}`}>
              Réserver
            </Button>
          )
        }
      />
    </DCard>
  );
}
