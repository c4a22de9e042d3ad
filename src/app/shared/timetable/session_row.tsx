/*
 * Draws one lesson as a list item: its hours, the icon of its subject, the subject with room and
 * teacher, and a tag if there is something to tell. The caller works out the progress, since the
 * row knows neither the day nor the time.
 */
import { styled } from '@mui/material/styles';
import { wholeWords } from '../../kit/cut_text';
import { IconTile } from '../../kit/icon_tile';
import { Tag } from '../../kit/marks';
import { PK } from '../../theme/palette';
import { subjectLook } from '../subject_look';
import { type Lesson, type Progress, remark, whereAndWho } from './lessons';

/** A lesson in the list of a day. */
export function SessionRow({ lesson, progress }: { lesson: Lesson; progress: Progress }) {
  const { start, end, subject, cancelled } = lesson;
  // At most one tag: a cancelled lesson that is also under way reads "Annulé".
  const told = remark(lesson, progress);
  // A null progress leaves the attribute out, so the list's style for finished lessons can't
  // match.
  return (
    <Row data-progress={progress ?? undefined}>
      <Hours>
        <b>{start}</b>
        <small>{end}</small>
      </Hours>
      <IconTile {...subjectLook(subject)} size={38} />
      <Words>
        {cancelled ? <s>{subject}</s> : <b>{subject}</b>}
        <small>{whereAndWho(lesson)}</small>
      </Words>
      {told && <Tag {...told} />}
    </Row>
  );
}

const Row = styled('li')({
  display: 'flex',
  // What would cut a word of the subject goes to a line of its own.
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  boxSizing: 'border-box',
  minHeight: 56,
  padding: '8px 0',
  borderTop: `1px solid ${PK.lineSoft}`,
  color: PK.ink,
  '& small': { display: 'block', color: PK.sub, fontSize: 12.5 },
});

/**
 * A minimum width keeps the subjects aligned from row to row, even where a lesson has no end.
 */
const Hours = styled('span')({ flex: 'none', minWidth: 52, '& > b': { fontSize: 14.5 } });

/**
 * When less than 7.5em would be left beside the hours and icon, the words wrap to the next line.
 * The automatic margin pushes the tag that follows to the right edge.
 */
const Words = styled('span')({
  ...wholeWords,
  minWidth: '7.5em',
  '& + *': { marginLeft: 'auto' },
  '& > b, & > s': { display: 'block', fontSize: 14.5, fontWeight: 700 },
});
