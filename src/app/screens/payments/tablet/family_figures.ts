import { inTime } from '../../../../core/rules/days';
import type { FeeSummary, PayingChild, Payment } from '../../../../core/server/endpoints/payments';
import { count, numberOrNull, object, text } from '../../../../core/server/readers';
import {
  accountOf,
  type FamilyAccount,
  figuresOf,
  linesOf,
  paymentsOf,
  takesDeclarations,
} from '../family_account';
import type { PaymentsView } from '../view';

/** The children whose account this family may read. */
export function shownChildren({ children }: FamilyAccount): PayingChild[] {
  return children.filter((child) => child.financeRight === true && accountOf(child));
}

/** What all the children owe together; what the school doesn't add up is added up here. */
export function familyFigures(family: FamilyAccount) {
  const shown = shownChildren(family);
  const totals = object<FeeSummary & { declaredPending?: unknown }>(family.totals);
  const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + count(amount), 0);
  const total = (told: unknown, name: 'billed' | 'paid' | 'pending' | 'remaining') =>
    numberOrNull(told) ?? sum(shown.map((child) => figuresOf(child)[name]));
  const declared =
    numberOrNull(totals.declaredPending) ?? sum(shown.map((child) => accountOf(child)?.declaredPending));
  return {
    due: total(totals.netDue, 'billed'),
    paid: total(totals.paid, 'paid'),
    awaited: total(totals.pending, 'pending') + declared,
    remaining: total(totals.remaining, 'remaining'),
  };
}

/** A payment, and for whom it was made. */
interface ChildPayment {
  child: PayingChild;
  payment: Payment;
}

/** The payments of all these children, the newest first. */
export function paymentsOfAll(children: readonly PayingChild[]): ChildPayment[] {
  const all = children.flatMap((child) => paymentsOf(child).map((payment) => ({ child, payment })));
  const time = ({ payment }: ChildPayment) => text(payment.createdAt);
  return all.sort((one, other) => inTime(time(other), time(one)));
}

interface KindOfFee {
  name: string;
  due: number;
  paid: number;
  remaining: number;
}

/** What these children owe by kind of fee, in the order in which the kinds first appear. */
export function kindsOfFee(children: readonly PayingChild[]): KindOfFee[] {
  const kinds = new Map<string, KindOfFee>();
  for (const { category, label, due, paid, remaining } of children.flatMap(linesOf)) {
    const name = text(category) || text(label);
    const kind = kinds.get(name) ?? { name, due: 0, paid: 0, remaining: 0 };
    kind.due += count(due);
    kind.paid += count(paid);
    kind.remaining += count(remaining);
    kinds.set(name, kind);
  }
  return [...kinds.values()];
}

/** The child whose fees are open: the first one until another is chosen, nobody for one without an account. */
export function openChild(
  family: FamilyAccount,
  { child, folded }: Pick<PaymentsView, 'child' | 'folded'>,
): PayingChild | undefined {
  const shown = shownChildren(family);
  const chosen = family.children.find(({ studentId }) => studentId === child) ?? shown[0];
  return folded ? undefined : shown.find((one) => one === chosen);
}

/** For whom a payment is declared where the page shows several children. */
export function childToDeclareFor(
  family: FamilyAccount,
  view: Pick<PaymentsView, 'child' | 'folded'>,
): PayingChild | undefined {
  const first = openChild(family, view);
  return [...(first ? [first] : []), ...shownChildren(family)].find((child) =>
    takesDeclarations(family, child),
  );
}
