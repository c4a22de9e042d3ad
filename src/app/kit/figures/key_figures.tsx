/*
 * Lays key figures out as a grid of buttons, each with an icon, a value, a label and perhaps a
 * detail. The grid follows the width of its own container, not of the window, and each value is
 * shrunk by `FitText` to stay on one line. A tap hands the whole figure back to the caller, which
 * decides what opens. Nothing is kept between renders.
 */
import AccountBalanceWalletOutlined from '@mui/icons-material/AccountBalanceWalletOutlined';
import AccountTreeOutlined from '@mui/icons-material/AccountTreeOutlined';
import Checklist from '@mui/icons-material/Checklist';
import EditCalendarOutlined from '@mui/icons-material/EditCalendarOutlined';
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import HowToRegOutlined from '@mui/icons-material/HowToRegOutlined';
import LayersOutlined from '@mui/icons-material/LayersOutlined';
import PersonOffOutlined from '@mui/icons-material/PersonOffOutlined';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { unbroken } from '../../format/texts';
import { alpha, fgc, fillc, PK, PRIMARY, tonec } from '../../theme/palette';
import type { Icon } from '../icon';
import { IconTile } from '../icon_tile';
import { atMost } from '../layout';
import { FitText } from './fit_text';

/** One key figure of a staff home. */
export interface Kpi {
  /** Which figure it is: chooses its icon. */
  readonly key: string;
  /**
   * Already formatted. `FitText` goes by its length: 12 characters count as 1.08 × 12 = 13.0
   * digits, so at 0.58 per digit a place 100px wide gives 100 / 7.54, about 13px instead of 21.
   */
  readonly value: string;
  readonly label: string;
  /**
   * When empty, its line is left out altogether.
   */
  readonly detail: string;
  /** Needs attention. */
  readonly alert: boolean;
}

/**
 * A key without an entry, such as `frais`, gets the wallet in `KpiTile`.
 */
const icons: Readonly<Record<string, Icon>> = {
  eleves: SchoolOutlined,
  etudiants: SchoolOutlined,
  presences: HowToRegOutlined,
  absences: PersonOffOutlined,
  inscriptions: Checklist,
  incomplets: ErrorOutline,
  maquettes: AccountTreeOutlined,
  seances: EditCalendarOutlined,
  ue: LayersOutlined,
};

const ALERT = tonec('#C2410C');

interface KpiGridProps {
  items: readonly Kpi[];
  onTap: (figure: Kpi) => void;
}

/** The key figures of a staff home, two a row, or four where there is room; fewer where people enlarge texts. */
export function KpiGrid({ items, onTap }: KpiGridProps) {
  // `key` tells the tiles apart for React and also makes their test ids, so it must be unique
  // among the items.
  return (
    <Place>
      <Grid>
        {items.map((item) => (
          <KpiTile key={item.key} figure={item} onTap={() => onTap(item)} />
        ))}
      </Grid>
    </Place>
  );
}

function KpiTile({ figure, onTap }: { figure: Kpi; onTap: () => void }) {
  // This `key` is the figure's own field; React doesn't pass on the one set in the grid.
  const { key, value, label, detail, alert } = figure;
  return (
    <Tile data-testid={`kpi-${key}`} onClick={onTap}>
      <IconTile
        icon={icons[key] ?? AccountBalanceWalletOutlined}
        color={alert ? ALERT : fgc(PRIMARY)}
        background={alert ? fillc('#FFF3E0') : alpha(fgc(PRIMARY), 0.1)}
        size={30}
        iconSize={16}
      />
      <Value data-testid={`kpi-${key}-value`} sx={{ color: alert ? ALERT : PK.ink }}>
        <FitText text={value} size={21} />
      </Value>
      <Label>{label}</Label>
      {detail && <Detail>{unbroken(detail)}</Detail>}
    </Tile>
  );
}

/**
 * An element can't answer a container query about itself, so the grid needs this one around it.
 */
const Place = styled('div')({ containerType: 'inline-size' });

/**
 * At 640px five figures stand as 4 and 1, at 639px as 2, 2 and 1.
 */
const Grid = styled('div')({
  display: 'grid',
  gap: 8,
  gridTemplateColumns: atMost(2),
  '@container (min-width: 640px)': { gridTemplateColumns: atMost(4) },
});

/**
 * `stretch` matters for the value: the place in `FitText` is a size container, whose text lends it
 * no width. Centred, it would shrink to nothing, and the font size with it.
 */
const Tile = styled(ButtonBase)({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'stretch',
  justifyContent: 'flex-start',
  padding: '10px 12px 11px',
  border: `1px solid ${PK.border}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  textAlign: 'left',
});

const Value = styled('span')({ marginTop: 5, fontWeight: 800 });
const Label = styled('span')({ color: PK.text2, fontSize: 12.5, fontWeight: 600, lineHeight: 1.25 });
const Detail = styled('span')({ color: PK.text3, fontSize: 11.5, lineHeight: 1.25 });
