import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { cvList } from '../../../../core/server/endpoints/careers';
import { RetryButton } from '../../../kit/buttons';
import { GamePage } from '../../../kit/game/game_page';
import { Loaded } from '../../../kit/load_frame';
import { EmptyState } from '../../../kit/notices';
import { usePageLoad } from '../../../kit/use_page_load';
import type { AppState } from '../../../state/app_state';
import { careersFailure } from '../careers_pieces';
import { CvVersionsList } from './space/cv_versions_list';

/** The student's CVs. */
export function CvSpace({ app }: { app: AppState }) {
  const page = usePageLoad(app, cvList);
  return (
    <GamePage title="Mon CV" subtitle="Vous seul voyez vos CV">
      {page.loading.state === 'failed' ? (
        <EmptyState
          icon={ErrorOutline}
          title="Mon CV : chargement impossible"
          text={careersFailure(page.loading.failure)}
          action={<RetryButton onTap={page.restart} />}
        />
      ) : (
        <Loaded title="Mon CV" page={page} ageless>
          {(list, reload) => <CvVersionsList app={app} list={list} reload={reload} />}
        </Loaded>
      )}
    </GamePage>
  );
}
