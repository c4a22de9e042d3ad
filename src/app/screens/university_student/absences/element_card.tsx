/*
 * Draws the card of one teaching: a line of counts, then the sessions the student missed or
 * reached late. ElementCard reads the untyped answer and gives each session to Missed, which words
 * its date, its status and any justification. Where the server allows it, Missed offers a button
 * that sends the session's date up through onJustify; the card itself keeps no state and sends
 * nothing.
 */
import MenuBook from '@mui/icons-material/MenuBook';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ElementAbsences, MissedSession } from '../../../../core/server/endpoints/portal_absences';
import { count, isObject, objects, text } from '../../../../core/server/readers';
import { hoursText } from '../../../format/amounts';
import { shortDateFr } from '../../../format/dates';
import { ds, joined, unbroken } from '../../../format/texts';
import { named } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Tag } from '../../../kit/marks';
import { decisionOf } from '../../../shared/justify/reasons';
import { fgc, mixc, PK, PRIMARY } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

interface ElementCardProps {
  element: ElementAbsences;
  /**
   * Receives the date as the server wrote it, not the French wording shown on the line.
   */
  onJustify: (day: string) => void;
}

/** The absences and late arrivals of a student in one teaching. */
export function ElementCard({ element, onJustify }: ElementCardProps) {
  const { elementCode, elementName, marks, absent, late, absenceHours, items } = element;
  // An element without a code gathers the sessions that belong to no teaching: its title is
  // 'Autres séances' and its test id 'abs-autre'.
  const code = ds(elementCode);
  // Missing items give an empty list and the sentence that nothing was missed. The length also
  // reserves the height of the rows while the browser skips drawing them, at 69 px a row: 3
  // sessions hold 207 px, so the scroll bar does not jump much.
  const missed = objects<MissedSession>(items);
  return (
    <Card2
      icon={MenuBook}
      title={code ? `${code} · ${ds(elementName)}` : 'Autres séances'}
      data-testid={`abs-${code || 'autre'}`}
    >
      <Facts>
        {unbroken(
          `${count(marks)} séance(s) · ${count(absent)} absence(s) · ${count(late)} retard(s) · ${hoursText(absenceHours)}`,
        )}
      </Facts>
      {missed.length === 0 && <AllThere>Aucune absence ni aucun retard dans cet enseignement.</AllThere>}
      <Sessions style={{ containIntrinsicSize: `auto ${missed.length * 69}px` }}>
        {missed.map((session) => (
          <Missed key={`${ds(session.date)} ${ds(session.start)}`} session={session} onJustify={onJustify} />
        ))}
      </Sessions>
    </Card2>
  );
}

interface MissedProps {
  session: MissedSession;
  onJustify: (day: string) => void;
}

/**
 * The button needs canJustify to be exactly true, so a missing or odd value offers none. The name
 * of the button includes the date and time, which tells apart several buttons 'Justifier' on one
 * card.
 */
function Missed({ session, onJustify }: MissedProps) {
  const { status, date, start, end, sessionType, hours, canJustify } = session;
  // Anything but an object counts as no justification, and an absence then reads 'non justifiée'.
  // A refused one is still an object, so those words go and its own label shows instead.
  const justification = isObject<{ label?: unknown; status?: unknown }>(session.justification)
    ? session.justification
    : null;
  // Every status other than ABSENT is worded as a late arrival that counts as present.
  const absent = status === 'ABSENT';
  // The type of session is left out when empty: '5 mars 2025 · TD · 08:00 – 10:00' becomes '5 mars
  // 2025 · 08:00 – 10:00'.
  const when = joined(shortDateFr(text(date)), ds(sessionType), `${ds(start)} – ${ds(end)}`);
  return (
    <Line>
      <div>
        <b>{when}</b>
        <small data-absent={absent}>
          {absent
            ? unbroken(`Absent · ${hoursText(hours)}${justification ? '' : ' · non justifiée'}`)
            : 'En retard · compté présent'}
        </small>
        {justification && (
          <Tag label={ds(justification.label)} kind={decisionOf(justification.status).kind} />
        )}
      </div>
      {canJustify === true && (
        <Justify
          {...named('Justifier', when)}
          onClick={() => onJustify(text(date))}
          data-testid={`abs-justify-${ds(date)}-${ds(start)}`}
        />
      )}
    </Line>
  );
}

const Facts = styled('p')({ margin: 0, color: PK.muted, fontSize: 12.5 });

const AllThere = styled('p')({ margin: '8px 0 0', color: fgc('#15803D'), fontSize: 13.5 });

const Sessions = styled('div')({
  // A student of many years has hundreds: what is out of sight costs nothing.
  contentVisibility: 'auto',
  // Room for the frame of a button that has the focus.
  margin: '0 -8px -8px',
  padding: '0 8px 8px',
});

/**
 * The border is drawn between neighbours, so the first line has none above it. React writes the
 * boolean data-absent as the text true or false, which is what the last selector matches.
 */
const Line = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 8,
  padding: '10px 0',
  '& + &': { borderTop: `1px solid ${PK.line}` },
  '&:last-child': { paddingBottom: 0 },
  '& > div': { flex: '1 1 12em', minWidth: 0 },
  '& b': { display: 'block', color: PK.ink, fontSize: 14 },
  '& small': { display: 'block', margin: '2px 0 4px', color: StatusColors.surveillerFg, fontSize: 12.5 },
  '& small[data-absent=true]': { color: StatusColors.alerteFg },
});

/**
 * A minimum height of 48 px keeps the button easy to hit with a finger.
 */
const Justify = styled(ButtonBase)({
  minHeight: 48,
  padding: '0 15px',
  border: `1.5px solid ${mixc(PRIMARY, 0.4, PK.border)}`,
  borderRadius: 12,
  backgroundColor: PK.surface,
  color: fgc(PRIMARY),
  fontSize: 14,
  fontWeight: 700,
});
