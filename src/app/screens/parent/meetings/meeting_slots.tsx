/*
 * Shows the free hours as rows to press and hands the pressed one to the caller, which holds the
 * choice. It keeps no state: mark, pressed attribute and colours follow from comparing ids with
 * `chosen`. An empty list draws nothing, so the caller has to say that there are no hours.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import PersonPinCircle from '@mui/icons-material/PersonPinCircleOutlined';
import Phone from '@mui/icons-material/PhoneOutlined';
import RadioButtonUnchecked from '@mui/icons-material/RadioButtonUnchecked';
import Videocam from '@mui/icons-material/VideocamOutlined';
import { styled } from '@mui/material/styles';
import type { MeetingSlot } from '../../../../core/server/endpoints/meetings';
import { text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import { IconTile } from '../../../kit/icon_tile';
import { ListRow } from '../../../kit/list_row';
import { alpha, inkc, PK, PRIMARY } from '../../../theme/palette';
import { slotLine } from './meetings';

interface MeetingSlotsProps {
  slots: readonly MeetingSlot[];
  chosen: MeetingSlot | null;
  onChoose: (slot: MeetingSlot) => void;
}

/**
 * Other modes, "PRESENTIEL" among them, get the `PersonPinCircle` icon where the row is drawn.
 */
const icons = new Map<string, Icon>([
  ['TELEPHONE', Phone],
  ['VISIO', Videocam],
]);

/** The hours at which teachers receive families. */
export function MeetingSlots({ slots, chosen, onChoose }: MeetingSlotsProps) {
  return slots.map((slot) => {
    // Each read brings new records.
    const isChosen = slot.id === chosen?.id;
    const Mark = isChosen ? CheckCircle : RadioButtonUnchecked;
    return (
      <Slot
        key={ds(slot.id)}
        data-testid={`slot-${ds(slot.id)}`}
        aria-pressed={isChosen}
        start={<IconTile icon={icons.get(text(slot.mode)) ?? PersonPinCircle} color={PRIMARY} size={40} />}
        title={text(slot.host)}
        text={slotLine(slot)}
        end={<Mark />}
        onClick={() => onChoose(slot)}
      />
    );
  });
}

/**
 * When pressed, the border grows from 1 to 2 pixels and the padding shrinks from 11 to 10. Both
 * add up to 12, so the row's content doesn't shift.
 */
const Slot = styled(ListRow)({
  // The mark is no arrow: it stays in sight, and the longest word whole.
  flexWrap: 'wrap',
  justifyContent: 'start',
  marginBottom: 8,
  padding: 11,
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  '&[aria-pressed=true]': {
    padding: 10,
    border: `2px solid ${PRIMARY}`,
    backgroundColor: alpha(PRIMARY, 0.08),
    color: inkc(PRIMARY),
  },
});
