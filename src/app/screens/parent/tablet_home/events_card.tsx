/*
 * Shows at most four upcoming family events as rows, in the order they are handed in, with no
 * sorting or date filter of its own. With an empty list the card explains itself: a read problem
 * gives its reason, otherwise a plain line says that nothing is planned. A problem that comes
 * along with some events is not displayed here.
 */
import EventNote from '@mui/icons-material/EventNoteOutlined';
import { styled } from '@mui/material/styles';
import type { Problem } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { shortMonths } from '../../../format/dates';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Nothing } from '../../../kit/notices';
import { PK, tonec } from '../../../theme/palette';
import type { FamilyEvent } from './events';

/**
 * Typing this by kind makes the compiler ask for a dot colour as soon as a new kind of event is
 * added.
 */
const colors: Record<FamilyEvent['kind'], string> = {
  agenda: tonec('#2563EB'),
  exam: tonec('#7C3AED'),
  event: tonec('#16A34A'),
  other: tonec('#EA580C'),
};

interface EventsCardProps {
  events: readonly FamilyEvent[];
  /** Why some may be missing. */
  problem: Problem | null;
  onAll: () => void;
}

/** The next appointments, exams and events. */
export function EventsCard({ events, problem, onAll }: EventsCardProps) {
  // The day is cut by position, so it must be in ISO form: '2025-10-20' gives '20' and month 10,
  // which is index 9 and prints as OCT. A month outside the table leaves the number alone instead
  // of throwing.
  return (
    <Card2
      icon={EventNote}
      color={tonec('#7C3AED')}
      title="Événements à venir"
      trailing={<SeeAll onTap={onAll} />}
    >
      {events.length === 0 &&
        (problem ? (
          <Unavailable problem={problem} />
        ) : (
          <Nothing>Aucun événement à venir pour le moment.</Nothing>
        ))}
      {events.slice(0, 4).map(({ day, title, sub, kind }) => (
        <Row key={`${day} ${title} ${sub}`}>
          <time dateTime={day}>
            <b>{day.slice(8, 10)}</b>
            {shortMonths[Number(day.slice(5, 7)) - 1]?.replace('.', '').toUpperCase()}
          </time>
          <i style={{ backgroundColor: colors[kind] }} />
          <span>
            <b>{title}</b>
            {sub && <small>{sub}</small>}
          </span>
        </Row>
      ))}
    </Card2>
  );
}

/**
 * The date column has a fixed width so that titles line up from row to row.
 */
const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  padding: '6px 0',
  '& > time': {
    width: 44,
    minWidth: 'min-content',
    color: PK.muted,
    fontSize: 11,
    fontWeight: 700,
    textAlign: 'center',
  },
  '& > time > b': { display: 'block', color: PK.ink, fontSize: 20, fontWeight: 800, lineHeight: 1.1 },
  '& > i': { flex: 'none', width: 8, height: 8, borderRadius: '50%' },
  '& > span': { flex: 1, minWidth: 0, color: PK.ink },
  '& small': { display: 'block', color: PK.muted, fontSize: 12.5 },
});
