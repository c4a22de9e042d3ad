import { styled } from '@mui/material/styles';
import { useDestinations } from '../../../destinations';
import { Scroll, TwoCols } from '../../../kit/layout';
import { useIsWide } from '../../../use_is_wide';
import { studentDayOver } from './derived';
import { NextCard } from './next_card';
import { NowCard } from './now_card';
import type { PupilDay } from './pupil_day';
import { TodayCard } from './today_card';

/** The day of a pupil; once its classes are over, what comes next. */
export function StudentHomeView(day: PupilDay) {
  const tablet = useIsWide(600);
  const over = studentDayOver(day);
  const Layout = tablet ? (over ? TabletOff : TabletDay) : over ? PhoneOff : PhoneDay;
  return (
    <Scroll key={over ? 'off' : 'day'}>
      <div data-testid={over ? 'student-home-off' : 'student-home-day'}>
        <Layout day={day} />
      </div>
    </Scroll>
  );
}

function PhoneDay({ day }: { day: PupilDay }) {
  const { MotDuJourCard } = useDestinations();
  return (
    <Column>
      <MotDuJourCard app={day.app} school />
      <NowCard day={day} />
    </Column>
  );
}

function PhoneOff({ day }: { day: PupilDay }) {
  const { MotDuJourCard } = useDestinations();
  return (
    <Column>
      <MotDuJourCard app={day.app} school />
      <NextCard day={day} />
    </Column>
  );
}

function TabletDay({ day }: { day: PupilDay }) {
  const { MotDuJourCard } = useDestinations();
  const big = useIsWide(1000);
  return (
    <TwoCols
      stackBelow={700}
      sideWidth={big ? 370 : 330}
      main={
        <>
          <MotDuJourCard app={day.app} school />
          <NowCard day={day} big={big} />
          <TodayCard day={day} />
        </>
      }
    />
  );
}

function TabletOff({ day }: { day: PupilDay }) {
  const { MotDuJourCard } = useDestinations();
  const big = useIsWide(1000);
  return (
    <TwoCols
      stackBelow={700}
      sideWidth={big ? 400 : 330}
      main={<MotDuJourCard app={day.app} school />}
      side={<NextCard day={day} big />}
    />
  );
}

const Column = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 14 });
