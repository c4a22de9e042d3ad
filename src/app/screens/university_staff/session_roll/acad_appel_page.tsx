import { isOffline } from '../../../../core/server/api_exception';
import { Loaded } from '../../../exchange/load_frame';
import { usePageLoad } from '../../../exchange/use_page_load';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { cachedTeachingDay, readTeachingDay } from '../../../state/teaching_day';
import { DaySessions } from './day_sessions';

const TITLE = 'Faire l’appel';

/** The sessions that a lecturer gives today, to call their rolls with or without network. */
export function AcadAppelPage({ app }: { app: AppState }) {
  const page = usePageLoad(app, async (api) => {
    try {
      return { day: await readTeachingDay(app, api), kept: false };
    } catch (failure) {
      const day = isOffline(failure) ? cachedTeachingDay(app) : null;
      if (!day) throw failure;
      return { day, kept: true };
    }
  });
  const refused = page.loading.state === 'failed' && !isOffline(page.loading.failure);
  return (
    <PageFrame untitled title={TITLE}>
      <Loaded title={refused ? 'Appel' : TITLE} page={page}>
        {({ day, kept }) => <DaySessions app={app} day={day} kept={kept} />}
      </Loaded>
    </PageFrame>
  );
}

/** So is a read that still waits, for which the copy stands in after a while. */
