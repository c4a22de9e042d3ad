/*
 * Turns the morning and afternoon roll calls into attendance figures for a school. presencesOn
 * counts one day, and presencesLately repeats it over recent days, giving null rather than 0 where
 * no class was called.
 */
import { schoolDays } from '../days';
import type { SchoolState } from '../state';
import { rollCall } from './roll_calls';

/** How many pupils the roll calls of one day found in class. */
export function presencesOn(school: SchoolState, schoolId: string, day: string) {
  const classes = school.everyClass.filter((one) => one.schoolId === schoolId);
  const called = classes.flatMap(({ id, pupils }) => {
    const marks = (['AM', 'PM'] as const).flatMap((half) => rollCall(school, id, day, half)?.marks ?? []);
    // A class without a roll is left out of enrolled too, so it doesn't weigh on the rate.
    return marks.length > 0 ? { pupils, marks } : [];
  });
  const enrolled = called.reduce((total, { pupils }) => total + pupils.length, 0);
  // A pupil is away only if each roll taken that day marks an absence: missing the morning but
  // present in the afternoon counts as attended.
  const away = called.flatMap(({ pupils, marks }) =>
    pupils.filter(({ id }) => marks.every((one) => /^ABS/.test(one.get(id) ?? ''))),
  );
  const attended = enrolled - away.length;
  return {
    classesWithRoll: called.length,
    enrolled,
    attended,
    attendanceRate: enrolled > 0 ? (100 * attended) / enrolled : 0,
  };
}

/** The last eight days of class before today, the oldest first. */
export function presencesLately(school: SchoolState, schoolId: string) {
  const days = schoolDays(school).slice(1, 9).reverse();
  return days.map((day) => {
    const { classesWithRoll, attendanceRate } = presencesOn(school, schoolId, day);
    return { day, recorded: classesWithRoll, presenceRate: classesWithRoll > 0 ? attendanceRate : null };
  });
}
