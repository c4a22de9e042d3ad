/*
 * Shows single figures as tinted cards: a large one that only informs, and a compact one that can
 * act as a button. Both put an icon tile before a column of words and derive their tints from
 * colours that the caller hands in. The exported box only brings a frame and sets the primary
 * colour anew for its children.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { unbroken } from '../../format/texts';
import { alpha, blend, dayNight, fgc, inkc, PK, PRIMARY } from '../../theme/palette';
import { fewLines, oneLine } from '../cut_text';
import type { Icon } from '../icon';
import { IconTile } from '../icon_tile';
import { FitText } from './fit_text';

interface KpiCardProps {
  icon: Icon;
  color: string;
  label: string;
  value: string;
  /**
   * Null, undefined and an empty text all leave the line out.
   */
  hint?: string | null;
  valueColor?: string;
}

/** One large figure beside its icon. */
export function KpiCard({ icon, color, label, value, hint, valueColor = PK.ink }: KpiCardProps) {
  // One colour tints the whole card: 0.07 for the surface, 0.18 for the frame, 0.14 behind the
  // icon.
  return (
    <Card sx={{ backgroundColor: blend(color, 0.07), borderColor: alpha(color, 0.18) }}>
      <IconTile icon={icon} color={color} background={alpha(color, 0.14)} size={46} iconSize={24} />
      <Texts>
        <CardLabel>{label}</CardLabel>
        <Strong sx={{ color: valueColor }}>
          <FitText text={value} size={21} />
        </Strong>
        {hint && <Line sx={{ color: PK.muted, fontSize: 12 }}>{hint}</Line>}
      </Texts>
    </Card>
  );
}

interface StatTileProps {
  icon: Icon;
  label: string;
  value: string;
  sub: string;
  iconColor: string;
  /**
   * Tints the surface as well as the frame.
   */
  borderColor: string;
  onTap?: () => void;
  vertical?: boolean;
}

/** A compact statistic; with an action, the whole tile opens it. */
export function StatTile(props: StatTileProps) {
  const { icon, label, value, sub, iconColor, borderColor, onTap, vertical = false } = props;
  const colours = { backgroundColor: blend(borderColor, 0.55), borderColor };
  // Without an action `as` is undefined and the tile stays a div; with one, the same styles go on
  // a ButtonBase, which brings focus and the keyboard.
  return (
    <Stat as={onTap && ButtonBase} onClick={onTap} data-vertical={vertical} sx={colours}>
      <IconTile
        round
        icon={icon}
        color={iconColor}
        background={alpha(iconColor, 0.14)}
        size={vertical ? 30 : 36}
        iconSize={vertical ? 17 : 20}
      />
      <Texts>
        <Line sx={{ color: fgc('#374151'), fontSize: 12.5, fontWeight: 600 }}>{label}</Line>
        <Strong sx={{ color: PK.title, fontSize: vertical ? 20 : 19 }}>{unbroken(value)}</Strong>
        <Line sx={{ color: dayNight(PK.muted, PK.text2), fontSize: 11.5 }}>{sub}</Line>
      </Texts>
      {onTap && !vertical && (
        <Rest>
          <ChevronRight />
        </Rest>
      )}
    </Stat>
  );
}

/** What the words leave: a chevron, where there is room for one. */
const Rest = styled('span')({
  containerType: 'inline-size',
  flex: '1000 1 0',
  maxWidth: 24,
  color: PK.muted,
  '& > svg': { display: 'block', '@container (max-width: 23px)': { display: 'none' } },
});

const Card = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: 14,
  border: '1px solid',
  borderRadius: 16,
});

/**
 * A span, because it may stand inside a button. The words start from their own width, while the
 * chevron's box starts from 0 and grows 1000 times as fast: of 30px left over it takes its full
 * 24, of 10px nearly all, which is under its 23px limit and hides the chevron. With minWidth 0,
 * long words shrink instead of pushing the tile wider.
 */
const Texts = styled('span')({ flex: '1 1 auto', minWidth: 0, textAlign: 'left' });

const CardLabel = styled('span')({
  ...fewLines(2),
  color: PK.body,
  fontSize: 12.5,
  fontWeight: 600,
});

const Line = styled('span')({
  display: 'block',
  ...oneLine,
});

const Strong = styled('span')({ display: 'block', fontWeight: 800, lineHeight: 1.15 });

/**
 * The full width is needed for the button, which would otherwise be only as wide as its content.
 */
const Stat = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  width: '100%',
  // The same with and without an action.
  lineHeight: 1.3,
  padding: '9px 12px',
  border: '1px solid',
  borderRadius: 14,
  '&[data-vertical=true]': { flexDirection: 'column', alignItems: 'stretch', gap: 6 },
});

/** The tinted card at the top of a page of figures. */
export const Hero = styled('div')({
  marginBottom: 14,
  padding: 16,
  border: `1px solid ${alpha(PRIMARY, 0.18)}`,
  borderRadius: 18,
  background: `linear-gradient(to bottom right, ${alpha(PRIMARY, 0.1)}, ${alpha(PRIMARY, 0.03)})`,
  // What is written in the primary colour stands on its tint here.
  '& > *': { '--primary': inkc(PRIMARY), '--mui-palette-primary-main': inkc(PRIMARY) },
});
