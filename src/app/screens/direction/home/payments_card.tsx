import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import { styled } from '@mui/material/styles';
import type { FinanceBlock } from '../../../../core/server/endpoints/direction_home';
import { count, object } from '../../../../core/server/readers';
import { counted, groupInt, pctFr, schoolCurrency } from '../../../format/amounts';
import { plural } from '../../../format/texts';
import { HomeCard } from '../../../kit/staff_home/home_card';
import { MiniFigure, MiniFigures } from '../../../kit/staff_home/mini_figure';
import { fgc, PK } from '../../../theme/palette';

/** What families owe for the year, and what came in. */
export function PaymentsCard({ finance, onReminders }: { finance: FinanceBlock; onReminders: () => void }) {
  const { yearRecoveryRate, netDue, collectedOnDue, collectedToday, receiptsToday, remaining } = finance;
  const currency = schoolCurrency(finance.currency);
  const sessions = object<{ open?: unknown; toValidate?: unknown }>(finance.sessions);
  const open = count(sessions.open);
  const rate = Math.min(100, Math.max(0, count(yearRecoveryRate)));
  return (
    <HomeCard
      icon={AccountBalanceWallet}
      title="Paiements de l’année"
      link="Relances"
      onLink={onReminders}
      data-testid="bloc-paiements"
    >
      <Rate>
        <b>{pctFr(yearRecoveryRate)}</b> recouvré
      </Rate>
      <Bar>
        <span style={{ width: `${rate}%` }} />
      </Bar>
      <p>
        {`${groupInt(collectedOnDue)} ${currency} encaissés sur ${groupInt(netDue)} ${currency} attendus`}
      </p>
      <MiniFigures>
        <MiniFigure
          label="Aujourd’hui"
          value={groupInt(collectedToday)}
          text={counted(count(receiptsToday), 'paiement')}
        />
        <MiniFigure
          label="Échu non réglé"
          value={groupInt(finance.overdue)}
          text={counted(count(finance.studentsWithOverdue), 'élève')}
        />
        <MiniFigure
          label="Caisses"
          value={`${open} ouverte${plural(open)}`}
          text={`${count(sessions.toValidate)} à valider`}
        />
      </MiniFigures>
      <Explained data-testid="paiements-calcul">
        <summary>Comment sont calculés ces chiffres ?</summary>
        {`Attendu = frais facturés nets des remises et annulations. Encaissé = paiements confirmés imputés sur ces frais. Taux de l’année = encaissé ÷ attendu ; restant dû = attendu - encaissé (${groupInt(remaining)} ${currency}). Échu non réglé = échéances dépassées non payées.`}
      </Explained>
    </HomeCard>
  );
}

const Rate = styled('div')({
  color: PK.text3,
  fontSize: 14,
  '& > b': { color: PK.ink, fontSize: 30, fontWeight: 800 },
});

const Bar = styled('div')({
  height: 8,
  margin: '6px 0',
  borderRadius: 4,
  overflow: 'hidden',
  backgroundColor: PK.surface3,
  '& > span': { display: 'block', height: '100%', backgroundColor: fgc('#5B3FE0') },
});

const Explained = styled('details')({
  marginTop: 8,
  color: PK.text2,
  fontSize: 13,
  lineHeight: 1.45,
  '& > summary': {
    minHeight: 44,
    lineHeight: '44px',
    color: fgc('#4F46E5'),
    fontWeight: 600,
    cursor: 'pointer',
  },
});
