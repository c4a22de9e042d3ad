/*
 * Shows how a payment stands and offers what can still be done: open the provider's page again or
 * check the result. Until the school has answered a check, the text rests on what was told at the
 * start; afterwards `status` takes over. Opening is offered only while the payment is unfinished
 * and no larger than what is left to pay, whereas checking needs just the first.
 */
import OpenInNew from '@mui/icons-material/OpenInNew';
import Refresh from '@mui/icons-material/Refresh';
import Button from '@mui/material/Button';
import type { OnlinePayment, StartedPayment } from '../../../../core/server/endpoints/payments';
import { count, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { InView } from '../../../kit/in_view';
import { Callout } from '../../../kit/notices';
import { isOver } from './begun_payments';

interface PaymentStateProps {
  payment: StartedPayment;
  /** What the school last said of it. */
  status: OnlinePayment | null;
  currency: unknown;
  /** What is left to pay. */
  remaining: number;
  /** That is being read again. */
  awaitsBill: boolean;
  /**
   * A start or a check is running, which blocks both buttons. `awaitsBill` blocks opening alone,
   * so a slow bill doesn't hold up another check.
   */
  busy: boolean;
  onOpen: () => void;
  onCheck: () => void;
}

/** What became of a payment that has begun, and what the person can still do about it. */
export function PaymentState({ payment, status, currency, remaining, ...props }: PaymentStateProps) {
  const { awaitsBill, busy, onOpen, onCheck } = props;
  const state = text(status?.state);
  // No status means unfinished, so after a failed check the person can try again.
  const finished = status !== null && isOver(status);
  const lost = state === 'FAILED' || state === 'REFUSED';
  // With 60 000 to pay and 59 999 left, `owed` is false: the opening button and the request to
  // finish disappear, but the check stays.
  const { amount, number } = status ?? payment;
  // Somebody else may have paid since it began.
  const owed = count(amount) <= remaining;
  return (
    <>
      <InView>
        <Callout
          data-testid="online-state-after"
          kind={lost ? 'alerte' : finished ? 'confirme' : 'aide'}
          title={finished ? 'État du paiement' : 'Paiement en cours'}
        >
          {status
            ? `${text(status.label) || state} (${money(amount, currency)}, ${ds(number)}).`
            : `Paiement ${ds(number)} de ${money(amount, currency)} ouvert.${owed ? ' Terminez-le sur la page du prestataire, puis revenez ici.' : ''}`}
        </Callout>
      </InView>
      {!finished && (
        <>
          {owed && (
            <Button
              variant="outlined"
              startIcon={<OpenInNew />}
              disabled={busy || awaitsBill}
              onClick={onOpen}
              data-testid="online-reopen"
            >
              Ouvrir la page de paiement
            </Button>
          )}
          <Button
            variant="contained"
            startIcon={<Refresh />}
            loading={busy}
            onClick={onCheck}
            data-testid="online-check"
          >
            J’ai terminé : vérifier
          </Button>
        </>
      )}
    </>
  );
}
