/*
 * Tells how to pay the school at a distance, or why that can't be done. An open school gets its
 * ways to pay, with the clipboard for copying from them, and a reminder to declare the payment
 * afterwards. Otherwise one callout sends the parent to the school's cash desk.
 */
import Smartphone from '@mui/icons-material/Smartphone';
import { styled } from '@mui/material/styles';
import type { SchoolPayments } from '../../../../core/server/endpoints/payments';
import { text } from '../../../../core/server/readers';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { Callout, Nothing } from '../../../kit/notices';
import { WaysToPay } from '../../../shared/payments/ways_to_pay';
import type { AppState } from '../../../state/app_state';

/** Where to pay without going to the school. */
export function RemotePanel({ app, school }: { app: AppState; school: SchoolPayments }) {
  // Anything but `true` counts as closed, a missing value too. Without a reason from the school,
  // the text reads 'Paiement à distance non proposé.' followed by the advice.
  if (school.available !== true) {
    return (
      <Callout kind="aide">
        {`${text(school.reason) || 'Paiement à distance non proposé.'} Réglez à la caisse de l’établissement.`}
      </Callout>
    );
  }
  return (
    <Panel>
      <Section icon={Smartphone} title="Payer à distance" />
      <WaysToPay clipboard={app.platform.clipboard} school={school} />
      <After>Après le paiement, déclarez-le : la caisse le vérifie puis le reçu apparaît ici.</After>
    </Panel>
  );
}

const After = styled(Nothing)({ marginTop: 8, fontSize: 13 });
