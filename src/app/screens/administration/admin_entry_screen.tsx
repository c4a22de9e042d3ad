/*
 * Leads staff from a scanned code or a pasted link to the sign-in page of their establishment's
 * administration. Both ways meet in `open`, which reads the text, loads what it points to and puts
 * the sign-in page in place of this one. An unreadable text and a failed load end in the same
 * notice above the buttons. While an attempt runs, the scan and link buttons are off and a spinner
 * shows.
 */
import ArrowForward from '@mui/icons-material/ArrowForward';
import LinkIcon from '@mui/icons-material/Link';
import QrCodeScanner from '@mui/icons-material/QrCodeScanner';
import Button from '@mui/material/Button';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { type AdminPageLink, parseAdminPageLink } from '../../../core/rules/admin_page';
import { parseConfigQr } from '../../../core/rules/connection';
import { errorMessage } from '../../../core/server/api_exception';
import { useDestinations } from '../../destinations';
import { MInfo } from '../../kit/notices';
import { useAction } from '../../kit/use_action';
import { useNavigator, usePage } from '../../navigation/navigator';
import type { PageStack } from '../../navigation/page_stack';
import { ScanPage } from '../../shared/connection/scan_page';
import { welcomeText, welcomeTitle } from '../../shared/welcome/text_styles';
import { WelcomeButton } from '../../shared/welcome/welcome_button';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import { WelcomePage } from '../../shared/welcome/welcome_page';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';

/** Finds the sign-in page of an establishment's administration from the sheet that its staff received. */
export function AdminEntryScreen({ app }: { app: AppState }) {
  const page = usePage();
  const navigator = useNavigator();
  const { AdminLoginScreen } = useDestinations();
  const [link, setLink] = useState('');
  const { busy, error, run, clearError } = useAction();

  // The text is read inside the async function, so that an error thrown by readLink becomes a
  // rejection for `run` to handle instead of escaping from the tap. As this page is replaced and
  // not covered, going back from the sign-in page does not return here.
  const open = (text: string) =>
    run(
      async () => app.adminPages.load(readLink(text)),
      (located) => void page.replace(<AdminLoginScreen app={app} located={located} pushed />),
    );
  // Undefined means that the scan page was left without a code: no attempt is made, and a link
  // already typed stays.
  const scan = async () => {
    const scanned = await scanAdminQr(navigator);
    if (scanned !== undefined) await open(scanned);
  };

  // The link button has no handler of its own: being of type submit, it reaches `onSubmit` just as
  // the keyboard's enter key does. The scan button calls `scan` directly and ignores the field.
  return (
    <WelcomePage
      title="Connexion de l’administration"
      onBack={() => void page.back()}
      onSubmit={() => void open(link)}
      gap="12px"
    >
      <Title data-testid="admin-entry-title">Direction et personnel administratif</Title>
      <Text>
        Scannez le QR code de la fiche de connexion de l’administration, remise par la direction ou à la mise
        en service.
      </Text>
      {error !== null && (
        <MInfo kind="bad" data-testid="admin-entry-error">
          {errorMessage(error)}
        </MInfo>
      )}
      <WelcomeButton
        data-testid="admin-scan"
        label="Scanner la fiche"
        icon={QrCodeScanner}
        trailing={ArrowForward}
        onTap={!busy && (() => void scan())}
      />
      <WelcomeField
        data-testid="admin-link"
        label="Ou collez le lien de la page"
        icon={LinkIcon}
        placeholder="https://…/administration"
        inputMode="url"
        enterKeyHint="go"
        value={link}
        onChange={(text) => {
          // An error speaks of the text that was tried, so it goes with the first change.
          setLink(text);
          clearError();
        }}
      />
      <Button
        type="submit"
        variant="outlined"
        fullWidth
        data-testid="admin-link-go"
        disabled={busy || link.trim() === ''}
      >
        Ouvrir la page
      </Button>
      {busy && <CircularProgress size={22} aria-label="Veuillez patienter" sx={{ alignSelf: 'center' }} />}
      <Elsewhere>
        Enseignant, parent ou élève ? Revenez en arrière : votre connexion reste la connexion habituelle.
      </Elsewhere>
    </WelcomePage>
  );
}

/**
 * Hands back the scanned text as it is. Judging it is left to readLink, so that a scanned code and
 * a pasted link follow the same rules and get the same messages.
 */
function scanAdminQr(navigator: PageStack): Promise<string | undefined> {
  return navigator.push<string>(
    <ScanPage
      title="Scanner la fiche"
      text="Visez le QR code de la fiche de connexion de l’administration. La lecture est automatique."
      data-testid="admin-scan-page"
    />,
  );
}

/** Fails with what to tell the person: they may well hold the sheet that connects the application. */
function readLink(text: string): AdminPageLink {
  // The administration's link is tried first and ends the matter if it parses. The second parser
  // only picks the message: a code from "Connecter un téléphone" is recognised and explained, but
  // never opened, and a text that neither parser accepts is told what the link looks like.
  const link = parseAdminPageLink(text);
  if (link) return link;
  throw new Error(
    parseConfigQr(text)
      ? 'Ce QR code sert à connecter l’application de l’établissement (« Connecter un téléphone »). Pour l’administration, scannez la fiche de connexion de l’administration.'
      : 'Ce n’est pas le QR code ou le lien de la fiche de connexion de l’administration. Il commence par https:// et se termine par /administration.',
  );
}

const Title = styled('h2')(welcomeTitle());

const Text = styled('p')(welcomeText);

/**
 * The automatic top margin takes up the free height of the column, which moves this line to the
 * bottom. On a small screen with no height to spare, the padding still sets it apart.
 */
const Elsewhere = styled('p')({
  margin: 'auto 0 0',
  paddingTop: 8,
  color: PK.text3,
  fontSize: 12.5,
  textAlign: 'center',
});
