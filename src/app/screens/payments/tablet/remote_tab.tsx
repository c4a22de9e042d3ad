/*
 * Shows how to pay from a distance: a callout on whether online payment is open, a button for each
 * child who can pay that way, then the online payments and declarations already made. The buttons
 * hand the child to `paying`, which runs the payment. The callout speaks for the family as a
 * whole, while the buttons are decided child by child.
 */
import CreditCard from '@mui/icons-material/CreditCard';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { Declaration, OnlinePayment } from '../../../../core/server/endpoints/payments';
import { objects, text } from '../../../../core/server/readers';
import { Card2 } from '../../../kit/cards';
import { Callout, Nothing } from '../../../kit/notices';
import { OnlinePaymentsPanel } from '../../../shared/payments/online_payments_panel';
import { DeclarationRow } from '../declaration_row';
import { currencyOf, onlineReason, paysOnline, someOnlinePayment } from '../family_account';
import type { LayoutProps } from '../view';
import { shownChildren } from './family_figures';

/** What is paid without going to the school: online, or at a distance and then declared. */
export function RemoteTab({ family, paying }: LayoutProps) {
  const currency = currencyOf(family);
  // Counted before `paysOnline` filters it: with two children shown and one who can pay online,
  // the single button still names that child.
  const shown = shownChildren(family);
  // Both lists belong to the family and are drawn whole, not narrowed to the children shown.
  const online = objects<OnlinePayment>(family.onlinePayments);
  const declarations = objects<Declaration>(family.declarations);
  // Settles the callout's look and text together; when closed, the reason comes first and
  // declaring is offered instead.
  const open = someOnlinePayment(family);
  return (
    <Card2 icon={CreditCard} title="Paiement en ligne / Déclaration">
      <Callout kind={open ? 'confirme' : 'aide'} title="Paiement en ligne" data-testid="online-state">
        {open
          ? 'Payez directement par Mobile Money ou carte : l’établissement confirme ensuite votre paiement et émet le reçu.'
          : `${onlineReason(family)} Si vous avez déjà payé à distance, déclarez le paiement : la caisse le vérifie puis émet le reçu.`}
      </Callout>
      <Buttons>
        {shown
          .filter((child) => paysOnline(family, child))
          .map((child) => (
            <Button
              key={text(child.studentId)}
              variant="contained"
              startIcon={<CreditCard />}
              data-testid={`pay-online-${text(child.studentId)}`}
              onClick={() => void paying.payOnline(child)}
            >
              {shown.length > 1 ? `Payer en ligne pour ${text(child.firstNames)}` : 'Payer en ligne'}
            </Button>
          ))}
      </Buttons>
      {online.length > 0 && <OnlinePaymentsPanel payments={online} currency={currency} />}
      {declarations.length === 0 && <Nothing>Aucune déclaration envoyée.</Nothing>}
      {declarations.map((declaration, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the school gives declarations no name.
        <DeclarationRow key={place} declaration={declaration} currency={currency} />
      ))}
    </Card2>
  );
}

/**
 * Drawn even when no child can pay online, so its bottom margin stays.
 */
const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 10, marginBottom: 14 });
