/*
 * Shows the fees of the year in a card: the rate recovered, the amounts behind it, three small
 * figures and a fold-out that explains the sums. `FeesCard` stops at one sentence when nothing is
 * due, and otherwise hands the same answer to `Today` for the small figures. The rate and the
 * amounts are displayed as the server gives them; the formula in the fold-out is an explanation
 * and is not computed here, so it has to be kept in step by hand.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import type { AcademyFinances } from '../../../../../core/server/endpoints/university_dashboard';
import { count, isObject, object } from '../../../../../core/server/readers';
import { counted, groupInt, schoolCurrency } from '../../../../format/amounts';
import { plural, unbroken } from '../../../../format/texts';
import { HomeCard } from '../../../../shared/staff_home/home_card';
import { MiniFigure, MiniFigures } from '../../../../shared/staff_home/mini_figure';
import { Explained, Recovered } from '../../../../shared/staff_home/recovered';

/** What students owe for the year, and what came in. */
export function FeesCard({ finances }: { finances: AcademyFinances }) {
  // `netDue` decides the whole card: at zero or below, a rate of recovery would have no meaning.
  const { netDue, paidPct, paid, billed } = object<{
    netDue?: unknown;
    paidPct?: unknown;
    paid?: unknown;
    billed?: unknown;
  }>(finances.totals);
  // The currency comes from the same answer as the amounts, so the two cannot drift apart.
  const money = (amount: unknown) => `${groupInt(amount)} ${schoolCurrency(finances.currency)}`;
  return (
    <HomeCard icon={AccountBalanceWallet} title="Frais de l’année" data-testid="bloc-frais">
      {count(netDue) <= 0 ? (
        <p>Aucun frais n’est facturé pour l’année : rien à recouvrer.</p>
      ) : (
        <>
          <Recovered rate={paidPct} />
          <p>{unbroken(`${money(paid)} encaissés sur ${money(netDue)} dus`)}</p>
          <Today finances={finances} />
          <Explained data-testid="frais-calcul">
            <summary>Comment sont calculés ces chiffres ?</summary>
            {unbroken(
              `Dû = frais facturés depuis les inscriptions (${money(billed)}) moins les bourses et exonérations. Encaissé = paiements confirmés de l’année. Taux = encaissé ÷ dû. Sans quitus = étudiants dont le reste dû dépasse la tolérance fixée par l’établissement. À vérifier = virements et Mobile Money déclarés, ou paiements électroniques non encore confirmés.`,
            )}
          </Explained>
        </>
      )}
    </HomeCard>
  );
}

function Today({ finances: { today, quitus, counts } }: { finances: AcademyFinances }) {
  // Null tells an answer without figures for the day from a day without payments: the first reads
  // `indisponible`, the second is a count of zero.
  const received = isObject<{ paid?: unknown; n?: unknown }>(today) ? today : null;
  // `enabled` has to be exactly `true`. Anything else, a missing value included, shows a dash and
  // `quitus désactivé` in place of a number.
  const { enabled, withoutQuitus } = object<{ enabled?: unknown; withoutQuitus?: unknown }>(quitus);
  const { declarations, pendingPayments } = object<{ declarations?: unknown; pendingPayments?: unknown }>(
    counts,
  );
  // Declared payments and those still pending are shown as one figure: 2 and 1 give 3, and both
  // words of its text agree with that sum.
  const toCheck = count(declarations) + count(pendingPayments);
  return (
    <MiniFigures>
      <MiniFigure
        label="Aujourd’hui"
        value={groupInt(received?.paid)}
        text={received ? counted(count(received.n), 'paiement') : 'indisponible'}
      />
      <MiniFigure
        label="Sans quitus"
        value={enabled === true ? groupInt(count(withoutQuitus)) : '-'}
        text={enabled === true ? 'étudiants' : 'quitus désactivé'}
      />
      <MiniFigure
        label="À vérifier"
        value={groupInt(toCheck)}
        text={`paiement${plural(toCheck)} déclaré${plural(toCheck)}`}
      />
    </MiniFigures>
  );
}
