/*
 * Loads the teacher's lessons and lists them as cards, under a button that opens the form. What
 * the form closes with is put into the list already loaded, by way of the `reload` that the
 * loading frame hands over.
 */
import EditNote from '@mui/icons-material/EditNote';
import { styled } from '@mui/material/styles';
import { myLessons, type WrittenLesson } from '../../../../core/server/endpoints/lesson_log';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { Primary } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { Scroll } from '../../../kit/layout';
import { Nothing } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { LessonCard } from './lesson_card';
import { LessonFormPage } from './lesson_form_page';
import { lessonWords } from './lesson_words';

/** The lessons that a teacher has written down. */
export function TeacherLessonsView({ app }: { app: AppState }) {
  const navigator = useNavigator();
  // Waits until the form page closes. Left without writing, it gives nothing and the list stays as
  // it is. Otherwise the new lessons go before the others: one written on top of three makes four,
  // the new one first.
  const write = async (reload: Reload<WrittenLesson[]>) => {
    const written = await navigator.push<WrittenLesson[]>(<LessonFormPage app={app} />);
    if (written) void reload((lessons) => [...written, ...lessons]);
  };
  // With no lessons, the panel says so and the button stays, so the first one can be written from
  // here. As keys are places, a new lesson on top shifts the others by one; a card that kept state
  // would then show that of its neighbour.
  return (
    <Online app={app} title={lessonWords(app.teacherEdition).log} load={myLessons}>
      {(lessons, reload) => (
        <Scroll maxWidth={760} padding="16px">
          <First>
            <Primary
              icon={EditNote}
              label="Nouvelle séance"
              data-testid="new-lesson"
              onTap={() => void write(reload)}
            />
          </First>
          {lessons.length === 0 && (
            <Panel>
              <Nothing>Aucune séance écrite pour le moment.</Nothing>
            </Panel>
          )}
          {lessons.map((lesson, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: lessons come without identifier, and keep no state.
            <LessonCard key={place} lesson={lesson} />
          ))}
        </Scroll>
      )}
    </Online>
  );
}

const First = styled('div')({ marginBottom: 14 });
