/*
 * Shows a child's balance in large type, the figures behind it, and the buttons that start a
 * payment or a declaration. `figuresOf` gives the numbers, and the rules in `family_account`
 * decide which buttons appear. The buttons hand the child to `paying`, which does the work, so
 * this card keeps no state.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import CreditCard from '@mui/icons-material/CreditCard';
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { PayingChild } from '../../../../core/server/endpoints/payments';
import { count, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { unbroken } from '../../../format/texts';
import { Hero } from '../../../kit/figures/stat_tiles';
import { Section } from '../../../kit/headings';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { accountOf, currencyOf, figuresOf, paysOnline, takesDeclarations } from '../family_account';
import type { LayoutProps } from '../view';

type SituationCardProps = Pick<LayoutProps, 'family' | 'paying'> & { child: PayingChild };

/** What a child's family still owes, and the ways to pay it. */
export function SituationCard({ family, child, paying }: SituationCardProps) {
  const currency = currencyOf(family);
  // `inCredit` decides which amount leads. In credit, the credit is the large figure; otherwise
  // what remains is, and a credit above 0 joins the smaller figures instead of getting lost.
  const { billed, paid, pending, remaining, overdue, credit, inCredit } = figuresOf(child);
  // A credit must not appear in the colour of lateness, even when some instalment is overdue. With
  // 5 000 overdue and `inCredit` set, `late` is false, while the 'En retard' figure below still
  // shows.
  const late = !inCredit && overdue > 0;
  // `late || undefined` leaves the attribute out when nothing is late. React would write a plain
  // `false` as data-late="false", which the `[data-late]` selector matches as well. The title is
  // trimmed for an account without a year, which leaves just 'Situation'.
  return (
    <Hero>
      <Section icon={AccountBalanceWallet} title={`Situation ${text(accountOf(child)?.yearLabel)}`.trim()} />
      <Caption>{inCredit ? 'Avoir (crédit)' : 'Reste à payer'}</Caption>
      <Amount data-testid="pay-remaining" data-late={late || undefined}>
        {money(inCredit ? credit : remaining, currency)}
      </Amount>
      <Figures>
        <Figure label="Facturé" value={money(billed, currency)} />
        <Figure label="Payé" value={money(paid, currency)} />
        {count(pending) > 0 && <Figure label="En attente" value={money(pending, currency)} />}
        {overdue > 0 && <Figure label="En retard" value={money(overdue, currency)} />}
        {credit > 0 && !inCredit && <Figure label="Avoir" value={money(credit, currency)} />}
      </Figures>
      <Buttons>
        {paysOnline(family, child) && (
          <Button
            variant="contained"
            startIcon={<CreditCard />}
            data-testid="pay-online"
            onClick={() => void paying.payOnline(child)}
          >
            Payer en ligne
          </Button>
        )}
        {takesDeclarations(family, child) && (
          <Button
            variant="outlined"
            startIcon={<UploadFile />}
            data-testid="pay-declare"
            onClick={() => void paying.declare(child)}
          >
            J’ai payé par Mobile Money ou virement
          </Button>
        )}
      </Buttons>
    </Hero>
  );
}

/**
 * `unbroken` keeps a small amount and its currency on one line. The large amount above goes
 * without it, so that with enlarged letters it can break before the currency.
 */
function Figure({ label, value }: { label: string; value: string }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd>{unbroken(value)}</dd>
    </div>
  );
}

const Caption = styled('div')({ color: PK.muted, fontSize: 13 });

const Amount = styled('div')({
  color: PK.ink,
  fontSize: 28,
  fontWeight: 800,
  '&[data-late]': { color: StatusColors.alerteFg },
});

/**
 * Wraps whole pairs of label and value onto the next line, as each pair sits in its own `div`.
 */
const Figures = styled('dl')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '8px 20px',
  margin: '8px 0 0',
  '& dt': { color: PK.muted, fontSize: 12.5 },
  '& dd': { margin: 0, color: PK.ink, fontSize: 14.5, fontWeight: 700 },
});

/**
 * When neither button may show, React renders nothing inside and `:empty` matches, so the top
 * margin leaves no gap at the foot of the card.
 */
const Buttons = styled('div')({ display: 'grid', gap: 8, marginTop: 12, '&:empty': { display: 'none' } });
