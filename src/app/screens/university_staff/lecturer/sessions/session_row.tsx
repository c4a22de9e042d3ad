/*
 * Draws one session as a line: its day and start hour in a narrow column, then its name above the
 * facts, and a coloured tag at the end. Day, hour and name are read from the session itself;
 * facts, status and tone come from the caller, which is how one row serves every group.
 */
import { styled } from '@mui/material/styles';
import type { GivenSession } from '../../../../../core/server/endpoints/lecturer';
import { text } from '../../../../../core/server/readers';
import { hdm } from '../../../../format/dates';
import { FactRow } from '../../../../kit/list_row';
import { Tag } from '../../../../kit/marks';
import { PK } from '../../../../theme/palette';
import type { Tone } from '../../../../theme/status_colors';
import { known, shortTime } from '../lecturer_words';

interface SessionRowProps {
  session: GivenSession;
  facts: string;
  status: string;
  tone: Tone;
}

/** One session, under its day and hour. */
export function SessionRow({ session, facts, status, tone }: SessionRowProps) {
  return (
    <FactRow
      start={
        <When>
          <b>{hdm(text(session.date))}</b>
          <small>{shortTime(session.start)}</small>
        </When>
      }
      title={sessionName(session)}
      text={facts}
      end={<Tag label={status} tone={tone} />}
    />
  );
}

/** TD Algorithmique */
export const sessionName = ({ sessionType, label }: GivenSession) => known([sessionType, label], ' ');

/**
 * The doubled `&&` outweighs rules written with a single class, whatever their order.
 */
const When = styled('span')({
  '&&': { flex: 'none', minWidth: 48, marginLeft: 0 },
  '& > b': { display: 'block', color: PK.ink, fontWeight: 800 },
  '& > small': { color: PK.muted, fontSize: 12 },
});
