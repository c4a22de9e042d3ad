/*
 * Shows the nearest announced test in detail and those that follow in a line each.
 * `upcomingControls` draws them from the calendar's answer as of `today`, and the card counts on
 * the soonest coming first. A read that failed is told as such, so it can't pass for a calendar
 * without tests.
 */
import Verified from '@mui/icons-material/VerifiedOutlined';
import Divider from '@mui/material/Divider';
import { styled } from '@mui/material/styles';
import { type Control, upcomingControls } from '../../../core/rules/upcoming_controls';
import type { HomeworkCalendar } from '../../../core/server/endpoints/homework';
import { text } from '../../../core/server/readers';
import type { OptionalRead } from '../../exchange/optional_read';
import { Unavailable } from '../../exchange/unavailable';
import { dateFr, longDay } from '../../format/dates';
import { Card2 } from '../../kit/cards';
import { Nothing } from '../../kit/notices';
import { PK } from '../../theme/palette';
import { EVENT, hoursOf } from './calendar_days';

interface NextTestCardProps {
  calendar: OptionalRead<HomeworkCalendar>;
  today: string;
}

/** The next test that was announced, and in short the four after it. */
export function NextTestCard({ calendar: { answer, problem }, today }: NextTestCardProps) {
  // Without any test `next` is undefined and `later` empty. `problem` and `next` are looked at
  // separately, so tests found in `answer` show even under a problem.
  const [next, ...later] = upcomingControls(answer, today);
  // The class is the test's own, or else the calendar's; a part that is empty takes its dot away
  // with it.
  return (
    <Card2 data-testid="next-exam" icon={Verified} color={EVENT} title="Prochain contrôle">
      {problem && <Unavailable problem={problem} />}
      {!problem && !next && <Nothing>Aucun contrôle annoncé pour le moment.</Nothing>}
      {next && (
        <Words>
          <b>
            {[text(next.subject), text(next.classCode) || text(answer?.classCode)]
              .filter(Boolean)
              .join(' · ')}
          </b>
          <p>{whenOf(next)}</p>
          {text(next.instructions) && <small>{text(next.instructions)}</small>}
        </Words>
      )}
      {later.length > 0 && (
        <Words>
          <Divider />
          <strong>Contrôles à venir</strong>
          {later.slice(0, 4).map((control, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two tests may read the same
            <small key={place}>{`• ${inShort(control)}`}</small>
          ))}
        </Words>
      )}
    </Card2>
  );
}

/**
 * The first of these that isn't empty, so a test always has a kind to show.
 */
const kindOf = ({ typeLabel, exam }: Control) => text(typeLabel) || text(exam) || 'Contrôle';

/**
 * Missing hours are left out with their dot. A duration of `1 h` adds ` (1 h)` at the end; an
 * empty one makes the `&&` give the empty string, so nothing is added.
 */
function whenOf(control: Control): string {
  const parts = [kindOf(control), `le ${longDay(control.day).toLowerCase()}`, hoursOf(control)];
  const duration = text(control.duration);
  return `${parts.filter(Boolean).join(' · ')}${duration && ` (${duration})`}`;
}

/**
 * Without a starting time the date stands alone, with no stray space: the two are joined only
 * after the empty one is dropped.
 */
function inShort(control: Control): string {
  const when = [dateFr(control.day), text(control.starts)].filter(Boolean).join(' ');
  return `${when} - ${text(control.subject)} (${kindOf(control)})`;
}

/**
 * Serves both parts of the card and styles direct children only: a text wrapped in a further
 * element would lose its look. `block` puts each `small` on a line of its own.
 */
const Words = styled('div')({
  color: PK.body,
  overflowWrap: 'anywhere',
  '& > b': { color: PK.ink, fontSize: 16, fontWeight: 800 },
  '& > strong': { color: PK.ink, fontWeight: 700 },
  '& > p': { margin: 0 },
  '& > small': { display: 'block', marginTop: 4, fontSize: 13 },
  '& > hr': { margin: '10px 0' },
});
