/*
 * Shows the next lesson within the coming seven days, with its hours, place and teacher, and leads
 * to the timetable. The lessons may reach into the next week, so a failure to read that week
 * matters here as well, but only when no lesson was found.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import EventNote from '@mui/icons-material/EventNoteOutlined';
import { styled } from '@mui/material/styles';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import { Unavailable } from '../../../exchange/unavailable';
import { Card2 } from '../../../kit/cards';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { nowAndNext, whereAndWho } from '../../../shared/timetable/lessons';
import { PK, PRIMARY } from '../../../theme/palette';
import { tintedTone } from '../../../theme/status_colors';
import { dayWord } from './lesson_words';
import type { PupilDay } from './pupil_day';

/** The first class of the days to come. */
export function NextCard({ day, big }: { day: PupilDay; big?: boolean }) {
  const { lessons, nextWeekProblem, now, open } = day;
  const { next } = nowAndNext(lessons.answer ?? [], now);
  // The seventh day still counts: on 2026-03-04 a lesson of 2026-03-11 is shown and one of
  // 2026-03-12 is not, even if its week was read.
  const soon = next && next.date <= addDaysIso(isoDay(now), 7) ? next : null;
  // A problem with the lessons themselves comes first. One with the next week is kept back while
  // there is a lesson to show; without it, the card would wrongly claim that nothing is planned.
  const problem = lessons.problem ?? (soon ? null : nextWeekProblem);
  return (
    <Card2
      icon={EventNote}
      plainIcon
      title="Prochain cours"
      trailing={soon && <Tag label={dayWord(soon.date, now)} tone={tintedTone(PRIMARY)} />}
      data-testid="student-next"
    >
      {problem && <Unavailable problem={problem} />}
      {!problem && !soon && <Nothing>Aucun cours programmé cette semaine.</Nothing>}
      {soon && (
        <Box
          data-big={big || undefined}
          start={<time>{`${soon.start} - ${soon.end}`}</time>}
          title={soon.subject}
          text={whereAndWho(soon)}
          end={<ChevronRight />}
          onClick={() => open('edt')}
        />
      )}
    </Card2>
  );
}

/**
 * The arrow is taken out of the flow so that wrapping can't move it, and the 44px of padding on
 * the right keep the text from running under it.
 */
const Box = styled(ListRow)({
  // The hours go above a subject that they would leave too little room; the arrow stays.
  flexWrap: 'wrap',
  padding: '10px 44px 10px 12px',
  border: `1px solid ${PK.border}`,
  borderRadius: 12,
  '& > time': { color: PK.ink, fontSize: 14.5, fontWeight: 800 },
  '& > [data-end]': { position: 'absolute', top: 'calc(50% - 12px)', right: 12 },
  '& b': { fontWeight: 800 },
  '&[data-big]': {
    padding: '14px 44px 14px 16px',
    '& > time': { fontSize: 16 },
    '& b': { fontSize: 17 },
    '& small': { fontSize: 14 },
  },
});
