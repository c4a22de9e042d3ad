/*
 * Shows a person whose account belongs to the administration why the ordinary sign-in doesn't take
 * them, with a button to the right page. A tap first loads that page's details from `redirect`,
 * then pushes the administration's sign-in screen with the username filled in. While this runs,
 * the button is off and a spinner shows; a failure appears above the button, which can then be
 * tapped again.
 */
import AdminPanelSettings from '@mui/icons-material/AdminPanelSettingsOutlined';
import ArrowForward from '@mui/icons-material/ArrowForward';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import type { AdminRedirect } from '../../../core/rules/sign_in_errors';
import { errorMessage } from '../../../core/server/api_exception';
import { useDestinations } from '../../destinations';
import { ofSchool } from '../../format/texts';
import { InView } from '../../kit/in_view';
import { MInfo } from '../../kit/notices';
import { useAction } from '../../kit/use_action';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { WelcomeButton } from '../welcome/welcome_button';

interface AdminRequiredPanelProps {
  app: AppState;
  /**
   * The same type that SignInForm keeps in `redirect` after a refusal, when its steps ask for
   * redirects.
   */
  redirect: AdminRedirect;
  /** As typed. */
  username: string;
}

/** Leads an account of the administration from the ordinary sign-in to its own page. */
export function AdminRequiredPanel({ app, redirect, username }: AdminRequiredPanelProps) {
  const navigator = useNavigator();
  const { AdminLoginScreen } = useDestinations();
  const { busy, error, run } = useAction();
  // The second function takes what the first one loaded, so the screen is built only once
  // `located` is known.
  const open = () =>
    run(
      () => app.adminPages.loadOf(redirect),
      (located) => {
        // The username comes as typed, so spaces around it are removed here. The push is not
        // awaited: the callback returns without waiting for the pushed page.
        const page = <AdminLoginScreen app={app} located={located} pushed username={username.trim()} />;
        void navigator.push(page);
      },
    );
  // The space belongs to the name: with an empty name `of` is empty too, and the label ends at
  // "administration".
  const of = redirect.name && ` ${ofSchool(redirect.name)}`;
  return (
    <InView>
      <Panel data-testid="admin-required">
        <MInfo kind="warn" title="Votre compte se connecte sur la page de l’administration">
          Pour la sécurité de l’établissement, la direction et le personnel administratif ont leur propre page
          de connexion. Votre mot de passe ne change pas.
        </MInfo>
        {error !== null && (
          <MInfo kind="bad" data-testid="admin-required-error">
            {errorMessage(error)}
          </MInfo>
        )}
        <WelcomeButton
          data-testid="admin-required-go"
          label={`Aller à la page de l’administration${of}`}
          icon={AdminPanelSettings}
          trailing={ArrowForward}
          height={58}
          labelSize={14.5}
          onTap={!busy && open}
        />
        {busy && (
          <CircularProgress size={22} aria-label="Veuillez patienter" sx={{ justifySelf: 'center' }} />
        )}
      </Panel>
    </InView>
  );
}

const Panel = styled('div')({ display: 'grid', gap: 10 });
