import { carrPreferences } from '../../../../core/server/endpoints/careers';
import { usePageLoad } from '../../../exchange/use_page_load';
import type { AppState } from '../../../state/app_state';
import { CareersLoad } from '../careers_load';
import { PrefsForm } from './prefs_form';

/** Which offers the university should choose, and how the student hears of them. */
export function OppPrefs({ app }: { app: AppState }) {
  const reads = usePageLoad(app, carrPreferences);
  if (reads.loading.state === 'shown') return <PrefsForm app={app} answer={reads.loading.data} />;
  return <CareersLoad title="Préférences" subtitle="Offres et notifications" reads={reads} />;
}
