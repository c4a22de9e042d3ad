/*
 * Gathers once, for one person and one day, the values that the hero, the shortcuts, the to-do
 * list and the cards of the home share. Each answer may still be missing, so each fact falls back
 * to null on its own instead of failing the whole home.
 */
import { currentPeriod } from '../../../../core/rules/school_years';
import type { UserRights } from '../../../../core/rules/user_rights';
import type {
  AttendanceBlock,
  EnrollmentBlock,
  FinanceBlock,
  YearMoment,
} from '../../../../core/server/endpoints/direction_home';
import { isObject } from '../../../../core/server/readers';
import type { SchoolHomeData } from './home_data';
import { availableBlock } from './school_kpis';

/**
 * Derived from the function, so a fact added to the returned object reaches the cards' props
 * without a second declaration.
 */
export type SchoolFacts = ReturnType<typeof schoolFacts>;

/** What the cards of a school's home are made of; null where the school doesn't tell it to this person. */
export function schoolFacts(data: SchoolHomeData, rights: Pick<UserRights, 'can'>, today: string) {
  const { answer: dashboard } = data.dashboard;
  const { answer: home } = data.home;
  // Held apart because an available block isn't enough: the amount due must be told and the person
  // must hold `finance.read`. An amount of 0 passes, as only null and undefined are refused.
  const finance = availableBlock<FinanceBlock>(dashboard?.finance);
  return {
    today,
    dashboard,
    home,
    enrollment: availableBlock<EnrollmentBlock>(dashboard?.enrollment),
    attendance: availableBlock<AttendanceBlock>(dashboard?.attendance),
    finance: finance?.remaining != null && rights.can('finance.read') ? finance : null,
    period: currentPeriod(data.years.answer ?? [], today),
    moment: isObject<YearMoment>(home?.moment) ? home.moment : null,
  };
}
