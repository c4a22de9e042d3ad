/*
 * Lays out the form that connects a device by hand: server, establishment and use, with a scan or
 * a directory lookup to fill fields in. The values and the work live in `useSetup`; the screen
 * passes edits to `change` and starts `scan`, `lookup` or `save`. What comes of them returns as
 * `info` or `error`, shown above the fields. While another profile is being added, the
 * introduction gives way to one with a cancel button.
 */
import CloseIcon from '@mui/icons-material/Close';
import DnsOutlined from '@mui/icons-material/DnsOutlined';
import QrCodeScanner from '@mui/icons-material/QrCodeScanner';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import TravelExplore from '@mui/icons-material/TravelExplore';
import Button from '@mui/material/Button';
import InputAdornment from '@mui/material/InputAdornment';
import { styled } from '@mui/material/styles';
import TextField, { type TextFieldProps } from '@mui/material/TextField';
import { useId } from 'react';
import { defaultBranding } from '../../../core/rules/branding';
import { AppBar } from '../../kit/app_bar';
import { FailureNotice } from '../../kit/failure_notice';
import { PageIntro, SectionTitle } from '../../kit/headings';
import type { Icon } from '../../kit/icon';
import { InView } from '../../kit/in_view';
import { CenteredList } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { BrandHeader } from '../../shared/brand';
import type { AppState } from '../../state/app_state';
import { alpha, inkc, PK, PRIMARY } from '../../theme/palette';
import { useObservable } from '../../use_observable';
import { ModeChoice } from './mode_choice';
import { useSetup } from './use_setup';

/**
 * `onBack` is handed on to the app bar as it is, for a form that is shown inside another flow.
 */
interface SetupScreenProps {
  app: AppState;
  /** What going back means, where this isn't a page of its own. */
  onBack?: () => void;
}

/** Everything that connects a device, entered by hand. The page stays open over what it has stored. */
export function SetupScreen({ app, onBack }: SetupScreenProps) {
  // `branding` may be missing on a device that has no establishment yet, hence the default in the
  // header. `notice` is compared with null, so nothing is drawn without one.
  const { branding, notice, profiles } = useObservable(app);
  // `busy` covers all the work together: during a save, the scan, the lookup and the cancelling of
  // a profile are disabled too, so that two of them can't be started over each other from here.
  // Cancelling goes through `run` rather than straight to `profiles` to share that state. The
  // fields themselves stay editable meanwhile.
  const { fields, change, info, busy, error, run, save, lookup, scan } = useSetup(app);
  // Ties the third heading to the radio group, which a screen reader then announces by that title.
  // A generated id stays unique in the document, where a fixed one could clash.
  const usage = useId();

  // The order follows the work: messages first, then the scan that may spare the typing, then the
  // three numbered steps and the save button. On a small screen that button is far below the
  // messages, which is why `info` is wrapped in `InView`.
  return (
    <PageColumn>
      <AppBar title="TORQUELIN - configuration" onBack={onBack} backTestId="setup-back" />
      <PageBody>
        <BrandHeader branding={branding ?? defaultBranding} subtitle="TORQUELIN" />
        <CenteredList maxWidth={560}>
          {profiles.adding ? (
            <AddingIntro busy={busy} onCancel={() => void run(() => profiles.cancelAdd())} />
          ) : (
            <PageIntro
              title="Configurer cet appareil"
              text="Trois informations suffisent : où se trouve le serveur, quel établissement, et comment cet appareil sera utilisé. L’administration vous les communique."
            />
          )}
          {notice !== null && (
            <Callout kind="alerte" data-testid="notice">
              {notice}
            </Callout>
          )}
          <FailureNotice error={error} title="Configuration non enregistrée" data-testid="setup-error" />
          {info !== null && (
            <InView>
              <Callout kind="confirme" data-testid="scanned">
                {info}
              </Callout>
            </InView>
          )}
          <ScanButton
            fullWidth
            startIcon={<QrCodeScanner />}
            data-testid="scan-config"
            disabled={busy}
            onClick={() => void scan()}
          >
            Scanner le QR code de l’établissement
          </ScanButton>
          <Hint>
            Le plus simple : l’adresse du serveur et le code de l’établissement se remplissent tout seuls.
            Sinon, saisissez-les ci-dessous.
          </Hint>

          <SectionTitle>1. Le serveur</SectionTitle>
          <SetupField
            label="Adresse du serveur"
            icon={DnsOutlined}
            helperText="Adresse affichée par l’établissement (page « Connecter un téléphone ») : par exemple 192.168.1.xx:8600 sur le réseau de l’établissement, ou palmiers.example.org sur Internet"
            testId="server"
            type="url"
            value={fields.server}
            onChange={({ target }) => change({ server: target.value })}
          />
          <SectionTitle>2. L’établissement</SectionTitle>
          <SetupField
            label="Code de l’établissement"
            icon={SchoolOutlined}
            helperText="Communiqué par l’administration (ex. palmiers)"
            testId="tenant"
            value={fields.tenant}
            onChange={({ target }) => change({ tenant: target.value })}
          />
          <Button
            variant="outlined"
            startIcon={<TravelExplore />}
            data-testid="lookup-code"
            disabled={busy}
            onClick={() => void lookup()}
            sx={{ marginTop: 1 }}
          >
            Vous n’avez que le code ? Trouver l’adresse du serveur
          </Button>
          <SectionTitle id={usage}>3. Utilisation de cet appareil</SectionTitle>
          <ModeChoice titledBy={usage} mode={fields.mode} onChange={(mode) => change({ mode })} />
          <Button
            variant="contained"
            fullWidth
            data-testid="save-setup"
            loading={busy}
            onClick={() => void save()}
            sx={{ marginTop: 1, minHeight: 48 }}
          >
            Enregistrer
          </Button>
        </CenteredList>
      </PageBody>
    </PageColumn>
  );
}

/** Another account is being added: the way back to the others stays open. */
function AddingIntro({ busy, onCancel }: { busy: boolean; onCancel: () => void }) {
  // Displayed only while `profiles.adding` holds. The button is off during other work, so the
  // adding can't be cancelled in the middle of a save.
  return (
    <>
      <PageIntro
        title="Ajouter un profil"
        text="Serveur, établissement et usage du nouveau compte. Vos autres profils restent connectés : vous pourrez revenir à chacun sans vous reconnecter."
      />
      <Button
        variant="outlined"
        startIcon={<CloseIcon />}
        data-testid="cancel-add-profile"
        disabled={busy}
        onClick={onCancel}
        sx={{ marginBottom: 1.5 }}
      >
        Annuler l’ajout du profil
      </Button>
    </>
  );
}

/** For what is copied from a sheet of paper: the keyboard must not correct it. */
function SetupField({ icon: FieldIcon, testId, ...field }: TextFieldProps & { icon: Icon; testId: string }) {
  // `icon` and `testId` are taken out first, as `TextField` knows neither; the rest passes
  // through. The icon is renamed because JSX reads a lower-case tag as an HTML element.
  // `slotProps` comes after the spread, so one given by a caller would be replaced, not merged.
  // The test id goes on the input element itself, where tests fill in and read the value.
  return (
    <TextField
      {...field}
      fullWidth
      slotProps={{
        htmlInput: {
          'data-testid': testId,
          autoCapitalize: 'none',
          autoComplete: 'off',
          autoCorrect: 'off',
          spellCheck: false,
        },
        input: {
          startAdornment: (
            <InputAdornment position="start">
              <FieldIcon />
            </InputAdornment>
          ),
        },
      }}
    />
  );
}

/**
 * The hover colour is set as well, or MUI's own would replace the tint under the pointer; here it
 * deepens from 0.12 to 0.18.
 */
const ScanButton = styled(Button)({
  padding: 16,
  backgroundColor: alpha(PRIMARY, 0.12),
  color: inkc(PRIMARY),
  fontWeight: 700,
  '&:hover': { backgroundColor: alpha(PRIMARY, 0.18) },
});

/**
 * Small print under the scan button, in the muted colour so that it doesn't compete with the
 * numbered headings.
 */
const Hint = styled('p')({ margin: '6px 0 4px', color: PK.muted, fontSize: 12.5 });
