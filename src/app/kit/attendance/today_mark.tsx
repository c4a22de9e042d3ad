/*
 * Turns the attendance value of today into one icon with a word: todayMark picks the status and
 * the label, statusLook the icon and its colour, and a label too long for its place ends in an
 * ellipsis.
 */
import { styled } from '@mui/material/styles';
import { statusLook } from '../status_look';
import { todayMark } from './timeline_rows';

/** Whether a pupil is at school, in a word beside the name. */
export function TodayMark({ today }: { today: unknown }) {
  const mark = todayMark(today);
  // Without a mark nothing is drawn, not even an empty box beside the name.
  if (!mark) return null;
  const { icon: StatusIcon, foreground } = statusLook(mark.status);
  return (
    <Mark sx={{ color: foreground }}>
      <StatusIcon />
      <span>{mark.label}</span>
    </Mark>
  );
}

const Mark = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 4,
  fontSize: 12.5,
  fontWeight: 700,
  '& > svg': { fontSize: 15 },
  '& > span': { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
});
