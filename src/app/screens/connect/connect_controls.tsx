/*
 * Holds the small controls around the choices: the links at the foot, the way into the technical
 * settings and the back arrow. The first two read `flow` directly and are disabled while it is
 * busy; they rely on a parent that renders again when `flow` changes. The back arrow knows nothing
 * of `flow` and acts on the page instead.
 */
import AdminPanelSettingsOutlined from '@mui/icons-material/AdminPanelSettingsOutlined';
import ArrowBack from '@mui/icons-material/ArrowBack';
import SettingsOutlined from '@mui/icons-material/SettingsOutlined';
import TabletAndroidOutlined from '@mui/icons-material/TabletAndroidOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import type { Icon } from '../../kit/icon';
import { usePage } from '../../navigation/navigator';
import { PK } from '../../theme/palette';
import type { FirstRun } from './first_run';

/** For the administration, and for the establishment's own devices. */
export function FootLinks(props: { flow: FirstRun; large: boolean; onAdministration: () => void }) {
  const { flow, large, onAdministration } = props;
  // Device mode swaps both links for a single one that leads back out of it, so the two modes are
  // never offered at once.
  const { busy, deviceMode } = flow;
  return (
    <Links data-large={large || undefined}>
      {deviceMode ? (
        <FootLink
          data-testid="connect-device-cancel"
          icon={ArrowBack}
          question="Pas un appareil de pointage ? "
          answer="Revenir"
          onTap={busy ? undefined : () => flow.setDeviceMode(false)}
        />
      ) : (
        <>
          <FootLink
            data-testid="connect-admin"
            icon={AdminPanelSettingsOutlined}
            question="Administration : "
            answer="scanner la fiche de connexion"
            onTap={busy ? undefined : onAdministration}
          />
          <FootLink
            data-testid="connect-device"
            icon={TabletAndroidOutlined}
            question="Appareil de pointage ? "
            answer="L’enregistrer"
            onTap={busy ? undefined : () => flow.setDeviceMode(true)}
          />
        </>
      )}
    </Links>
  );
}

interface FootLinkProps {
  icon: Icon;
  question: string;
  answer: string;
  /**
   * Leaving it out is what disables the link; there is no separate flag to keep in step.
   */
  onTap?: () => void;
  'data-testid': string;
}

/**
 * `keyed` gathers what is not named here, which by the type is only the test id, and passes it on
 * to the button.
 */
function FootLink({ icon: LinkIcon, question, answer, onTap, ...keyed }: FootLinkProps) {
  return (
    <ButtonBase {...keyed} disabled={!onTap} onClick={onTap}>
      <LinkIcon />
      <span>
        {question}
        <b>{answer}</b>
      </span>
    </ButtonBase>
  );
}

/** Leads to the configuration by hand. */
export function TechnicalButton({ flow }: { flow: FirstRun }) {
  // The span is needed because a disabled button fires no pointer events: the tooltip listens on
  // the span and so still works while `flow` is busy.
  return (
    <Tooltip title="Informations techniques">
      <span>
        <IconButton
          aria-label="Informations techniques"
          data-testid="open-technical"
          disabled={flow.busy}
          onClick={() => flow.go('technical')}
          sx={{ color: PK.iconInk }}
        >
          <SettingsOutlined />
        </IconButton>
      </span>
    </Tooltip>
  );
}

/** Stays usable while an establishment is being connected. */
export function BackButton({ onDark = false }: { onDark?: boolean }) {
  // Leaves the page itself, whereas the stages inside it are changed through `flow`.
  const page = usePage();
  return (
    <Tooltip title="Retour">
      <IconButton
        data-testid="connect-back"
        onClick={() => void page.back()}
        sx={{ color: onDark ? '#FFFFFF' : PK.iconInk }}
      >
        <ArrowBack />
      </IconButton>
    </Tooltip>
  );
}

/**
 * Buttons do not take the font of their surroundings on their own, hence `font: 'inherit'`;
 * without it the sizes set here, 12.5 and 15 when large, could miss the links. The automatic top
 * margin pushes the footer to the bottom of a flex column.
 */
const Links = styled('footer')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  marginTop: 'auto',
  paddingTop: 12,
  color: PK.text3,
  fontSize: 12.5,
  '& > button': { gap: 6, padding: '8px 4px', borderRadius: 8, font: 'inherit' },
  '& svg': { fontSize: 15 },
  '& b': { color: PK.brand600, fontWeight: 600 },
  '&[data-large]': { alignItems: 'flex-start', paddingTop: 16, fontSize: 15, '& svg': { fontSize: 18 } },
});
