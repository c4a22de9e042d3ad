/*
 * Shows one step at a time of managing the six-digit code, as told by a `CodeEnrolment` that lives
 * as long as the page. The page asks for the status when it opens and renders again when the
 * enrolment or `app` changes. Activating or disabling the code ends in a short message and closes
 * the page.
 */
import { useEffect, useState } from 'react';
import { AppBar } from '../../kit/app_bar';
import { PageIntro } from '../../kit/headings';
import { CenteredList } from '../../kit/layout';
import { MInfo, Waiting } from '../../kit/notices';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { ActiveCode } from './active_code';
import { CodeEnrolment } from './code_enrolment';
import { CodePasswordStep } from './code_password_step';
import { CodePinStep } from './code_pin_step';

/** Sets up, changes or disables the six digits that open the application on this phone. */
export function QuickUnlockScreen({ app }: { app: AppState }) {
  const page = usePage();
  const snack = useSnack();
  // Created by the initializer, hence once: a new enrolment at each render would lose the step
  // reached.
  const [enrolment] = useState(() => new CodeEnrolment(app));
  useObservable(app);
  useObservable(enrolment);
  // `void` keeps the promise from being returned, as React would take it for a cleanup function.
  useEffect(() => void enrolment.askStatus(), [enrolment]);

  const leave = (text: string) => {
    snack.show(text);
    page.close();
  };
  // With false the page stays open and says nothing.
  const activated = (active: boolean) => {
    if (active) leave('Code activé. Vous pourrez l’utiliser à la prochaine ouverture.');
  };
  const disable = () =>
    enrolment.disable().then(() => leave('Code désactivé sur ce téléphone.'), snack.error);

  // The order of the cases matters. An active code comes first, so it can be disabled before the
  // status has arrived or when new codes aren't allowed; without one, a missing status means
  // waiting.
  const { active, status, step } = enrolment;
  return (
    <PageColumn>
      <AppBar title="Code de déverrouillage" />
      <PageBody>
        <CenteredList maxWidth={560}>
          {active ? (
            <ActiveCode enrolment={enrolment} onDisable={() => void disable()} />
          ) : !status ? (
            <Waiting />
          ) : !status.allowed ? (
            <NotAllowed reason={status.reason} />
          ) : step === 'intro' || step === 'password' ? (
            <CodePasswordStep enrolment={enrolment} />
          ) : (
            <CodePinStep enrolment={enrolment} onDone={activated} />
          )}
        </CenteredList>
      </PageBody>
    </PageColumn>
  );
}

/**
 * A null reason falls back on a general sentence.
 */
function NotAllowed({ reason }: { reason: string | null }) {
  return (
    <>
      <PageIntro
        title="Code de déverrouillage"
        text="Ouvrir l’application avec 6 chiffres au lieu du mot de passe."
      />
      <MInfo kind="warn" data-testid="quick-unlock-not-allowed">
        {reason ?? 'Cette option n’est pas disponible pour ce compte.'}
      </MInfo>
    </>
  );
}
