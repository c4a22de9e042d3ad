import type {
  OfferedUnit,
  UnitGroup,
  UnitRegistration,
} from '../../../../core/server/endpoints/portal_registration';
import { count, numberOrNull, object, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** What a student has ticked, and on which state of the registration. */
export interface Ticks {
  rowVersion: unknown;
  units: readonly string[];
}

const unitsOf = ({ groups }: UnitRegistration) =>
  objects<UnitGroup>(groups).flatMap(({ units }) => objects<OfferedUnit>(units));

const chosenBySchool = (registration: UnitRegistration) =>
  unitsOf(registration)
    .filter(({ chosen }) => chosen === true)
    .map(({ id }) => ds(id));

/** The units selected: what was ticked, unless the registration has changed since. */
export function selectedUnits(registration: UnitRegistration, ticks: Ticks | undefined): readonly string[] {
  return ticks && ticks.rowVersion === registration.rowVersion ? ticks.units : chosenBySchool(registration);
}

/** Whether no place is left for this student: the one that they hold stays theirs until they save without it. */
export const isFull = ({ chosen, offer }: OfferedUnit, selected: boolean): boolean =>
  object<{ full?: unknown }>(offer).full === true && chosen !== true && !selected;

/** The selection once a unit was touched: a single choice moves, and no group takes more than its number. */
export function toggled(
  selected: readonly string[],
  { choose, units }: UnitGroup,
  id: string,
): readonly string[] {
  if (selected.includes(id)) return selected.filter((one) => one !== id);
  const inGroup = new Set(objects<OfferedUnit>(units).map((unit) => ds(unit.id)));
  const most = count(choose);
  const others = most === 1 ? selected.filter((one) => !inGroup.has(one)) : selected;
  return others.filter((one) => inGroup.has(one)).length < most ? [...others, id] : others;
}

/** What a selection makes of a registration. */
export function standing(registration: UnitRegistration, selected: readonly string[]) {
  const summary = object<{ mandatory?: unknown; granted?: unknown }>(registration.summary);
  const units = unitsOf(registration).filter(({ id }) => selected.includes(ds(id)));
  const credits = units.reduce((sum, unit) => sum + count(unit.credits), 0);
  const held = chosenBySchool(registration);
  return {
    total: count(summary.mandatory) + count(summary.granted) + credits,
    expected: numberOrNull(registration.creditsExpected),
    /** Not saved yet. */
    differs: held.length !== selected.length || held.some((id) => !selected.includes(id)),
    missing: objects<UnitGroup>(registration.groups).reduce((sum, group) => {
      const taken = objects<OfferedUnit>(group.units).filter(({ id }) => selected.includes(ds(id))).length;
      return sum + Math.max(0, count(group.choose) - taken);
    }, 0),
  };
}
