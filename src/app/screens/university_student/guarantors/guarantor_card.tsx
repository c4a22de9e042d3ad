/*
 * Shows one link between a student and a guarantor, with the buttons its status allows. The card
 * keeps no state and sends nothing: a tap reports the decision to the parent, which asks, sends
 * and passes down the changed link. The buttons then follow from the new status.
 */
import Block from '@mui/icons-material/Block';
import Shield from '@mui/icons-material/ShieldOutlined';
import { styled } from '@mui/material/styles';
import type { GuarantorLink } from '../../../../core/server/endpoints/guarantors';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Tag } from '../../../kit/marks';
import { academyTone } from '../../../shared/academy_tone';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import type { Decision } from './decisions';

interface GuarantorCardProps {
  link: GuarantorLink;
  /** Whether this student may let anybody in. */
  canAccept: boolean;
  /**
   * True while any decision of the page is under way, perhaps one on another card.
   */
  busy: boolean;
  onDecide: (decision: Decision) => void;
}

/** Somebody who sees the fees, or asks to. */
export function GuarantorCard({ link, canAccept, busy, onDecide }: GuarantorCardProps) {
  const { guardianName, status, statusLabel, kindLabel, rightsLabel } = link;
  const id = ds(link.id);
  // EN_ATTENTE offers to accept or refuse, ACCORDE to withdraw. Other statuses, such as REFUSE or
  // RETIRE, leave the card without buttons. Where `canAccept` is false, "Autoriser" is still drawn
  // but gets false in place of an action; "Refuser" doesn't depend on it.
  return (
    <Card2
      icon={Shield}
      title={ds(guardianName)}
      trailing={<Tag label={ds(statusLabel)} tone={academyTone(status)} />}
      data-testid={`acad-link-${id}`}
    >
      <Rights>{`${ds(kindLabel)} · droits : ${ds(rightsLabel).toLowerCase()}`}</Rights>
      <Small>Notes, absences et documents : privés.</Small>
      {status === 'EN_ATTENTE' && (
        <Choice>
          <MBtn
            label="Autoriser"
            busy={busy}
            onTap={canAccept && (() => onDecide('accept'))}
            data-testid={`acad-accept-${id}`}
          />
          <MBtn
            secondary
            label="Refuser"
            busy={busy}
            onTap={() => onDecide('refuse')}
            data-testid={`acad-refuse-${id}`}
          />
        </Choice>
      )}
      {status === 'ACCORDE' && (
        <Choice>
          <MBtn
            secondary
            icon={Block}
            label="Retirer cet accès"
            color={StatusColors.alerteFg}
            busy={busy}
            onTap={() => onDecide('revoke')}
            data-testid={`acad-revoke-${id}`}
          />
        </Choice>
      )}
    </Card2>
  );
}

const Rights = styled('p')({ margin: 0, color: PK.ink, fontWeight: 600 });

const Small = styled('p')({ margin: '4px 0 0', color: PK.muted, fontSize: 12.5 });

/**
 * Each button starts from 8em and grows to fill the row. Two share it where there is room, wrap
 * onto two rows where there isn't, and a lone one takes the full width.
 */
const Choice = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  marginTop: 12,
  '& > button': { flex: '1 1 8em', minHeight: 48 },
});
