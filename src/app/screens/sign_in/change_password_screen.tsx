/*
 * Lets a signed-in person replace their password by giving the current one and a new one typed
 * twice. The current password is local state, while useNewPassword holds the new one and decides
 * when it is ready. Saving goes through useAction, whose busy flag locks the fields and whose
 * error becomes the refusal that FormPage shows above them. Success shows a message and closes the
 * page.
 */
import LockOpen from '@mui/icons-material/LockOpenOutlined';
import { useState } from 'react';
import { loginErrorMessage } from '../../../core/rules/sign_in_errors';
import { PageIntro } from '../../kit/headings';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import { ShowPassword } from '../../shared/sign_in/show_password';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import type { AppState } from '../../state/app_state';
import { FormPage } from './form_page';
import { NewPasswordFields, useNewPassword } from './new_password_fields';
import { SubmitButton } from './submit_button';

/** Changes the password of the person who is signed in. */
export function ChangePasswordScreen({ app }: { app: AppState }) {
  const page = usePage();
  const snack = useSnack();
  // Checked here only for being non-empty; whether it is the right password is known once
  // changePassword answers.
  const [current, setCurrent] = useState('');
  // Its shown flag also governs the current password field, so one toggle there reveals every
  // password on the page. That is why NewPasswordFields gets toggledElsewhere.
  const next = useNewPassword();
  const { busy, error, run } = useAction();

  const save = () =>
    run(
      () => app.device.changePassword(current, next.password),
      (codeForgotten) => {
        // The result of changePassword says whether the unlock code was dropped along with the old
        // password. The person must be told, since their six digits no longer open the
        // application.
        snack.show(
          codeForgotten
            ? 'Mot de passe changé. Votre code de déverrouillage est désactivé : vous pouvez en choisir un nouveau dans les réglages.'
            : 'Mot de passe changé.',
        );
        page.close();
      },
    );

  return (
    <FormPage
      title="Changer mon mot de passe"
      onSubmit={save}
      intro={
        <PageIntro
          title="Mot de passe"
          text="Saisissez votre mot de passe actuel, puis le nouveau. Vos autres appareils seront déconnectés ; celui-ci reste connecté."
        />
      }
      refusal={
        error !== null && {
          title: 'Changement impossible',
          text: loginErrorMessage(error),
          testId: 'change-password-error',
        }
      }
    >
      <WelcomeField
        label="Mot de passe actuel"
        icon={LockOpen}
        type={next.shown ? 'text' : 'password'}
        autoComplete="current-password"
        enterKeyHint="next"
        readOnly={busy}
        trailing={<ShowPassword shown={next.shown} onToggle={next.toggle} />}
        data-testid="current-password"
        value={current}
        onChange={setCurrent}
      />
      <NewPasswordFields
        next={next}
        readOnly={busy}
        toggledElsewhere
        confirmLabel="Confirmer le nouveau mot de passe"
        testIds={{ password: 'next-password', confirmation: 'next-confirm' }}
      />
      <SubmitButton
        data-testid="change-password-save"
        disabled={current === '' || !next.ready}
        loading={busy}
      >
        Enregistrer
      </SubmitButton>
    </FormPage>
  );
}
