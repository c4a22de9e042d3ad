/*
 * Reads the student's CV list and draws one of two views from the state of that read. Until the
 * state is 'shown', CareersLoad stands in with the same title and subtitle; then the list and its
 * reload function go down to CvVersionsList.
 */
import { cvList } from '../../../../core/server/endpoints/careers';
import { Loaded } from '../../../exchange/load_frame';
import { usePageLoad } from '../../../exchange/use_page_load';
import { GamePage } from '../../../shared/game/game_page';
import type { AppState } from '../../../state/app_state';
import { CareersLoad } from '../careers_load';
import { CvVersionsList } from './space/cv_versions_list';

/** The student's CVs. */
export function CvSpace({ app }: { app: AppState }) {
  const reads = usePageLoad(app, cvList);
  const titles = { title: 'Mon CV', subtitle: 'Vous seul voyez vos CV' };
  if (reads.loading.state !== 'shown') return <CareersLoad {...titles} reads={reads} />;
  return (
    <GamePage {...titles} backTestId="opp-retour">
      <Loaded title={titles.title} page={reads} ageless>
        {(list, reload) => <CvVersionsList app={app} list={list} reload={reload} />}
      </Loaded>
    </GamePage>
  );
}
