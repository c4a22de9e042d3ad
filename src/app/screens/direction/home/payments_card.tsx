/*
 * Sums up the year's fees in one card: the recovery rate, the amount collected against the amount
 * due, three small figures, and a foldable note on how they are calculated. The values come from
 * one `FinanceBlock` and are formatted here, not recalculated, so they agree only as far as the
 * school's own figures do. The link of the card hands over to `onReminders`.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import type { FinanceBlock } from '../../../../core/server/endpoints/direction_home';
import { count, object } from '../../../../core/server/readers';
import { counted, groupInt, schoolCurrency } from '../../../format/amounts';
import { plural, unbroken } from '../../../format/texts';
import { HomeCard } from '../../../shared/staff_home/home_card';
import { MiniFigure, MiniFigures } from '../../../shared/staff_home/mini_figure';
import { Explained, Recovered } from '../../../shared/staff_home/recovered';

/** What families owe for the year, and what came in. */
export function PaymentsCard({ finance, onReminders }: { finance: FinanceBlock; onReminders: () => void }) {
  // `remaining` appears only in the folded note, as the result of the subtraction explained there.
  const { yearRecoveryRate, netDue, collectedOnDue, collectedToday, receiptsToday, remaining } = finance;
  const currency = schoolCurrency(finance.currency);
  // Read through `object` because the shape of `sessions` is not certain; its two counts are then
  // taken one by one.
  const sessions = object<{ open?: unknown; toValidate?: unknown }>(finance.sessions);
  // Kept apart since it is used twice, for the number and for the ending of `ouverte`.
  const open = count(sessions.open);
  return (
    <HomeCard
      icon={AccountBalanceWallet}
      title="Paiements de l’année"
      link="Relances"
      onLink={onReminders}
      data-testid="bloc-paiements"
    >
      <Recovered rate={yearRecoveryRate} />
      <p>
        {unbroken(
          `${groupInt(collectedOnDue)} ${currency} encaissés sur ${groupInt(netDue)} ${currency} attendus`,
        )}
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
        {unbroken(
          `Attendu = frais facturés nets des remises et annulations. Encaissé = paiements confirmés imputés sur ces frais. Taux de l’année = encaissé ÷ attendu ; restant dû = attendu - encaissé (${groupInt(remaining)} ${currency}). Échu non réglé = échéances dépassées non payées.`,
        )}
      </Explained>
    </HomeCard>
  );
}
