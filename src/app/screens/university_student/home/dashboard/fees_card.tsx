/*
 * Sums up what the student still owes, with one line on what matters most about it. When the fees
 * are open, the amount left comes first and hint picks the line below; otherwise the message that
 * came with the record stands alone.
 */
import Wallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import { styled } from '@mui/material/styles';
import type { FeesInShort } from '../../../../../core/server/endpoints/portal_studies';
import { isObject, list, object, text } from '../../../../../core/server/readers';
import { dateFr } from '../../../../format/dates';
import { ds, unbroken } from '../../../../format/texts';
import { SeeAll } from '../../../../kit/buttons';
import { Card2 } from '../../../../kit/cards';
import { Nothing } from '../../../../kit/notices';
import { PK } from '../../../../theme/palette';

/**
 * These go into the sentences as they come; nothing is added or subtracted here.
 */
interface Amounts {
  remaining?: unknown;
  paid?: unknown;
  netDue?: unknown;
}

/** What is left to pay. */
export function FeesCard({ fees, onAll }: { fees: unknown; onAll: () => void }) {
  const { available, labels, message, blocked, next } = object<FeesInShort>(fees);
  // Both must hold: a true flag without the amounts still shows the message, and so do amounts
  // without the flag.
  const open = available === true && isObject<Amounts>(labels);
  return (
    <Card2
      icon={Wallet}
      title="Mes paiements"
      trailing={<SeeAll label="Voir" onTap={onAll} />}
      data-testid="acad-home-fees"
    >
      {open && <Due>{unbroken(`Reste à payer : ${ds(labels.remaining)}`)}</Due>}
      <Nothing sx={{ fontSize: 13.5 }}>
        {unbroken(open ? hint(labels, blocked, next) : text(message))}
      </Nothing>
    </Card2>
  );
}

/**
 * The order is the priority. One entry in blocked hides the next instalment, and what was paid out
 * of the net due is told only when there is neither a block nor an instalment.
 */
function hint({ paid, netDue }: Amounts, blocked: unknown, next: unknown): string {
  if (list(blocked).length > 0) return 'Quitus non accordé : voir le motif.';
  if (!isObject<{ remainingLabel?: unknown; dueDate?: unknown }>(next))
    return `Payé : ${ds(paid)} sur ${ds(netDue)}`;
  return `Prochaine échéance : ${ds(next.remainingLabel)} le ${dateFr(text(next.dueDate))}`;
}

const Due = styled('div')({ marginBottom: 2, color: PK.ink, fontWeight: 800 });
