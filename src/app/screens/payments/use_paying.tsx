/*
 * Gives the page two actions, paying online and declaring a payment, each for one child. Both
 * follow the same path: push a page, wait for what it brings back, mark the child's to-do as done,
 * then reload the account with a function that adds the new entries to what was read. When the
 * page brings back nothing, the action ends there.
 */
import { childName } from '../../../core/rules/children';
import {
  type Declaration,
  declarePayment,
  myPayments,
  type OnlinePayment,
  type PayingChild,
  refreshOnlinePayment,
  startOnlinePayment,
} from '../../../core/server/endpoints/payments';
import { object, text, textOrNull } from '../../../core/server/readers';
import type { Reload } from '../../exchange/use_page_load';
import { useNavigator } from '../../navigation/navigator';
import { todoDone } from '../../shared/todo/todo_done';
import type { AppState } from '../../state/app_state';
import { DeclarePage } from './declare/declare_page';
import {
  accountOf,
  billOf,
  currencyOf,
  type FamilyAccount,
  figuresOf,
  isDeclared,
  onlineOf,
  schoolOf,
  withDeclaration,
  withOnlinePayment,
} from './family_account';
import { PayOnlinePage } from './online/pay_online_page';

/** The two ways to pay for a child. What was done shows at once, and the account is read again. */
export function usePaying(app: AppState, family: FamilyAccount, reload: Reload<FamilyAccount>) {
  const navigator = useNavigator();
  const currency = currencyOf(family);

  const payOnline = async (child: PayingChild) => {
    const { firstNames } = child;
    const studentId = text(child.studentId);
    // Taken from the child's own school, as the provider and the test mode may differ between
    // children of one family.
    const { providerLabel, test } = onlineOf(schoolOf(family, child));
    const told = await navigator.push<OnlinePayment[]>(
      <PayOnlinePage
        app={app}
        title={`Paiement pour ${textOrNull(firstNames) ?? childName(child)}`}
        currency={currency}
        providerLabel={textOrNull(providerLabel)}
        {...billOf(family, child)}
        testMode={test === true}
        studentId={studentId}
        onStart={(request) => startOnlinePayment(app.api!, { ...request, studentId })}
        onRefresh={(id) => refreshOnlinePayment(app.api!, id)}
        readBill={async (api) => billOf(await myPayments(api), child)}
      />,
    );
    // Leaving without a result changes nothing, neither the to-do nor the account.
    if (!told) return;
    todoDone(studentId);
    // What was told last of it.
    const latest = told.slice(-1).map((payment) => ({ ...payment, studentId }));
    // `latest` holds one payment at most: of three told, the third is added, and with none
    // `reduce` gives back `read` unchanged.
    await reload((read) => latest.reduce(withOnlinePayment, read));
  };

  const declare = async (child: PayingChild) => {
    const sent = await navigator.push<Declaration[]>(
      <DeclarePage
        app={app}
        child={child}
        feesOf={text(child.studentId)}
        remote={object(schoolOf(family, child))}
        currency={currency}
        remaining={figuresOf(child).remaining}
        declared={accountOf(child)?.declaredPending}
        post={declarePayment}
        look={async (api, declaration) => isDeclared(await myPayments(api), declaration)}
      />,
    );
    if (!sent) return;
    todoDone(child.studentId);
    // Here each declaration sent is added, in order, since they are separate entries and not
    // successive states of one.
    await reload((read) => sent.reduce(withDeclaration, read));
  };
  // Both functions are made anew on each render and use the family of that render.
  return { payOnline, declare };
}

export type Paying = ReturnType<typeof usePaying>;
