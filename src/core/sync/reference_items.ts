import { isObject, type JsonObject, list, object, objects, text, textOrNull } from '../server/readers';

/** A badge that the device knows without asking the server. */
export interface LocalBadge {
  itemKey: string;
  lastName: string;
  firstNames: string;
  classCode: string | null;
  /** The pupil's name and class, as screens show them. */
  display: string;
}

/** A class whose roll can be called without network. */
export interface LocalClass {
  id: string;
  code: string;
  /** Its short name, where another school's class has the same code. */
  school?: string;
  students: LocalStudent[];
  /** The half-days with lessons, for each day as the server writes it. */
  days: ReadonlyMap<string, RollSlot[]>;
}

interface LocalStudent {
  id: string;
  lastName: string;
  firstNames: string;
}

interface RollSlot {
  /** `AM` is the morning, any other code the afternoon. */
  slot: string;
  start: string;
  end: string;
}

/** What lists call a class: 6e A, or 6e A · Les Palmiers. */
export const classLabel = ({ code, school }: LocalClass): string => (school ? `${code} · ${school}` : code);

/** Null when the data doesn't say whose badge it is: the badge is then one that the device doesn't know. */
export function localBadge(itemKey: string, data: unknown): LocalBadge | null {
  if (!hasTexts(data, 'lastName', 'firstNames', 'number', 'studentId')) return null;
  const { lastName, firstNames } = data;
  const classCode = textOrNull(data.classCode);
  const display = `${lastName} ${firstNames}${classCode === null ? '' : ` · ${classCode}`}`;
  return { itemKey, lastName, firstNames, classCode, display };
}

/**
 * Null when a pupil can't be named: a roll called without one of them would be wrong. `schools` has the names that are
 * known, by their `id`.
 */
export function localClass(data: unknown, schools: JsonObject): LocalClass | null {
  if (!hasTexts(data, 'id', 'code', 'schoolId') || !Array.isArray(data.students)) return null;
  const students: LocalStudent[] = [];
  for (const student of data.students) {
    if (!hasTexts(student, 'id', 'lastName', 'firstNames')) return null;
    students.push({ id: student.id, lastName: student.lastName, firstNames: student.firstNames });
  }
  const days = new Map(objects(data.days).map(({ day, slots }) => [text(day), list(slots).map(rollSlot)]));
  return { id: data.id, code: data.code, school: text(schools[data.schoolId]), students, days };
}

function rollSlot(data: unknown): RollSlot {
  const { slot, start, end } = object(data);
  return { slot: text(slot), start: text(start), end: text(end) };
}

function hasTexts<K extends string>(
  data: unknown,
  ...members: K[]
): data is Record<K, string> & Record<string, unknown> {
  return isObject(data) && members.every((member) => typeof data[member] === 'string');
}
