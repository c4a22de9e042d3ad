/*
 * Draws labelled figures as horizontal bars inside a `HomeCard`. Each width is a share of the
 * largest value, so the bars compare the rows with one another and not with a fixed total. Label,
 * bar and figure form one row of a definition list, and the figure is also written out beside its
 * bar.
 */
import { styled } from '@mui/material/styles';
import { groupInt } from '../../format/amounts';
import { oneLine } from '../../kit/cut_text';
import type { Icon } from '../../kit/icon';
import { PK } from '../../theme/palette';
import { HomeCard } from './home_card';

/**
 * Given out by place in the list and started again after the sixth: the seventh row has the colour
 * of the first.
 */
const colors = ['#8B5CF6', '#14B8A6', '#F59E0B', '#3B82F6', '#E11D48', '#0EA5E9'];

interface BarsCardProps {
  icon: Icon;
  title: string;
  /**
   * Labels also serve as React keys, so no two rows may share one.
   */
  rows: readonly (readonly [label: string, value: number])[];
  /**
   * In pixels, the same for each row, so that all bars start at one line.
   */
  labelWidth?: number;
  'data-testid'?: string;
}

/** Figures side by side as bars, the largest at full length; nothing without any. */
export function BarsCard({ icon, title, rows, labelWidth = 96, ...keyed }: BarsCardProps) {
  if (rows.length === 0) return null;
  // With 20 and 5 the bars are 100% and 25% long. The floor of 1 avoids dividing by zero when all
  // values are 0: each bar is then 0% long.
  const most = Math.max(1, ...rows.map(([, value]) => value));
  return (
    <HomeCard icon={icon} title={title} data-testid={keyed['data-testid'] ?? 'bloc-niveaux'}>
      <Rows>
        {rows.map(([label, value], place) => (
          <div key={label}>
            <dt style={{ width: labelWidth }}>{label}</dt>
            <Bar>
              <span
                style={{ width: `${(value / most) * 100}%`, backgroundColor: colors[place % colors.length] }}
              />
            </Bar>
            <dd>{groupInt(value)}</dd>
          </div>
        ))}
      </Rows>
    </HomeCard>
  );
}

const Rows = styled('dl')({
  margin: 0,
  '& > div': { display: 'flex', alignItems: 'center', gap: 10, padding: '5px 0' },
  '& dt': { ...oneLine, flex: 'none', color: PK.ink, fontSize: 13 },
  '& dd': {
    flex: 'none',
    minWidth: 40,
    margin: 0,
    color: PK.ink,
    fontWeight: 700,
    fontSize: 13,
    textAlign: 'right',
  },
});

/**
 * The doubled `&&` outranks the `& dd` rule of `Rows`, which would otherwise keep the bar from
 * growing, since a bar is a `dd` as well.
 */
const Bar = styled('dd')({
  '&&': { display: 'flex', flex: '1 1 0', minWidth: 0 },
  '& > span': { height: 8, borderRadius: 4 },
});
