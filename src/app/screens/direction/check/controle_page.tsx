/*
 * Loads the check of an establishment and shows it in one of three states: waiting, failed or
 * shown. The button in the bar and the retry of the banner both call the same reload, and
 * CheckResult draws the data once there is any.
 */
import Refresh from '@mui/icons-material/Refresh';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import { ApiException } from '../../../../core/server/api_exception';
import { establishmentCheck } from '../../../../core/server/endpoints/direction_home';
import { usePageLoad } from '../../../exchange/use_page_load';
import { AppBar } from '../../../kit/app_bar';
import { MInfo, StaleBanner, Waiting } from '../../../kit/notices';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { CheckResult } from './check_result';

interface ControlePageProps {
  app: AppState;
  schoolId: string;
}

/** What will hold up the people of an establishment. It stays in sight while the school checks again. */
export function ControlePage({ app, schoolId }: ControlePageProps) {
  // The loading state and reload come as a pair from one hook, so the page keeps no state of its
  // own.
  const { loading, reload } = usePageLoad(app, (api) => establishmentCheck(api, schoolId));
  // An ApiException brings a message fit to show; any other failure gets a general sentence. In
  // the shown state a doubt that isn't null puts the stale banner above the result, which stays
  // readable beneath it, and the retry starts the same reading as the button.
  return (
    <PageColumn>
      <AppBar
        title="Contrôle de l’établissement"
        actions={
          <Tooltip title="Recalculer">
            <IconButton color="inherit" onClick={() => void reload()}>
              <Refresh />
            </IconButton>
          </Tooltip>
        }
      />
      <PageBody>
        {loading.state === 'waiting' && <Waiting />}
        {loading.state === 'failed' && (
          <DScroll>
            <MInfo kind="warn">
              {loading.failure instanceof ApiException
                ? loading.failure.message
                : 'Contrôle indisponible pour le moment.'}
            </MInfo>
          </DScroll>
        )}
        {loading.state === 'shown' && (
          <>
            {loading.doubt !== null && (
              <StaleBanner savedAt={loading.savedAt} doubt={loading.doubt} onRetry={() => void reload()} />
            )}
            <CheckResult check={loading.data} />
          </>
        )}
      </PageBody>
    </PageColumn>
  );
}
