/*
 * Lets a parent or student choose a sum, sends them to the provider's page and then shows the
 * state of that payment. `useOnlinePayment` holds the payment, its status and the current bill,
 * while the page itself holds just the form. On each render `chosenPart` turns that bill and the
 * form into an estimate and a request, and without a request the button stays disabled. As soon as
 * the hook has a payment, whether newly begun or found from before, its state takes the place of
 * the form. Leaving a found payment for another brings the form back.
 */
import OpenInNew from '@mui/icons-material/OpenInNew';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { errorMessage } from '../../../../core/server/api_exception';
import { money } from '../../../format/amounts';
import { unbroken } from '../../../format/texts';
import { Fields } from '../../../kit/fields/fields';
import { PageIntro } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { CenteredList } from '../../../kit/layout';
import { Callout } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { usePage } from '../../../navigation/navigator';
import { FamilyTabs } from '../../../shared/parent_space/parent_tabs';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { DeclaredNotice } from '../declared_notice';
import { type Bill, chosenPart, dueNow, type PartForm } from './chosen_part';
import { PartChoice } from './part_choice';
import { PaymentState } from './payment_state';
import { type PaymentOperations, useOnlinePayment } from './use_online_payment';

/**
 * The bill in here is the one known when the page was opened. The hook falls back on it while no
 * newer one has been read.
 */
export interface PayOnlineProps extends Bill, PaymentOperations {
  title: string;
  currency: unknown;
  /** Who runs the page on which one pays. */
  providerLabel: string | null;
  /** The school is trying it out: nothing is really paid. */
  testMode: boolean;
}

/** Pays some of what is owed on the provider's page, in the browser, and shows what became of it. */
export function PayOnlinePage({ app, ...props }: PayOnlineProps & { app: AppState }) {
  const { title, currency, providerLabel, testMode } = props;
  const page = usePage();
  // Chosen once, from the bill at opening. A bill read later doesn't move the selection: if
  // nothing is due any more, the kind stays `DUE`, `chosenPart` gives no request and the person
  // has to choose something else.
  const [form, setForm] = useState<PartForm>(() => ({
    kind: dueNow(props) > 0 ? 'DUE' : 'LINES',
    chargeIds: [],
    amount: '',
  }));
  const online = useOnlinePayment(app, props);
  const { payment, status, bill, busy, failure } = online;
  // Must use the hook's `bill` and not the one in `props`, or the limits would ignore what
  // somebody else has paid since. A typed 100 000 is valid with 160 000 left and stops being so
  // once a new read says 5 000.
  const [estimate, part] = chosenPart(bill, form);
  return (
    <PageFrame title="Payer en ligne" foot={<FamilyTabs app={app} selected={4} />}>
      <CenteredList maxWidth={560}>
        <PageIntro
          title={title}
          text={`Paiement sécurisé sur la page de ${providerLabel ?? 'notre prestataire'} (Mobile Money, carte). Votre paiement apparaît ensuite « en cours de vérification » : l’établissement le confirme, puis le reçu est disponible.`}
        />
        {testMode && (
          <Callout kind="alerte" title="Mode essai" data-testid="online-test">
            Le paiement en ligne est en cours d’essai par l’établissement : n’utilisez pas d’argent réel. Un
            paiement d’essai n’est jamais enregistré sur votre compte.
          </Callout>
        )}
        <Failure {...failure} />
        {payment ? (
          <Actions>
            <PaymentState
              {...{ payment, status, currency, busy }}
              remaining={bill.remaining}
              awaitsBill={online.awaitsBill}
              onOpen={online.reopen}
              onCheck={online.check}
            />
            {online.another && (
              <Button disabled={busy} onClick={online.another} data-testid="online-another">
                Faire un autre paiement
              </Button>
            )}
            <Button onClick={() => page.close()} data-testid="online-back">
              Retour aux paiements
            </Button>
          </Actions>
        ) : (
          <Actions>
            <DeclaredNotice declared={bill.declared} currency={currency} />
            <Fields sending={busy}>
              <PartChoice
                {...{ bill, currency, form }}
                onChange={(changed) => {
                  // Merges into the latest form, so the fields that aren't in `changed` keep their
                  // values.
                  setForm((now) => ({ ...now, ...changed }));
                  // Clears the message about the last attempt, but not the operation id: a new
                  // choice after a lost answer can still lead to the payment that was begun first.
                  online.changed();
                }}
              />
            </Fields>
            {estimate > 0 && (
              <span data-testid="online-estimate">
                {unbroken(
                  `Montant demandé : ${money(estimate, currency)} (calculé par l’établissement ; un paiement déjà en attente est déduit)`,
                )}
              </span>
            )}
            <Button
              variant="contained"
              startIcon={<OpenInNew />}
              disabled={!part}
              loading={busy}
              onClick={() => part && void online.start(part)}
              data-testid="online-go"
            >
              Continuer vers le paiement
            </Button>
          </Actions>
        )}
      </CenteredList>
    </PageFrame>
  );
}

/** Once a payment has begun, nothing may say that it was impossible: whoever has just paid would pay again. */
function Failure({ start, check, unopened }: ReturnType<typeof useOnlinePayment>['failure']) {
  // A failed start comes before a failed check, and the title below follows the same order. A page
  // that didn't open comes before both, since then the payment exists and only its opening has to
  // be repeated.
  const error = start ?? check;
  if (!unopened && error === null) return null;
  return (
    <InView>
      <Callout
        kind="alerte"
        title={unopened ? undefined : start ? 'Paiement impossible' : 'Vérification impossible'}
        data-testid="online-error"
      >
        {unopened
          ? 'La page de paiement n’a pas pu s’ouvrir. Réessayez avec « Ouvrir la page de paiement ».'
          : errorMessage(error)}
      </Callout>
    </InView>
  );
}

/**
 * Spaces the form and the state of a payment alike.
 */
const Actions = styled('div')({ display: 'grid', gap: 12, color: PK.body });
