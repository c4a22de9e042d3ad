import type { AppState } from '../../../state/app_state';
import { LifeFrame } from '../life_frame';
import { VieSupportBody } from './support_body';

/** The same as a page, for who comes from elsewhere. */
export function VieSupportPage({ app }: { app: AppState }) {
  return (
    <LifeFrame>
      <VieSupportBody app={app} />
    </LifeFrame>
  );
}
