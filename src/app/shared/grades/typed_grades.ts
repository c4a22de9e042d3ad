import type { GradeLine } from '../../../core/rules/grades';
import { isRefusal } from '../../../core/server/api_exception';
import type { EnteredGrade } from '../../../core/server/endpoints/evaluations';
import { object, text } from '../../../core/server/readers';
import type { Draft } from '../../exchange/draft';

export interface TypedGrade {
  typed: string;
  /** No mark then; what was typed before comes back after it. */
  absent?: boolean;
}

export interface Typing {
  /** By pupil, student or copy. `over`: what the school held as they were typed, and what was sent to it since. */
  grades: Readonly<Record<string, TypedGrade & { over: readonly string[] }>>;
}

interface Saved {
  endedAt: number;
  /** Neither taken nor refused: the school may hold either grade. */
  lost: boolean;
}

/**
 * The grades that are typed over those of the school, and what became of their saves. One without an answer leaves its
 * grades unsure: they count as unsaved, whatever is typed since, until a later save of them succeeds or the school tells
 * what it holds.
 */
export class TypedGrades {
  /** What was found again and has given way to another grade of the school. */
  replaced: ReadonlyMap<string, TypedGrade> = new Map();
  /** Typed before the page was opened, and not touched since. */
  private readonly _found: Set<string>;
  private _held: ReadonlyMap<string, unknown> = new Map();
  /** The last save of each. */
  private readonly _last = new Map<string, Saved>();
  private readonly _draft: Draft<Typing>;
  private readonly _toldAt: () => number;

  /** `toldAt`: of the page that shows the grades (`usePageLoad`). */
  constructor(draft: Draft<Typing>, toldAt: () => number) {
    this._draft = draft;
    this._toldAt = toldAt;
    this._found = new Set(Object.keys(draft.values.grades));
  }

  of(id: string): TypedGrade | undefined {
    return this._draft.values.grades[id];
  }

  type(id: string, grade: TypedGrade): void {
    const { grades } = this._draft.values;
    const over = grades[id]?.over ?? [wordOf(this._held.get(id))];
    this._found.delete(id);
    this._draft.change({ grades: { ...grades, [id]: { ...grade, over } } });
  }

  drop(isDropped: (id: string, grade: TypedGrade) => boolean = () => true): void {
    const kept = Object.entries(this._draft.values.grades).filter(([id, grade]) => !isDropped(id, grade));
    this._draft.change({ grades: Object.fromEntries(kept) });
  }

  /**
   * To call whenever the page shows more of what the school holds; of those `unsaved` something would be lost. What was
   * found again gives way where the school holds neither what it held then nor what was sent since. What has arrived is
   * typed no longer.
   */
  compare(held: ReadonlyMap<string, unknown>, unsaved: readonly string[]): void {
    this._held = held;
    // A copy may be older than what was typed.
    const told = this._toldAt() > 0;
    const gone = Object.entries(this._draft.values.grades).filter(([id, grade]) => {
      const found = this._found.has(id);
      if (isEmptied(grade)) return found;
      if (!told) return false;
      if (!unsaved.includes(id)) return found || grade.over.length > 1;
      return found && !grade.over.includes(wordOf(held.get(id)));
    });
    if (gone.length === 0) return;
    this.replaced = new Map([...this.replaced, ...gone.filter(([id]) => unsaved.includes(id))]);
    const ids = new Set(gone.map(([id]) => id));
    this.drop((id) => ids.has(id));
  }

  /** Gives the save of these back. The page reads again only once that has failed. */
  async follow<Answer>(lines: readonly GradeLine[], saving: Promise<Answer>): Promise<Answer> {
    this._sent(lines);
    const end = (isLost: (id: string) => boolean) => {
      for (const { studentId: id } of lines) {
        this._last.set(id, { lost: isLost(id), endedAt: performance.now() });
      }
    };
    try {
      const answer = await saving;
      end(() => false);
      return answer;
    } catch (failure) {
      end((id) => !isRefusal(failure) || this.isUnsure(id));
      throw failure;
    }
  }

  isUnsure(id: string): boolean {
    return this._last.get(id)?.lost === true && !this.isTold(id);
  }

  /** Whether what the page has read is of after the last save. */
  isTold(id: string): boolean {
    return (this._last.get(id)?.endedAt ?? 0) <= this._toldAt();
  }

  private _sent(lines: readonly GradeLine[]): void {
    const grades = { ...this._draft.values.grades };
    for (const { studentId: id, ...line } of lines) {
      this._found.delete(id);
      const grade = grades[id];
      if (grade) grades[id] = { ...grade, over: [...grade.over, wordOf(line)] };
    }
    this._draft.change({ grades });
  }
}

/** It withdraws nothing: the school's grade shows again. */
export const isEmptied = ({ typed, absent }: TypedGrade): boolean => !absent && typed.trim() === '';

/** Of a grade that a school holds or is sent, to compare; empty for none. */
function wordOf(grade: unknown): string {
  const { kind, value } = object<EnteredGrade>(grade);
  return kind === 'NOTE' ? String(value) : text(kind);
}
