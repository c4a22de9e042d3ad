import { isoDay } from '../../../../core/rules/days';
import type { OnlinePayment, OnlineSettings } from '../../../../core/server/endpoints/payments';
import {
  type PortalFees,
  portalDeclare,
  portalFees,
  portalRefreshOnlinePayment,
  portalStartOnlinePayment,
} from '../../../../core/server/endpoints/student_fees';
import { count, object, text, textOrNull } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { useDestinations } from '../../../destinations';
import type { Reload } from '../../../exchange/use_page_load';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { currencyOf, payableLines, summaryOf, withDeclaration, withOnlinePayment } from './student_account';
import { useDeclare } from './use_declare';

/** The two ways in which students pay from where they are. What was done shows at once, and the fees are read again. */
export function useStudentPaying(app: AppState, fees: PortalFees, reload: Reload<PortalFees>) {
  const navigator = useNavigator();
  const { PayOnlinePage } = useDestinations();
  const openDeclaration = useDeclare(app);

  const declare = async () => {
    const received = await openDeclaration({
      title: 'Déclarer mon paiement',
      feesOf: '',
      student: {},
      account: fees,
      remote: fees.remote,
      post: portalDeclare,
      read: portalFees,
    });
    if (received) await reload((read) => received.reduce(withDeclaration, read));
  };

  const payOnline = async () => {
    const { minimum, providerLabel, test } = object<OnlineSettings>(fees.online);
    const told = await navigator.push<OnlinePayment[]>(
      <PayOnlinePage
        app={app}
        title="Payer mes frais"
        currency={currencyOf(fees)}
        minimum={count(minimum)}
        remaining={count(summaryOf(fees).remaining)}
        providerLabel={textOrNull(providerLabel)}
        declared={summaryOf(fees).declaredPending}
        lines={payableLines(fees)}
        today={text(fees.today) || isoDay(schoolClock.now())}
        testMode={test === true}
        studentId=""
        onStart={(request) => portalStartOnlinePayment(app.api!, request)}
        onRefresh={(id) => portalRefreshOnlinePayment(app.api!, id)}
        readRemaining={async (api) => count(summaryOf(await portalFees(api)).remaining)}
      />,
    );
    // What was told last of it.
    if (told) await reload((read) => told.slice(-1).reduce(withOnlinePayment, read));
  };
  return { declare, payOnline };
}
