/*
 * Draws one week of the timetable as a row of day boxes, or as a column on a narrow screen.
 * shownMonday chooses the week, schoolDays gives the days to draw, and the sessions of the board
 * are then dealt out to the days by their date. The same Monday decides the title and is handed to
 * `onDetail`, so the detail opens on the week that is seen here.
 */
import CalendarViewWeek from '@mui/icons-material/CalendarViewWeek';
import { styled } from '@mui/material/styles';
import { weekdayOf } from '../../../../../core/rules/days';
import { hdm, weekdays } from '../../../../format/dates';
import { SeeAll } from '../../../../kit/buttons';
import { Panel } from '../../../../kit/cards';
import { Section } from '../../../../kit/headings';
import { schoolDays } from '../../../../shared/timetable/lessons';
import { alpha, PK, PRIMARY } from '../../../../theme/palette';
import { StatusColors } from '../../../../theme/status_colors';
import { type BoardSession, shownMonday, type TeacherBoard } from '../board/teacher_board';

interface WeekCardProps {
  board: TeacherBoard | null;
  /** Leads to the week that is shown, named by its Monday. */
  onDetail: (monday: string) => void;
}

/** The week under way, or the next one from Saturday on. One that could not be read is not shown: it would look free. */
export function WeekCard({ board, onDetail }: WeekCardProps) {
  if (!board) return null;
  // May differ from `board.monday`, which stays the Monday of the current week; the title depends
  // on that difference.
  const monday = shownMonday(board);
  if (!board.weeksRead.has(monday)) return null;
  return (
    <Panel data-testid="bloc-semaine">
      <Section
        icon={CalendarViewWeek}
        title={monday === board.monday ? 'Ma semaine' : 'Semaine prochaine'}
        trailing={<SeeAll label="Détail" onTap={() => onDetail(monday)} />}
      />
      <Days>
        {schoolDays(monday, board.sessions).map((day) => (
          <Day
            key={day}
            day={day}
            today={day === board.today}
            sessions={board.sessions.filter(({ date }) => date === day)}
          />
        ))}
      </Days>
    </Panel>
  );
}

interface DayProps {
  day: string;
  today: boolean;
  sessions: BoardSession[];
}

/**
 * One day with its lessons in the order received. A day without any says so, which is only true
 * because WeekCard has already turned away a week that was not read. A cancelled lesson keeps its
 * slot, struck through, with the notice in place of the room; otherwise the subject stands in
 * where no room is given.
 */
function Day({ day, today, sessions }: DayProps) {
  return (
    <DayBox data-testid={`jour-${day}`} aria-current={today ? 'date' : undefined}>
      <b>{`${weekdays[weekdayOf(day)]!.slice(0, 3)} ${hdm(day)}`}</b>
      {sessions.length === 0 && <small>Aucun cours</small>}
      <div>
        {sessions.map(({ start, target, room, subject, cancelled }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: what is cancelled and what takes its place have one hour.
          <Slot key={place}>
            <b style={cancelled ? { textDecoration: 'line-through' } : undefined}>
              {start} <span>{target}</span>
            </b>
            {cancelled ? <Cancelled>Annulé</Cancelled> : room || subject}
          </Slot>
        ))}
      </div>
    </DayBox>
  );
}

/**
 * In a row, a zero basis gives the days equal widths whatever their lessons hold.
 */
const Days = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 6,
  '@media (min-width: 700px)': { flexDirection: 'row', '& > *': { flex: '1 1 0' } },
});

/**
 * The transparent border keeps room for the coloured one of today, so that the boxes have the same
 * size. The attribute is left out on other days, and the selector on its mere presence therefore
 * matches today alone.
 */
const DayBox = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'flex-start',
  gap: 6,
  boxSizing: 'border-box',
  minWidth: 0,
  padding: 6,
  border: '2px solid transparent',
  borderRadius: 12,
  backgroundColor: alpha(PK.surface3, 0.35),
  '&[aria-current]': { borderColor: PRIMARY, backgroundColor: alpha(PRIMARY, 0.08) },
  '& > b': { width: 72, padding: '4px 0', color: PK.ink, fontSize: 13 },
  '& > small': { padding: '4px 0', color: PK.muted, fontSize: 12 },
  '& > div': { display: 'flex', flexWrap: 'wrap', gap: 6, flex: '1 1 0', minWidth: 0 },
  '@media (min-width: 700px)': {
    flexDirection: 'column',
    flexWrap: 'nowrap',
    paddingInline: 3,
    '& > b': { width: 'auto', paddingInline: 3 },
    '& > div': { flexDirection: 'column', flexWrap: 'nowrap', alignSelf: 'stretch', flex: 'none' },
  },
});

/**
 * An inline-block does not receive the line drawn through its parent. The inner span has to
 * inherit the decoration, or the class name of a cancelled lesson would stay unstruck.
 */
const Slot = styled('span')({
  padding: '4px 6px',
  border: `1px solid ${PK.line}`,
  borderRadius: 8,
  // Six days share the width: a long word needs all of it.
  '@media (min-width: 700px) and (max-width: 899px)': { paddingInline: 3 },
  backgroundColor: PK.surface,
  color: PK.muted,
  fontSize: 11.5,
  overflowWrap: 'anywhere',
  '& > b': { display: 'block', color: PK.ink, fontSize: 12 },
  '& > b > span': { display: 'inline-block', textDecoration: 'inherit' },
});

const Cancelled = styled('span')({ color: StatusColors.alerteFg, fontWeight: 600 });
