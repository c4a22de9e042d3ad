import Check from '@mui/icons-material/Check';
import ClassIcon from '@mui/icons-material/ClassOutlined';
import Flag from '@mui/icons-material/FlagOutlined';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { type Attachment, attachmentProblem } from '../../../../core/files/attachment';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import {
  createLesson,
  type LessonCourse,
  type WrittenLesson,
} from '../../../../core/server/endpoints/lesson_log';
import { text } from '../../../../core/server/readers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { Primary } from '../../../kit/buttons';
import { DayButton } from '../../../kit/calendar/day_button';
import { FailureNotice } from '../../../kit/failure_notice';
import { AttachmentField } from '../../../kit/fields/attachment_field';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { lessonWords } from './lesson_words';

const keyOf = ({ classId, subjectId }: LessonCourse) => `${text(classId)}:${text(subjectId)}`;

interface LessonFormProps {
  app: AppState;
  /** At least one. */
  courses: readonly LessonCourse[];
}

export function LessonForm({ app, courses }: LessonFormProps) {
  const words = lessonWords(app.teacherEdition);
  const [today] = useState(() => isoDay(new Date()));
  const [courseKey, setCourseKey] = useState(() => keyOf(courses[0]!));
  const [lessonDate, setLessonDate] = useState(today);
  const [title, setTitle] = useState('');
  const [content, setContent] = useState('');
  const [homework, setHomework] = useState('');
  const [dueOn, setDueOn] = useState<string | null>(null);
  const [file, setFile] = useState<Attachment | null>(null);

  const page = usePage();
  const snack = useSnack();
  const sending = useAction();
  const sendOnce = useSendOnce();
  const given = homework.trim() !== '';
  const send = () => {
    const { classId, subjectId, classCode, subject } = courses.find((one) => keyOf(one) === courseKey)!;
    const lesson = {
      classId,
      subjectId,
      lessonDate,
      title: title.trim(),
      content: content.trim() || null,
      homework: homework.trim() || null,
      dueOn: given ? dueOn : null,
      files: file ? [file.toJson()] : [],
    };
    void sending.run(
      () =>
        page.tries(
          sendOnce(lesson, (body) => createLesson(app.api!, body)),
          (): WrittenLesson => ({ ...lesson, classCode, subject }),
        ),
      ({ warning }) => {
        snack.show(text(warning) || words.published);
        page.close();
      },
    );
  };
  const moveLesson = (day: string) => {
    setLessonDate(day);
    if (dueOn !== null && dueOn < day) setDueOn(null);
  };
  return (
    <>
      <FailureNotice error={sending.error} title="Publication impossible" data-testid="lesson-error" />
      <Fields sending={sending.busy} onEdit={sending.clearError}>
        <ChoiceField
          label={words.course}
          icon={ClassIcon}
          data-testid="lesson-course"
          options={courses.map((one) => [keyOf(one), `${text(one.classCode)} - ${text(one.subject)}`])}
          value={courseKey}
          onChange={setCourseKey}
        />
        <DayButton
          label="Séance du"
          title="Date de la séance"
          value={lessonDate}
          min={addDaysIso(today, -60)}
          max={addDaysIso(today, 60)}
          onChange={moveLesson}
        />
        <TextField
          label="Titre de la séance"
          value={title}
          onChange={({ target }) => setTitle(target.value)}
          slotProps={{ htmlInput: { maxLength: 200, 'data-testid': 'lesson-title' } }}
        />
        <TextField
          multiline
          minRows={2}
          maxRows={4}
          label="Contenu de la séance (facultatif)"
          value={content}
          onChange={({ target }) => setContent(target.value)}
          slotProps={{ htmlInput: { 'data-testid': 'lesson-content' } }}
        />
        <TextField
          multiline
          maxRows={3}
          label="Travail à faire (facultatif)"
          value={homework}
          onChange={({ target }) => setHomework(target.value)}
          slotProps={{ htmlInput: { 'data-testid': 'lesson-homework' } }}
        />
        {given && (
          <DayButton
            icon={Flag}
            label="Pour le"
            title="Pour le"
            unset="Pour le… (date de remise)"
            value={dueOn}
            opensOn={addDaysIso(lessonDate, 2)}
            min={lessonDate}
            max={addDaysIso(lessonDate, 90)}
            onChange={setDueOn}
          />
        )}
        <AttachmentField
          picker={app.platform.picker}
          label="Pièce jointe (facultative)"
          hint="Photo du tableau, fiche d’exercices… PDF ou photo."
          attachment={file}
          onChange={setFile}
        />
      </Fields>
      <Foot>
        <Primary
          icon={Check}
          label="Publier la séance"
          data-testid="lesson-send"
          busy={sending.busy}
          onTap={title.trim().length >= 2 && attachmentProblem(file) === null && send}
        />
        <p>{words.readers}</p>
      </Foot>
    </>
  );
}

const Foot = styled('div')({
  marginTop: 16,
  '& > p': { margin: '10px 0 0', color: PK.muted, fontSize: 12.5 },
});
