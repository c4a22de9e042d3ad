import { isoDay } from '../../../core/rules/days';
import type { ServerVerbs } from '../../../core/server/api';
import {
  type Declaration,
  type FamilyPayments,
  type FeeAccount,
  type FeeLine,
  myPayments,
  type OnlinePayment,
  type OnlineSettings,
  type PayingChild,
  type Payment,
  type SchoolPayments,
} from '../../../core/server/endpoints/payments';
import { count, isObject, object, objects, text, textOrNull } from '../../../core/server/readers';
import { schoolClock } from '../../../core/server/school_clock';
import { together } from '../../exchange/together';
import { ds } from '../../format/texts';
import { childSexes } from '../../shared/children/child_sexes';
import { feeFigures } from '../../shared/payments/fee_account';
import { withPayment } from '../../shared/payments/online_payments';
import type { Bill, PayableLine } from './online/chosen_part';

/** What a family owes and has paid, once its children have their names. */
export interface FamilyAccount extends FamilyPayments {
  children: readonly PayingChild[];
}

export async function readAccount(api: ServerVerbs): Promise<FamilyAccount> {
  const [payments, sexes] = await together(myPayments(api), childSexes(api));
  return {
    ...payments,
    children: objects<PayingChild>(payments.children).map((child) => named(child, sexes)),
  };
}

/** With the names and the class that pages show, whatever the school leaves out. */
export function named(child: PayingChild, sexes: ReadonlyMap<unknown, unknown>): PayingChild {
  const { studentId, firstNames, lastName, name, className, classCode } = child;
  return {
    ...child,
    lastName: textOrNull(lastName) ?? text(name).replaceAll(text(firstNames), '').trim(),
    className: textOrNull(className) ?? classCode,
    sex: sexes.get(studentId),
  };
}

export const currencyOf = ({ currency }: FamilyPayments) => object<{ code?: unknown }>(currency).code;

export const accountOf = ({ account }: PayingChild) => (isObject<FeeAccount>(account) ? account : null);

export const figuresOf = (child: PayingChild) => feeFigures(accountOf(child));

export const linesOf = (child: PayingChild) => objects<FeeLine>(accountOf(child)?.lines);

export const paymentsOf = (child: PayingChild) => objects<Payment>(accountOf(child)?.payments);

export function schoolOf({ schools }: FamilyPayments, { schoolId }: PayingChild): SchoolPayments | undefined {
  return objects<SchoolPayments>(schools).find((school) => school.schoolId === schoolId);
}

export const onlineOf = (school: SchoolPayments | undefined) => object<OnlineSettings>(school?.online);

const onlineSettings = ({ schools }: FamilyPayments) => objects<SchoolPayments>(schools).map(onlineOf);

export function someOnlinePayment(payments: FamilyPayments): boolean {
  return onlineSettings(payments).some(({ available }) => available === true);
}

/** Why nobody here pays online. */
export function onlineReason(payments: FamilyPayments): string {
  const reasons = onlineSettings(payments).map(({ reason }) => text(reason));
  return reasons.find((reason) => reason !== '') ?? 'Le paiement en ligne n’est pas encore proposé.';
}

/** Whether there is something to pay for a child, and a page to pay it on. */
export function paysOnline(payments: FamilyPayments, child: PayingChild): boolean {
  return onlineOf(schoolOf(payments, child)).available === true && count(figuresOf(child).remaining) > 0;
}

/** Whether a payment made at a distance can be declared for a child. */
export function takesDeclarations(payments: FamilyPayments, child: PayingChild): boolean {
  return schoolOf(payments, child)?.available === true;
}

/** What the page that pays online offers to choose from. */
export function payableLines(child: PayingChild): PayableLine[] {
  return linesOf(child).map(({ id, category, label, installmentLabel, dueDate, remaining }) => ({
    id: ds(id),
    label: `${text(category) || text(label)} - ${text(installmentLabel) || text(label)}`,
    dueDate: text(dueDate),
    remaining: count(remaining),
  }));
}

/** What there is to pay online for this child. */
export function billOf(family: FamilyPayments, { studentId }: PayingChild): Bill {
  const child = objects<PayingChild>(family.children).find((one) => one.studentId === studentId) ?? {};
  return {
    lines: payableLines(child),
    minimum: count(onlineOf(schoolOf(family, child)).minimum),
    remaining: count(figuresOf(child).remaining),
    declared: accountOf(child)?.declaredPending,
    today: text(family.today) || isoDay(schoolClock.now()),
  };
}

/** Whether the school knows of this payment; its reference tells it from others. */
export const isDeclared = ({ declarations }: FamilyPayments, { studentId, amount, reference }: Declaration) =>
  objects<Declaration>(declarations).some(
    (one) => one.studentId === studentId && one.amount === amount && one.reference === reference,
  );

/** With what the family has just declared. */
export function withDeclaration(family: FamilyAccount, declaration: Declaration): FamilyAccount {
  const counted = <T extends { declaredPending?: unknown }>(sums: T): T => ({
    ...sums,
    declaredPending: count(sums.declaredPending) + count(declaration.amount),
  });
  return {
    ...family,
    declarations: [{ ...declaration, status: 'PENDING' }, ...objects(family.declarations)],
    totals: isObject(family.totals) ? counted(family.totals) : undefined,
    children: family.children.map((child) => {
      const account = accountOf(child);
      const concerned = account && child.studentId === declaration.studentId;
      return concerned ? { ...child, account: counted(account) } : child;
    }),
  };
}

/** With what has just become of a payment made online. */
export function withOnlinePayment(family: FamilyAccount, payment: OnlinePayment): FamilyAccount {
  return { ...family, onlinePayments: withPayment(family.onlinePayments, payment) };
}
