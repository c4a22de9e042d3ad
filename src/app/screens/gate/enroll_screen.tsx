/*
 * Asks for the enrolment code and hands it to the device service of the app, which does the
 * enrolling. The typed code is kept in local state, while `useAction` follows the attempt and
 * supplies the busy state and the failure. A failure is shown above the form until the next edit
 * clears it. Nothing here leaves the screen after a success: that follows from the state of the
 * app.
 */
import QrCode from '@mui/icons-material/QrCode2';
import Button from '@mui/material/Button';
import InputAdornment from '@mui/material/InputAdornment';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { defaultBranding } from '../../../core/rules/branding';
import { errorMessage, isRefusal } from '../../../core/server/api_exception';
import { AppBar, SettingsButton } from '../../kit/app_bar';
import { Fields } from '../../kit/fields/fields';
import { submits } from '../../kit/fields/submits';
import { PageIntro } from '../../kit/headings';
import { InView } from '../../kit/in_view';
import { CenteredList } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { useAction } from '../../kit/use_action';
import { BrandHeader } from '../../shared/brand';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';

/** Makes this a gate device of its establishment, with the one-time code that the administration shows. */
export function EnrollScreen({ app }: { app: AppState }) {
  // The branding can still be unknown on a device that isn't enrolled; the header then falls back
  // on the default one.
  const { branding } = useObservable(app);
  // Nothing here empties the code, so after a failure it can be corrected or sent again without
  // typing it anew.
  const [code, setCode] = useState('');
  const { busy, error, run, clearError } = useAction();
  // The code goes out as typed, without trimming or a change of case. The promise is dropped
  // because the outcome is read from `busy` and `error`.
  const enroll = () => void run(() => app.device.enroll(code));

  return (
    <PageColumn>
      <AppBar title="Enregistrer cet appareil" actions={<SettingsButton app={app} />} />
      <PageBody>
        <BrandHeader branding={branding ?? defaultBranding} subtitle="Pointage portail" />
        <CenteredList maxWidth={560}>
          <PageIntro
            title="Code d’enrôlement"
            text="Saisissez le code d’enrôlement affiché par l’administration (Présences › Appareils). Il ne sert qu’une fois."
          />
          {error !== null && (
            <InView>
              <Callout kind="alerte" title="Appareil non enregistré" data-testid="enroll-error">
                {enrollMessage(error)}
              </Callout>
            </InView>
          )}
          <form onSubmit={submits(enroll)} autoComplete="off">
            <Fields sending={busy} onEdit={clearError}>
              <TextField
                fullWidth
                label="Code d’enrôlement (ex. TRHMZ-9QD27)"
                value={code}
                onChange={({ target }) => setCode(target.value)}
                slotProps={{
                  htmlInput: {
                    'data-testid': 'enroll-code',
                    autoCapitalize: 'characters',
                    autoCorrect: 'off',
                    spellCheck: false,
                  },
                  input: {
                    startAdornment: (
                      <InputAdornment position="start">
                        <QrCode />
                      </InputAdornment>
                    ),
                  },
                }}
              />
            </Fields>
            <Button type="submit" variant="contained" fullWidth loading={busy} sx={{ margin: '16px 0' }}>
              Enregistrer l’appareil
            </Button>
          </form>
          <Callout kind="aide">
            Les données gardées sur l’appareil sont chiffrées et effacées si l’appareil est révoqué.
          </Callout>
        </CenteredList>
      </PageBody>
    </PageColumn>
  );
}

/**
 * Only a refusal gets the advice to ask for a new code. After another failure, such as a lost
 * connection, the code may still be good, and the advice would send the person to the
 * administration for nothing.
 */
function enrollMessage(failure: unknown): string {
  const message = errorMessage(failure);
  return isRefusal(failure)
    ? `${message} Le code ne sert qu’une fois et reste valable 30 minutes : demandez-en un nouveau à l’administration (Présences › Appareils) si besoin.`
    : message;
}
