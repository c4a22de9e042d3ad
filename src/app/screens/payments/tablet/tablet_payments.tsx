/*
 * Lays out the tablet page: the family's totals, a row of tabs and the content of the selected
 * one, with the side cards next to them. The selected tab lives in the caller's `view`; a choice
 * goes out through `onView` and comes back as `view.tab`. The tabs call it directly, the side
 * cards through `showTab`, which also scrolls. A family without children gets an empty state in
 * place of totals and tabs, while the side cards stay.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import CheckCircle from '@mui/icons-material/CheckCircleOutlined';
import HourglassEmpty from '@mui/icons-material/HourglassEmpty';
import PersonOff from '@mui/icons-material/PersonOffOutlined';
import ReceiptLong from '@mui/icons-material/ReceiptLongOutlined';
import { useRef } from 'react';
import type { Declaration } from '../../../../core/server/endpoints/payments';
import { objects } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { KpiCard } from '../../../kit/figures/stat_tiles';
import { PageHead } from '../../../kit/headings';
import { Grid, Scroll, TwoCols } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import { Tabs2 } from '../../../kit/pill_tabs';
import { PK, tonec } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { currencyOf, type FamilyAccount } from '../family_account';
import type { LayoutProps } from '../view';
import { ByChild } from './by_child';
import { familyFigures, shownChildren } from './family_figures';
import { ByKind, History, Receipts } from './lists';
import { RemoteTab } from './remote_tab';
import { SideCards } from './side_cards';

/** In the order of `TABS`. */
const contents = [ByChild, ByKind, History, Receipts, RemoteTab];

/** All the children of a family at once. */
export function TabletPayments(props: LayoutProps) {
  const { family, view, onView } = props;
  // The `!` holds as long as `tab` is one of the five places in `TABS`, 0 to 4. A new tab needs an
  // entry there, in `contents` and in the `items` below, at the same place. Each tab is a
  // different component, so changing tabs unmounts the former one with its local state.
  const Content = contents[view.tab]!;
  // Only feeds the number on the last tab: of three declarations with two `PENDING`, it shows 2,
  // though the tab lists all three.
  const pending = objects<Declaration>(family.declarations).filter(({ status }) => status === 'PENDING');
  // Stays null for a family without children, as the tabs are not drawn then; hence the `?.`
  // below.
  const tabs = useRef<HTMLDivElement>(null);
  // From the cards below, a tab would change out of sight.
  const showTab: LayoutProps['onView'] = (changed) => {
    // The scroll needn't wait for the new content: the element it aims at holds the tabs and stays
    // in place from one to the next.
    onView(changed);
    tabs.current?.scrollIntoView();
  };
  return (
    <Scroll padding="16px 24px 28px">
      <TwoCols
        sideWidth={360}
        stackBelow={1150}
        main={
          <>
            <PageHead
              icon={AccountBalanceWallet}
              title="Paiements"
              subtitle="Ce que vous devez et ce que vous avez payé. Vous avez payé à distance ? Déclarez le paiement : la caisse le vérifie puis émet le reçu."
            />
            {family.children.length === 0 ? (
              <EmptyState
                icon={PersonOff}
                title="Aucun enfant rattaché"
                text="Adressez-vous au secrétariat si c’est une erreur."
              />
            ) : (
              <>
                <FamilyFigures family={family} />
                <div ref={tabs}>
                  <Tabs2
                    items={[
                      ['Par enfant', 0],
                      ['Par type de frais', 0],
                      ['Historique des paiements', 0],
                      ['Reçus', 0],
                      ['Paiement en ligne / Déclaration', pending.length],
                    ]}
                    selected={view.tab}
                    onSelect={(tab) => onView({ tab })}
                  />
                </div>
                <Content {...props} />
              </>
            )}
          </>
        }
        side={<SideCards {...props} onView={showTab} />}
      />
    </Scroll>
  );
}

function FamilyFigures({ family }: { family: FamilyAccount }) {
  const { due, paid, awaited, remaining } = familyFigures(family);
  // A family can have children and yet none to show. The figures are then a dash, because a 0
  // would say that nothing is owed, and the remaining amount keeps the ordinary ink.
  const known = shownChildren(family).length > 0;
  const figure = (amount: number) => (known ? money(amount, currencyOf(family)) : '-');
  return (
    <Grid minTile={190} gap={12} most={4}>
      <KpiCard icon={ReceiptLong} color={tonec('#2563EB')} label="Montant total dû" value={figure(due)} />
      <KpiCard icon={CheckCircle} color={tonec('#16A34A')} label="Total payé" value={figure(paid)} />
      <KpiCard
        icon={HourglassEmpty}
        color={tonec('#B45309')}
        label="En attente de confirmation"
        value={figure(awaited)}
      />
      <KpiCard
        icon={AccountBalanceWallet}
        color={tonec('#DC2626')}
        label="Reste à payer"
        value={figure(remaining)}
        valueColor={known && remaining > 0 ? StatusColors.alerteFg : PK.ink}
      />
    </Grid>
  );
}
