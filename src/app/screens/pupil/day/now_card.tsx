/*
 * Shows the lesson under way, or else the next one, with a last line on what follows. NowCard
 * first turns away a timetable that wasn't read, then one that isn't published, and renders
 * nothing when no lesson is left. The whole card leads to the timetable; in the big form a button
 * of its own opens RoomSheet, whose answer can lead there too. Below the component, the styled
 * parts follow the data-big set on Card.
 */
import AccessTime from '@mui/icons-material/AccessTime';
import ArrowForward from '@mui/icons-material/ArrowForward';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Place from '@mui/icons-material/PlaceOutlined';
import RadioButtonChecked from '@mui/icons-material/RadioButtonChecked';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { Unavailable } from '../../../exchange/unavailable';
import { Card2 } from '../../../kit/cards';
import { oneLine } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import { Nothing } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { subjectLook } from '../../../shared/subject_look';
import { beginning, lessonAfter, nowAndNext, whereAndWho } from '../../../shared/timetable/lessons';
import { alpha, PRIMARY, pfill } from '../../../theme/palette';
import { isUnpublished } from './derived';
import { followingWords } from './lesson_words';
import type { PupilDay } from './pupil_day';
import { RoomSheet } from './room_sheet';

/** Where to be now, or next. */
export function NowCard({ day, big = false }: { day: PupilDay; big?: boolean }) {
  const navigator = useNavigator();
  const { lessons, now, open } = day;
  // An answer that is missing without a stated problem is shown as failed.
  if (!lessons.answer) {
    return (
      <Card2 data-testid="student-now">
        <Unavailable problem={lessons.problem ?? 'failed'} />
      </Card2>
    );
  }
  if (isUnpublished(day)) {
    return (
      <Card2 data-testid="student-now" data-today>
        <Nothing>Ton emploi du temps n’est pas publié ici.</Nothing>
      </Card2>
    );
  }
  const { current, next } = nowAndNext(lessons.answer, now);
  const lesson = current ?? next;
  if (!lesson) return null;
  // While a lesson is under way, next is what follows. Otherwise next is the lesson shown, and the
  // search has to start from its beginning: at 09:30, with lessons at 10:00 and 11:00, the card
  // shows 10:00 and the line names 11:00.
  const following = current ? next : lessonAfter(beginning(lesson), lessons.answer);
  const { before, strong, after } = followingWords(following, current !== null, now, big);
  const place = whereAndWho(lesson);
  // The sheet gives true when the pupil asks for the timetable; closed in another way, it leaves
  // the page as it is.
  const showRoom = async () => {
    if (await navigator.sheet<boolean>(<RoomSheet lesson={lesson} now={now} />)) open('edt');
  };
  // Whole lies beside the content and not around it, because a button may not contain another and
  // Room is one. The data-today attribute holds the time that counts: the end of a lesson under
  // way, or else the start of the next.
  return (
    <Card
      data-testid="student-now"
      data-big={big || undefined}
      data-today={current ? current.end : lesson.start}
    >
      <Whole aria-label="Voir l’emploi du temps" onClick={() => open('edt')} />
      <Top>
        {current ? <RadioButtonChecked /> : <AccessTime />}
        {big && <b>{current ? 'En ce moment' : 'Prochain cours'}</b>}
        {big && <span>{current ? `Maintenant · jusqu’à ${current.end}` : `À ${lesson.start}`}</span>}
        {!big && (
          <b>{current ? `MAINTENANT · jusqu’à ${current.end}` : `PROCHAIN COURS · à ${lesson.start}`}</b>
        )}
      </Top>
      <Middle>
        <IconTile
          icon={subjectLook(lesson.subject).icon}
          color="#FFFFFF"
          background={alpha('#FFFFFF', 0.18)}
          size={big ? 64 : 48}
        />
        <div>
          <h2>{lesson.subject}</h2>
          {place && (
            <p>
              {big && <Place />}
              {place}
            </p>
          )}
        </div>
        {big && (
          <Room data-testid="student-room" onClick={() => void showRoom()}>
            Voir la salle
            <ArrowForward />
          </Room>
        )}
      </Middle>
      <Then>
        <AccessTime />
        <span>
          {before}
          {strong && <b>{strong}</b>}
          {after}
        </span>
        {big && following && <ChevronRight />}
      </Then>
    </Card>
  );
}

/**
 * The relative position makes Whole fill this card and nothing larger; the hidden overflow keeps
 * its touch ripple within the rounded corners.
 */
const Card = styled('section')({
  position: 'relative',
  overflow: 'hidden',
  padding: 16,
  borderRadius: 18,
  backgroundColor: pfill(PRIMARY),
  color: '#FFFFFF',
  '& svg': { flex: 'none', fontSize: 18 },
  '&[data-big]': { padding: 20, '& svg': { fontSize: 21 } },
});

/** Lies over the card: it is one button, but for the room's own. */
const Whole = styled(ButtonBase)({ position: 'absolute', inset: 0, borderRadius: 'inherit' });

/**
 * '[data-big] > &' matches when the parent is big, so the prop needn't be handed down. The auto
 * margin pushes the time to the right end.
 */
const Top = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  '& > b': { fontSize: 12, fontWeight: 800, letterSpacing: 0.8, ...oneLine },
  '[data-big] > &': { flexWrap: 'wrap', '& > b': { fontSize: 16, letterSpacing: 0 } },
  '& > span': { marginLeft: 'auto', fontSize: 13.5, fontWeight: 600 },
});

/**
 * The text asks for 9em before it shares the line; where that leaves too little, the room button
 * wraps below. A long subject may break within a word.
 */
const Middle = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 12,
  margin: '14px 0',
  '& > div': { flex: '1 1 9em', minWidth: 0 },
  '& h2': { margin: 0, fontSize: 20, fontWeight: 800, lineHeight: 1.25, overflowWrap: 'anywhere' },
  '& p': { display: 'flex', alignItems: 'center', gap: 4, margin: '3px 0 0', fontSize: 14, fontWeight: 600 },
  '[data-big] > &': { margin: '18px 0', '& h2': { fontSize: 25 }, '& p': { fontSize: 15.5 } },
});

/**
 * ButtonBase is positioned, and this one comes after Whole in the document, so it is painted above
 * it and gets its own taps. Static content stays beneath and leaves them to Whole.
 */
const Room = styled(ButtonBase)({
  gap: 6,
  minHeight: 44,
  padding: '0 16px',
  borderRadius: 12,
  backgroundColor: alpha('#000000', 0.25),
  fontSize: 14.5,
  fontWeight: 700,
});

/**
 * With 'pre' the run of spaces after the time in the big line is kept, where normal white space
 * would shrink it to one. It must come after oneLine to win over a whiteSpace set there.
 */
const Then = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  paddingTop: 12,
  borderTop: `1px solid ${alpha('#FFFFFF', 0.25)}`,
  fontSize: 13.5,
  fontWeight: 500,
  '& > span': { flex: 1, ...oneLine, whiteSpace: 'pre' },
  '& b': { fontWeight: 800 },
  '[data-big] > &': { fontSize: 15, fontWeight: 600 },
});
