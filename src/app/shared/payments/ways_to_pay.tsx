/*
 * Shows a family how to pay the school directly: a line for each mobile money number with a button
 * to copy it, then the bank details, then the school's own instructions. Each part shows only when
 * the school's data holds it.
 */
import { styled } from '@mui/material/styles';
import type { Clipboard } from '../../../core/platform/platform';
import type { BankAccount, MobileMoneyNumber, SchoolPayments } from '../../../core/server/endpoints/payments';
import { isObject, object, objects, text } from '../../../core/server/readers';
import { ds, joined } from '../../format/texts';
import { CopyNumber } from '../../kit/copy_number';
import { wholeWords } from '../../kit/cut_text';
import { PK } from '../../theme/palette';
import { operatorLabels } from './operators';

interface WaysToPayProps {
  /** `app.platform.clipboard` */
  clipboard: Clipboard;
  school: SchoolPayments;
}

/** The numbers and the bank account that a school is paid on, with its instructions. */
export function WaysToPay({ clipboard, school }: WaysToPayProps) {
  const { MOBILE_MONEY } = object<{ MOBILE_MONEY?: unknown }>(school.modes);
  // Numbers that the school has entered stay hidden unless this mode is exactly `true`; another
  // truthy value is not enough.
  const numbers = MOBILE_MONEY === true ? objects<MobileMoneyNumber>(school.mobileMoney) : [];
  // An operator that `operatorLabels` doesn't know shows under its own code.
  return (
    <>
      {numbers.map(({ operator, holder, number }, place) => (
        <Line key={ds(number) || place}>
          <span>{`${operatorLabels.get(text(operator)) ?? ds(operator)}\n${text(holder)}`}</span>
          <b>{ds(number)}</b>
          <CopyNumber clipboard={clipboard} number={ds(number)} />
        </Line>
      ))}
      {isObject<BankAccount>(school.bank) && <Words>{bankLines(school.bank)}</Words>}
      {text(school.instructions) && <Words>{text(school.instructions)}</Words>}
    </>
  );
}

/**
 * Without a bank name the first line says 'banque', so it is never dropped; an empty IBAN or RIB
 * takes its whole line away.
 */
function bankLines({ name, holder, iban, rib }: BankAccount): string {
  const lines = [
    `Virement : ${joined(text(name) || 'banque', text(holder))}`,
    ds(iban) && `IBAN ${ds(iban)}`,
    ds(rib) && `RIB ${ds(rib)}`,
  ];
  return lines.filter(Boolean).join('\n');
}

/**
 * `pre-line` keeps the line break between operator and holder.
 */
const Line = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0 10px',
  minHeight: 48,
  '&:not(:last-child)': { marginBottom: 6 },
  '& > span': { ...wholeWords, color: PK.body, fontSize: 13.5, whiteSpace: 'pre-line' },
  '& > b': { color: PK.ink, fontSize: 16, fontWeight: 800, userSelect: 'text' },
});

/**
 * The bank lines are joined by line breaks, which would collapse into spaces without `pre-line`.
 */
const Words = styled('p')({
  margin: '8px 0 0',
  color: PK.body,
  fontSize: 13.5,
  overflowWrap: 'anywhere',
  whiteSpace: 'pre-line',
  userSelect: 'text',
});
