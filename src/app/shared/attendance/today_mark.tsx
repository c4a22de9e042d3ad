import EventBusy from '@mui/icons-material/EventBusy';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../core/rules/days';
import type { SchoolDay } from '../../../core/server/endpoints/attendance';
import { object } from '../../../core/server/readers';
import { statusLook } from '../../kit/status_look';
import { useNow } from '../../use_now';
import { todayMark } from './timeline_rows';

interface TodayMarkProps {
  /** The school day, as the answers about attendance describe it. */
  today: unknown;
  /** Says that it is about today, where nothing around does. */
  dated?: boolean;
}

/** Whether a pupil is at school, in a word beside the name. */
export function TodayMark({ today, dated = false }: TodayMarkProps) {
  const mark = todayMark(today, isoDay(useNow()));
  if (!mark) return null;
  const { icon, foreground } = statusLook(mark.status);
  const MarkIcon = object<SchoolDay>(today).schoolDay === false ? EventBusy : icon;
  return (
    <Mark data-today sx={{ color: foreground }}>
      <MarkIcon />
      <span>{dated ? `Aujourd’hui : ${mark.label}` : mark.label}</span>
    </Mark>
  );
}

const Mark = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 4,
  fontSize: 12.5,
  fontWeight: 700,
  '& > svg': { flex: 'none', fontSize: 15 },
});
