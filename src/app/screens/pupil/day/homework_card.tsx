/*
 * Lists the pupil's next homework, soonest first, in a card of the day page. The answer passes
 * through lessonsDue together with today's date, is sorted by due day and then cut to two rows in
 * the compact form or four in the full one. A failed or awaited read shows Unavailable, and the
 * words for no homework need both an empty list and no problem. A tap on a row leads to the same
 * homework section as the link in the header.
 */
import Assignment from '@mui/icons-material/AssignmentOutlined';
import AssignmentTurnedIn from '@mui/icons-material/AssignmentTurnedInOutlined';
import { styled } from '@mui/material/styles';
import { addDaysIso, inTime, isoDay } from '../../../../core/rules/days';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { dueWord } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { oneLine } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import { cutRow, ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { subjectLook } from '../../../shared/subject_look';
import { alpha, PK } from '../../../theme/palette';
import { lessonsDue } from '../home/homework_due';
import type { PupilDay } from './pupil_day';
import { GREEN } from './tones';

/** The homework that is due next. */
export function HomeworkCard({ day, compact = false }: { day: PupilDay; compact?: boolean }) {
  const { answer, problem } = day.homework;
  const today = isoDay(day.now);
  // Sorting has to come before the cut further down, or the nearest homework could be among the
  // rows left out.
  const due = lessonsDue(answer, today).sort((one, other) => inTime(text(one.dueOn), text(other.dueOn)));
  const open = () => day.open('devoirs');
  // The tag warns for tomorrow alone: with today at 2026-03-02, homework due on 2026-03-03 gets
  // 'warning', while 2026-03-02 and 2026-03-04 get 'info'. The days are compared as strings. Where
  // ds(id) is empty, the place in the list serves as key.
  return (
    <Card2
      icon={Assignment}
      plainIcon
      title="Mes devoirs"
      trailing={<SeeAll onTap={open} />}
      data-testid="student-homework"
      data-today
    >
      {problem && <Unavailable problem={problem} />}
      {!problem && due.length === 0 && (
        <Free data-testid="student-homework-empty">
          {!compact && <AssignmentTurnedIn />}
          <b>Aucun devoir pour le moment</b>
          <p>Profite de ce temps pour te reposer ou revoir tes leçons !</p>
        </Free>
      )}
      {due.slice(0, compact ? 2 : 4).map(({ id, subject, title, homework, dueOn }, place) => (
        <LessonRow
          key={ds(id) || place}
          start={<IconTile {...subjectLook(text(subject))} size={38} />}
          title={joined(text(subject), text(title))}
          text={text(homework)}
          end={
            <Tag
              label={dueWord(text(dueOn), today)}
              kind={dueOn === addDaysIso(today, 1) ? 'warning' : 'info'}
            />
          }
          onClick={open}
        />
      ))}
    </Card2>
  );
}

/**
 * The line is above the first row too, which parts the list from the card's header.
 */
const LessonRow = styled(ListRow)({
  ...cutRow,
  borderTop: `1px solid ${PK.lineSoft}`,
  '& b': { ...oneLine, fontSize: 14.5 },
});

const Free = styled('div')({
  padding: '4px 0',
  color: PK.ink,
  textAlign: 'center',
  '& > svg': { display: 'block', margin: '0 auto 8px', color: alpha(GREEN, 0.7), fontSize: 56 },
  '& > b': { fontWeight: 800 },
  '& > p': { margin: '4px 0 0', color: PK.muted, fontSize: 13.5 },
});
