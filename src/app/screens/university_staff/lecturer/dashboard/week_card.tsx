/*
 * Lists the five days that lecturerWeek works out, each with its sessions or a remark that there
 * are none. The record supplies the days and sessions, while the separate today prop only marks
 * one of them. When lecturerWeek finds no readable start, the card keeps its title and link but
 * holds no days.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import { styled } from '@mui/material/styles';
import type { LecturerRecord } from '../../../../../core/server/endpoints/lecturer';
import { hoursText } from '../../../../format/amounts';
import { unbroken } from '../../../../format/texts';
import { wholeWords } from '../../../../kit/cut_text';
import { HomeCard } from '../../../../shared/staff_home/home_card';
import { PK } from '../../../../theme/palette';
import { known, shortTime } from '../lecturer_words';
import { lecturerWeek } from './lecturer_week';

/**
 * today must have the same YYYY-MM-DD form as the days, since the two are compared as strings;
 * otherwise no day is marked.
 */
interface WeekCardProps {
  me: LecturerRecord;
  today: string;
  onDetail: () => void;
}

/** The sessions of the week, day by day. */
export function WeekCard({ me, today, onDetail }: WeekCardProps) {
  // Days are keyed by their date, which is unique within the five. Sessions only have their
  // position, which is enough as long as the rows hold no state of their own.
  return (
    <HomeCard
      icon={CalendarMonth}
      title="Ma semaine"
      link="Détail"
      onLink={onDetail}
      data-testid="bloc-semaine"
      data-today
    >
      {lecturerWeek(me).map(({ date, label, sessions }) => (
        <Day key={date} data-testid={`jour-${date}`} aria-current={date === today ? 'date' : undefined}>
          <b>{label}</b>
          <div>
            {sessions.length === 0 && <small>pas de séance</small>}
            {sessions.map(({ start, type, label, room, hours }, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a session has nothing that names it here.
              <div key={place}>
                {known([shortTime(start), type, label], ' ')}
                <small>{unbroken(known([room, hours != null && hoursText(hours)]))}</small>
              </div>
            ))}
          </div>
        </Day>
      ))}
    </HomeCard>
  );
}

/**
 * The border of the current day hangs on aria-current, so the mark for screen readers and the
 * visible one cannot drift apart. The minimum width of the label lines up the sessions of the
 * different days.
 */
const Day = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '2px 10px',
  marginTop: 6,
  padding: '8px 10px',
  border: `1.5px solid ${PK.border}`,
  borderRadius: 12,
  color: PK.ink,
  fontSize: 13.5,
  '&[aria-current]': { borderColor: '#7C5CF6' },
  '& > b': { flex: 'none', minWidth: 74 },
  '& > div': { ...wholeWords, display: 'grid', gap: 6 },
  '& small': { display: 'block', color: PK.text3, fontSize: 12.5 },
});
