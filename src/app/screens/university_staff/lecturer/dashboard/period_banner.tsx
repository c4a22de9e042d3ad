import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import type { SchoolPeriod } from '../../../../../core/server/endpoints/teacher';
import { isObject, object, objects, text } from '../../../../../core/server/readers';
import { hdm } from '../../../../format/dates';
import { deMot, ds } from '../../../../format/texts';
import { HomeCard } from '../../../../shared/staff_home/home_card';
import { PeriodDays } from '../../../../shared/staff_home/period_days';

interface PeriodBannerProps {
  period: SchoolPeriod;
  today: string;
  /** A statement is due at the end of each month. */
  adjunct: boolean;
  /** What the school has planned. */
  agenda: unknown;
  /** Of the school year, with what comes after it. */
  moment: unknown;
}

/** Where the period stands, and what it brings next. */
export function PeriodBanner({ period, today, adjunct, agenda, moment }: PeriodBannerProps) {
  const { next } = object<{ next?: unknown }>(moment);
  return (
    <HomeCard icon={CalendarMonth} title={ds(period.name)} data-testid="bandeau-periode">
      <PeriodDays period={period} today={today} />
      {adjunct && <p>{`fin du mois : état ${deMot(statementMonth(agenda).toLowerCase())}`}</p>}
      {isObject<{ from?: unknown; libelle?: unknown }>(next) && (
        <p>{`à partir du ${hdm(text(next.from))} : ${ds(next.libelle).toLowerCase()}`}</p>
      )}
    </HomeCard>
  );
}

/** The month whose statement comes next, which stands in brackets. */
function statementMonth(agenda: unknown): string {
  const entry = objects<{ kind?: unknown; title?: unknown }>(agenda).find(({ kind }) => kind === 'ETAT');
  return /\(([^)]+)\)/.exec(text(entry?.title))?.[1] ?? 'ce mois';
}
