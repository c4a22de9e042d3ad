/*
 * Shows the statement in progress with its gross amount and, through PaySteps, its way to the
 * accounts. The caller has already settled whether there is a statement, and passes null if not.
 * That case returns early with a card of its own, so the rest can read the statement freely.
 */
import Payments from '@mui/icons-material/PaymentsOutlined';
import { styled } from '@mui/material/styles';
import type { CurrentStatement, StatementStep } from '../../../../../core/server/endpoints/lecturer';
import { objects } from '../../../../../core/server/readers';
import { deMot, ds } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { Nothing } from '../../../../kit/notices';
import { PK } from '../../../../theme/palette';
import { PaySteps } from './pay_steps';

/** The statement in progress: its amount, and how far it is. */
export function StatementCard({ current }: { current: CurrentStatement | null }) {
  if (!current) {
    return (
      <Card2 icon={Payments} title="Aucun état en cours" data-testid="vac-pay-state">
        <Nothing>
          L’état de service est préparé par le département à la fin du mois, à partir de vos séances
          confirmées.
        </Nothing>
      </Card2>
    );
  }
  // An empty text stands for an amount not known yet: a dash replaces the figure, and a line
  // explains when it is calculated.
  const amount = ds(current.amountLabel);
  // The label is put in lower case to stand inside the title: "Avril 2025" gives "État d’avril
  // 2025".
  return (
    <Card2
      icon={Payments}
      title={`État ${deMot(ds(current.periodLabel).toLowerCase())}`}
      data-testid="vac-pay-state"
    >
      <Amount data-testid="vac-amount">
        <b>{amount || '-'}</b> brut
      </Amount>
      {!amount && (
        <Nothing sx={{ fontSize: 12.5 }}>
          Montant calculé à la préparation de l’état (taux du barème approuvé).
        </Nothing>
      )}
      <PaySteps steps={objects<StatementStep>(current.steps)} />
    </Card2>
  );
}

const Amount = styled('p')({
  margin: 0,
  color: PK.muted,
  fontSize: 14,
  '& > b': { marginRight: 4, color: PK.ink, fontSize: 26, fontWeight: 800 },
});
