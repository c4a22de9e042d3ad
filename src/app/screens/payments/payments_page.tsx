/*
 * Loads the family's account and lays it out for a phone or a tablet. `PaymentsPage` keeps the
 * view, that is the chosen child and tab, above the loading and above both layouts, so a reload or
 * a turned device doesn't lose it. Once the account is there, `Content` adds the ways to pay and
 * picks the layout, which reports each choice back through `onView`.
 */
import { useState } from 'react';
import { Online } from '../../exchange/load_frame';
import type { Reload } from '../../exchange/use_page_load';
import { PageFrame } from '../../kit/page_frame';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import { useTellTodo } from '../../shared/todo/todo_news';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { type FamilyAccount, readAccount } from './family_account';
import { PhonePayments } from './phone/phone_payments';
import { TabletPayments } from './tablet/tablet_payments';
import { usePaying } from './use_paying';
import type { LayoutProps, PaymentsView } from './view';

interface PaymentsPageProps {
  app: AppState;
  /** Of the child whose fees show first. */
  studentId?: string;
}

/** What a family owes, has paid and declares for its children, and the ways to pay. */
export function PaymentsPage({ app, studentId }: PaymentsPageProps) {
  const tablet = useIsWide(600);
  // `studentId` counts only for the first render; later the child changes through `change` alone.
  const [view, setView] = useState<PaymentsView>({ child: studentId, tab: 0 });
  // Merges into the latest view, so a caller names only what changes: `{ child, folded }` leaves
  // `tab` as it was.
  const change = (changed: Partial<PaymentsView>) => setView((now) => ({ ...now, ...changed }));
  return (
    <PageFrame title="Paiements et reçus" foot={<ParentTabs selected={4} />}>
      <Online app={app} title="Paiements" load={readAccount}>
        {(family, reload) => <Content {...{ app, family, reload, view, tablet }} onView={change} />}
      </Online>
    </PageFrame>
  );
}

interface ContentProps extends Omit<LayoutProps, 'paying'> {
  reload: Reload<FamilyAccount>;
  tablet: boolean;
}

/**
 * A component of its own because its hooks need the loaded family, and hooks can't be called in
 * the render callback above. They run here rather than in the layouts, so that both share one
 * `paying`.
 */
function Content({ reload, tablet, ...shown }: ContentProps) {
  const paying = usePaying(shown.app, shown.family, reload);
  useTellTodo({ payments: shown.family });
  const Layout = tablet ? TabletPayments : PhonePayments;
  return <Layout {...shown} paying={paying} />;
}
