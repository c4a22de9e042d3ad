/*
 * Runs the application page in two steps, writing and checking, within one component. The loaded
 * CVs, the files imported here and the form's choice are combined at each render into a single
 * `cv`, which both steps show and the body carries. Continuing stores that CV in the form, and
 * consent is recorded for it, so sending is possible only while the two match. Form and upload
 * errors share one place above the step.
 */
import ArrowForward from '@mui/icons-material/ArrowForward';
import Send from '@mui/icons-material/SendOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { ServerVerbs } from '../../../../core/server/api';
import {
  type CareersDocument,
  type CvVersion,
  carrDocuments,
  cvList,
  type OfferWhole,
} from '../../../../core/server/endpoints/careers';
import { objects } from '../../../../core/server/readers';
import { optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { usePageLoad } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { Fields } from '../../../kit/fields/fields';
import { RestoredDraft } from '../../../kit/restored_draft';
import { useBackGuard } from '../../../navigation/navigator';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { CareersError, careersBlue, careersFailure } from '../careers_pieces';
import { applicationBody, cvAmong, isComplete, withImported } from './application';
import { CheckStep } from './check_step';
import { CvChoice } from './cv_choice';
import { LetterFields } from './letter_fields';
import { StepHeader } from './step_header';
import { useApplication } from './use_application';
import { useUpload } from './use_upload';

/**
 * Reads the student's CVs; those made here are left out where none can be made. Where they can't be read again, they stand
 * as they were read; null before.
 */
function cvReader() {
  // Lives in the closure from one load to the next. Null means the versions were never read; an
  // empty array means they were read and there are none to offer.
  let versions: CvVersion[] | null = null;
  return async (api: ServerVerbs) => {
    // Both requests start before the wait. The versions come back as an answer or a problem, so
    // their failure can be handled here while the documents are still used.
    const [documents, { answer, problem }] = await together(carrDocuments(api), optional(cvList(api)));
    // An answer that isn't enabled clears the versions read before, whereas no answer leaves them
    // as they were.
    if (answer) versions = answer.enabled === true ? objects<CvVersion>(answer.versions) : [];
    // `waiting` holds only before the first answer; after it, a later wait shows the versions
    // already read.
    return {
      files: documents.filter(({ kind }) => kind === 'CV'),
      versions,
      waiting: versions === null && problem === 'waiting',
    };
  };
}

/** Applies for an offer: a CV and a letter, then what leaves, to be agreed to. */
export function OppApply({ app, offer }: { app: AppState; offer: OfferWhole }) {
  // React calls `cvReader` once, as the initialiser, and keeps the reader it returns. A new reader
  // at each render would forget the versions.
  const [load] = useState(cvReader);
  const { loading } = usePageLoad(app, load);
  const offerId = ds(offer.id);
  const files = useUpload(app);
  const [checking, setChecking] = useState(false);
  // Kept apart from the loaded files, so that a list requested before the upload can't drop the
  // new one when it arrives.
  const [imported, setImported] = useState<CareersDocument[]>([]);
  const form = useApplication(app, offerId);
  const { values: written, busy } = form;
  /** Agreed to with this CV. */
  const [agreedTo, setAgreedTo] = useState<string | null>(null);

  // A page that is shown but still waits for its versions counts as reading, so a file isn't
  // proposed first and then displaced by a version.
  const reading = loading.state === 'waiting' || (loading.state === 'shown' && loading.data.waiting);
  const read = loading.state === 'shown' && !reading ? loading.data : null;
  const cvs = { versions: read?.versions ?? [], files: withImported(read?.files ?? [], imported) };
  // While the versions are unknown, a chosen `{ version: '3' }` that isn't found gives null, not
  // another CV in its place.
  const cv = cvAmong(cvs, written.cv, read !== null && read.versions !== null);
  // Consent lapses as soon as the CV differs: given for `{ file: '4' }`, it no longer counts once
  // `cv` is `{ version: '2' }`.
  const agreed = cv !== null && agreedTo === JSON.stringify(cv);
  const error = form.error === null ? files.error : careersFailure(form.error);
  // Clears both errors, since either would otherwise stay above the step that opens.
  const turn = (toCheck: boolean) => {
    files.clearError();
    form.clearError();
    setChecking(toCheck);
  };
  const check = () => {
    // The one in sight, whatever the lists show later.
    form.change({ cv });
    turn(true);
  };
  // On the checking step, going back leads to the writing step; the writing step sets no guard.
  useBackGuard(
    checking
      ? () => {
          setChecking(false);
          return false;
        }
      : null,
  );
  const upload: typeof files.upload = (kind, done) => {
    // What is said next takes the place of what was said before.
    form.clearError();
    return files.upload(kind, done);
  };
  const importCv = () =>
    upload('CV', (document) => {
      // Runs when the upload ends, perhaps many renders after the tap, so it builds on the current
      // list rather than the one captured then.
      setImported((now) => [document, ...now]);
      // Chooses the new CV at once. `cvAmong` finds it only because it was also added to
      // `imported`.
      form.change({ cv: { file: ds(document.id) } });
    });
  // Both main buttons get `false` for `onTap` until their step is ready: a complete form to
  // continue, consent to send. `agreed` also implies that `cv` isn't null, as `applicationBody`
  // requires.
  return (
    <GamePage
      // Each step begins at its top.
      key={checking ? 'check' : 'write'}
      title="Postuler"
      subtitle={ds(offer.title)}
      backTestId="opp-retour"
      foot={
        checking ? (
          <Buttons>
            <MBtn
              secondary
              color={careersBlue}
              label="Retour"
              onTap={() => turn(false)}
              data-testid="opp-retour-etape"
            />
            <BigButton
              icon={Send}
              color={careersBlue}
              label="Envoyer ma candidature"
              busy={busy}
              onTap={agreed && (() => form.send(applicationBody(offerId, cv, written)))}
              data-testid="opp-envoyer"
            />
          </Buttons>
        ) : (
          <BigButton
            trailing={ArrowForward}
            color={careersBlue}
            label="Continuer"
            busy={busy || files.busy}
            onTap={isComplete(cv, written) && check}
            data-testid="opp-continuer"
          />
        )
      }
    >
      <StepHeader checking={checking} />
      {error !== null && <CareersError>{error}</CareersError>}
      {checking && cv ? (
        <CheckStep
          app={app}
          offer={offer}
          cv={cv}
          cvs={cvs}
          letter={written}
          agreed={agreed}
          onAgree={(now) => setAgreedTo(now ? JSON.stringify(cv) : null)}
        />
      ) : (
        <Fields sending={busy} gap={0}>
          <CvChoice
            loading={reading}
            failure={loading.state === 'failed' ? careersFailure(loading.failure) : null}
            cvs={cvs}
            chosen={cv}
            onChoose={(chosen) => form.change({ cv: chosen })}
            onImport={!files.busy && (() => void importCv())}
          />
          <RestoredDraft data-testid="opp-lettre-draft" draft={form} />
          <LetterFields
            letter={written}
            onChange={form.change}
            onAttach={!files.busy && (() => void upload('LETTRE', (file) => form.change({ file })))}
          />
        </Fields>
      )}
    </GamePage>
  );
}

/**
 * The last button grows from a basis of 20 characters and wraps to a line of its own where it
 * doesn't fit beside the first.
 */
const Buttons = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 12,
  '& > :last-child': { flex: '1 1 20ch' },
});
