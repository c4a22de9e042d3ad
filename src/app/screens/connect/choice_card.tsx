/*
 * Draws one choice as a single large button: icon tile, words, and a trailing arrow. The caller
 * describes the choice as data, and the component turns its kind and size into `data-` attributes
 * that the styles at the end select on. The large form spells out the action next to the arrow,
 * while the small one shows only a chevron.
 */
import ArrowForward from '@mui/icons-material/ArrowForward';
import ChevronRight from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { DashedOutline } from '../../kit/dashed_outline';
import type { Icon } from '../../kit/icon';
import { fillc, PK } from '../../theme/palette';

export interface Choice {
  'data-testid': string;
  /** Recommended, ordinary, or for those who have nothing yet. */
  kind: 'hi' | 'normal' | 'ghost';
  icon: Icon;
  title: string;
  subtitle: string;
  /** What a tap does, said where there is room for it. */
  action: string;
  /**
   * Left out, or empty, no badge is drawn.
   */
  badge?: string;
  onTap: () => void;
}

interface ChoiceCardProps {
  choice: Choice;
  large: boolean;
  /**
   * Disables the whole card, so that no second tap gets through while the first is being handled.
   */
  busy: boolean;
}

/** One way to connect; the whole card is the button. */
export function ChoiceCard({ choice, large, busy }: ChoiceCardProps) {
  // The icon is renamed with a capital because JSX takes a lowercase tag for an HTML element.
  const { kind, icon: ChoiceIcon, title, subtitle, action, badge, onTap } = choice;
  return (
    <Card
      data-testid={choice['data-testid']}
      data-kind={kind}
      data-large={large || undefined}
      disabled={busy}
      onClick={onTap}
    >
      {kind === 'ghost' && <DashedOutline radius={large ? 22 : 18} />}
      <span className="tile">
        <ChoiceIcon />
      </span>
      <span className="words">
        {badge && <span className="badge">{badge}</span>}
        <strong>{title}</strong>
        <small>{subtitle}</small>
      </span>
      {large ? (
        <span className="action">
          {action}
          <ArrowForward />
        </span>
      ) : (
        <ChevronRight className="chevron" />
      )}
    </Card>
  );
}

/**
 * The size rules match on the mere presence of `data-large`, hence `large || undefined` above: a
 * plain `false` would still be written out as an attribute and match. The `ghost` kind has no rule
 * here; its border stays transparent and `DashedOutline` draws the edge. The radii given to that
 * outline, 18 and 22, repeat those of the card and have to change with them.
 */
const Card = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: 12,
  width: '100%',
  padding: 14,
  border: '1.5px solid transparent',
  borderRadius: 18,
  color: PK.text2,
  textAlign: 'left',
  '& .tile': {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    width: 46,
    height: 46,
    borderRadius: 13,
    backgroundColor: PK.brand50,
    color: PK.brand,
    '& svg': { fontSize: 23 },
  },
  '& .words': { flex: 1, minWidth: 0 },
  '& .badge': {
    display: 'table',
    marginBottom: 4,
    padding: '2px 7px',
    borderRadius: 6,
    backgroundColor: PK.brand50,
    color: PK.brand600,
    fontSize: 10.5,
    fontWeight: 700,
    letterSpacing: 0.4,
    textTransform: 'uppercase',
  },
  '& strong': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 700, lineHeight: 1.25 },
  '& small': { display: 'block', marginTop: 2, fontSize: 12.5, lineHeight: 1.35 },
  '& .chevron': { flex: 'none', color: PK.text3, fontSize: 20 },
  '& .action': {
    display: 'flex',
    alignItems: 'center',
    gap: 6,
    flex: 'none',
    color: PK.brand600,
    fontSize: 15.5,
    fontWeight: 700,
    '& svg': { fontSize: 18 },
  },

  '&[data-kind="normal"]': { borderColor: PK.border, backgroundColor: PK.surface },
  '&[data-kind="hi"]': {
    borderColor: PK.brand,
    background: `linear-gradient(to right, ${PK.brandFill}, ${fillc('#4F46E5')}) border-box`,
    '&, & strong, & .chevron, & .action, & .tile': { color: '#FFFFFF' },
    '& .tile': { backgroundColor: fillc('#FFFFFF2E') },
    '& .badge': { backgroundColor: fillc('#00000033'), color: '#FFFFFF' },
  },

  '&[data-large]': {
    gap: 12,
    padding: '22px 26px',
    borderRadius: 22,
    '& .tile': { width: 64, height: 64, marginRight: 8, borderRadius: 18, '& svg': { fontSize: 32 } },
    '& strong': { fontSize: 20 },
    '& small': { marginTop: 4, fontSize: 15.5 },
  },
});
