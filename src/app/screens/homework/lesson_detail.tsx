/*
 * Draws one lesson in full: when its homework is due, the instructions, what was done in class,
 * who gave it and the attached files. The server's fields go through readers such as `text` first,
 * and a part whose text comes out empty is left out with its heading. A tap on a file hands
 * `useOpenProtected` a function that fetches it, so nothing is requested before the opener calls
 * that function.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { type HomeworkLesson, homeworkFile, type LessonFile } from '../../../core/server/endpoints/homework';
import { objects, text } from '../../../core/server/readers';
import { dateFr } from '../../format/dates';
import { ds } from '../../format/texts';
import { DetailFrame } from '../../kit/dialogs/detail_frame';
import { IconTile } from '../../kit/icon_tile';
import { useOpenProtected } from '../../shared/file_preview/use_open_protected';
import { subjectLook } from '../../shared/subject_look';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { dueLine } from './homework_lists';

interface LessonDetailProps {
  app: AppState;
  lesson: HomeworkLesson;
  /**
   * The day that the wording of the due date is worked out from.
   */
  today: string;
}

/** One lesson whole, in a sheet or a dialog. */
export function LessonDetail({ app, lesson, today }: LessonDetailProps) {
  // One opener serves all the files of the lesson; each button passes it the file's id beside the
  // fetch.
  const open = useOpenProtected(app);
  const { id, lessonDate, author, graded, visaAt, visaBy } = lesson;
  const subject = text(lesson.subject);
  const [dueOn, homework, content] = [lesson.dueOn, lesson.homework, lesson.content].map(text);
  // An empty author and a `false` are dropped when the parts are joined: with an author and no
  // grade, the line has two parts and one dot between them. Only a `graded` that is exactly `true`
  // counts.
  const given = [`Donné le ${dateFr(text(lessonDate))}`, text(author), graded === true && 'devoir noté'];
  return (
    <DetailFrame
      data-testid="homework-detail"
      title={text(lesson.title) || subject}
      over={
        <Subject>
          <IconTile {...subjectLook(subject)} size={40} />
          {subject}
        </Subject>
      }
    >
      <Column>
        {dueOn && <b>{dueLine(dueOn, today)}</b>}
        {homework && (
          <section>
            <b>Consigne</b>
            <p>{homework}</p>
          </section>
        )}
        {content && (
          <section>
            <b>Séance</b>
            <p>{content}</p>
          </section>
        )}
        <small>{given.filter(Boolean).join(' · ')}</small>
        {text(visaAt) && (
          <small>{`Visé par ${text(visaBy) || 'le censeur'} le ${dateFr(text(visaAt))}`}</small>
        )}
        {objects<LessonFile>(lesson.files).map((file, place) => (
          <Button
            // biome-ignore lint/suspicious/noArrayIndexKey: a file may be attached twice
            key={place}
            variant="outlined"
            startIcon={<AttachFile />}
            onClick={() => void open(() => homeworkFile(app.api!, ds(id), ds(file.id)), ds(file.id))}
          >
            {text(file.filename) || 'Pièce jointe'}
          </Button>
        ))}
      </Column>
    </DetailFrame>
  );
}

const Subject = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  marginBottom: 10,
  color: PK.ink,
  fontWeight: 700,
});

/**
 * `pre-line` keeps the line breaks of the instructions, which HTML would run together, and
 * `anywhere` breaks a long unbroken word that would widen the sheet. `b` and `p` are matched at
 * any depth because they also stand inside the sections.
 */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'flex-start',
  gap: 6,
  color: PK.body,
  overflowWrap: 'anywhere',
  '& b': { color: PK.ink, fontWeight: 700 },
  '& p': { margin: 0, fontSize: 15, lineHeight: 1.4, whiteSpace: 'pre-line' },
  '& > section': { marginTop: 6 },
  '& > small': { color: PK.muted, fontSize: 12.5 },
});
