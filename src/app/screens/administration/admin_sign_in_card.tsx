/*
 * Draws the form in which the administration signs in, as one card with two steps. The state lives
 * in the SignInForm passed in: its codeStep chooses between the name and password fields and the
 * second factor, and its busy and error drive the button and the red box. Submitting and asking
 * for a forgotten password go back to the parent through callbacks.
 */
import ArrowForward from '@mui/icons-material/ArrowForward';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { AdminPage } from '../../../core/rules/admin_page';
import { submits } from '../../kit/fields/submits';
import { InView } from '../../kit/in_view';
import { PasswordField, SecondFactorField, UsernameField } from '../../shared/sign_in/sign_in_fields';
import type { SignInForm } from '../../shared/sign_in/sign_in_form';
import type { SignOutReason } from '../../state/session';
import { mixc, solidc } from '../../theme/palette';

interface AdminSignInCardProps {
  page: AdminPage;
  form: SignInForm;
  /** The user name was there before the person came. */
  named: boolean;
  /** Why the person who used this device must sign in again. */
  signedOut: SignOutReason | null;
  /**
   * Serves both steps: the card calls it for the password and for the code alike.
   */
  onSubmit: () => void;
  onForgot: () => void;
}

/** The white card: user name and password, then the code of the authenticator application if it is asked for. */
export function AdminSignInCard({ page, form, named, signedOut, onSubmit, onForgot }: AdminSignInCardProps) {
  // The card doesn't subscribe to the form itself. It relies on the parent being drawn again when
  // the form changes, which useAdminSignIn sees to.
  const { codeStep, busy, error } = form;
  const accent = solidc(page.accent);
  // An error takes the place of the sign-out note, and the code step hides that note too. A reason
  // of 'user' promises that the name was kept; another reason is told as an expired session.
  return (
    <Card
      data-testid="admin-card"
      data-by-day
      onSubmit={submits(onSubmit)}
      sx={{ accentColor: accent, caretColor: accent }}
    >
      <h2 data-testid="admin-title">
        {codeStep ? 'Vérification en deux étapes' : 'Connexion de l’administration'}
      </h2>
      <p>{subtitle(page, codeStep)}</p>
      {error !== null && (
        <InView>
          <ErrorBox role="alert" data-testid="admin-error">
            {error}
          </ErrorBox>
        </InView>
      )}
      {!codeStep && signedOut && error === null && (
        <p data-testid="admin-signed-out">
          {signedOut === 'user'
            ? 'Votre identifiant est gardé : saisissez votre mot de passe pour revenir.'
            : 'Votre session a expiré : saisissez votre mot de passe pour continuer.'}
        </p>
      )}
      {codeStep ? (
        <SecondFactorField form={form} placeholder="6 chiffres" data-testid="admin-mfa" color={accent} />
      ) : (
        <>
          <UsernameField
            form={form}
            placeholder="Votre identifiant"
            data-testid="admin-username"
            color={accent}
          />
          <PasswordField
            form={form}
            autoFocus={named}
            data-testid="admin-password"
            toggleTestId="admin-toggle-password"
            color={accent}
          />
          <Forgot data-testid="admin-forgot" onClick={onForgot} sx={{ color: accent }}>
            Mot de passe oublié ?
          </Forgot>
        </>
      )}
      <Submit
        type="submit"
        variant="contained"
        data-testid="admin-login"
        loading={busy}
        endIcon={<ArrowForward />}
        sx={{
          '&, &:hover': { backgroundColor: accent },
          '&.Mui-disabled': { backgroundColor: mixc(accent, 0.65, '#FFFFFF') },
        }}
      >
        {codeStep ? 'Valider le code' : 'Se connecter'}
      </Submit>
    </Card>
  );
}

/**
 * The step is tested before the edition, so the code step reads the same for all establishments.
 */
function subtitle({ edition }: AdminPage, codeStep: boolean): string {
  if (codeStep) {
    return 'Votre compte utilise la double authentification : saisissez le code à 6 chiffres de votre application d’authentification.';
  }
  // An edition other than ACADEMY gets the school wording.
  return edition === 'ACADEMY'
    ? 'Avec l’identifiant remis à la mise en service ou par la scolarité.'
    : 'Avec l’identifiant remis par la direction.';
}

/** White by night too, on the establishment's colours: what stands in it takes its day colours. */
const Card = styled('form')({
  colorScheme: 'light',
  display: 'grid',
  gap: 12,
  padding: 20,
  borderRadius: 20,
  backgroundColor: '#FFFFFF',
  color: '#0F172A',
  '& > h2': { margin: 0, fontSize: 19, fontWeight: 800 },
  '& > p': { margin: 0, color: '#465163', fontSize: 13.5, lineHeight: 1.4 },
});

/**
 * Fixed colours suit this box because the card around it stays white in both colour schemes.
 */
const ErrorBox = styled('div')({
  padding: '10px 12px',
  borderRadius: 10,
  backgroundColor: '#FDE8E8',
  color: '#8F1D1D',
  fontSize: 13.5,
  lineHeight: 1.4,
});

/**
 * The negative margins eat into the card's gap of 12: 4 px remain above this button and 8 below.
 * The button can thus be 40 high without loosening the form.
 */
const Forgot = styled(Button)({
  justifySelf: 'end',
  minHeight: 40,
  margin: '-8px -8px -4px 0',
  fontSize: 13.5,
});

/**
 * The background is set where the button is drawn, for hover and the disabled state too, since the
 * theme's own colours would otherwise show there.
 */
const Submit = styled(Button)({
  minHeight: 50,
  borderRadius: 12,
  color: '#FFFFFF',
  fontSize: 15.5,
  fontWeight: 700,
});
