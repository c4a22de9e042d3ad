/*
 * Loads the fees of a student and shows either an empty state or the open account with its ways to
 * pay. The loaded fees and the reload function go to the paying hook, whose actions the buttons
 * call, while receipts open through the protected file opener. Flags computed from the fees decide
 * which buttons and cards appear, so declaring at a distance and paying online can be offered
 * independently of each other.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import CreditCard from '@mui/icons-material/CreditCard';
import Smartphone from '@mui/icons-material/Smartphone';
import { styled } from '@mui/material/styles';
import type {
  OnlinePayment,
  OnlineSettings,
  SchoolPayments,
} from '../../../../core/server/endpoints/payments';
import { type PortalFees, portalFees, portalReceipt } from '../../../../core/server/endpoints/student_fees';
import { count, object, objects, text } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { MBtn } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { PageIntro } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import { OnlinePaymentsPanel } from '../../../shared/payments/online_payments_panel';
import { WaysToPay } from '../../../shared/payments/ways_to_pay';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { AcademyFeesView, Blocks } from './academy_fees_view';
import { currencyOf, summaryOf, yearOf } from './student_account';
import { useStudentPaying } from './use_student_paying';

/** What a student owes and has paid, and the ways to pay. */
export function AcadFees({ app }: { app: AppState }) {
  // Availability must be exactly true: a missing or odd value leads to the empty state, which
  // gives the school's own message as its text.
  return (
    <Online app={app} title="Paiements" load={portalFees}>
      {(fees, reload) =>
        fees.available === true ? (
          <OpenFees app={app} fees={fees} reload={reload} />
        ) : (
          <EmptyState
            icon={AccountBalanceWallet}
            title="Frais pas encore disponibles en ligne"
            text={text(fees.message)}
            data-testid="acad-fees-empty"
          />
        )
      }
    </Online>
  );
}

/**
 * What the open account needs from the frame; the reload function is typed for the same fees that
 * were loaded.
 */
interface OpenFeesProps {
  app: AppState;
  fees: PortalFees;
  reload: Reload<PortalFees>;
}

function OpenFees({ app, fees, reload }: OpenFeesProps) {
  // Takes a function that fetches the receipt, so the request isn't made while rendering but left
  // to the opener after a tap.
  const open = useOpenProtected(app);
  const paying = useStudentPaying(app, fees, reload);
  const remote = object<SchoolPayments>(fees.remote);
  // Two consents are needed, one on the account and one on the school's remote payments. This one
  // flag governs the declare button, the card of places to pay and the wording of the note, which
  // keeps the three in agreement.
  const declares = fees.canDeclare === true && remote.available === true;
  // With 35 000 remaining and online payment available the button shows; with 0 remaining it goes,
  // even where the school accepts online payments.
  const paysOnline =
    object<OnlineSettings>(fees.online).available === true && count(summaryOf(fees).remaining) > 0;
  // Read apart from the flag above, so payments already made online stay listed once nothing
  // remains to pay or online payment is closed.
  const onlinePayments = objects<OnlinePayment>(fees.onlinePayments);
  return (
    <Scroll maxWidth={760}>
      <PageIntro
        title="Paiements"
        text={`Ce que vous devez et ce que vous avez payé en ${yearOf(fees)}. Un paiement déclaré à distance est vérifié par la caisse, qui émet ensuite le reçu.`}
      />
      <Blocks>
        <AcademyFeesView
          account={fees}
          declare={declares && { onTap: () => void paying.declare(), testId: 'acad-fees-declare' }}
          onReceipt={(id) => void open(() => portalReceipt(app.api!, id), id)}
        />
        {paysOnline && (
          <MBtn
            icon={CreditCard}
            label="Payer en ligne"
            onTap={() => void paying.payOnline()}
            data-testid="acad-fees-online"
          />
        )}
        {onlinePayments.length > 0 && (
          <OnlinePaymentsPanel payments={onlinePayments} currency={currencyOf(fees)} />
        )}
        {declares && (
          <Card2 icon={Smartphone} title="Où payer à distance" data-testid="acad-fees-remote">
            <WaysToPay clipboard={app.platform.clipboard} school={remote} />
          </Card2>
        )}
        <Note data-testid="acad-fees-remote-note">
          {declares
            ? 'Vous avez payé à distance ? Déclarez votre paiement avec sa référence : la comptabilité le vérifie, puis émet votre reçu. Tant qu’il n’est pas vérifié, il n’est pas compté comme payé.'
            : text(remote.reason) ||
              'Paiement à distance non proposé : présentez la preuve du paiement à la caisse.'}
        </Note>
      </Blocks>
    </Scroll>
  );
}

/**
 * Without the zero margin, the paragraph's default top margin would add to the gap between blocks,
 * as the container clears only the bottom ones.
 */
const Note = styled('p')({ margin: 0, color: PK.muted, fontSize: 12.5 });
