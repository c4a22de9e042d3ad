/*
 * Draws the part of the addition where a role is chosen and the account signs in. The state lives
 * in the ProfileAddition passed in: the tiles write the role through `choose`, the button calls
 * `submit`, and the notices, fields and links follow from what the addition then holds. Once a
 * second factor is owed, the role is locked and the links disappear, leaving the code to be
 * entered. The component subscribes to nothing itself, so whoever renders it must do so again when
 * the addition notifies.
 */
import AutoStories from '@mui/icons-material/AutoStoriesOutlined';
import KeyOutlined from '@mui/icons-material/KeyOutlined';
import Login from '@mui/icons-material/Login';
import PeopleOutline from '@mui/icons-material/PeopleOutlineOutlined';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useDestinations } from '../../destinations';
import { MBtn } from '../../kit/buttons';
import { MInfo } from '../../kit/notices';
import { useNavigator } from '../../navigation/navigator';
import { AdminRequiredPanel } from '../../shared/sign_in/admin_required_panel';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { AdditionFields } from './addition_fields';
import { addedBesideText, firstTimeText, rolesOf } from './addition_texts';
import { OptionTile } from './option_tile';
import type { ProfileAddition } from './profile_addition';
import { StepForm } from './step_form';

/**
 * `Roles` looks up an icon for each mode that `rolesOf` returns, so a further personal mode needs
 * an entry here too, or its tile has no icon to render.
 */
const roleIcons = { parent: PeopleOutline, enseignant: AutoStories, eleve: SchoolOutlined };

interface ConnectionStepProps {
  app: AppState;
  addition: ProfileAddition;
}

/** The role of the new profile, then its sign-in. */
export function ConnectionStep({ app, addition }: ConnectionStepProps) {
  // `ready` is a getter, worked out anew at each render: during the code step it asks for a code
  // that isn't blank, before that for a role, a user name and a password.
  const { role, edition, error, redirect, codeStep, busy, ready, username } = addition;
  // The establishment is step 0, so choosing a role moves the progress from 1 to 2 without leaving
  // the page. It falls back to 1 when an edition that arrives late clears the role.
  return (
    <StepForm current={role ? 2 : 1}>
      <Use id="add-use">Usage de ce profil</Use>
      <Roles role="group" aria-labelledby="add-use">
        {rolesOf(edition, app.session.roleRefused).map(({ mode, label }) => (
          <OptionTile
            key={mode}
            compact
            data-testid={`add-mode-${mode}`}
            icon={roleIcons[mode]}
            title={label}
            selected={mode === role}
            onTap={!codeStep && !busy && (() => addition.choose({ role: mode }))}
          />
        ))}
      </Roles>
      {error !== null && (
        <MInfo kind="bad" title="Connexion impossible : rien n’a été ajouté" data-testid="add-login-error">
          {error}
        </MInfo>
      )}
      {redirect && !codeStep && <AdminRequiredPanel app={app} redirect={redirect} username={username} />}
      {role && !codeStep && (
        <MInfo kind="info" title="Première fois ?" data-testid="add-first-time">
          {firstTimeText(edition, role)}
        </MInfo>
      )}
      <AdditionFields addition={addition} />
      {!codeStep && <Links addition={addition} />}
      <MInfo kind="info">{addedBesideText(app.profiles.list.length)}</MInfo>
      <footer>
        <MBtn
          submit
          data-testid="add-login"
          icon={codeStep ? undefined : Login}
          label={codeStep ? 'Valider le code' : 'Se connecter et ajouter'}
          busy={busy}
          onTap={ready && (() => void addition.submit())}
        />
      </footer>
    </StepForm>
  );
}

/** For those who have no password, or no longer. */
function Links({ addition }: { addition: ProfileAddition }) {
  const navigator = useNavigator();
  const { ForgotPasswordDialog } = useDestinations();
  // False as long as the edition is null, so the dialog is told of an academy only once the
  // edition is known.
  const academy = addition.edition === 'ACADEMY';
  return (
    <LinkRow>
      {addition.role && (
        <Button
          startIcon={<KeyOutlined />}
          data-testid="add-activation"
          disabled={addition.busy}
          onClick={() => void addition.activate()}
        >
          Première connexion : activer mon compte
        </Button>
      )}
      <Button
        data-testid="add-forgot"
        onClick={() => void navigator.dialog(<ForgotPasswordDialog academy={academy} />)}
      >
        Mot de passe oublié ?
      </Button>
    </LinkRow>
  );
}

/**
 * The negative margin brings the caption 3px closer to the tiles, which it also names for screen
 * readers through its id.
 */
const Use = styled('div')({ marginBottom: -3, color: PK.text2, fontSize: 12.5, fontWeight: 600 });

/**
 * One row however many roles there are: each tile gets a column of equal width, and the minimum of
 * 0 lets a column become narrower than its label instead of widening the row.
 */
const Roles = styled('div')({
  display: 'grid',
  gridAutoFlow: 'column',
  gridAutoColumns: 'minmax(0, 1fr)',
  gap: 6,
});

/**
 * Without a role only the link for a forgotten password is left, and `space-between` then keeps it
 * at the start of the row.
 */
const LinkRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  '& > button': { minHeight: 40, padding: '4px 6px', fontSize: 13 },
  '& .MuiButton-startIcon': { marginLeft: 0 },
});
