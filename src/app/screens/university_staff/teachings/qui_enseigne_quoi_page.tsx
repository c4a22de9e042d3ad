/*
 * Loads the teaching coverage of one cohort and passes it to the list, which calls back to change
 * the cohort or the view. Until somebody picks a cohort its identifier is undefined, and the
 * request leaves the choice to the school. The same identifier is given to `Online` as `choice`
 * and used in `load`, so the two must stay in step.
 */
import { useState } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { teachingCoverage } from '../../../../core/server/endpoints/teaching_coverage';
import { withRights } from '../../../exchange/by_right';
import { Online } from '../../../exchange/load_frame';
import { DPage } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import type { View } from './coverage';
import { CoverageList } from './coverage_list';

interface QuiEnseigneQuoiPageProps {
  app: AppState;
  direction: DirectionSpace;
}

/** Who teaches what in a promotion, and what nobody teaches yet. */
export function QuiEnseigneQuoiPage({ app, direction: { schoolId } }: QuiEnseigneQuoiPageProps) {
  /** At first the one that the school proposes. */
  const [cohortId, setCohortId] = useState<string>();
  // Kept here, above `Online`, so that the view survives even if the list is taken down while
  // another cohort loads.
  const [view, setView] = useState<View>('tout');
  return (
    <DPage title="Qui enseigne quoi" subtitle="Enseignements">
      <Online
        app={app}
        title="Qui enseigne quoi"
        choice={cohortId}
        load={(api) => withRights(api, app.rights, teachingCoverage(api, schoolId, cohortId))}
      >
        {(coverage, reload) => (
          <CoverageList
            app={app}
            schoolId={schoolId}
            coverage={coverage}
            cohortId={cohortId}
            reload={reload}
            view={view}
            onView={setView}
            onCohort={setCohortId}
          />
        )}
      </Online>
    </DPage>
  );
}
