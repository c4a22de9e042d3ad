/*
 * Puts together the sign-in page of a school: header, title, notices, the current step, the other
 * profiles and the footer. `login` decides the step, and `app` brings what is known of the device,
 * such as operations waiting to be sent, a lost code or the reason of the last sign-out. `Notices`
 * weighs these against each other, so that an older explanation doesn't stand beside a fresh
 * error.
 */
import { styled } from '@mui/material/styles';
import { InView } from '../../kit/in_view';
import { MInfo } from '../../kit/notices';
import { TorquelinLogo } from '../../shared/brand';
import { AdminRequiredPanel } from '../../shared/sign_in/admin_required_panel';
import { welcomeTitle } from '../../shared/welcome/text_styles';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { CodeStep } from './code_step';
import { KeypadStep } from './keypad_step';
import { LoginHeader } from './login_header';
import type { LoginState } from './login_state';
import { pendingText, signedOutTexts } from './login_texts';
import { PasswordStep } from './password_step';
import { ProfileButtons } from './profile_buttons';

/** Where families, pupils, students and teachers sign in. */
export function SchoolLogin({ app, login }: { app: AppState; login: LoginState }) {
  const { codeStep, keypad } = login;
  // The second factor goes before the keypad, and the keypad before the password. The body below
  // tests in the same order, so title and step have to be changed together.
  const title = codeStep ? 'Vérification en deux étapes' : keypad ? 'Entrez votre code' : 'Connexion';
  return (
    <Page>
      <LoginHeader app={app} login={login} />
      <Column>
        <Title data-testid="login-title">{title}</Title>
        <Notices app={app} login={login} />
        {codeStep ? (
          <CodeStep login={login} />
        ) : keypad ? (
          <KeypadStep login={login} name={app.userName} />
        ) : (
          <PasswordStep app={app} login={login} />
        )}
        <ProfileButtons app={app} />
        <Footer>
          <TorquelinLogo size={16} />
          {`Application TORQUELIN${app.welcome.academy ? ' ACADEMY' : ''}`}
        </Footer>
      </Column>
    </Page>
  );
}

/** What the person should know before signing in, and why the last attempt failed. */
function Notices({ app, login }: { app: AppState; login: LoginState }) {
  const { codeStep, keypad, error, redirect } = login;
  const { lost } = app.quickUnlock;
  // Without an outbox nothing is waiting, and the notice is left out.
  const pending = app.outbox?.pendingCount ?? 0;
  const { signOutReason } = app.session;
  // The reason of the sign-out is told on the password step alone, and gives way to the notice of
  // a lost code, which explains the same page better.
  const signedOut = signOutReason && !codeStep && !keypad && !lost ? signedOutTexts(signOutReason) : null;
  // An error hides the lost code and the sign-out reason, but not the waiting operations: with an
  // error and 2 operations pending, both notices show. The panel for the administration also stays
  // beside an error.
  return (
    <>
      {pending > 0 && <MInfo kind="warn">{pendingText(pending)}</MInfo>}
      {error !== null && (
        <InView>
          <MInfo kind="bad" title={keypad ? undefined : 'Connexion impossible'} data-testid="login-error">
            {error}
          </MInfo>
        </InView>
      )}
      {redirect && !codeStep && !keypad && (
        <AdminRequiredPanel app={app} redirect={redirect} username={login.username} />
      )}
      {error === null && lost && !codeStep && (
        <MInfo kind="warn" title="Code désactivé" data-testid="quick-unlock-lost">
          Le code ne peut plus être utilisé sur ce téléphone. Connectez-vous avec votre mot de passe. Vous
          pourrez choisir un nouveau code dans les réglages.
        </MInfo>
      )}
      {error === null && signedOut && (
        <MInfo kind="info" title={signedOut.title} data-testid={signedOut.testId}>
          {signedOut.text}
        </MInfo>
      )}
    </>
  );
}

/** As high as its place at least, so that the footer of a short page stays at the bottom. */
const Page = styled('main')({ display: 'flex', flexDirection: 'column', minHeight: '100%' });

/**
 * Takes the height left under the header. Padding counts within the 560 pixels, which leaves 524
 * for the content, and the bottom adds the safe area of the phone.
 */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 12,
  flex: 1,
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 560,
  margin: '0 auto',
  padding: '16px 18px calc(14px + env(safe-area-inset-bottom))',
});

const Title = styled('h1')(welcomeTitle());

/**
 * The automatic top margin takes up the free height of the column.
 */
const Footer = styled('footer')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 7,
  marginTop: 'auto',
  paddingTop: 10,
  color: PK.text3,
  fontSize: 12,
});
