import { PageBody, PageColumn } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { VieSupportBody } from './support_body';

/** The same as a page, for who comes from elsewhere. */
export function VieSupportPage({ app }: { app: AppState }) {
  return (
    <PageColumn>
      <PageBody>
        <VieSupportBody app={app} />
      </PageBody>
    </PageColumn>
  );
}
