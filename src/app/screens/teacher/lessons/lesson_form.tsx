/*
 * Lets a teacher write a lesson and publish it. The values typed live in the form hook, which also
 * brings back a draft; `send` turns them into the lesson that is posted, with trimmed texts and
 * null for what is left empty. Once it is written, a message is shown and the page closes. Ids are
 * what is sent, so the names of class and subject are put back from `courses` wherever a whole
 * lesson is needed.
 */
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
  myLessons,
  type WrittenLesson,
} from '../../../../core/server/endpoints/lesson_log';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { useForm } from '../../../exchange/use_form';
import { Primary } from '../../../kit/buttons';
import { DayButton } from '../../../kit/calendar/day_button';
import { FailureNotice } from '../../../kit/failure_notice';
import { AttachmentField } from '../../../kit/fields/attachment_field';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { RestoredDraft } from '../../../kit/restored_draft';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { lessonWords } from './lesson_words';

/**
 * The values as typed, which a draft can bring back. `course` is the text made by `keyOf`, not the
 * course itself, so it has to be looked up again among the courses of today.
 */
interface Written {
  course: string;
  lessonDate: string;
  title: string;
  content: string;
  homework: string;
  dueOn: string | null;
  file: Attachment | null;
}

/**
 * What is posted: the ids of the course instead of its key, and null instead of a blank text.
 */
interface SentLesson extends LessonCourse {
  lessonDate: string;
  title: string;
  content: string | null;
  homework: string | null;
  dueOn: string | null;
  files: object[];
}

/**
 * One text for a class and its subject, as in 'c-1:s-2', since a class may be taught in several
 * subjects. It serves as option value, as draft value and to find the course again.
 */
const keyOf = ({ classId, subjectId }: LessonCourse) => `${text(classId)}:${text(subjectId)}`;

interface LessonFormProps {
  app: AppState;
  /** At least one. */
  courses: readonly LessonCourse[];
}

/**
 * The first course is both the starting choice and the fallback, so an empty list would throw
 * while the form is drawn.
 */
export function LessonForm({ app, courses }: LessonFormProps) {
  const words = lessonWords(app.teacherEdition);
  // Taken once, so that the default date and the bounds of the calendar stay put if midnight
  // passes while the form is open.
  const [today] = useState(() => isoDay(schoolClock.now()));
  const page = usePage();
  const snack = useSnack();
  // Adds the class code and the subject name that the posted lesson lacks. They stay undefined if
  // its course is no longer in the list.
  const withCourse = (lesson: SentLesson): WrittenLesson => {
    const course = courses.find((one) => keyOf(one) === keyOf(lesson));
    return { ...lesson, classCode: course?.classCode, subject: course?.subject };
  };
  const form = useForm(app, 'lesson', {
    blank: (): Written => ({
      course: keyOf(courses[0]!),
      lessonDate: today,
      title: '',
      content: '',
      homework: '',
      dueOn: null,
      file: null,
    }),
    choices: ['course'],
    post: createLesson,
    // Looks among the lessons on the server for the one that was sent, so that a lost answer need
    // not lead to a second copy. Title, date, class code and subject must all agree; content and
    // homework are not compared, so two lessons alike in those four count as one.
    look: async (api, lesson: SentLesson) => {
      const written = withCourse(lesson);
      const alike = ['title', 'lessonDate', 'classCode', 'subject'] as const;
      return (await myLessons(api)).some((one) => alike.every((member) => one[member] === written[member]));
    },
    // The lesson is rebuilt from what was sent; the answer of the server is not used for it.
    told: (_, lesson) => withCourse(lesson),
    // A warning from the server takes the place of the usual message.
    after: ({ warning }) => {
      snack.show(text(warning) || words.published);
      page.close();
    },
  });
  const { busy, change } = form;
  const { lessonDate, title, content, homework, dueOn, file } = form.values;
  // One that was found again may be taught no longer.
  const course = courses.find((one) => keyOf(one) === form.values.course) ?? courses[0]!;
  // Homework made of spaces counts as none: the due date is then hidden and not sent.
  const given = homework.trim() !== '';
  // A due date chosen before the homework was erased stays in the values, so it is held back here.
  // It shows again if homework is typed anew.
  const send = () =>
    form.send({
      classId: course.classId,
      subjectId: course.subjectId,
      lessonDate,
      title: title.trim(),
      content: content.trim() || null,
      homework: homework.trim() || null,
      dueOn: given ? dueOn : null,
      files: file ? [file.toJson()] : [],
    });
  // Moving the lesson past its due date clears that date: due on the 7th, a lesson moved to the
  // 8th loses it, while one moved to the 7th keeps it. The due date may run from the lesson's own
  // day to 90 days later, and the lesson from 60 days before today to 60 after. The button gets
  // `false` instead of `send` until the trimmed title has two characters and the attachment has no
  // problem.
  return (
    <>
      <FailureNotice error={form.error} title="Publication impossible" data-testid="lesson-error" />
      <Fields sending={busy}>
        <RestoredDraft data-testid="lesson-draft" draft={form} />
        <ChoiceField
          label={words.course}
          icon={ClassIcon}
          data-testid="lesson-course"
          options={courses.map((one) => [keyOf(one), `${text(one.classCode)} - ${text(one.subject)}`])}
          value={keyOf(course)}
          onChange={(chosen) => change({ course: chosen })}
        />
        <DayButton
          label="Séance du"
          title="Date de la séance"
          value={lessonDate}
          min={addDaysIso(today, -60)}
          max={addDaysIso(today, 60)}
          onChange={(day) => change({ lessonDate: day, dueOn: dueOn && dueOn < day ? null : dueOn })}
        />
        <TextField
          label="Titre de la séance"
          value={title}
          onChange={({ target }) => change({ title: target.value })}
          slotProps={{ htmlInput: { maxLength: 200, 'data-testid': 'lesson-title' } }}
        />
        <TextField
          multiline
          minRows={2}
          maxRows={4}
          label="Contenu de la séance (facultatif)"
          value={content}
          onChange={({ target }) => change({ content: target.value })}
          slotProps={{ htmlInput: { 'data-testid': 'lesson-content' } }}
        />
        <TextField
          multiline
          maxRows={3}
          label="Travail à faire (facultatif)"
          value={homework}
          onChange={({ target }) => change({ homework: target.value })}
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
            onChange={(day) => change({ dueOn: day })}
          />
        )}
        <AttachmentField
          picker={app.platform.picker}
          label="Pièce jointe (facultative)"
          hint="Photo du tableau, fiche d’exercices… PDF ou photo."
          attachment={file}
          onChange={(chosen) => change({ file: chosen })}
        />
      </Fields>
      <Foot>
        <Primary
          icon={Check}
          label="Publier la séance"
          data-testid="lesson-send"
          busy={busy}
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
