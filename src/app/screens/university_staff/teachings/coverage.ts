import type {
  AvailableTeacher,
  Teacher,
  TeachingCoverage,
  TeachingLine,
  TeachingUnit,
} from '../../../../core/server/endpoints/teaching_coverage';
import { count, object, objects } from '../../../../core/server/readers';
import { hoursOfWork } from '../../../format/amounts';
import { ds, joined } from '../../../format/texts';

export interface Allocation {
  staffId?: unknown;
  teacher?: unknown;
}

export interface TaughtElement {
  id?: unknown;
  code?: unknown;
  name?: unknown;
}

/** All lines, those that need somebody, those of adjunct lecturers. */
export type View = 'tout' | 'sans' | 'vacataires';

export const isToAssign = ({ state }: TeachingLine) => state !== 'ATTRIBUE';

const isAdjuncts = ({ allocations }: TeachingLine) =>
  objects<Allocation>(allocations).some(({ teacher }) => object<Teacher>(teacher).category === 'VACATAIRE');

const views: Record<View, (line: TeachingLine) => boolean> = {
  tout: () => true,
  sans: isToAssign,
  vacataires: isAdjuncts,
};

const linesOf = ({ lines }: TeachingUnit) => objects<TeachingLine>(lines);

/** How many lines each view counts: what comes on top of a curriculum is shown, but not counted. */
export function viewCount(units: readonly TeachingUnit[], view: View): number {
  return units.flatMap(linesOf).filter((line) => line.extra !== true && views[view](line)).length;
}

/** What a view shows of each unit, lines that need somebody first. Only the whole shows units without any. */
export function shownUnits(units: readonly TeachingUnit[], view: View) {
  return units
    .map((unit) => {
      const lines = linesOf(unit).filter(views[view]);
      const toAssign = lines.filter(isToAssign);
      const assigned = lines.filter((line) => !isToAssign(line));
      return { unit, lines: [...toAssign, ...assigned], toAssign: toAssign.length };
    })
    .filter(({ lines }) => view === 'tout' || lines.length > 0);
}

export const lineKey = ({ elementId, sessionType, groupId }: TeachingLine) =>
  `${ds(elementId)}-${ds(sessionType)}-${ds(groupId, 'x')}`;

export const elementOf = ({ elements }: TeachingUnit, { elementId }: TeachingLine): TaughtElement =>
  objects<TaughtElement>(elements).find(({ id }) => id === elementId) ?? {};

export const groupOf = ({ groupLabel }: TeachingLine) => ds(groupLabel) || 'Promotion entière';

/** What is taught, to whom and for how long. */
export function lineFacts(line: TeachingLine, element: TaughtElement): string {
  const { state, expectedHours, plannedHours, allocations } = line;
  const planned = state !== 'SANS_ENSEIGNANT' && objects(allocations).length > 0;
  const hours = hoursOfWork(planned ? plannedHours : expectedHours);
  return joined(ds(element.code), groupOf(line), state === 'SANS_ENSEIGNANT' ? `${hours} prévues` : hours);
}

/** Who has just been given a line. */
export interface Assignment {
  line: TeachingLine;
  teacher: AvailableTeacher;
  hours: number;
}

const isSameLine = (given: TeachingLine) => (line: TeachingLine) =>
  lineKey(line) === lineKey(given) && line.extra === given.extra;

/** Whether the university has given the line to that lecturer. */
export function isAssigned({ units }: TeachingCoverage, { line, teacher }: Assignment): boolean {
  const lines = objects<TeachingUnit>(units).flatMap(linesOf).filter(isSameLine(line));
  return lines.some(({ allocations }) =>
    objects<Allocation>(allocations).some(({ staffId }) => staffId === teacher.staffId),
  );
}

/** The same promotion once somebody was given a line, until the school tells it. */
export function withAssignment(coverage: TeachingCoverage, assignment: Assignment): TeachingCoverage {
  const { line: given, teacher, hours } = assignment;
  const isGiven = isSameLine(given);
  const assigned = {
    state: 'ATTRIBUE',
    plannedHours: hours,
    allocations: [{ staffId: teacher.staffId, teacher }],
  };
  const summary = object<{ covered?: unknown; uncovered?: unknown }>(coverage.summary);
  const counted = given.extra === true ? 0 : 1;
  return {
    ...coverage,
    summary: {
      ...summary,
      covered: count(summary.covered) + counted,
      uncovered: count(summary.uncovered) - counted,
    },
    units: objects<TeachingUnit>(coverage.units).map((unit) => ({
      ...unit,
      lines: linesOf(unit).map((line) => (isGiven(line) ? { ...line, ...assigned } : line)),
    })),
  };
}
