/*
 * Shows the first deadlines ahead of the student, each with its short date and detail. The list is
 * read from untyped data and keeps the order in which it came.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import EventNote from '@mui/icons-material/EventNote';
import { objects, text } from '../../../../../core/server/readers';
import { shortDateFr } from '../../../../format/dates';
import { ds } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { IconTile } from '../../../../kit/icon_tile';
import { FactRow } from '../../../../kit/list_row';
import { Nothing } from '../../../../kit/notices';
import { tonec } from '../../../../theme/palette';

/**
 * The date is handed on as text to be put in its short French form; the other two are shown
 * through ds.
 */
interface Deadline {
  date?: unknown;
  title?: unknown;
  detail?: unknown;
}

/** What comes in the next 30 days. */
export function UpcomingCard({ upcoming }: { upcoming: unknown }) {
  // At most three rows are shown: of five deadlines, the first three. An empty list gives the
  // notice instead.
  const all = objects<Deadline>(upcoming);
  return (
    <Card2 icon={EventNote} title="Ce qui m’attend" data-testid="acad-upcoming">
      {all.length === 0 && <Nothing>Aucune échéance dans les 30 prochains jours.</Nothing>}
      {all.slice(0, 3).map(({ date, title, detail }, place) => (
        <FactRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same title.
          key={place}
          start={<IconTile icon={CalendarMonth} color={tonec('#7C3AED')} size={36} />}
          title={ds(title)}
          text={`${shortDateFr(text(date))} · ${ds(detail)}`}
        />
      ))}
    </Card2>
  );
}
