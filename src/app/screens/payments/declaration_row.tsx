/*
 * Lays out one declared payment as a row: amount and operator in the title, reference and day
 * below, status at the end. The label sent with the declaration wins over the one looked up by
 * operator code.
 */
import type { ReactNode } from 'react';
import type { Declaration } from '../../../core/server/endpoints/payments';
import { text } from '../../../core/server/readers';
import { money } from '../../format/amounts';
import { dateFr } from '../../format/dates';
import { ds, joined } from '../../format/texts';
import { FactRow } from '../../kit/list_row';
import { Tag } from '../../kit/marks';
import { operatorLabels } from '../../shared/payments/operators';
import { declarationStatus } from './statuses';

interface DeclarationRowProps {
  declaration: Declaration;
  currency: unknown;
  start?: ReactNode;
}

/** What the family says it has paid, and what the school made of it. */
export function DeclarationRow({ declaration, currency, start }: DeclarationRowProps) {
  const { amount, operator, operatorLabel, reference, paidOn, status, rejectReason } = declaration;
  // Stays false unless the declaration was rejected, and is empty when no reason came with it;
  // both leave out the "Motif" line.
  const reason = status === 'REJECTED' && text(rejectReason);
  return (
    <FactRow
      start={start}
      title={joined(money(amount, currency), text(operatorLabel) || operatorLabels.get(text(operator)))}
      text={`réf. ${ds(reference)} · payé le ${dateFr(text(paidOn))}${reason ? `\nMotif : ${reason}` : ''}`}
      end={<Tag {...declarationStatus(status)} />}
    />
  );
}
