/*
 * Shows the current period with its progress, the moment of the year and the tasks that come next.
 * The period and the moment arrive separately: the period gives the bar, while the moment gives a
 * title, may give the days left and opens the list of tasks. Without a period the card shows
 * either the problem or the caller's sentence. Values are passed through readers before use, since
 * fields may be absent or of another type.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { daysBetween } from '../../../core/rules/days';
import type { ProposedTask, YearMoment } from '../../../core/server/endpoints/direction_home';
import type { SchoolPeriod } from '../../../core/server/endpoints/teacher';
import { isObject, numberOrNull, objects, text } from '../../../core/server/readers';
import type { Problem } from '../../exchange/optional_read';
import { Unavailable } from '../../exchange/unavailable';
import { counted } from '../../format/amounts';
import { hdm } from '../../format/dates';
import { ds, joined } from '../../format/texts';
import { PK } from '../../theme/palette';
import { HomeCard } from './home_card';
import { PeriodDays } from './period_days';

/**
 * Titles by the moment's `cle`. A key that isn't listed falls back to the `libelle` that came with
 * it.
 */
const moments: Record<string, string> = {
  RENTREE: 'Rentrée',
  EVALUATIONS: 'Période d’évaluations',
  FIN_PERIODE: 'Fin de période',
  FIN_ANNEE: 'Fin d’année',
  INSCRIPTIONS: 'Période d’inscriptions',
};

/** What the school calls this moment of the year, or nothing. */
function momentTitle(moment: YearMoment | null): string {
  const { cle, libelle } = moment ?? {};
  // The loose comparison catches null and undefined alike. Without a key there is no title, even
  // if a `libelle` is there.
  if (cle == null) return '';
  // `Object.hasOwn` keeps a key such as `constructor` from finding something inherited.
  return Object.hasOwn(moments, text(cle)) ? moments[text(cle)]! : text(libelle);
}

/** How many days the moment or the period still lasts; null where nobody says when it ends. */
export function daysLeft(
  moment: YearMoment | null,
  period: SchoolPeriod | null,
  today: string,
): number | null {
  const told = numberOrNull(moment?.daysLeft);
  // A number that came with the moment goes before one worked out from the period. Fractions are
  // cut off: 2.9 days read as 2.
  if (told !== null) return Math.trunc(told);
  // An empty or absent end gives null, which `Progress` shows as no remaining time at all.
  return text(period?.endsOn) ? daysBetween(today, text(period?.endsOn)) : null;
}

interface PeriodCardProps {
  title: string;
  period: SchoolPeriod | null;
  /** Why nobody knows the period. */
  problem: Problem | null;
  /** Said where there is none. */
  none: string;
  moment: YearMoment | null;
  /**
   * Shown only if the moment also has a `next` object; an empty list hides the whole lower part.
   */
  nextTasks: readonly ProposedTask[];
  /**
   * Used for both the bar and the days left, so that the two measure from the same day.
   */
  today: string;
  onTask: (task: ProposedTask) => void;
}

/** Where the year stands, and what it brings next. */
export function PeriodCard({ title, period, problem, none, ...rest }: PeriodCardProps) {
  const { moment, nextTasks, today, onTask } = rest;
  // The shape of `next` is checked before `from` is read. Null here leaves out the date and the
  // buttons together.
  const next = isObject<{ from?: unknown }>(moment?.next) ? moment.next : null;
  const tasks = objects<ProposedTask>(nextTasks);
  return (
    <HomeCard icon={CalendarMonth} title={title} data-testid="bloc-periode">
      {period && <Progress period={period} moment={moment} today={today} />}
      {!period && (problem ? <Unavailable problem={problem} /> : <p>{none}</p>)}
      {next && tasks.length > 0 && (
        <>
          {text(next.from) && <Line data-testid="bientot">{`À partir du ${hdm(text(next.from))} :`}</Line>}
          <Buttons>
            {tasks.map((task) => (
              <Button key={ds(task.id) + ds(task.label)} variant="outlined" onClick={() => onTask(task)}>
                {ds(task.label)}
              </Button>
            ))}
          </Buttons>
        </>
      )}
    </HomeCard>
  );
}

function Progress({
  period,
  moment,
  today,
}: Pick<PeriodCardProps, 'moment' | 'today'> & { period: SchoolPeriod }) {
  const left = daysLeft(moment, period, today);
  // Null has to be ruled out first: compared with 1 it would count as 0 and read as the last day.
  // Zero and negative numbers read "dernier jour", and from 1 on the days are counted.
  const remains = left === null ? '' : left < 1 ? 'dernier jour' : `encore ${counted(left, 'jour')}`;
  // Either half may be empty. If both are, the line below the bar is left out.
  const line = joined(momentTitle(moment), remains);
  return (
    <>
      <PeriodDays period={period} today={today} />
      {line && <Line data-testid="periode-ligne">{line}</Line>}
    </>
  );
}

const Line = styled('div')({ marginTop: 8, color: PK.text2, fontSize: 13.5 });

const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8, marginTop: 8 });
