/*
 * Draws the form of a room search, either from now on for a chosen length or on a day between two
 * times, with an optional number of places. It keeps no state: each field reports a whole new
 * search through onChange, and the owner hands it back as the next value. Nothing is checked here;
 * sending the form calls onSearch, which has to judge the values.
 */
import Search from '@mui/icons-material/Search';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { DayButton } from '../../../kit/calendar/day_button';
import { TimeButton } from '../../../kit/calendar/time_button';
import { submits } from '../../../kit/fields/submits';
import { Segments } from '../../../kit/segments';
import { DCard } from '../../../shared/direction_page';

export interface RoomSearch {
  /** From now on for so many minutes, else on a day between two times. */
  now: boolean;
  /**
   * Counts only while now is true; date, start and end count only while it is false. Both sets
   * stay filled, so switching back and forth loses nothing.
   */
  minutes: number;
  date: string;
  start: string;
  end: string;
  /** As typed. */
  places: string;
}

const WHEN = [
  { value: true, label: 'Maintenant', testId: 'sl-now' },
  { value: false, label: 'À une date et une heure', testId: 'sl-slot' },
];
/**
 * The selected length is matched by value, so the starting minutes of a search should be one of
 * 30, 60 or 120 for a segment to be marked.
 */
const LENGTHS = [
  { value: 30, label: '30 min', testId: 'sl-min-30' },
  { value: 60, label: '1 heure', testId: 'sl-min-60' },
  { value: 120, label: '2 heures', testId: 'sl-min-120' },
];

interface RoomFormProps {
  search: RoomSearch;
  onChange: (search: RoomSearch) => void;
  onSearch: () => void;
}

export function RoomForm({ search, onChange, onSearch }: RoomFormProps) {
  const { now, minutes, date, start, end, places } = search;
  // Lays the changed fields over the search of this render and passes on a full copy, leaving the
  // given object untouched.
  const change = (part: Partial<RoomSearch>) => onChange({ ...search, ...part });
  // The calendar's bounds follow the chosen date, not today: with 2025-03-05 they run from
  // 2024-01-01 to 2027-01-01, and they move along once a day in another year is picked.
  const year = Number(date.slice(0, 4));
  return (
    <DCard>
      <Form onSubmit={submits(onSearch)}>
        <Segments name="Quand" items={WHEN} selected={now} onSelect={(value) => change({ now: value })} />
        {now ? (
          <Segments
            name="Durée"
            items={LENGTHS}
            selected={minutes}
            onSelect={(value) => change({ minutes: value })}
          />
        ) : (
          <>
            <DayButton
              data-testid="sl-date"
              label="Date"
              title="Date du créneau"
              value={date}
              min={`${year - 1}-01-01`}
              max={`${year + 2}-01-01`}
              onChange={(day) => change({ date: day })}
            />
            <Times>
              <TimeButton
                data-testid="sl-start"
                label="De"
                title="Heure de début"
                value={start}
                onChange={(time) => change({ start: time })}
              />
              <TimeButton
                data-testid="sl-end"
                label="À"
                title="Heure de fin"
                value={end}
                onChange={(time) => change({ end: time })}
              />
            </Times>
          </>
        )}
        <TextField
          label="Places au moins (facultatif)"
          value={places}
          onChange={({ target }) => change({ places: target.value })}
          slotProps={{ htmlInput: { inputMode: 'numeric', 'data-testid': 'sl-places' } }}
        />
        <Button type="submit" variant="contained" startIcon={<Search />} data-testid="sl-search">
          Chercher
        </Button>
      </Form>
    </DCard>
  );
}

/**
 * A minimum of 0 lets the column shrink below the natural width of its content on a narrow screen.
 */
const Form = styled('form')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 12 });

/**
 * Both times share the row equally and wrap onto two lines when there is less than about 7em for
 * each.
 */
const Times = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 10, '& > *': { flex: '1 1 7em' } });
