/*
 * Shows the timetable of one child, with a picker to change to another. The children are loaded
 * first, and the lessons are then read week by week for the child that is shown. The page keeps
 * only the picked id and finds the child again in each fresh list.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import { useState } from 'react';
import { withRight } from '../../../core/rules/children';
import type { ServerVerbs } from '../../../core/server/api';
import { childTimetable, familyChildren } from '../../../core/server/endpoints/family';
import { text } from '../../../core/server/readers';
import { schoolClock } from '../../../core/server/school_clock';
import { Online } from '../../exchange/load_frame';
import { Scroll } from '../../kit/layout';
import { EmptyState } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { KidPicker } from '../../shared/children/kid_picker';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import { StudentTimetable } from '../../shared/timetable/student_timetable';
import type { AppState } from '../../state/app_state';

const TITLE = 'Emploi du temps';

/**
 * Only the children whose presences this account may follow are kept, so a family can have
 * children and still get the empty page.
 */
const readChildren = async (api: ServerVerbs) => withRight(await familyChildren(api), 'presences');

/** The lessons of one child at a time. */
export function ChildTimetablePage({ app }: { app: AppState }) {
  // Null until someone picks a child; meanwhile the first of the list is shown.
  const [chosen, setChosen] = useState<string | null>(null);
  return (
    <PageFrame title={TITLE} foot={<ParentTabs selected={4} />}>
      <Online app={app} title={TITLE} load={readChildren} ageless>
        {(kids) => {
          // A picked child who is no longer in the list also gives way to the first one. `child`
          // is undefined only when the list is empty.
          const child = kids.find(({ studentId }) => studentId === chosen) ?? kids[0];
          if (!child) {
            return (
              <EmptyState
                icon={CalendarMonth}
                title="Aucun emploi du temps à afficher"
                text="Aucun enfant rattaché à votre compte avec le droit « présences ». Adressez-vous au secrétariat si c’est une erreur."
              />
            );
          }
          const studentId = text(child.studentId);
          // The key makes React build a new timetable for each child, so the week reached for one
          // isn't carried over to the next. `loadWeek` holds the id of the child being shown and
          // receives the Monday of the week to read.
          return (
            <>
              <Scroll padding="8px 16px 0">
                <KidPicker kids={kids} selected={studentId} onChanged={setChosen} />
              </Scroll>
              <StudentTimetable
                key={studentId}
                app={app}
                start={schoolClock.now()}
                loadWeek={(api, monday) => childTimetable(api, studentId, monday)}
              />
            </>
          );
        }}
      </Online>
    </PageFrame>
  );
}
