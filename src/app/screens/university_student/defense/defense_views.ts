import type {
  DefenseRecord,
  MyDefense,
  MyThesis,
  PairDefense,
  PlannedDefense,
  SoloDefense,
} from '../../../../core/server/endpoints/defense';
import { isObject, numberOrNull, object, objects, text } from '../../../../core/server/readers';
import type { OptionalRead, Problem } from '../../../exchange/optional_read';
import { ds } from '../../../format/texts';

interface Named {
  name?: unknown;
}

export interface JuryMember extends Named {
  role?: unknown;
  roleLabel?: unknown;
  quality?: unknown;
}

/** What the minutes of a defence say. */
export interface Minutes {
  grade?: unknown;
  scale?: unknown;
  mention?: unknown;
  number?: unknown;
}

interface Change {
  event?: unknown;
  at?: unknown;
  reason?: unknown;
}

/** One defence as it is shown, alone or in a pair. */
export interface MyDefenseView {
  id: string;
  title: string;
  /** Of the pair; null for who defends alone. */
  pairRef: string | null;
  planned: PlannedDefense;
  supervisor: string;
  partners: string[];
  minutes: Minutes | null;
  jury: OptionalRead<JuryMember[]>;
  history: Change[];
  corrections: string;
  correctionsDueOn: string;
  /** Why nobody knows the corrections, nor the grade of who defended alone. */
  problem: Problem | null;
}

interface ThesisDefense {
  id?: unknown;
  pv?: unknown;
  corrections?: unknown;
  correctionsDueOn?: unknown;
}

const thesesOf = (thesis: MyThesis | null) => objects<{ id?: unknown; defense?: unknown }>(thesis?.theses);

/** The defences to read, each once. */
export function defenseIds(mine: MyDefense, thesis: MyThesis | null): string[] {
  const planned = [...objects<PairDefense>(mine.pairs), ...thesesOf(thesis)].map((one) =>
    ds(object<ThesisDefense>(one.defense).id),
  );
  return [...new Set(planned.filter(Boolean))];
}

/** Puts together what the university tells of the defences of a student, in three kinds of answers. */
export function myDefenseViews(
  mine: MyDefense,
  thesis: OptionalRead<MyThesis>,
  records: ReadonlyMap<string, OptionalRead<DefenseRecord>>,
): MyDefenseView[] {
  const ofThesis = (thesisId: unknown) =>
    object<ThesisDefense>(thesesOf(thesis.answer).find(({ id }) => id === thesisId)?.defense);
  const shared = (thesisId: unknown, defenseId: unknown) => {
    const { corrections, correctionsDueOn } = ofThesis(thesisId);
    // Which defence it is may stand in the answer that is missing.
    const { answer, problem } = records.get(ds(defenseId)) ?? { ...thesis, answer: null };
    return {
      jury: { answer: answer && objects<JuryMember>(answer.members), problem },
      corrections: text(corrections).trim(),
      correctionsDueOn: text(correctionsDueOn),
      problem: thesis.problem,
    };
  };
  const pairs = objects<PairDefense>(mine.pairs).map((pair): MyDefenseView => {
    const planned = object<PlannedDefense>(pair.defense);
    const [signed] = objects<Minutes>(records.get(ds(planned.id))?.answer?.pvs);
    const scale = signed?.scale ?? object<Minutes>(ofThesis(pair.thesisId).pv).scale;
    return {
      id: ds(pair.id),
      title: ds(pair.title),
      pairRef: ds(pair.ref) || null,
      planned,
      supervisor: ds(pair.supervisorName),
      partners: objects<Named>(pair.partners).map(({ name }) => ds(name)),
      minutes: isObject<Minutes>(pair.pv) ? { ...pair.pv, ...(scale != null && { scale }) } : null,
      history: objects<Change>(pair.history).filter(({ event }) => event !== 'PUBLICATION'),
      ...shared(pair.thesisId, planned.id),
    };
  });
  const solo = objects<SoloDefense>(mine.solo).map((one): MyDefenseView => {
    const { id, pv } = ofThesis(one.thesisId);
    return {
      id: ds(one.thesisId),
      title: ds(one.title),
      pairRef: null,
      planned: one,
      supervisor: '',
      partners: [],
      minutes: isObject<Minutes>(pv) && numberOrNull(pv.grade) !== null ? pv : null,
      history: [],
      ...shared(one.thesisId, id),
    };
  });
  return [...pairs, ...solo];
}
