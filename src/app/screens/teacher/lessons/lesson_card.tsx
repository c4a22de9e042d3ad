/*
 * Draws one written lesson as a panel: a row with its title, class, subject and date, then the
 * content and the homework if there are any. It keeps no state and works out from the school
 * clock, at each drawing, whether the homework is past.
 */
import Assignment from '@mui/icons-material/AssignmentOutlined';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import type { WrittenLesson } from '../../../../core/server/endpoints/lesson_log';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { dateFr } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { MInfo } from '../../../kit/notices';
import { subjectLook } from '../../../shared/subject_look';
import { PK } from '../../../theme/palette';

/** One lesson, with what was done and what is to be done. */
export function LessonCard({ lesson }: { lesson: WrittenLesson }) {
  const { title, classCode, subject, lessonDate, content, homework, visaAt } = lesson;
  const dueOn = text(lesson.dueOn);
  // ISO dates sort as text, so a plain comparison is enough. Homework due today is not past:
  // '2025-03-05' < '2025-03-05' is false. An empty date would compare as past, but the suffix is
  // written only along with a date.
  const past = dueOn < isoDay(schoolClock.now()) ? ' (passé)' : '';
  return (
    <Panel>
      <FactRow
        start={<IconTile {...subjectLook(text(subject))} size={40} />}
        title={text(title)}
        text={joined(text(classCode), text(subject), dateFr(text(lessonDate)))}
        end={text(visaAt) && <Tag label="Visée" kind="success" />}
      />
      {text(content) && <Content>{text(content)}</Content>}
      {text(homework) && (
        <MInfo kind="warn" icon={Assignment}>
          {text(homework)}
          {dueOn && `\nPour le ${dateFr(dueOn)}${past}`}
        </MInfo>
      )}
    </Panel>
  );
}

/**
 * `pre-line` keeps the line breaks that the teacher typed, and `anywhere` breaks a long word or
 * address that would overflow. The bottom margin goes when no homework follows.
 */
const Content = styled('p')({
  margin: '0 0 10px',
  color: PK.body,
  fontSize: 14,
  lineHeight: 1.45,
  overflowWrap: 'anywhere',
  whiteSpace: 'pre-line',
  '&:last-child': { marginBottom: 0 },
});
