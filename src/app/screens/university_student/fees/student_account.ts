import { isoDay } from '../../../../core/rules/days';
import type { Declaration, OnlinePayment, OnlineSettings } from '../../../../core/server/endpoints/payments';
import type {
  PortalFees,
  StudentAccount,
  StudentDeclaration,
  StudentFee,
  StudentFeeSummary,
  StudentPayment,
} from '../../../../core/server/endpoints/student_fees';
import { count, isObject, list, numberOrNull, object, objects, text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { money } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { withPayment } from '../../../shared/payments/online_payments';
import { tonec } from '../../../theme/palette';

export const currencyOf = ({ currency }: StudentAccount) => object<{ code?: unknown }>(currency).code;

export const yearOf = ({ year }: StudentAccount) => ds(object<{ label?: unknown }>(year).label);

export const summaryOf = ({ summary }: StudentAccount) => object<StudentFeeSummary>(summary);

/** What the reader still has to pay of it: a payer, no more than the part that is theirs. */
export const leftToPay = (account: StudentAccount) =>
  numberOrNull(object<StudentFeeSummary>(account.share).remaining) ??
  numberOrNull(summaryOf(account).remaining);

/** Whether the account shows this part: "FRAIS" or "RECUS". */
export const shows = ({ sections }: StudentAccount, part: string) => list(sections).includes(part);

/** The four figures at the top of an account, each with the words that explain it. */
export function keyFigures(account: StudentAccount) {
  const { netDue, reductions, paid, declaredPending, remaining, overdue } = summaryOf(account);
  const { receiptsCount, next } = account;
  const amount = (value: unknown) => money(value, currencyOf(account));
  const settled = typeof remaining === 'number' && remaining <= 0;
  const due = isObject<{ dueDate?: unknown }>(next)
    ? `prochaine échéance le ${dateFr(text(next.dueDate))}`
    : settled && 'tout est réglé';
  return [
    {
      key: 'total',
      label: 'Total à payer',
      value: amount(netDue),
      color: tonec('#1E3A8A'),
      hint: count(reductions) > 0 ? `après ${amount(reductions)} de réductions` : yearOf(account),
    },
    {
      key: 'paid',
      label: 'Payé',
      value: amount(paid),
      color: tonec('#16A34A'),
      hint: receiptsCount == null ? 'paiements confirmés' : `${ds(receiptsCount)} reçu(s) émis`,
    },
    {
      key: 'declared',
      label: 'Déclaré, en vérification',
      value: amount(declaredPending),
      color: tonec('#6D28D9'),
      hint: list(account.declarations).length > 0 ? 'vérifié par la caisse' : 'aucune déclaration',
    },
    {
      key: 'remaining',
      label: 'Reste à payer',
      value: amount(remaining),
      color: tonec('#B45309'),
      hint: count(overdue) > 0 ? `dont ${amount(overdue)} échus` : due || '',
    },
  ];
}

/** What the cash desk has recorded, the newest first. */
export const receiptsOf = ({ payments }: StudentAccount) =>
  objects<StudentPayment>(payments)
    .filter(({ status }) => status !== 'REFUSED')
    .reverse();

/** What the page that pays online offers to choose from. */
export const payableLines = ({ lines }: StudentAccount) =>
  objects<StudentFee>(lines).map(({ id, label, installmentLabel, dueDate, remaining }) => ({
    id: ds(id),
    label: [ds(label), ds(installmentLabel)].filter(Boolean).join(' - '),
    dueDate: text(dueDate),
    remaining: count(remaining),
  }));

/** What there is to pay online. */
export const billOf = (fees: PortalFees) => ({
  lines: payableLines(fees),
  minimum: count(object<OnlineSettings>(fees.online).minimum),
  remaining: count(summaryOf(fees).remaining),
  declared: summaryOf(fees).declaredPending,
  today: text(fees.today) || isoDay(schoolClock.now()),
});

/** Whether the reader has declared this payment here, and it is being verified. */
export const isDeclared = ({ declarations }: StudentAccount, { amount, reference, paidOn }: Declaration) =>
  objects<StudentDeclaration>(declarations).some(
    (one) =>
      one.mine === true &&
      one.reference === reference &&
      one.paidOn === paidOn &&
      text(one.amountLabel).replace(/\D/g, '') === ds(amount),
  );

/** With what the reader has just declared. */
export function withDeclaration<Account extends StudentAccount>(
  account: Account,
  { amount, reference, paidOn }: Declaration,
): Account {
  const { summary, declarations } = account;
  const declared = { mine: true, amountLabel: money(amount, currencyOf(account)), reference, paidOn };
  return {
    ...account,
    summary: isObject<StudentFeeSummary>(summary)
      ? { ...summary, declaredPending: count(summary.declaredPending) + count(amount) }
      : summary,
    declarations: [declared, ...objects(declarations)],
  };
}

/** With what has just become of a payment made online. */
export const withOnlinePayment = (fees: PortalFees, payment: OnlinePayment): PortalFees => ({
  ...fees,
  onlinePayments: withPayment(fees.onlinePayments, payment),
});
