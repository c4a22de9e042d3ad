import ArrowForward from '@mui/icons-material/ArrowForward';
import CheckCircle from '@mui/icons-material/CheckCircleOutlineOutlined';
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
import { together } from '../../../exchange/together';
import { usePageLoad } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { useBackGuard } from '../../../navigation/navigator';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { CareersError, careersBlue, careersFailure, StateBar } from '../careers_pieces';
import {
  applicationBody,
  type ChosenCv,
  firstCv,
  isComplete,
  type Letter,
  withImported,
} from './application';
import { CheckStep } from './check_step';
import { CvChoice } from './cv_choice';
import { LetterFields } from './letter_fields';
import { StepHeader } from './step_header';
import { unsentLetter, useSending } from './use_sending';
import { useUpload } from './use_upload';

/** The student's CVs; those made here are left out where none can be made, or read. */
async function load(api: ServerVerbs) {
  const made = cvList(api).then(
    ({ enabled, versions }) => (enabled === true ? objects<CvVersion>(versions) : []),
    () => [],
  );
  const [documents, versions] = await together(carrDocuments(api), made);
  return { files: documents.filter(({ kind }) => kind === 'CV'), versions };
}

/** Applies for an offer: a CV and a letter, then what leaves, to be agreed to. */
export function OppApply({ app, offer }: { app: AppState; offer: OfferWhole }) {
  const { loading } = usePageLoad(app, load);
  const offerId = ds(offer.id);
  const files = useUpload(app);
  const [checking, setChecking] = useState(false);
  const [chosen, setChosen] = useState<ChosenCv | null>(null);
  const [imported, setImported] = useState<CareersDocument[]>([]);
  const [letter, setLetter] = useState<Letter>(() => ({
    typed: true,
    text: unsentLetter(app, offerId),
    file: null,
  }));
  const [agreed, setAgreed] = useState(false);

  const read = loading.state === 'shown' ? loading.data : null;
  const cvs = { versions: read?.versions ?? [], files: withImported(read?.files ?? [], imported) };
  const cv = chosen ?? firstCv(cvs);
  const sending = useSending(
    app,
    offerId,
    cv && agreed ? applicationBody(offerId, cv, letter) : null,
    letter.text,
  );
  const error = sending.error === null ? files.error : careersFailure(sending.error);
  const turn = (toCheck: boolean) => {
    files.clearError();
    sending.clearError();
    setChecking(toCheck);
  };
  useBackGuard(
    checking
      ? () => {
          setChecking(false);
          return false;
        }
      : null,
  );
  const importCv = () =>
    files.upload('CV', (document) => {
      setImported((now) => [document, ...now]);
      setChosen({ file: ds(document.id) });
    });
  return (
    <GamePage
      // Each step begins at its top.
      key={checking ? 'check' : 'write'}
      title="Postuler"
      subtitle={ds(offer.title)}
      backTestId="opp-retour"
      foot={
        sending.sent ? (
          <StateBar data-testid="opp-envoyee">
            <CheckCircle />
            Candidature envoyée
          </StateBar>
        ) : checking ? (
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
              busy={sending.busy}
              onTap={agreed && sending.send}
              data-testid="opp-envoyer"
            />
          </Buttons>
        ) : (
          <BigButton
            trailing={ArrowForward}
            color={careersBlue}
            label="Continuer"
            busy={sending.busy || files.busy}
            onTap={isComplete(cv, letter) && (() => turn(true))}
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
          letter={letter}
          agreed={agreed}
          onAgree={setAgreed}
        />
      ) : (
        <div>
          <CvChoice
            loading={loading.state === 'waiting'}
            failure={loading.state === 'failed' ? careersFailure(loading.failure) : null}
            cvs={cvs}
            chosen={cv}
            onChoose={setChosen}
            onImport={!files.busy && (() => void importCv())}
          />
          <LetterFields
            letter={letter}
            onChange={(changed) => setLetter((now) => ({ ...now, ...changed }))}
            onAttach={
              !files.busy &&
              (() => void files.upload('LETTRE', (file) => setLetter((now) => ({ ...now, file }))))
            }
          />
        </div>
      )}
    </GamePage>
  );
}

const Buttons = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 12,
  '& > :last-child': { flex: '1 1 20ch' },
});
