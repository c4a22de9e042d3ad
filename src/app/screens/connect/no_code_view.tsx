/*
 * Tells someone without a code whom to ask, where the code is printed and never to give away a
 * password. `academy` switches the contacts and wording between university and school. Nothing is
 * asked or stored here: both the page's back control and the button at the end call `onBack`.
 */
import GppMaybeOutlined from '@mui/icons-material/GppMaybeOutlined';
import LightbulbOutlined from '@mui/icons-material/LightbulbOutlined';
import QrCode2 from '@mui/icons-material/QrCode2';
import { styled } from '@mui/material/styles';
import { IconTile } from '../../kit/icon_tile';
import { MInfo } from '../../kit/notices';
import { schoolContacts, universityContacts } from '../../shared/connection/help_contact';
import { welcomeText } from '../../shared/welcome/text_styles';
import { WelcomeButton } from '../../shared/welcome/welcome_button';
import { WelcomePage } from '../../shared/welcome/welcome_page';
import { fgc, fillc, PK } from '../../theme/palette';

/** Whom to ask for the establishment's code, and where it is printed. */
export function NoCodeView({ academy, onBack }: { academy: boolean; onBack: () => void }) {
  // Roles serve as list keys, so they must differ within each contact list. The button promises
  // the way to the QR code or the typed code, which holds as long as `onBack` leads to the stage
  // that offers both.
  return (
    <WelcomePage title="Je n’ai pas de code" onBack={onBack}>
      <Advice>
        <p>
          {academy
            ? 'Le code est propre à votre université : elle seule peut vous le donner. Adressez-vous à :'
            : 'Le code est propre à votre établissement : lui seul peut vous le donner. Adressez-vous à :'}
        </p>
        <Contacts>
          {(academy ? universityContacts : schoolContacts).map(({ icon, role, whom }) => (
            <li key={role}>
              <IconTile icon={icon} {...quiet} size={34} iconSize={18} />
              <div>
                <strong>{role}</strong>
                {whom}
              </div>
            </li>
          ))}
        </Contacts>
        <MInfo kind="info" icon={LightbulbOutlined} title="Où le trouver ?">
          {academy
            ? 'Le code figure sur votre attestation d’inscription, et sur l’affiche du service de la scolarité.'
            : 'Le code figure sur la fiche « Application mobile » remise à l’inscription, et sur l’affiche à l’accueil de l’établissement.'}
        </MInfo>
        <MInfo kind="warn" icon={GppMaybeOutlined}>
          {academy
            ? 'Le code sert seulement à trouver votre université. Ne communiquez jamais votre mot de passe, même à l’université.'
            : 'Le code sert seulement à trouver votre établissement. Ne communiquez jamais votre mot de passe, même à l’établissement.'}
        </MInfo>
      </Advice>
      <WelcomeButton
        data-testid="nocode-back"
        icon={QrCode2}
        label="J’ai mon QR code ou mon code"
        onTap={onBack}
      />
    </WelcomePage>
  );
}

/**
 * One muted pair of colours for the contacts' icons. It may stand below the component because it
 * is read only on rendering, after the module has run.
 */
const quiet = { color: fgc('#475569'), background: fillc('#EEF2F8') };

/**
 * In a column layout the automatic bottom margin takes up the spare height and pushes the button
 * to the end of the page, while the padding keeps a gap when there is none to spare.
 */
const Advice = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 11,
  marginBottom: 'auto',
  paddingBottom: 16,
  '& > p': welcomeText,
});

/**
 * The line is drawn on top of each item that follows another, so the first has none to double the
 * list's own border.
 */
const Contacts = styled('ul')({
  margin: 0,
  padding: 0,
  border: `1px solid ${PK.border}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  color: PK.text2,
  fontSize: 12.5,
  lineHeight: 1.35,
  listStyle: 'none',
  '& > li': { display: 'flex', gap: 12, padding: '12px 14px' },
  '& > li + li': { borderTop: `1px solid ${PK.border}` },
  '& strong': { display: 'block', color: PK.ink, fontSize: 14.5, fontWeight: 700 },
});
