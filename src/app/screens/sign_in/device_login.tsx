/*
 * Builds the sign-in page of a gate device, for the password step as well as the second-factor
 * step. The shared login state drives it: codeStep selects the heading, the fields and the button
 * label inside a single LoginForm, and error feeds the notice above it. The app supplies what
 * surrounds the form: branding, device name, entries still waiting to be sent and the reason of
 * the last sign-out. Activation, setup and profile buttons lead elsewhere.
 */
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import Key from '@mui/icons-material/VpnKeyOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { defaultBranding } from '../../../core/rules/branding';
import { useDestinations } from '../../destinations';
import { AppBar, SettingsButton } from '../../kit/app_bar';
import { FailureNotice } from '../../kit/failure_notice';
import { PageIntro } from '../../kit/headings';
import { CenteredList } from '../../kit/layout';
import { Callout, MInfo } from '../../kit/notices';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { useNavigator } from '../../navigation/navigator';
import { BrandHeader } from '../../shared/brand';
import { PasswordField, SecondFactorField, UsernameField } from '../../shared/sign_in/sign_in_fields';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { LoginForm } from './login_form';
import type { LoginState } from './login_state';
import { pendingText, signedOutTexts } from './login_texts';
import { ProfileButtons } from './profile_buttons';
import { SubmitButton } from './submit_button';
import { useActivation } from './use_activation';

/**
 * Both objects are needed throughout: app describes the device and its establishment, login holds
 * what is being typed and the progress of the attempt.
 */
interface DeviceLoginProps {
  app: AppState;
  login: LoginState;
}

/** Where a member of staff signs in on the establishment's gate device. */
export function DeviceLogin({ app, login }: DeviceLoginProps) {
  // Called on click with the user name typed so far, so the activation can start from it.
  const activate = useActivation(app, login);
  // While codeStep is true, the password fields, the activation button and the sign-out notice all
  // disappear; the profile buttons stay.
  const { codeStep, busy, error } = login;
  const { signOutReason } = app.session;
  // Who signed out by choice is told that their user name is kept, which a shared device never does.
  const ended = signOutReason !== 'user' && !codeStep ? signOutReason : null;
  // Stays null when there is nothing to explain, and then no notice is rendered. For the reason
  // 'user', ended is null and signedOutTexts is not even called.
  const signedOut = ended && signedOutTexts(ended);
  // The outbox may be absent, which counts as zero and hides the callout. With 3 entries waiting,
  // the person sees pendingText(3) before signing in.
  const pending = app.outbox?.pendingCount ?? 0;
  // Without a device code this is a falsy value rather than a text, and the header's || then puts
  // its default subtitle in place.
  const device = app.deviceCode && `Appareil ${app.deviceCode} · ${app.deviceLabel ?? ''}`;
  return (
    <PageColumn>
      <AppBar title="Pointage portail - connexion" actions={<SettingsButton app={app} />} />
      <PageBody>
        <BrandHeader branding={app.branding ?? defaultBranding} subtitle={device || 'TORQUELIN'} />
        <CenteredList maxWidth={560}>
          {codeStep ? (
            <PageIntro
              title="Vérification en deux étapes"
              text="Votre compte utilise la double authentification : saisissez le code à 6 chiffres de votre application d’authentification."
            />
          ) : (
            <PageIntro
              title="Connexion"
              text="Connectez-vous avec votre compte personnel. Aucun compte n’est partagé."
            />
          )}
          {pending > 0 && <Callout kind="surveiller">{pendingText(pending)}</Callout>}
          <FailureNotice error={error} title="Connexion impossible" data-testid="login-error" />
          <LoginForm login={login}>
            {signedOut && (
              <MInfo kind="info" title={signedOut.title} data-testid={signedOut.testId}>
                {signedOut.text}
              </MInfo>
            )}
            {codeStep ? (
              <SecondFactorField form={login} data-testid="mfa" />
            ) : (
              <PasswordFields app={app} login={login} />
            )}
            <SubmitButton data-testid="login" loading={busy}>
              {codeStep ? 'Valider le code' : 'Se connecter'}
            </SubmitButton>
          </LoginForm>
          <Links>
            {!codeStep && (
              <Button
                startIcon={<Key />}
                data-testid="open-activation"
                onClick={() => void activate(login.username)}
              >
                Première connexion : activer mon compte avec le code reçu
              </Button>
            )}
            <ProfileButtons app={app} />
          </Links>
          <Closing>
            La connexion nécessite le réseau. Une fois connecté, le pointage et l’appel continuent hors ligne.
          </Closing>
        </CenteredList>
      </PageBody>
    </PageColumn>
  );
}

/**
 * The establishment is displayed but cannot be typed over: it changes only through the setup
 * screen, pushed on top of this page. A dash stands for a device that has none yet. When
 * login.knownUser is true, the focus goes straight to the password, as the user name needs no
 * typing.
 */
function PasswordFields({ app, login }: DeviceLoginProps) {
  const navigator = useNavigator();
  // The screen is obtained from the destinations hook instead of an import, so this module doesn't
  // depend on the setup screen directly.
  const { SetupScreen } = useDestinations();
  return (
    <>
      <WelcomeField
        label="Établissement (identifiant client)"
        icon={SchoolOutlined}
        value={app.tenant ?? '-'}
        readOnly
        data-testid="login-tenant"
        trailing={<Button onClick={() => void navigator.push(<SetupScreen app={app} />)}>Modifier</Button>}
      />
      <UsernameField form={login} data-testid="username" />
      <PasswordField
        form={login}
        autoFocus={login.knownUser}
        data-testid="password"
        toggleTestId="toggle-password"
      />
    </>
  );
}

const Links = styled('div')({ display: 'flex', flexDirection: 'column', margin: '8px 0' });
const Closing = styled('p')({ margin: 0, color: PK.body, fontSize: 14, lineHeight: 1.45 });
