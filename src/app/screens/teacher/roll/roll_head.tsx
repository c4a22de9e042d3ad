/*
 * Draws the top of a roll call: the days, the half-days of the chosen day, the counts, the button
 * that marks everybody present and the last recorded call. It keeps nothing itself. What it shows
 * comes from the props, and each choice goes up through a callback, after which new props bring
 * the changed sheet.
 */
import DoneAll from '@mui/icons-material/DoneAll';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { QueuedOp } from '../../../../core/sync/queued_op';
import type { LocalClass } from '../../../../core/sync/reference_items';
import type { RollEntry } from '../../../../core/sync/roll_service';
import { longDay } from '../../../format/dates';
import { Panel } from '../../../kit/cards';
import { Segments } from '../../../kit/segments';
import { MarkCounts } from '../../../shared/roll_call/mark_counts';
import { countOf, markLooks } from '../../../shared/roll_call/marks';
import { PK } from '../../../theme/palette';
import { DayStrip } from './day_strip';
import { daysOf, type HalfDay } from './half_day';
import { LastRoll } from './last_roll';

/**
 * The day may be empty and the slot null, as in any `HalfDay`. The bar of days shows even then,
 * since it is the way out of both cases.
 */
interface RollHeadProps extends HalfDay {
  schoolClass: LocalClass;
  marks: readonly RollEntry[];
  last: QueuedOp | null;
  /**
   * Takes the place of the legend for the door sign, which has no use while the arrivals are
   * unknown.
   */
  gateNote: string | null;
  onDay: (day: string) => void;
  onSlot: (slot: string) => void;
  onAllPresent: () => void;
}

/** Which half-day is called, and how many pupils are there. */
export function RollHead(props: RollHeadProps) {
  const { schoolClass, day, slot, marks, last, gateNote, onDay, onSlot, onAllPresent } = props;
  // Empty for a day that the class lacks as well as for one without lessons; the choice of
  // half-day is then left out. A morning from 07:30 to 12:00 reads "Matin 07:30–12:00", and any
  // slot other than `AM` reads as an afternoon.
  const slots = schoolClass.days.get(day) ?? [];
  // With the letters P, R and A, 28 present, 1 late and 2 absent read "28 P · 1 R · 2 A".
  const summary = markLooks.map(({ status, letter }) => `${countOf(marks, status)} ${letter}`).join(' · ');
  return (
    <Head>
      <DayStrip days={daysOf(schoolClass)} selected={day} onSelect={onDay} />
      {day && <b>{longDay(day)}</b>}
      {slots.length > 0 && (
        <Segments
          name="Demi-journée"
          items={slots.map(({ slot, start, end }) => ({
            value: slot,
            label: `${slot === 'AM' ? 'Matin' : 'Après-midi'} ${start}–${end}`,
          }))}
          selected={slot}
          onSelect={onSlot}
        />
      )}
      <MarkCounts large marks={marks} />
      <Summary>
        <span data-testid="roll-counts">{`${summary} · ${gateNote ?? '🚪 = vu au portail'}`}</span>
        <Button
          variant="outlined"
          startIcon={<DoneAll />}
          data-testid="all-present"
          onClick={onAllPresent}
          sx={{ minHeight: 44 }}
        >
          Tous présents
        </Button>
      </Summary>
      {last && <LastRoll op={last} />}
    </Head>
  );
}

const Head = styled(Panel)({
  display: 'flex',
  flexDirection: 'column',
  gap: 10,
  marginBottom: 12,
  color: PK.ink,
});

/**
 * The text takes the free width, and the button drops below it once 12em are no longer left.
 */
const Summary = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '6px 10px',
  '& > span': { flex: '1 1 12em', color: PK.muted, fontSize: 12 },
});
