/*
 * Shows a payment status as a coloured tag, red-flagged when late and neutral without fees.
 */
import { Tag } from '../../../kit/marks';
import type { PayStatus } from './pay_status';

const kinds = { late: 'danger', ok: 'success', none: '' };

export function PayTag({ status: { kind, label } }: { status: PayStatus }) {
  return <Tag label={label} kind={kinds[kind]} />;
}
