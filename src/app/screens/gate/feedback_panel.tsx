/*
 * Shows the outcome of a scan as a large coloured panel, or an invitation while there is none. The
 * kind of the feedback picks icon and colour, and its title and text are shown as they come. How
 * long a result stays is up to the caller, who passes null to bring the invitation back.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import Help from '@mui/icons-material/Help';
import QrCode from '@mui/icons-material/QrCode2';
import QrCodeScanner from '@mui/icons-material/QrCodeScanner';
import Replay from '@mui/icons-material/Replay';
import { styled } from '@mui/material/styles';
import type { ScanFeedback, ScanKind } from '../../../core/sync/gate_service';
import type { Icon } from '../../kit/icon';
import { PK, solidc, tonec } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';

/**
 * Typed as a full record, so a new `ScanKind` doesn't compile until it has its look here.
 */
const looks: Readonly<Record<ScanKind, readonly [icon: Icon, fill: string]>> = {
  reconnu: [CheckCircle, StatusColors.confirmeFg],
  inconnu: [Help, tonec('#B4561B')],
  dejaEnregistre: [Replay, StatusColors.surveillerFg],
  illisible: [QrCode, StatusColors.alerteFg],
};

/** The result of the last reading, to be seen from a few steps away; without one, it invites to show the card. */
export function FeedbackPanel({ feedback }: { feedback: ScanFeedback | null }) {
  // The `status` element stays in place while its contents change, because screen readers announce
  // changes within a live region they already know.
  return <div role="status">{feedback ? <Result feedback={feedback} /> : <Invitation />}</div>;
}

function Result({ feedback: { kind, title, text } }: { feedback: ScanFeedback }) {
  // The capital in `KindIcon` matters: JSX would take a lower-case name for an HTML tag.
  const [KindIcon, fill] = looks[kind];
  return (
    // The night's bright tones would drown white text.
    <Panel data-testid={`feedback-${kind}`} sx={{ backgroundColor: solidc(fill), color: '#FFFFFF' }}>
      <KindIcon sx={{ fontSize: 72 }} />
      <div>
        <strong>{title}</strong>
        <p>{text}</p>
      </div>
    </Panel>
  );
}

function Invitation() {
  return (
    <Panel sx={{ flexDirection: 'column', justifyContent: 'center', gap: 1, backgroundColor: PK.surface3 }}>
      <QrCodeScanner sx={{ fontSize: 48 }} />
      <span>Présentez la carte devant la caméra</span>
    </Panel>
  );
}

/**
 * Shared by result and invitation, so that the least height is the same and the page hardly moves
 * between them. The rule for a direct `span` serves the invitation, those for `strong` and `p` the
 * result.
 */
const Panel = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 16,
  boxSizing: 'border-box',
  minHeight: 170,
  padding: 16,
  borderRadius: 12,
  color: PK.ink,
  '& > svg': { flex: 'none' },
  '& > span': { fontSize: 20, textAlign: 'center' },
  '& strong': { display: 'block', fontSize: 28, fontWeight: 700, lineHeight: 1.2 },
  '& p': { margin: '6px 0 0', fontSize: 16, lineHeight: 1.4 },
});
