/*
 * Loads the absences to treat of one school and hands them to AbsenceList, either as a page or as
 * a tab. Online does the reading and passes down the list with its reload, which the list needs
 * after a confirmation.
 */
import type { ReactNode } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { absencesToTreat } from '../../../../core/server/endpoints/absences';
import { withRights } from '../../../exchange/by_right';
import { Online } from '../../../exchange/load_frame';
import { Kick } from '../../../kit/headings';
import { DPage, DTitle } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { AbsenceList } from './absence_list';

interface AbsencesPageProps {
  app: AppState;
  direction: DirectionSpace;
  /** A tab of the home, rather than a page of its own. */
  embedded?: boolean;
}

/** The absences of today's roll calls: families hear of those that the head confirms. */
export function AbsencesPage({ app, direction, embedded = false }: AbsencesPageProps) {
  // The heading goes in as the child of the list, so it scrolls with the absences. It is left out
  // on the page of its own, where DPage already carries the same two texts.
  const content = (heading?: ReactNode) => (
    <Online
      app={app}
      title="Absences du jour"
      load={(api) => withRights(api, app.rights, absencesToTreat(api, direction.schoolId))}
    >
      {(absences, reload) => (
        <AbsenceList app={app} schoolId={direction.schoolId} absences={absences} reload={reload}>
          {heading}
        </AbsenceList>
      )}
    </Online>
  );
  // No DPage here: the home that embeds the tab brings its own frame and header.
  if (embedded) {
    return content(
      <header>
        <Kick>Présences du jour</Kick>
        <DTitle>Absences à traiter</DTitle>
      </header>,
    );
  }
  return (
    <DPage title="Absences à traiter" subtitle="Présences du jour">
      {content()}
    </DPage>
  );
}
