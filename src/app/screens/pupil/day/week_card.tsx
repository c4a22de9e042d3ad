/*
 * Tells a pupil on how many days of this week they were present, as a sentence and as a bar.
 * weekPresence counts the days from Monday to today in the attendance marks, and the card decides
 * which of its messages fits: a problem, no roll call yet, or the count. A problem and a count can
 * appear together, as marks of this week may be known although the read failed.
 */
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import { styled } from '@mui/material/styles';
import { isoDay, mondayOf } from '../../../../core/rules/days';
import type { SchoolDay } from '../../../../core/server/endpoints/attendance';
import { object, text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { plural } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { fillc, PK, PRIMARY } from '../../../theme/palette';
import type { PupilDay } from './pupil_day';
import { GREEN } from './tones';
import { weekPresence } from './week_presence';

/** On how many days of the week the pupil was there. */
export function WeekCard({ day: { attendance, now } }: { day: PupilDay }) {
  const today = isoDay(now);
  const monday = mondayOf(today);
  const { answer } = attendance;
  const presence = weekPresence(answer, monday, today);
  // A copy of last week knows nothing of this one.
  const told = text(object<SchoolDay>(answer?.today).day);
  // A failed read comes first. Otherwise the day named in the answer is compared with Monday, as
  // ISO dates sort like text: with Monday 2026-03-09, an answer of 2026-03-06 counts as offline.
  // Without this, an old answer would be read as a week with no roll call.
  const problem = attendance.problem ?? (told && told < monday ? 'offline' : null);
  // The count is out of the days with a roll call, not of the whole week: present on 2 of 3 fills
  // about 67 %. weekPresence gives null rather than a count of zero days, so the division never
  // meets a zero.
  return (
    <Card2 data-testid="student-week" data-today>
      <Row>
        <EventAvailable sx={{ color: PRIMARY }} />
        <div>
          <h2>Ma semaine</h2>
          {problem && <Unavailable problem={problem} />}
          {!problem && !presence && <p>Pas encore d’appel confirmé cette semaine.</p>}
          {presence && (
            <p>
              {`Présent ${presence.present} jour${plural(presence.present)} sur ${presence.called} (appels confirmés par l’établissement)`}
            </p>
          )}
        </div>
        {presence && (
          <Share>
            <i>
              <i style={{ width: `${(presence.present / presence.called) * 100}%` }} />
            </i>
            <b>{`${presence.present} / ${presence.called}`}</b>
          </Share>
        )}
      </Row>
    </Card2>
  );
}

const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '8px 12px',
  '& > div': { flex: '1 1 12em', minWidth: 0 },
  '& h2': { margin: 0, color: PK.ink, fontSize: 16.5, fontWeight: 800 },
  '& p': { margin: '2px 0 0', color: PK.muted, fontSize: 13.5 },
});

const Share = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  marginLeft: 'auto',
  '& > i': {
    width: 96,
    height: 8,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: fillc('#E5E7EB'),
  },
  '& > i > i': { display: 'block', height: '100%', backgroundColor: GREEN },
  '& > b': { color: PK.ink, fontWeight: 800 },
});
