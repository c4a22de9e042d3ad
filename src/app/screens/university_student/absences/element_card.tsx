import MenuBook from '@mui/icons-material/MenuBook';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ElementAbsences, MissedSession } from '../../../../core/server/endpoints/portal_absences';
import { count, isObject, objects, text } from '../../../../core/server/readers';
import { hoursText } from '../../../format/amounts';
import { shortDateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { decisionOf } from '../../../kit/justify/reasons';
import { Tag } from '../../../kit/marks';
import { fgc, PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

interface ElementCardProps {
  element: ElementAbsences;
  onJustify: (day: string) => void;
}

/** The absences and late arrivals of a student in one teaching. */
export function ElementCard({ element, onJustify }: ElementCardProps) {
  const { elementCode, elementName, marks, absent, late, absenceHours, items } = element;
  const code = ds(elementCode);
  const missed = objects<MissedSession>(items);
  return (
    <Card2
      icon={MenuBook}
      title={code ? `${code} · ${ds(elementName)}` : 'Autres séances'}
      data-testid={`abs-${code || 'autre'}`}
    >
      <Facts>
        {`${count(marks)} séance(s) · ${count(absent)} absence(s) · ${count(late)} retard(s) · ${hoursText(absenceHours)}`}
      </Facts>
      {missed.length === 0 && <AllThere>Aucune absence ni aucun retard dans cet enseignement.</AllThere>}
      {missed.map((session) => (
        <Missed key={`${ds(session.date)} ${ds(session.start)}`} session={session} onJustify={onJustify} />
      ))}
    </Card2>
  );
}

interface MissedProps {
  session: MissedSession;
  onJustify: (day: string) => void;
}

function Missed({ session, onJustify }: MissedProps) {
  const { status, date, start, end, sessionType, hours, canJustify } = session;
  const justification = isObject<{ label?: unknown; status?: unknown }>(session.justification)
    ? session.justification
    : null;
  const absent = status === 'ABSENT';
  return (
    <Line>
      <div>
        <b>{joined(shortDateFr(text(date)), ds(sessionType), `${ds(start)} – ${ds(end)}`)}</b>
        <small data-absent={absent}>
          {absent
            ? `Absent · ${hoursText(hours)}${justification ? '' : ' · non justifiée'}`
            : 'En retard · compté présent'}
        </small>
        {justification && (
          <Tag label={ds(justification.label)} kind={decisionOf(justification.status).kind} />
        )}
      </div>
      {canJustify === true && (
        <Button
          variant="outlined"
          onClick={() => onJustify(text(date))}
          data-testid={`abs-justify-${ds(date)}-${ds(start)}`}
        >
          Justifier
        </Button>
      )}
    </Line>
  );
}

const Facts = styled('p')({ margin: 0, color: PK.muted, fontSize: 12.5 });

const AllThere = styled('p')({ margin: '8px 0 0', color: fgc('#15803D'), fontSize: 13.5 });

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
