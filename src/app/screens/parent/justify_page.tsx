/*
 * Shows the form that justifies an absence above the list of what was sent before, and puts a
 * confirmation in the form's place once the school has answered. One load of the sent
 * justifications serves the whole page: a success adds the new one to it, a failure has it read
 * again. `answer` alone decides between form and confirmation and is not cleared again, so the way
 * on from the confirmation is to close the page.
 */
import Button from '@mui/material/Button';
import { useState } from 'react';
import type { Child } from '../../../core/rules/children';
import {
  type Justification,
  myJustifications,
  type SentJustification,
} from '../../../core/server/endpoints/attendance';
import { text } from '../../../core/server/readers';
import { usePageLoad } from '../../exchange/use_page_load';
import { InView } from '../../kit/in_view';
import { CenteredList } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { usePage } from '../../navigation/navigator';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { confirmationOf, withSent } from './justify/justification';
import { JustifyChild } from './justify/justify_child';
import { SentJustifications } from './justify/sent_justifications';

interface JustifyPageProps {
  app: AppState;
  kids: readonly Child[];
  /** Of the child to begin with. */
  studentId?: string;
}

/** Tells the establishment why a child was or will be absent, and shows what it decided before. */
export function JustifyPage({ app, kids, studentId }: JustifyPageProps) {
  const page = usePage();
  const sent = usePageLoad(app, myJustifications);
  const [answer, setAnswer] = useState<SentJustification | null>(null);
  const confirm = (received: SentJustification, justification: Justification) => {
    setAnswer(received);
    // The new row is made of what the form sent and the reference from the answer, so it can stand
    // in the list without waiting for the next read.
    void sent.reload((known) => withSent(known, { ...justification, ref: received.ref, status: 'DEPOSE' }));
  };
  return (
    <PageFrame title="Justifier une absence" foot={<ParentTabs selected={1} />}>
      <CenteredList maxWidth={560}>
        {answer ? (
          <>
            <InView>
              <Callout kind="confirme" title="Envoyé">
                {confirmationOf(answer)}
              </Callout>
            </InView>
            {text(answer.warning) && <Callout kind="surveiller">{text(answer.warning)}</Callout>}
            <Button variant="contained" onClick={() => page.close()}>
              Terminer
            </Button>
          </>
        ) : (
          <JustifyChild {...{ app, kids, studentId }} onSent={confirm} onFailed={() => void sent.reload()} />
        )}
        <SentJustifications kids={kids} sent={sent.loading} reload={sent.reload} />
      </CenteredList>
    </PageFrame>
  );
}
