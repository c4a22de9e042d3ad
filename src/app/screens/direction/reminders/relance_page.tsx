/*
 * Loads the overdue families of the school and hands them, with the means to reload, to
 * ArrearsList, which does the selecting and sending.
 */
import type { DirectionSpace } from '../../../../core/rules/direction';
import { arrears, type OverdueFamily } from '../../../../core/server/endpoints/reminders';
import { objects } from '../../../../core/server/readers';
import { withRights } from '../../../exchange/by_right';
import { Online } from '../../../exchange/load_frame';
import { DPage } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { ArrearsList } from './arrears_list';

interface RelancePageProps {
  app: AppState;
  direction: DirectionSpace;
}

/** The families whose fees are overdue, to be reminded. */
export function RelancePage({ app, direction: { schoolId } }: RelancePageProps) {
  return (
    <DPage title="Relancer les familles" subtitle="Impayés échus de l’année ouverte">
      <Online
        app={app}
        title="Impayés"
        load={async (api) => {
          // The rights are passed along with the arrears request because the list depends on both:
          // the families to show, and whether they may be reminded.
          const answer = await withRights(api, app.rights, arrears(api, schoolId));
          return objects<OverdueFamily>(answer.items);
        }}
      >
        {(families, reload) => (
          <ArrearsList app={app} schoolId={schoolId} families={families} reload={reload} />
        )}
      </Online>
    </DPage>
  );
}
