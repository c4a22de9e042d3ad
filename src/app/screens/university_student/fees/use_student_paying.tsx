/*
 * Opens one of two payment pages for the signed-in student and, when it closes with a result, lays
 * that result over newly read fees. Both ways start from the same `fees` and end in the same
 * `reload`, whose callback takes the new reading and returns it with what was done added. If a
 * page gives nothing back, the fees stay as they are and nothing is read again.
 */
import type { OnlinePayment, OnlineSettings } from '../../../../core/server/endpoints/payments';
import {
  type PortalFees,
  portalDeclare,
  portalFees,
  portalRefreshOnlinePayment,
  portalStartOnlinePayment,
} from '../../../../core/server/endpoints/student_fees';
import { object, textOrNull } from '../../../../core/server/readers';
import { useDestinations } from '../../../destinations';
import type { Reload } from '../../../exchange/use_page_load';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { billOf, currencyOf, withDeclaration, withOnlinePayment } from './student_account';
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
    // Two declarations are folded in turn, the second over the result of the first. An empty array
    // is truthy too: the fees are then read again and left unchanged by `reduce`.
    if (received) await reload((read) => received.reduce(withDeclaration, read));
  };

  const payOnline = async () => {
    const { providerLabel, test } = object<OnlineSettings>(fees.online);
    // The page may give several states of the payment. Of three, `slice(-1)` keeps the third
    // alone; an empty list adds nothing.
    const told = await navigator.push<OnlinePayment[]>(
      <PayOnlinePage
        app={app}
        title="Payer mes frais"
        currency={currencyOf(fees)}
        providerLabel={textOrNull(providerLabel)}
        {...billOf(fees)}
        testMode={test === true}
        studentId=""
        onStart={(request) => portalStartOnlinePayment(app.api!, request)}
        onRefresh={(id) => portalRefreshOnlinePayment(app.api!, id)}
        readBill={async (api) => billOf(await portalFees(api))}
      />,
    );
    // What was told last of it.
    if (told) await reload((read) => told.slice(-1).reduce(withOnlinePayment, read));
  };
  return { declare, payOnline };
}
