/*
 * Tells the student where to be, in one of three forms: a notice when the day is unknown, a quiet
 * card when no lesson is left, or a coloured card for the lesson under way or the next one. The
 * caller works out current and next; nothing here looks at the clock. Only the coloured card can
 * be tapped.
 */
import AccessTime from '@mui/icons-material/AccessTime';
import Sensors from '@mui/icons-material/Sensors';
import WbSunny from '@mui/icons-material/WbSunnyOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { joined } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { oneLine } from '../../../../kit/cut_text';
import { IconTile } from '../../../../kit/icon_tile';
import { FactRow } from '../../../../kit/list_row';
import { Nothing } from '../../../../kit/notices';
import type { Lesson } from '../../../../shared/timetable/lessons';
import { PRIMARY, pfill } from '../../../../theme/palette';
import { StatusColors } from '../../../../theme/status_colors';

interface HeroProps {
  /** Of today; null where nobody knows them. */
  lessons: readonly Lesson[] | null;
  current: Lesson | null;
  next: Lesson | null;
  onTap: () => void;
}

/** Where to be now, or next. */
export function Hero({ lessons, current, next, onTap }: HeroProps) {
  // Null and an empty list differ: null means that the day is not known, an empty list that it has
  // no lessons. This must come first, since the length is read below.
  if (!lessons) {
    return (
      <Card2 data-testid="acad-hero">
        <Nothing>Emploi du temps indisponible pour le moment.</Nothing>
      </Card2>
    );
  }
  // The lesson under way wins over the next one, which then moves to the small line at the foot.
  const lesson = current ?? next;
  // Nothing is under way or to come. With two lessons in the list, both are behind and the day is
  // said to be finished; with none, the day was free from the start.
  if (!lesson) {
    const [title, text] =
      lessons.length > 0
        ? ['Plus aucun cours aujourd’hui', 'Vos séances du jour sont terminées.']
        : ['Aucun cours aujourd’hui', 'Profitez-en pour avancer vos travaux.'];
    return (
      <Card2 data-testid="acad-hero">
        <div data-today>
          <FactRow
            start={<IconTile icon={WbSunny} color={StatusColors.confirmeFg} size={44} />}
            title={title}
            text={text}
          />
        </div>
      </Card2>
    );
  }
  // The time follows the lesson shown: its end when it is under way, its start when it is to come.
  return (
    <Card data-testid="acad-hero" data-today={current ? current.end : lesson.start} onClick={onTap}>
      <b>
        {current ? <Sensors /> : <AccessTime />}
        {current ? `MAINTENANT · jusqu’à ${current.end}` : `PROCHAIN COURS · ${lesson.start}`}
      </b>
      <strong>{lesson.subject}</strong>
      <span>{joined(lesson.room, lesson.teacher)}</span>
      {current && next && (
        <small>
          <AccessTime />
          <span>{joined(`Ensuite ${next.start}`, next.subject, next.room)}</span>
        </small>
      )}
    </Card>
  );
}

/**
 * The whole card is one button, so the column and the left alignment replace the centred row of
 * ButtonBase. In the small line, minWidth 0 lets the text shrink below its natural width, without
 * which it could not be cut to one line.
 */
const Card = styled(ButtonBase)({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'flex-start',
  gap: 6,
  width: '100%',
  padding: 16,
  borderRadius: 18,
  backgroundColor: pfill(PRIMARY),
  color: '#FFFFFF',
  textAlign: 'left',
  overflowWrap: 'anywhere',
  '& > b': { display: 'flex', alignItems: 'center', gap: 6, fontSize: 12.5, letterSpacing: 0.5 },
  '& > strong': { fontSize: 21, fontWeight: 800 },
  '& > small': {
    display: 'flex',
    gap: 6,
    boxSizing: 'border-box',
    width: '100%',
    marginTop: 4,
    paddingTop: 8,
    borderTop: '1px solid #FFFFFF44',
    fontSize: 13.5,
    '& > span': { ...oneLine, minWidth: 0 },
  },
  '& svg': { flex: 'none', fontSize: 18 },
});
