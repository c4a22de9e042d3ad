/*
 * Loads a CV, then hands it to the form together with the object that holds its writing. Until the
 * CV is there, the same page frame shows either the wait or the failure. What was kept of an
 * earlier writing is opened along the way, under a key made from the CV's id.
 */
import { useState } from 'react';
import type { CvDocument } from '../../../../../core/server/endpoints/careers';
import { draftOf } from '../../../../exchange/drafts';
import { useAnswer } from '../../../../exchange/use_answer';
import { Waiting } from '../../../../kit/notices';
import { GamePage } from '../../../../shared/game/game_page';
import type { AppState } from '../../../../state/app_state';
import { CareersError, careersFailure } from '../../careers_pieces';
import { CvWriting, openCv } from '../draft/cv_writing';
import { NOTHING_KEPT } from '../draft/kept_cv';
import { CvForm } from './cv_form';

interface CvEditorProps {
  app: AppState;
  id: string;
}

/** One CV, to write. */
export function CvEditor({ app, id }: CvEditorProps) {
  // Data is looked at first: once there is a CV to show, a failure no longer takes the form away.
  const { data, failure } = useAnswer(app, id, openCv);
  if (data) return <Writing app={app} id={id} document={data} />;
  return (
    <GamePage title="Mon CV" backTestId="opp-retour">
      {failure === null ? <Waiting /> : <CareersError>{careersFailure(failure)}</CareersError>}
    </GamePage>
  );
}

function Writing({ app, id, document }: CvEditorProps & { document: CvDocument }) {
  // Made once, when the component mounts: a new CvWriting at each render would lose what is being
  // typed. A later `document` or `id` therefore doesn't replace it.
  const [cv] = useState(() => {
    const kept = draftOf(app, `cv ${id}`, NOTHING_KEPT);
    // Has to come before the CvWriting is built, which is given the kept draft already opened.
    kept.open(NOTHING_KEPT);
    return new CvWriting(app.api!, id, document, kept);
  });
  return <CvForm app={app} cv={cv} />;
}
