/*
 * Sets the first day, a bar and the last day of a period in one row. The bar's part is the days
 * from the start to today over the days from the start to the end.
 */
import { styled } from '@mui/material/styles';
import { daysBetween } from '../../../core/rules/days';
import type { SchoolPeriod } from '../../../core/server/endpoints/teacher';
import { text } from '../../../core/server/readers';
import { hdm } from '../../format/dates';
import { PartBar } from '../../kit/figures/part_bar';
import { PK } from '../../theme/palette';

/** How much of a period has gone by. One without an end has neither bar nor last day. */
export function PeriodDays({ period, today }: { period: SchoolPeriod; today: string }) {
  const [start, end] = [text(period.startsOn), text(period.endsOn)];
  // Day 30 of 90 fills a third of the bar. The divisor is at least 1, so a period whose ends fall
  // on one day can't divide by zero.
  return (
    <Days>
      <span>{hdm(start)}</span>
      {end && (
        <>
          <PartBar part={daysBetween(start, today) / Math.max(1, daysBetween(start, end))} />
          <span>{hdm(end)}</span>
        </>
      )}
    </Days>
  );
}

const Days = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  color: PK.text3,
  fontSize: 12.5,
  '& > div': { flex: 1 },
});
