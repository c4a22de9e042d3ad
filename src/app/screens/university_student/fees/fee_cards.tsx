/*
 * Draws the cards of a student's account: the schedule of instalments, the part a payer covers,
 * the declarations being verified and the financial clearances. Each card takes the whole account
 * and reads its own part of it, through readers that accept values of unknown type. The schedule
 * always appears, with a notice when it has no lines, while the other three vanish when their part
 * is missing or empty. Amounts that need formatting use the account's currency.
 */
import Business from '@mui/icons-material/BusinessOutlined';
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import HourglassTop from '@mui/icons-material/HourglassTop';
import VerifiedOutlined from '@mui/icons-material/VerifiedOutlined';
import { styled } from '@mui/material/styles';
import type {
  StudentAccount,
  StudentDeclaration,
  StudentFee,
  StudentFeeSummary,
} from '../../../../core/server/endpoints/student_fees';
import { count, isObject, objects, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds, joined, unbroken } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { FactRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { academyTone } from '../../../shared/academy_tone';
import { fgc, PK, tonec } from '../../../theme/palette';
import { currencyOf } from './student_account';

interface CardProps {
  account: StudentAccount;
}

/** How an instalment stands, and the status whose colours say so. */
const instalments = new Map<unknown, [label: string, tone?: string]>([
  ['PAYE', ['Payée', 'VALIDEE']],
  ['EN_RETARD', ['En retard', 'REFUSEE']],
  ['PARTIEL', ['Partielle', 'A_VALIDER']],
  ['A_ECHOIR', ['À venir']],
]);

/** What is due, and when. */
export function ScheduleCard({ account }: CardProps) {
  // Kept even when empty: the card then shows the account's message, or a stock sentence if there
  // is none.
  const lines = objects<StudentFee>(account.lines);
  const currency = currencyOf(account);
  return (
    <Card2 icon={CalendarMonth} title="Échéancier" data-testid="acad-fees-schedule">
      {lines.length === 0 && <Nothing>{text(account.message) || 'Aucune échéance.'}</Nothing>}
      {lines.map(({ id, label, installmentLabel, dueDate, due, paid, status }, place) => {
        // A status outside the map shows its own text with no tone, so a new one from the server
        // still gets a tag. "PARTIEL" gives "Partielle" in the colours of "A_VALIDER"; "A_ECHOIR"
        // has words but no tone either.
        const [words, tone] = instalments.get(status) ?? [ds(status)];
        return (
          <FactRow
            key={ds(id) || place}
            title={text(installmentLabel) || ds(label)}
            text={joined(
              dateFr(text(dueDate)),
              money(due, currency),
              count(paid) > 0 && `payé ${money(paid, currency)}`,
            )}
            end={<Tag label={words} tone={academyTone(tone)} />}
          />
        );
      })}
    </Card2>
  );
}

/** What somebody else pays of it. */
export function ShareCard({ account }: CardProps) {
  // Without a share object nobody else pays, and the card is left out.
  const { share } = account;
  if (!isObject<StudentFeeSummary & { coveragePercent?: unknown; amount?: unknown }>(share)) return null;
  // The order of this array must match the names on the left, since both are paired by place.
  // Amount 40 000, paid 10 000 and remaining 30 000 are formatted as they come; the remainder
  // isn't computed here, so the sentence is as consistent as the server's figures.
  const [amount, paid, remaining] = [share.amount, share.paid, share.remaining].map((value) =>
    money(value, currencyOf(account)),
  );
  return (
    <Card2 icon={Business} title="Ma part de payeur" data-testid="acad-fees-share">
      <Words>
        {unbroken(
          `${ds(share.coveragePercent)} % pris en charge : ${amount}, dont ${paid} déjà payés par vous ; reste ${remaining}.`,
        )}
      </Words>
    </Card2>
  );
}

/** What was paid at a distance, and not yet found by the cash desk. */
export function DeclarationsCard({ account }: CardProps) {
  // A declaration just made by the reader is put at the head of this list by withDeclaration, so
  // it appears here without a new reading of the fees.
  const declarations = objects<StudentDeclaration>(account.declarations);
  // No card at all rather than an empty one: the sentence at its foot makes sense only beside a
  // declaration.
  if (declarations.length === 0) return null;
  return (
    <Card2
      icon={HourglassTop}
      color={tonec('#6D28D9')}
      title="Déclarés, en vérification"
      data-testid="acad-fees-declarations"
    >
      {declarations.map(({ mine, declaredBy, amountLabel, reference, paidOn }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same reference.
        <Words key={place}>
          {unbroken(
            `${mine === true ? 'Vous' : ds(declaredBy)} · ${ds(amountLabel)} · réf. ${ds(reference)} (${dateFr(text(paidOn))})`,
          )}
        </Words>
      ))}
      <Small>La caisse rapproche chaque déclaration de son relevé, puis émet le reçu.</Small>
    </Card2>
  );
}

/**
 * Fields are unknown because they come from the server; the card compares or converts them before
 * use.
 */
interface Quitus {
  label?: unknown;
  granted?: unknown;
  reason?: unknown;
}

/** What the university grants to who has paid, such as an exam. */
export function QuitusCard({ account }: CardProps) {
  // The order of the server is kept, and place serves as key, so rows carry no state of their own.
  const quitus = objects<Quitus>(account.quitus);
  if (quitus.length === 0) return null;
  // One entry that isn't exactly true turns the whole card red: true, true and a missing value
  // give red. An empty list would count as all granted, which the return above rules out.
  const allGranted = quitus.every(({ granted }) => granted === true);
  return (
    <Card2
      icon={VerifiedOutlined}
      color={tonec(allGranted ? '#16A34A' : '#DC2626')}
      title="Quitus financier"
      data-testid="acad-fees-quitus"
    >
      {quitus.map(({ label, granted, reason }, place) => (
        <FactRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same title.
          key={place}
          title={ds(label)}
          text={granted !== true && <Blocked>{unbroken(ds(reason))}</Blocked>}
          end={
            granted === true ? (
              <Tag label="Accordé" tone={academyTone('VALIDEE')} />
            ) : (
              <Tag label="Bloqué" tone={academyTone('REFUSEE')} />
            )
          }
        />
      ))}
    </Card2>
  );
}

/**
 * References and names can be long words without a space; breaking anywhere keeps them inside the
 * card on a narrow screen.
 */
const Words = styled('p')({ margin: '0 0 6px', color: PK.body, fontSize: 13.5, overflowWrap: 'anywhere' });

const Small = styled('p')({ margin: '4px 0 0', color: PK.muted, fontSize: 12.5 });

/**
 * A span, since it is passed as the text of a row and colours just the reason of a refusal.
 */
const Blocked = styled('span')({ color: fgc('#B91C1C') });
