import { carrPreferences } from '../../../../core/server/endpoints/careers';
import { usePageLoad } from '../../../exchange/use_page_load';
import { GamePage } from '../../../shared/game/game_page';
import type { AppState } from '../../../state/app_state';
import { CareersLoad } from '../careers_load';
import { PrefsForm } from './prefs_form';

/** Which offers the university should choose, and how the student hears of them. */
export function OppPrefs({ app }: { app: AppState }) {
  const reads = usePageLoad(app, carrPreferences);
  if (reads.loading.state === 'shown') return <PrefsForm app={app} answer={reads.loading.data} />;
  return (
    <GamePage title="Préférences" subtitle="Offres et notifications" backTestId="opp-retour">
      <CareersLoad title="Préférences" reads={reads} />
    </GamePage>
  );
}
