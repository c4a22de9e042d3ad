import { childName } from '../../../core/rules/children';
import { isoDay } from '../../../core/rules/days';
import {
  type Declaration,
  declarePayment,
  type PayingChild,
  refreshOnlinePayment,
  startOnlinePayment,
} from '../../../core/server/endpoints/payments';
import { count, numberOrNull, object, text, textOrNull } from '../../../core/server/readers';
import type { Reload } from '../../exchange/use_page_load';
import { useNavigator } from '../../navigation/navigator';
import { followPayment } from '../../shared/payments/follow_payment';
import type { AppState } from '../../state/app_state';
import { DeclarePage } from './declare/declare_page';
import {
  currencyOf,
  type FamilyAccount,
  onlineOf,
  payableLines,
  schoolOf,
  summaryOf,
  withDeclaration,
  withOnlinePayment,
} from './family_account';
import { PayOnlinePage } from './online/pay_online_page';
import type { PaymentRequest } from './online/use_online_payment';

/** The two ways to pay for a child. What was done shows at once, and the account is read again. */
export function usePaying(app: AppState, family: FamilyAccount, reload: Reload<FamilyAccount>) {
  const navigator = useNavigator();
  const currency = currencyOf(family);

  const payOnline = async (child: PayingChild) => {
    const { studentId, firstNames } = child;
    const { minimum, providerLabel, test } = onlineOf(schoolOf(family, child));
    const { latest, operations } = followPayment<PaymentRequest>(
      (request) => startOnlinePayment(app.api!, { ...request, studentId }),
      (id) => refreshOnlinePayment(app.api!, id),
      { studentId },
    );
    await navigator.push(
      <PayOnlinePage
        app={app}
        title={`Paiement pour ${textOrNull(firstNames) ?? childName(child)}`}
        currency={currency}
        minimum={count(minimum)}
        remaining={count(summaryOf(child).remaining)}
        providerLabel={textOrNull(providerLabel)}
        lines={payableLines(child)}
        today={text(family.today) || isoDay(new Date())}
        testMode={test === true}
        {...operations}
      />,
    );
    await reload((read) => latest.reduce(withOnlinePayment, read));
  };

  const declare = async (child: PayingChild) => {
    const sent = await navigator.push<Declaration[]>(
      <DeclarePage
        app={app}
        child={child}
        remote={object(schoolOf(family, child))}
        currency={currency}
        remaining={numberOrNull(summaryOf(child).remaining)}
        onSend={(declaration) => declarePayment(app.api!, declaration)}
      />,
    );
    if (sent) await reload((read) => sent.reduce(withDeclaration, read));
  };
  return { payOnline, declare };
}

export type Paying = ReturnType<typeof usePaying>;
