/*
 * Shows the attendance of one child at a time: the month's figures, today and the recent days. The
 * choice belongs to the parent component, which passes `child` in and hears of a new one through
 * `onChild`. The page itself reads nothing from the server; it works on the `attendance` list it
 * is given and hands the same list to `JustifyPage`.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { chosenAmong } from '../../../core/rules/children';
import type { Attendance } from '../../../core/server/endpoints/attendance';
import { text } from '../../../core/server/readers';
import { Scroll } from '../../kit/layout';
import { EmptyState } from '../../kit/notices';
import { useNavigator } from '../../navigation/navigator';
import { MonthStats } from '../../shared/attendance/month_stats';
import { RecentDays } from '../../shared/attendance/recent_days';
import { TodayPanel } from '../../shared/attendance/today_panel';
import { ChildSelector } from '../../shared/children/child_selector';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { JustifyPage } from './justify_page';

interface PresencesPageProps {
  app: AppState;
  /** One for each child whose presences the family may follow. */
  attendance: readonly Attendance[];
  /** The `studentId` of the chosen child, which the home keeps. */
  child?: string;
  onChild: (studentId: string) => void;
}

/** The month, the day and the last days of one child. */
export function PresencesPage({ app, attendance, child, onChild }: PresencesPageProps) {
  const navigator = useNavigator();
  // `child` may be unset or name somebody who is not in the list, so what follows uses `shown` and
  // not `child`. The id held by the parent is not corrected here; it changes when the family picks
  // a child.
  const shown = chosenAmong(attendance, child);
  // With an empty list there is no one to fall back on.
  if (!shown) {
    return (
      <EmptyState
        icon={CalendarMonth}
        title="Rien à afficher"
        text="Aucun enfant dont vous pouvez consulter les présences."
      />
    );
  }
  // The form gets every child of the list and starts with the one on view.
  const justify = () =>
    void navigator.push(<JustifyPage app={app} kids={attendance} studentId={text(shown.studentId)} />);
  return (
    <Scroll>
      <Head>
        <h2>Le suivi de mes enfants</h2>
        <Button variant="outlined" startIcon={<UploadFile />} onClick={justify}>
          Justifier une absence
        </Button>
      </Head>
      <Figures>
        <ChildSelector kids={attendance} selected={shown.studentId} onSelect={onChild} />
        <MonthStats attendance={shown} justifs={false} />
      </Figures>
      <TodayPanel attendance={shown} />
      <RecentDays attendance={shown} title="Historique récent" none="Aucune présence enregistrée." />
    </Scroll>
  );
}

const Head = styled('header')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: 12,
  '& > h2': { margin: 0, color: PK.ink, fontSize: 22, fontWeight: 800 },
});

/**
 * `minWidth: 0` lets the selector and the figures shrink with the page instead of widening the
 * grid beyond it.
 */
const Figures = styled('div')({ display: 'grid', gap: 12, margin: '12px 0 14px', '& > *': { minWidth: 0 } });
