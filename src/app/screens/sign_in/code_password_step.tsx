/*
 * Asks for the current password before a new code may be chosen. The password is written into the
 * shared enrolment at each keystroke, and submitting moves that enrolment to the choose step.
 * Nothing is verified here: the server sees the password only when the confirmed code is enrolled.
 * If it is refused then, the enrolment comes back to this step with an empty password and an error
 * to show.
 */
import LockOutlined from '@mui/icons-material/LockOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { submits } from '../../kit/fields/submits';
import { PageIntro } from '../../kit/headings';
import { MInfo } from '../../kit/notices';
import { ShowPassword } from '../../shared/sign_in/show_password';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import { PK } from '../../theme/palette';
import type { CodeEnrolment } from './code_enrolment';
import { SubmitButton } from './submit_button';

/** The password comes first: whoever holds an unlocked phone must not choose its code. */
export function CodePasswordStep({ enrolment }: { enrolment: CodeEnrolment }) {
  // Both live in the enrolment because they must outlast this component: the password is needed
  // two steps later, and the error is set by that later refusal. Typing leaves the error in place;
  // submitting clears it.
  const { password, error } = enrolment;
  // Kept local, so the password is hidden again whenever this step is mounted anew.
  const [shown, setShown] = useState(false);
  return (
    <Form onSubmit={submits(() => enrolment.set({ step: 'choose', error: null }))}>
      <PageIntro
        title="Code de déverrouillage"
        text="Choisissez un code de 6 chiffres. Sur ce téléphone, il remplacera votre mot de passe pour ouvrir l’application."
      />
      <MInfo kind="info">
        C’est facultatif. Après 5 codes faux, le code est désactivé et votre mot de passe est demandé. Ne
        donnez votre code à personne.
      </MInfo>
      {error !== null && (
        <MInfo kind="bad" data-testid="quick-unlock-error">
          {error}
        </MInfo>
      )}
      <strong>Pour commencer, tapez votre mot de passe actuel.</strong>
      <WelcomeField
        label="Mot de passe actuel"
        icon={LockOutlined}
        type={shown ? 'text' : 'password'}
        autoComplete="current-password"
        enterKeyHint="go"
        trailing={<ShowPassword shown={shown} onToggle={() => setShown(!shown)} />}
        data-testid="quick-password"
        value={password}
        onChange={(typed) => enrolment.set({ password: typed })}
      />
      <SubmitButton data-testid="quick-continue" disabled={password === ''}>
        Continuer
      </SubmitButton>
    </Form>
  );
}

const Form = styled('form')({ display: 'grid', gap: 12, '& > strong': { color: PK.ink, fontWeight: 600 } });
