/*
 * Loads the attendance of the signed-in pupil through the shared online frame and lays the answer
 * out in two blocks: the month with today's panel, and the recent days with a note. Both blocks
 * are built as elements before the layout is chosen, so the narrow and the wide screen show the
 * same content and differ only in its arrangement and in the page head.
 */
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import { styled } from '@mui/material/styles';
import type { Attendance } from '../../../core/server/endpoints/attendance';
import { studentAttendance } from '../../../core/server/endpoints/pupil';
import { Online } from '../../exchange/load_frame';
import { PageHead } from '../../kit/headings';
import { Scroll, TwoCols } from '../../kit/layout';
import { MonthStats } from '../../shared/attendance/month_stats';
import { RecentDays } from '../../shared/attendance/recent_days';
import { TodayPanel } from '../../shared/attendance/today_panel';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { useIsWide } from '../../use_is_wide';

/** The presences of a pupil, as the establishment confirmed them. */
export function PresencesPage({ app }: { app: AppState }) {
  return (
    <Online app={app} title="Présences" load={studentAttendance}>
      {(attendance) => <Presences attendance={attendance} />}
    </Online>
  );
}

function Presences({ attendance }: { attendance: Attendance }) {
  const tablet = useIsWide(600);
  const month = (
    <div>
      <Figures>
        <MonthStats attendance={attendance} justifs={false} />
      </Figures>
      <TodayPanel attendance={attendance} />
    </div>
  );
  const recent = (
    <div>
      <RecentDays
        attendance={attendance}
        title="Derniers jours"
        none="Aucune présence enregistrée pour le moment."
      />
      <Note>
        Seules les présences confirmées par l’établissement sont affichées. Une absence se justifie par tes
        parents.
      </Note>
    </div>
  );
  // The narrow layout stacks the blocks with the month first and leaves out PageHead.
  if (!tablet) {
    return (
      <Scroll>
        {month}
        {recent}
      </Scroll>
    );
  }
  // The threshold of 700 for stacking lies above the 600 that leads here, so a width between the
  // two gets the page head and the wider padding without yet having its two columns.
  return (
    <Scroll padding="16px 24px 24px">
      <PageHead
        icon={EventAvailable}
        title="Présences"
        subtitle="Tes arrivées, retards et absences, tels que confirmés par l’établissement."
      />
      <TwoCols main={month} side={recent} sideWidth={380} stackBelow={700} />
    </Scroll>
  );
}

const Figures = styled('div')({ marginBottom: 14 });

const Note = styled('p')({ margin: 0, color: PK.muted, fontSize: 12, textAlign: 'center' });
