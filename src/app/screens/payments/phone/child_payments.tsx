/*
 * Puts together the phone's panels for one child. The family's declarations and online payments
 * come in lists for all children and are narrowed here to this one. A child whose account is
 * closed to the parent, or missing, gets an explanation in place of the panels, followed by the
 * declarations.
 */
import RequestQuote from '@mui/icons-material/RequestQuoteOutlined';
import type { Declaration, OnlinePayment, PayingChild } from '../../../../core/server/endpoints/payments';
import { objects } from '../../../../core/server/readers';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { IconTile } from '../../../kit/icon_tile';
import { Callout } from '../../../kit/notices';
import { OnlinePaymentsPanel } from '../../../shared/payments/online_payments_panel';
import { StatusColors } from '../../../theme/status_colors';
import { DeclarationRow } from '../declaration_row';
import { accountOf, currencyOf, schoolOf } from '../family_account';
import type { LayoutProps } from '../view';
import { FeePanel, PaymentPanel } from './account_panels';
import { RemotePanel } from './remote_panel';
import { SituationCard } from './situation_card';

type ChildPaymentsProps = Pick<LayoutProps, 'app' | 'family' | 'paying'> & { child: PayingChild };

/** All that concerns one child. What the family has declared shows also where the account doesn't. */
export function ChildPayments({ app, family, child, paying }: ChildPaymentsProps) {
  const currency = currencyOf(family);
  // The type argument only names the shape of the entries and checks nothing at run time. Ids are
  // compared strictly, without conversion, and the school's order is kept.
  const ofChild = <T extends { studentId?: unknown }>(all: unknown) =>
    objects<T>(all).filter(({ studentId }) => studentId === child.studentId);
  const declared = ofChild<Declaration>(family.declarations);
  // Built before the choice below because both ways of showing the child use it. With no
  // declarations it is `false`, which React renders as nothing, so no empty panel appears.
  const declarations = declared.length > 0 && (
    <Panel>
      <Section icon={RequestQuote} title="Mes déclarations de paiement" />
      {declared.map((declaration, place) => (
        <DeclarationRow
          // biome-ignore lint/suspicious/noArrayIndexKey: the school gives declarations no name.
          key={place}
          declaration={declaration}
          currency={currency}
          start={<IconTile icon={RequestQuote} color={StatusColors.infoFg} size={40} />}
        />
      ))}
    </Panel>
  );
  // Only an explicit `false` counts as a refusal here. A right that is left undefined still shows
  // the account if there is one. The refusal is tested again for the words, so it wins over a
  // missing account.
  if (child.financeRight === false || !accountOf(child)) {
    return (
      <>
        <Callout kind="aide">
          {child.financeRight === false
            ? 'La consultation des paiements de cet enfant n’est pas ouverte à votre compte (décision de l’établissement).'
            : 'Aucun compte de scolarité pour l’année en cours.'}
        </Callout>
        {declarations}
      </>
    );
  }
  // May find no school for the child; the panel on paying at a distance is then left out and the
  // others stay.
  const school = schoolOf(family, child);
  // Read only past the return above, so online payments show only together with an account.
  const online = ofChild<OnlinePayment>(family.onlinePayments);
  return (
    <>
      <SituationCard {...{ family, child, paying }} />
      {school && <RemotePanel app={app} school={school} />}
      <FeePanel child={child} currency={currency} />
      <PaymentPanel app={app} child={child} currency={currency} />
      {declarations}
      {online.length > 0 && <OnlinePaymentsPanel payments={online} currency={currency} />}
    </>
  );
}
