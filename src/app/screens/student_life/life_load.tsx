import WbTwilight from '@mui/icons-material/WbTwilightOutlined';
import type { ReactNode } from 'react';
import { ApiException } from '../../../core/server/api_exception';
import { LoadFailure } from '../../exchange/load_failure';
import type { Load } from '../../exchange/page_load';
import { type Reload, usePageLoad } from '../../exchange/use_page_load';
import { EmptyState, Waiting } from '../../kit/notices';
import type { AppState } from '../../state/app_state';

interface LifeLoadProps<T> {
  app: AppState;
  /** Names the page in its notices. */
  title: string;
  load: Load<T>;
  /** Above what stands for the content; the content brings its own. */
  header: ReactNode;
  children: (data: T, reload: Reload<T>) => ReactNode;
}

/** A page of the student-life game: what the university answers, or that it has not opened the game. */
export function LifeLoad<T extends { enabled?: unknown }>(props: LifeLoadProps<T>) {
  const { app, title, load, header, children } = props;
  const { loading, reload } = usePageLoad(app, load);
  if (loading.state === 'shown' && loading.data.enabled !== false) return children(loading.data, reload);
  const closed =
    loading.state === 'shown' ||
    (loading.state === 'failed' &&
      loading.failure instanceof ApiException &&
      loading.failure.code === 'VIE_NON_OUVERT');
  return (
    <>
      {header}
      {loading.state === 'waiting' && <Waiting />}
      {closed && (
        <EmptyState
          icon={WbTwilight}
          title="Le jeu de la vie n’est pas encore ouvert"
          text="Votre université ne l’a pas encore ouvert."
        />
      )}
      {loading.state === 'failed' && !closed && (
        <LoadFailure title={title} failure={loading.failure} onRetry={() => void reload()} />
      )}
    </>
  );
}
