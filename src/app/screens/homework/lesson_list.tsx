/*
 * Shows one list of the homework page, as rows of lessons or of files, or a sentence when it is
 * empty. `homeworkTabs` ties each list to its words, and `LessonList` draws the one that the given
 * tab names. A tap on a lesson opens `LessonDetail`, whereas a tap on a document goes straight to
 * fetching the file.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import Download from '@mui/icons-material/Download';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { homeworkFile } from '../../../core/server/endpoints/homework';
import { text } from '../../../core/server/readers';
import { dateFr } from '../../format/dates';
import { ds } from '../../format/texts';
import { Card2 } from '../../kit/cards';
import { useShowDetail } from '../../kit/dialogs/detail_frame';
import { IconTile } from '../../kit/icon_tile';
import { ListRow } from '../../kit/list_row';
import { LongList } from '../../kit/long_list';
import { Nothing } from '../../kit/notices';
import { useOpenProtected } from '../../shared/file_preview/use_open_protected';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';
import type { HomeworkLists, LessonDocument } from './homework_lists';
import { LessonDetail } from './lesson_detail';
import { LessonRow } from './lesson_row';

interface HomeworkTab {
  /**
   * The key under which the entries of this tab stand in `HomeworkLists`.
   */
  list: keyof HomeworkLists;
  label: string;
  /** Above the list, on a tablet. */
  title: string;
  /** What an empty list says. */
  none: string;
}

/**
 * The 60 days in these sentences are written out by hand and match `DAYS` in `read_homework.ts`:
 * change them together.
 */
export const homeworkTabs: readonly HomeworkTab[] = [
  {
    list: 'todo',
    label: 'À faire',
    title: 'Devoirs à faire',
    none: 'Rien n’est demandé pour les prochains jours.',
  },
  {
    list: 'past',
    label: 'Passés',
    title: 'Devoirs passés',
    none: 'Aucun devoir passé sur les 60 derniers jours.',
  },
  {
    list: 'log',
    label: 'Cahier de textes',
    title: 'Cahier de textes',
    none: 'Aucune séance publiée sur les 60 derniers jours.',
  },
  {
    list: 'documents',
    label: 'Documents',
    title: 'Documents',
    none: 'Aucune pièce jointe dans le cahier de textes.',
  },
];

/**
 * `memo` compares these one by one with the last ones, by identity. `lists` and `tab` must stay
 * the same objects while nothing in them changed, or each key typed would draw the whole list
 * again.
 */
interface LessonListProps {
  app: AppState;
  lists: HomeworkLists;
  tab: HomeworkTab;
  /**
   * Changes only the sentence of an empty list: nothing matches, rather than nothing exists.
   */
  filtered: boolean;
  today: string;
  tablet: boolean;
}

/** One of the lists of the page. Drawn only when it changes: what is typed must show at once, however long it is. */
export const LessonList = memo(({ app, lists, tab, filtered, today, tablet }: LessonListProps) => {
  // Stands before the early return below, since hooks must run on every draw in the same order.
  const showDetail = useShowDetail();
  const { list, none } = tab;
  if (lists[list].length === 0) {
    return <None>{filtered ? 'Aucun résultat avec ces filtres.' : none}</None>;
  }
  // Documents are told apart first because their entries pair a lesson with a file, while the
  // other lists hold lessons. They are keyed by place; a lesson is keyed by its id, or by its
  // place if it has none. Only the log sets `held`, which makes its rows speak of the session
  // instead of the due date.
  return (
    <Rows>
      {list === 'documents' ? (
        <LongList items={lists.documents} of={list}>
          {(document, place) => <DocumentRow key={place} app={app} {...document} />}
        </LongList>
      ) : (
        <LongList items={lists[list]} of={list}>
          {(lesson, place) => (
            <LessonRow
              key={ds(lesson.id) || place}
              lesson={lesson}
              today={today}
              held={list === 'log'}
              tablet={tablet}
              onTap={() => void showDetail(<LessonDetail {...{ app, lesson, today }} />)}
            />
          )}
        </LongList>
      )}
    </Rows>
  );
});

/**
 * The lesson comes along with its file because the fetch needs both ids, and because its subject
 * and date tell apart files of the same name.
 */
function DocumentRow({ app, lesson, file }: LessonDocument & { app: AppState }) {
  const open = useOpenProtected(app);
  return (
    <Card2 padding="4px 14px">
      <ListRow
        start={<IconTile icon={AttachFile} color={StatusColors.infoFg} size={40} />}
        title={text(file.filename) || 'Pièce jointe'}
        text={`${text(lesson.subject)} · ${dateFr(text(lesson.lessonDate))}`}
        end={<Download sx={{ color: PK.faint }} />}
        onClick={() => void open(() => homeworkFile(app.api!, ds(lesson.id), ds(file.id)))}
      />
    </Card2>
  );
}

/**
 * `minmax(0, 1fr)` lets the column become narrower than its longest content; a plain `1fr` would
 * let a long word push the rows out of the page.
 */
const Rows = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 10 });

const None = styled(Nothing)({ margin: '12px 0' });
