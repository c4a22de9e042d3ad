/*
 * Draws one child as a card to tap: the photo, the name and class, the figures of the account, and
 * an arrow that follows `open`. The card keeps no state, so the parent decides what a tap changes
 * and passes the result back as `open`. Amounts reach `Figure` already formatted, which is why
 * colours and the optional credit are decided from the raw numbers beforehand.
 */
import ExpandLess from '@mui/icons-material/ExpandLess';
import ExpandMore from '@mui/icons-material/ExpandMore';
import { styled } from '@mui/material/styles';
import type { PayingChild } from '../../../../core/server/endpoints/payments';
import { count, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { TapCard } from '../../../kit/cards';
import { wholeWords } from '../../../kit/cut_text';
import { KidPhoto } from '../../../shared/children/kid_photo';
import type { AppState } from '../../../state/app_state';
import { PK, PRIMARY } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { accountOf, currencyOf, type FamilyAccount, figuresOf } from '../family_account';

interface KidRowProps {
  app: AppState;
  family: FamilyAccount;
  child: PayingChild;
  /** The fees of this child show below. */
  open: boolean;
  /**
   * Takes a tap anywhere on the card; the fees unfold only once the parent passes a new `open`.
   */
  onTap: () => void;
}

/** What one child's family owes and has paid. */
export function KidRow({ app, family, child, open, onTap }: KidRowProps) {
  const { studentId, name, classCode, hasPhoto } = child;
  const { billed, paid, pending, remaining, credit } = figuresOf(child);
  // Two amounts wait for the school under a single figure: 10000 pending and 5000 declared show as
  // 15000. The child may have no account, hence the `?.`.
  const awaited = count(pending) + count(accountOf(child)?.declaredPending);
  const currency = currencyOf(family);
  // Capitalised because JSX takes a lowercase name for an HTML tag.
  const Arrow = open ? ExpandLess : ExpandMore;
  // `aria-expanded` tells screen readers the state and also drives the coloured border in `Row`,
  // so removing it would lose both.
  return (
    <Row data-testid={`pay-kid-${text(studentId)}`} aria-expanded={open} onClick={onTap}>
      <KidPhoto
        app={app}
        studentId={text(studentId)}
        name={text(name)}
        hasPhoto={hasPhoto === true}
        size={54}
      />
      <Line>
        <Name>
          <b>{text(name)}</b>
          <small>{text(classCode)}</small>
        </Name>
        <Figures>
          <Figure label="Total facturé" value={money(billed, currency)} />
          <Figure label="Payé" value={money(paid, currency)} color={StatusColors.confirmeFg} />
          <Figure label="En attente" value={money(awaited, currency)} />
          <Figure
            label="Reste à payer"
            value={money(remaining, currency)}
            color={count(remaining) > 0 ? StatusColors.alerteFg : undefined}
          />
          {credit > 0 && <Figure label="Avoir" value={money(credit, currency)} />}
        </Figures>
      </Line>
      <Arrow />
    </Row>
  );
}

/**
 * Without a `color` the inline style sets nothing and the value inherits the card's ink, as for a
 * remaining amount of 0.
 */
function Figure({ label, value, color }: { label: string; value: string; color?: string }) {
  return (
    <span>
      <small>{label}</small>
      <b style={{ color }}>{value}</b>
    </span>
  );
}

/**
 * The rules for `b` and `small` reach down into `Name` and `Figures`, where block display puts
 * each label above its value.
 */
const Row = styled(TapCard)({
  alignItems: 'center',
  marginBottom: 10,
  color: PK.ink,
  '&[aria-expanded=true]': { borderColor: PRIMARY },
  '& b, & small': { display: 'block' },
  '& small': { color: PK.muted, fontSize: 12.5 },
  '& > svg': { color: PK.faint },
});

/** The figures go below a name that they would leave too little room. */
const Line = styled('span')({
  flex: 1,
  minWidth: 0,
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '6px 12px',
});

const Name = styled('span')(wholeWords);

/**
 * An amount never breaks from its currency; wrapping happens between figures.
 */
const Figures = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '6px 20px',
  fontSize: 14,
  whiteSpace: 'nowrap',
});
