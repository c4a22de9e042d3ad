import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import type { TeacherSession } from '../../../../core/server/endpoints/teacher';
import { text } from '../../../../core/server/readers';
import { longDay } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { CardHeader } from '../../../kit/headings';
import { Tag } from '../../../kit/marks';
import { subjectLook } from '../../../kit/subject_look';
import { PK } from '../../../theme/palette';
import { sessionDetail, sessionTags } from './week_sessions';

/** What a teacher gives on one day. */
export function DaySessions({ day, sessions }: { day: string; sessions: readonly TeacherSession[] }) {
  return (
    <Panel>
      <CardHeader sx={{ marginBottom: '6px' }}>
        <h2>{longDay(day)}</h2>
        {day === isoDay(new Date()) && (
          <div data-today>
            <Tag label="Aujourd’hui" kind="info" />
          </div>
        )}
      </CardHeader>
      <Sessions>
        {sessions.map((session) => (
          <li key={`${ds(session.entryId)} ${text(session.start)}`}>
            <Bar style={{ backgroundColor: subjectLook(text(session.subjectName)).color }} />
            <div>
              <b>{joined(`${text(session.start)}–${text(session.end)}`, text(session.subjectName))}</b>
              <small>{sessionDetail(session)}</small>
            </div>
            {sessionTags(session).map((tag) => (
              <Tag key={tag.label} {...tag} />
            ))}
          </li>
        ))}
      </Sessions>
    </Panel>
  );
}

const Sessions = styled('ul')({
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > li': {
    display: 'flex',
    // Tags that would leave the subject too little room go under it.
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: '4px 10px',
    padding: '6px 0',
  },
  '& > li > div': { flex: '1 1 10em', minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: PK.ink, fontSize: 14.5 },
  '& small': { display: 'block', color: PK.sub, fontSize: 12.5 },
});

const Bar = styled('span')({ flex: 'none', width: 4, height: 42, borderRadius: 2 });
