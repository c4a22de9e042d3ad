/*
 * Loads the classes in which a teacher has pupils and hands them to the list of pupils, or says
 * that there are none. The chosen class and the typed text are kept here, above the loading frame,
 * and go down together with their setters. The class that shows is looked up among the loaded ones
 * at each draw.
 */
import Groups from '@mui/icons-material/Groups';
import { useState } from 'react';
import { type PupilsOfClass, teachingStudents } from '../../../../core/server/endpoints/taught_pupils';
import { objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { EmptyState } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { ClassPupils } from './class_pupils';

interface TeacherStudentsPageProps {
  app: AppState;
  /** The class that shows first. */
  classId?: string;
}

/** The pupils whom a teacher has in class. */
export function TeacherStudentsPage({ app, classId }: TeacherStudentsPageProps) {
  // Holds an id and not a class. `classId` counts for the first draw only. With no id, or one that
  // the answer lacks, the first class shows; it exists, since the empty list is handled before.
  const [chosen, setChosen] = useState(classId);
  const [typed, setTyped] = useState('');
  return (
    <PageFrame title="Mes élèves">
      <Online
        app={app}
        title="Mes élèves"
        load={async (api) => objects<PupilsOfClass>((await teachingStudents(api)).classes)}
      >
        {(classes) =>
          classes.length === 0 ? (
            <EmptyState
              icon={Groups}
              title="Aucun élève en ce moment"
              text="Vos élèves apparaîtront dès qu’une affectation sera validée par la direction."
            />
          ) : (
            <ClassPupils
              app={app}
              classes={classes}
              shown={classes.find(({ id }) => id === chosen) ?? classes[0]!}
              onClass={setChosen}
              typed={typed}
              onTyped={setTyped}
            />
          )
        }
      </Online>
    </PageFrame>
  );
}
