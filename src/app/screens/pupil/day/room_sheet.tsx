/*
 * Tells the room, the time and the teacher of one lesson in a sheet. It reads nothing itself: the
 * caller passes the lesson and the moment by which the day is worded, and waits for the boolean
 * with which the sheet closes.
 */
import CalendarViewWeek from '@mui/icons-material/CalendarViewWeekOutlined';
import Person from '@mui/icons-material/PersonOutlined';
import Place from '@mui/icons-material/PlaceOutlined';
import Schedule from '@mui/icons-material/Schedule';
import { styled } from '@mui/material/styles';
import { Primary } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { usePage } from '../../../navigation/navigator';
import { type Lesson, teacherOf } from '../../../shared/timetable/lessons';
import { PK, PRIMARY } from '../../../theme/palette';
import { dayWord } from './lesson_words';

/** Where a lesson takes place, when and with whom. Closes with true to see the whole timetable. */
export function RoomSheet({ lesson, now }: { lesson: Lesson; now: Date }) {
  // The type must match the one the opener gives to navigator.sheet, as NowCard does with boolean.
  const page = usePage<boolean>();
  const { subject, room, date, start, end } = lesson;
  const teacher = teacherOf(lesson);
  // A missing room is said in words, as it is what the sheet was opened for; a missing teacher
  // just leaves the line out.
  return (
    <SheetFrame title={subject}>
      <Facts>
        <li>
          <Place />
          {room ? `Salle ${room}` : 'Salle non précisée'}
        </li>
        <li>
          <Schedule />
          {`${dayWord(date, now)} · ${start} – ${end}`}
        </li>
        {teacher && (
          <li>
            <Person />
            {teacher}
          </li>
        )}
      </Facts>
      <Primary label="Voir l’emploi du temps" icon={CalendarViewWeek} onTap={() => page.close(true)} />
    </SheetFrame>
  );
}

/**
 * The list's own margin, padding and bullets are replaced, as the icons stand in for bullets.
 */
const Facts = styled('ul')({
  display: 'grid',
  gap: 12,
  margin: '14px 0 18px',
  padding: 0,
  listStyle: 'none',
  color: PK.ink,
  fontSize: 15.5,
  '& > li': { display: 'flex', alignItems: 'center', gap: 10 },
  '& svg': { color: PRIMARY, fontSize: 21 },
});
