/*
 * Shows the class under way, or else the next one, with its time, room, pupils and length. The
 * choice is made beforehand by `shownClass`; this card adds what the device knows of the class and
 * decides which actions make sense. Lessons can be opened at any time, while the roll is offered
 * only during a class that is on this device and has no roll yet for that slot.
 */
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { hhmm } from '../../../../../core/rules/days';
import { libelle } from '../../../../../core/rules/edition';
import { classLabel, type LocalClass } from '../../../../../core/sync/reference_items';
import { joined } from '../../../../format/texts';
import type { AppState } from '../../../../state/app_state';
import { alpha, inkc, PK, PRIMARY } from '../../../../theme/palette';
import { dayOfClass, lengthOf, pupilsAt, type ShownClass } from '../board/shown_class';
import type { TeacherBoard } from '../board/teacher_board';
import { classOf, slotAt } from '../today_rolls';

export interface ClassNowProps {
  app: AppState;
  board: TeacherBoard;
  shown: ShownClass;
  /**
   * Only picks the slot of the roll; whether the class is under way was settled in `shown`.
   */
  now: Date;
  /** Those whose roll can be called. */
  classes: readonly LocalClass[];
  onRoll: (schoolClass: LocalClass, slot: string) => void;
  onLessons: () => void;
}

/** When, where and with whom, then what to do there. */
export function ClassNow({ app, board, shown, now, classes, onRoll, onLessons }: ClassNowProps) {
  const { session, underWay } = shown;
  // A session may have no match among the classes of the device. The title then falls back on the
  // target the timetable gives, and there is no roll to call.
  const schoolClass = classOf(session, classes);
  // Stays falsy for a class still to come, which is what keeps the roll button away before it
  // starts. Once a slot is found, the button also goes as soon as a roll exists for that class,
  // day and slot.
  const slot = underWay && schoolClass && slotAt(schoolClass, session.date, hhmm(now));
  const { date, start, end, target, subject, room } = session;
  // 0 also comes out when the board knows none of the classes that attend, so the number is then
  // left out rather than shown as an empty class.
  const pupils = pupilsAt(session, board);
  // A class from 08:00 to 10:00 in room 12 with 55 pupils gives "Salle 12", the 55 with the
  // edition's word, and "2 h". A length that can't be worked out is null.
  const facts = joined(
    room ? `Salle ${room}` : 'Salle non précisée',
    pupils > 0 ? `${pupils} ${libelle(app.teacherEdition, 'eleves')}` : null,
    lengthOf(session),
  );
  return (
    <ClassBox
      data-testid={underWay ? 'cours-en-cours' : 'prochain-cours'}
      style={underWay ? { borderColor: PRIMARY } : undefined}
    >
      <When>
        <b>{start}</b>
        {underWay ? `jusqu’à ${end}` : dayOfClass(date, board.today)}
      </When>
      <What>
        <b>{joined(schoolClass ? classLabel(schoolClass) : target, subject)}</b>
        {facts}
      </What>
      <footer>
        {slot && !app.sync.lastRoll(schoolClass.id, session.date, slot) && (
          <Button variant="contained" data-testid="now-roll" onClick={() => onRoll(schoolClass, slot)}>
            Faire l’appel
          </Button>
        )}
        <Button variant="outlined" startIcon={<MenuBook />} data-testid="now-lessons" onClick={onLessons}>
          {app.teacherEdition === 'ACADEMY' ? 'Contenus' : 'Cahier de textes'}
        </Button>
      </footer>
    </ClassBox>
  );
}

/** As high from the start, while the class isn’t known yet: the roll calls below it stay under the finger. */
export const ClassBox = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignContent: 'center',
  gap: '10px 14px',
  minHeight: 132,
  boxSizing: 'border-box',
  padding: 12,
  border: '2px solid transparent',
  borderRadius: 14,
  backgroundColor: alpha(PRIMARY, 0.08),
  '& > footer': { display: 'flex', flexWrap: 'wrap', gap: 10, flexBasis: '100%' },
  // Both stand side by side on a small phone.
  '& > footer > button': { flex: '1 1 0', minWidth: 'max-content', minHeight: 44, padding: '0 8px' },
});

/**
 * Never shrinks, so the hour stays whole and the words beside it give way.
 */
const When = styled('div')({
  flex: 'none',
  color: PK.muted,
  fontSize: 12,
  fontWeight: 600,
  '& > b': { display: 'block', color: inkc(PRIMARY), fontSize: 26, fontWeight: 800, lineHeight: 1.15 },
});

/**
 * Takes the width that is left and moves below the hour when less than 9em remains. Without
 * `minWidth: 0` a long name would hold it open instead of breaking.
 */
const What = styled('div')({
  flex: '1 1 9em',
  minWidth: 0,
  color: PK.muted,
  fontSize: 13,
  '& > b': { display: 'block', marginBottom: 2, color: PK.ink, fontSize: 16, overflowWrap: 'anywhere' },
});
