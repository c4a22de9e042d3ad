/*
 * Shows the day of one child as a panel: the date, a mark while the day is under way, the timeline
 * and two actions. The attendance comes from the caller, and both buttons only call back, so
 * nothing is loaded or sent here. The heading reads the day out of the answer, while the timeline
 * receives the whole answer.
 */
import BarChart from '@mui/icons-material/BarChart';
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import type { Attendance, SchoolDay } from '../../../../core/server/endpoints/attendance';
import { object, text } from '../../../../core/server/readers';
import { longDay } from '../../../format/dates';
import { Panel } from '../../../kit/cards';
import { isUnderWay } from '../../../shared/attendance/timeline_rows';
import { TodayTimeline } from '../../../shared/attendance/today_timeline';
import { PK, PRIMARY } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { useNow } from '../../../use_now';

interface DayStatusProps {
  /** Attendance as the server answers it for one child. */
  attendance: Attendance;
  onPresences: () => void;
  onJustify: () => void;
}

/** Whether a child is at school today. */
export function DayStatus({ attendance, onPresences, onJustify }: DayStatusProps) {
  // Read through `object` and `text`, so that the heading doesn't work on the raw answer.
  const today = object<SchoolDay>(attendance.today);
  // The mark depends on the present time as well as on the answer, hence the clock.
  const now = useNow();
  // The date in the heading is that of the answer, not of the device. The device's day serves only
  // to decide whether the answered day is under way, so the two can differ without the heading
  // changing.
  return (
    <Panel data-today>
      <Head>
        <CalendarMonth sx={{ color: PRIMARY }} />
        <div>
          <h2>Statut du jour</h2>
          <small>{longDay(text(today.day))}</small>
        </div>
        {isUnderWay(today, isoDay(now)) && <Running>En cours</Running>}
      </Head>
      <Line />
      <TodayTimeline attendance={attendance} />
      <Line />
      <Buttons>
        <Button variant="contained" startIcon={<BarChart />} onClick={onPresences}>
          Voir le détail des présences
        </Button>
        <Button variant="outlined" startIcon={<UploadFile />} onClick={onJustify}>
          Envoyer un justificatif
        </Button>
      </Buttons>
    </Panel>
  );
}

/**
 * The middle block takes all the free width, which pushes the mark to the right edge; `minWidth:
 * 0` lets it shrink on a narrow screen.
 */
const Head = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  '& > div': { flex: 1, minWidth: 0 },
  '& h2': { margin: 0, color: PK.ink, fontSize: 17, fontWeight: 800 },
  '& small': { color: PK.sub, fontSize: 13 },
});

/**
 * The dot before the words takes `currentColor`, so it follows the text colour. The inner quotes
 * of `content` are needed: without a valid value the browser draws no `::before` at all.
 */
const Running = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: 6,
  padding: '4px 10px',
  borderRadius: 20,
  backgroundColor: StatusColors.infoBg,
  color: StatusColors.infoFg,
  fontSize: 12.5,
  fontWeight: 700,
  '&::before': { content: '""', width: 7, height: 7, borderRadius: '50%', backgroundColor: 'currentColor' },
});

const Line = styled('hr')({ margin: '12px 0', border: 0, borderTop: `1px solid ${PK.line}` });

const Buttons = styled('div')({ display: 'grid', gap: 10 });
