/*
 * Shows the phone's payments page for one child at a time. It settles which child that is from the
 * shared view, puts the notices about online payment and pending declarations on top, and leaves
 * the rest to `ChildPayments`. Choosing a child goes through `onView`, and the page then renders
 * this layout again with the new view.
 */
import PersonOff from '@mui/icons-material/PersonOffOutlined';
import { styled } from '@mui/material/styles';
import { chosenAmong } from '../../../../core/rules/children';
import type { PayingChild } from '../../../../core/server/endpoints/payments';
import { count, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { Scroll } from '../../../kit/layout';
import { Callout, EmptyState } from '../../../kit/notices';
import { ChildSelector } from '../../../shared/children/child_selector';
import {
  accountOf,
  currencyOf,
  type FamilyAccount,
  onlineOf,
  onlineReason,
  schoolOf,
  someOnlinePayment,
} from '../family_account';
import type { LayoutProps } from '../view';
import { ChildPayments } from './child_payments';

/** One child at a time: what is due, how to pay it, and what was paid. */
export function PhonePayments({ app, family, paying, view, onView }: LayoutProps) {
  const { children } = family;
  if (children.length === 0) {
    return <EmptyState icon={PersonOff} title="Aucun enfant" text="Aucun enfant rattaché à votre compte." />;
  }
  // The `!` rests on the return above: from here on there is at least one child to choose from.
  const child = chosenAmong(children, view.child)!;
  // Undefined for a child without an account; `count` makes that 0, and the callout stays away.
  const declared = accountOf(child)?.declaredPending;
  // The selector appears only from two children up. Choosing one also sets `folded` to false, a
  // field that the phone doesn't use itself: on a turned device, the tablet's layout then shows
  // this child's fees open.
  return (
    <Scroll>
      {children.length > 1 && (
        <Kids>
          <ChildSelector
            kids={children}
            selected={child.studentId}
            onSelect={(studentId) => onView({ child: studentId, folded: false })}
          />
        </Kids>
      )}
      <OnlineNotice family={family} child={child} />
      {count(declared) > 0 && (
        <Callout kind="surveiller">
          {`${money(declared, currencyOf(family))} déclarés, en attente de confirmation par la caisse : ils ne sont pas encore déduits du reste à payer.`}
        </Callout>
      )}
      <ChildPayments {...{ app, family, child, paying }} />
    </Scroll>
  );
}

/** Why this child's fees can't be paid online. */
function OnlineNotice({ family, child }: { family: FamilyAccount; child: PayingChild }) {
  // First the case of the whole family: where nobody's fees can be paid online, one notice gives
  // the family's reason and points to declaring instead. Only otherwise is this child's own school
  // asked.
  if (!someOnlinePayment(family)) {
    return (
      <Callout kind="aide" title="Paiement en ligne : non activé" data-testid="online-state">
        {`${onlineReason(family)} Vous avez payé à distance ? Déclarez le paiement : la caisse le vérifie puis émet le reçu.`}
      </Callout>
    );
  }
  const { available, reason } = onlineOf(schoolOf(family, child));
  // Silent where online payment works, and also where the parent has no right to the account,
  // since a reason about paying would mean little there.
  if (available === true || child.financeRight !== true) return null;
  return (
    <Callout kind="aide" data-testid="online-state">
      {text(reason) || 'Le paiement en ligne n’est pas proposé pour cet enfant.'}
    </Callout>
  );
}

const Kids = styled('div')({ marginBottom: 12 });
