import { styled } from '@mui/material/styles';
import { num } from '../../format/amounts';
import { inkc, PK, tonec } from '../../theme/palette';
import { useWidth } from '../../use_width';
import { CHART_HEIGHT, type ChartLabel, type ChartPoint, lineChartLayout } from './line_chart_layout';

interface ChartSeries {
  /** Whose marks these are, for those who have the chart read aloud. */
  readonly name?: string;
  readonly color: string;
  readonly points: readonly ChartPoint[];
}

interface LineChartProps {
  series: readonly ChartSeries[];
  labels: readonly ChartLabel[];
  /** Tints the surface under each line. */
  fill?: boolean;
  /** Writes each mark above its point. */
  showValues?: boolean;
}

/** Marks from 0 to 20 over time. */
export function LineChart({ series, labels, fill = false, showValues = false }: LineChartProps) {
  const [place, width] = useWidth<HTMLDivElement>();
  const chart = lineChartLayout(width);
  return (
    <Place ref={place}>
      {width > 0 && (
        <svg width={width} height={CHART_HEIGHT} role="img" aria-label={spoken(series, labels)}>
          {chart.grid.map(({ mark, y, from, to }) => (
            <g key={mark}>
              <line x1={from} x2={to} y1={y} y2={y} stroke={tonec('#E5EAF2')} />
              <Text x={26} y={y} textAnchor="end">
                {mark}
              </Text>
            </g>
          ))}
          {labels.map(([x, text]) => (
            <Text key={`${x} ${text}`} x={chart.labelAt(x)} y={chart.labelsY}>
              {text}
            </Text>
          ))}
          {series.map(({ color, points }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a series has no other identity than its place
            <g key={index} fill={color}>
              {fill && <path d={chart.area(points) ?? ''} fillOpacity={0.12} />}
              <path
                d={chart.line(points)}
                fill="none"
                stroke={color}
                strokeWidth={2.4}
                strokeLinejoin="round"
              />
              {points.map(([x, y], place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two marks of one day may be the same
                <g key={place}>
                  <circle cx={chart.across(x)} cy={chart.down(y)} r={4} />
                  {showValues && (
                    <Value x={chart.labelAt(x)} y={chart.down(y) - 12} fill={inkc(color)}>
                      {num(y)}
                    </Value>
                  )}
                </g>
              ))}
            </g>
          ))}
        </svg>
      )}
    </Place>
  );
}

/** The marks in words, each after the label under it. */
function spoken(series: readonly ChartSeries[], labels: readonly ChartLabel[]): string {
  const label = (at: number) => labels.find(([x]) => x === at)?.[1];
  const mark = ([x, y]: ChartPoint) => [label(x), num(y)].filter(Boolean).join(' ');
  return series
    .filter(({ points }) => points.length > 0)
    .map(({ name, points }) => [name, points.map(mark).join(' ; ')].filter(Boolean).join(' : '))
    .join('. ');
}

/** With some room above, for what is written over a mark of 20. */
const Place = styled('div')({
  boxSizing: 'content-box',
  height: CHART_HEIGHT,
  marginTop: -6,
  paddingTop: 6,
  overflow: 'hidden',
  '& > svg': { overflow: 'visible' },
});

const Text = styled('text')({
  fill: PK.muted,
  fontSize: 11,
  dominantBaseline: 'central',
  textAnchor: 'middle',
  '&[text-anchor="end"]': { textAnchor: 'end' },
});

const Value = styled('text')({
  fontSize: 12,
  fontWeight: 800,
  dominantBaseline: 'central',
  textAnchor: 'middle',
});
