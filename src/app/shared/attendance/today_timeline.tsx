import { styled } from '@mui/material/styles';
import { isoDay } from '../../../core/rules/days';
import type { Attendance, SchoolDay } from '../../../core/server/endpoints/attendance';
import { isObject, textOrNull } from '../../../core/server/readers';
import { wholeWords } from '../../kit/cut_text';
import { Pill } from '../../kit/marks';
import { Callout } from '../../kit/notices';
import { statusLook } from '../../kit/status_look';
import { fillc, PK, PRIMARY } from '../../theme/palette';
import { useNow } from '../../use_now';
import { isOn, timelineRows } from './timeline_rows';

interface TodayTimelineProps {
  /** Attendance as the server answers it for one pupil. */
  attendance: Attendance;
  /** Puts the hours in a column of their own, and leaves out the closing notice. */
  wide?: boolean;
}

/** Whether a pupil is at school today: the gate, then the roll calls. */
export function TodayTimeline({ attendance: { today }, wide = false }: TodayTimelineProps) {
  const now = useNow();
  if (!isObject<SchoolDay>(today)) return null;
  if (today.schoolDay === false) {
    const when = isOn(isoDay(now), today) ? 'aujourd’hui' : 'ce jour-là';
    return <NoSchool>{textOrNull(today.reason) ?? `Pas de cours ${when}.`}</NoSchool>;
  }
  return (
    <>
      <Rows>
        {timelineRows(today).map(({ time, title, detail, status, label }) => (
          <Row key={`${title} ${time}`}>
            {wide && <Hours>{time}</Hours>}
            <Rail>
              <Dot sx={{ backgroundColor: status ? statusLook(status).foreground : fillc('#9CA3AF') }} />
            </Rail>
            <Told>
              <Words>
                {!wide && <Time>{time}</Time>}
                <b>{title}</b>
                <small>{detail}</small>
              </Words>
              <Pill label={label} status={status} />
            </Told>
          </Row>
        ))}
      </Rows>
      {!wide && (
        <Callout kind="aide">Seules les présences confirmées par l’établissement sont affichées.</Callout>
      )}
    </>
  );
}

const NoSchool = styled('p')({ margin: 0, color: PK.body });

const LINE = fillc('#D1D5DB');

/** The line that joins the rows starts at the first dot and ends at the last one. */
const Rows = styled('ol')({ margin: '0 0 10px', padding: 0, listStyle: 'none' });

const Row = styled('li')({
  display: 'flex',
  gap: 8,
  '&:first-of-type > span::before, &:last-of-type > span::after': { visibility: 'hidden' },
});

const Rail = styled('span')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  flex: 'none',
  width: 22,
  '&::before, &::after': { content: '""', width: 2, backgroundColor: LINE },
  '&::before': { height: 12 },
  '&::after': { flex: 1 },
});

const Dot = styled('i')({ flex: 'none', width: 13, height: 13, borderRadius: '50%' });

const Hours = styled('time')({ flex: 'none', width: 104, paddingTop: 8, color: PK.ink, fontWeight: 600 });

const Time = styled('time')({ color: PRIMARY, fontSize: 12.5, fontWeight: 700 });

/** What happened goes under words that it would cut. */
const Told = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'flex-start',
  gap: '4px 8px',
  flex: 1,
  minWidth: 0,
  paddingBottom: 14,
});

const Words = styled('div')({
  ...wholeWords,
  '& > *': { display: 'block' },
  '& > b': { color: PK.ink, fontWeight: 700 },
  '& > small': { color: PK.sub, fontSize: 12.5 },
});
