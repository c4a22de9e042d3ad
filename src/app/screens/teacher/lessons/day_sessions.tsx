/*
 * Lists the sessions of one day in a panel, under the long form of its date. The day and its
 * sessions come from the caller and are drawn in the order given; the wording of the details and
 * the tags come from the week's helpers.
 */
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import type { TeacherSession } from '../../../../core/server/endpoints/teacher';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { longDay } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { CardHeader } from '../../../kit/headings';
import { FactRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { subjectLook } from '../../../shared/subject_look';
import { sessionDetail, sessionTags } from './week_sessions';

/** What a teacher gives on one day. */
export function DaySessions({ day, sessions }: { day: string; sessions: readonly TeacherSession[] }) {
  // The tag for today appears when `day` equals the school clock's date as ISO text, so `day` has
  // to come in that form. A row's key joins the entry with its start, which keeps two hours of one
  // entry apart.
  return (
    <Panel>
      <CardHeader sx={{ marginBottom: '6px' }}>
        <h2>{longDay(day)}</h2>
        {day === isoDay(schoolClock.now()) && (
          <div data-today>
            <Tag label="Aujourd’hui" kind="info" />
          </div>
        )}
      </CardHeader>
      {sessions.map((session) => (
        <FactRow
          key={`${ds(session.entryId)} ${text(session.start)}`}
          start={<Bar style={{ backgroundColor: subjectLook(text(session.subjectName)).color }} />}
          title={joined(`${text(session.start)}–${text(session.end)}`, text(session.subjectName))}
          text={sessionDetail(session)}
          end={sessionTags(session).map((tag) => <Tag key={tag.label} {...tag} />)}
        />
      ))}
    </Panel>
  );
}

/**
 * Without `flex: 'none'`, a long text beside it could squeeze the bar below its 4 pixels.
 */
const Bar = styled('span')({ flex: 'none', width: 4, height: 42, borderRadius: 2 });
