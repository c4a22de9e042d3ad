/*
 * Shows the pieces of the activation and sign-in pages working without a server. A whole welcome
 * page stands in a small window, beside the fields of a sign-in form. Those fields share one form
 * object, while the activation code has a state of its own.
 */
import Key from '@mui/icons-material/KeyOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { AppBar, SettingsButton } from '../kit/app_bar';
import { MBtn } from '../kit/buttons';
import { AdaptiveGrid } from '../kit/layout';
import { useNavigator } from '../navigation/navigator';
import { TorquelinLogo } from '../shared/brand';
import { scanConfigQr } from '../shared/connection/scan_page';
import { PasswordField, SecondFactorField, UsernameField } from '../shared/sign_in/sign_in_fields';
import { SignInForm } from '../shared/sign_in/sign_in_form';
import { WelcomeButton } from '../shared/welcome/welcome_button';
import { WelcomeField } from '../shared/welcome/welcome_field';
import { WelcomePage } from '../shared/welcome/welcome_page';
import { PK } from '../theme/palette';
import { useObservable } from '../use_observable';
import { sampleApp } from './sample_app';

const app = sampleApp();
const nothing = () => {};

/** What the pages before a home are made of. */
export function EntrySamples() {
  const navigator = useNavigator();
  // The function given to `useState` runs for the first render only, so the same form lasts as
  // long as the component; a new one at each render would lose what was typed. Its `signIn` always
  // answers false, so no session is opened from here.
  const [signIn] = useState(
    () => new SignInForm(app, { signIn: async () => false, replaceProvisional: async () => undefined }),
  );
  const form = useObservable(signIn);
  // Filled from the start, to show the field with a value; it can still be edited.
  const [code, setCode] = useState('palmiers');
  return (
    <>
      <AppBar title="Collège Les Palmiers" actions={<SettingsButton app={app} />} />
      <AdaptiveGrid>
        <Window>
          <WelcomePage title="Activer mon compte" subtitle="Collège Les Palmiers" onBack={nothing}>
            <TorquelinLogo size={56} />
            <WelcomeField label="Code d’activation" icon={Key} value={code} onChange={setCode} />
            <WelcomeButton label="Continuer" onTap={nothing} />
          </WelcomePage>
        </Window>
        <Fields>
          <UsernameField form={form} />
          <PasswordField form={form} toggleTestId="sample-password" />
          <SecondFactorField form={form} autoFocus={false} />
          <MBtn secondary label="Lire un QR code" onTap={() => void scanConfigQr(navigator)} />
        </Fields>
      </AdaptiveGrid>
    </>
  );
}

const Fields = styled('div')({ display: 'grid', alignContent: 'start', gap: 12 });

/**
 * The fixed height is needed: the page inside fills the height it is given and scrolls beyond it.
 * Hiding the overflow also cuts its corners to the rounded border.
 */
const Window = styled('div')({
  overflow: 'hidden',
  height: 320,
  border: `1px solid ${PK.borderStrong}`,
  borderRadius: 16,
});
