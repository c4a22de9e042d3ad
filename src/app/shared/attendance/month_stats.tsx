/*
 * Turns a pupil's month into tiles: presences as a rate, late arrivals and absences as counts and,
 * unless switched off, the justifications that wait. The first three figures come from
 * attendance.month and share one tap handler; the fourth reads a count outside the month and takes
 * no tap. The measured width of the container then decides how many tiles stand in a row and
 * whether they are laid out vertically.
 */
import CancelOutlined from '@mui/icons-material/CancelOutlined';
import DescriptionOutlined from '@mui/icons-material/DescriptionOutlined';
import GroupsOutlined from '@mui/icons-material/GroupsOutlined';
import Schedule from '@mui/icons-material/Schedule';
import { styled } from '@mui/material/styles';
import type { Attendance, MonthOfPresences } from '../../../core/server/endpoints/attendance';
import { object, whole } from '../../../core/server/readers';
import { ds } from '../../format/texts';
import { StatTile } from '../../kit/figures/stat_tiles';
import { fgc, fillc } from '../../theme/palette';
import { calloutTones, type Tone } from '../../theme/status_colors';
import { useWidth } from '../../use_width';

interface MonthStatsProps {
  /** Attendance as the server answers it for one pupil. */
  attendance: Attendance;
  /** Adds the justifications that wait for a decision. */
  justifs?: boolean;
  /** Opens the presences. */
  onPresences?: () => void;
}

const GAP = 10;
const violet: Tone = { foreground: fgc('#7C3AED'), background: fillc('#EDE9FE') };

/** The month of a pupil in figures. */
export function MonthStats({ attendance, justifs = true, onPresences }: MonthStatsProps) {
  const [place, width] = useWidth<HTMLDivElement>();
  const month = object<MonthOfPresences>(attendance.month);
  const figures = [
    { label: 'Présences', icon: GroupsOutlined, tone: calloutTones.confirme, ...presence(month) },
    {
      label: 'Retards',
      icon: Schedule,
      tone: calloutTones.surveiller,
      value: ds(month.late, '0'),
      sub: 'ce mois-ci',
    },
    {
      label: 'Absences',
      icon: CancelOutlined,
      tone: calloutTones.alerte,
      value: ds(month.absent, '0'),
      sub: 'ce mois-ci',
    },
  ].map((figure) => ({ ...figure, onTap: onPresences }));
  if (justifs) {
    const value = ds(attendance.justificationsPending, '0');
    // The handler is undefined rather than left out, because the inferred type of the elements of
    // figures requires that key.
    const waiting = { label: 'Justificatifs', value, sub: 'en attente', onTap: undefined };
    figures.push({ ...waiting, icon: DescriptionOutlined, tone: violet });
  }

  // Three tiles count as one row at any width; four do so from 640 px, and go two by two below.
  const columns = figures.length === 3 || width >= 640 ? figures.length : 2;
  // Four tiles in 640 px get (640 - 30) / 4 = 152.5 px each, less than 210, so they turn vertical
  // until the container reaches 870 px. For three tiles that limit is 650 px.
  const vertical = columns > 2 && (width - GAP * (columns - 1)) / columns < 210;
  return (
    <Tiles ref={place} sx={{ '& > *': { flex: `1 1 calc(${100 / columns}% - ${GAP}px)` } }}>
      {figures.map(({ tone, ...figure }) => (
        <StatTile
          key={figure.label}
          {...figure}
          iconColor={tone.foreground}
          borderColor={tone.background}
          vertical={vertical}
        />
      ))}
    </Tiles>
  );
}

function presence(month: MonthOfPresences): { value: string; sub: string } {
  const [total, present] = [whole(month.total), whole(month.present)];
  // A month without a total shows a dash, which also keeps the rate below from dividing by zero.
  if (total === 0) return { value: '-', sub: 'ce mois-ci' };
  // 17 presences out of 19 give 89.47, shown as 89 % above 17 / 19.
  return { value: `${Math.round((present * 100) / total)} %`, sub: `${present} / ${total}` };
}

/** Fewer in a row where enlarged words need more room. */
const Tiles = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: GAP });
