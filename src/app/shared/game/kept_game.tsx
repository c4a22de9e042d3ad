import CloudOff from '@mui/icons-material/CloudOffOutlined';
import type { ReactNode } from 'react';
import { localIso } from '../../../core/rules/days';
import { LoadFailure } from '../../exchange/load_failure';
import type { Load } from '../../exchange/page_load';
import { PullToRefresh } from '../../exchange/pull_to_refresh';
import { useKeptPage } from '../../exchange/use_kept_page';
import type { Reload } from '../../exchange/use_page_load';
import { shortDateTimeFr } from '../../format/dates';
import { AcadInfo, StaleBanner, Waiting } from '../../kit/notices';
import type { AppState } from '../../state/app_state';
import { keepPage, keptPage } from './game_copies';

interface KeptGameProps<T> {
  app: AppState;
  /** Names the page in its notices. */
  title: string;
  /** Names its copy: see `copyKey`. Another one waits for its own answer. */
  copy: string;
  load: Load<T>;
  /** Above the content, and while that is awaited: what it is chosen with. */
  head?: ReactNode;
  /** `current`: the university has just said it; what is played or sent needs that. */
  children: (data: T, reload: Reload<T>, current: boolean) => ReactNode;
}

/** What the games show without network too, from the copy of when it was last read. */
export function KeptGame<T extends object>({ app, title, copy, load, head, children }: KeptGameProps<T>) {
  const copies = {
    read: () => keptPage<T>(app, copy),
    keep: (data: T, askedBy: AppState['api']) => keepPage(app, copy, data, askedBy),
  };
  const { shown, failure, reload } = useKeptPage(app, load, copies, copy);
  if (!shown && failure !== null) {
    return <LoadFailure title={title} failure={failure} onRetry={() => void reload()} />;
  }
  return (
    <PullToRefresh onRefresh={reload}>
      {shown?.savedAt && shown.doubt && (
        <StaleBanner savedAt={shown.savedAt} doubt={shown.doubt} onRetry={() => void reload()} />
      )}
      {shown?.savedAt && !shown.doubt && (
        <AcadInfo icon={CloudOff} data-testid="defis-copie">
          {`Hors ligne : copie enregistrée le ${shortDateTimeFr(localIso(shown.savedAt))}. Elle peut avoir changé ; les inscriptions et les parties demandent le réseau.`}
        </AcadInfo>
      )}
      {head}
      {shown ? children(shown.data, reload, shown.savedAt === null) : <Waiting />}
    </PullToRefresh>
  );
}
