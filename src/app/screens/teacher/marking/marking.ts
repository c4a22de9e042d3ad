import { Observable } from '../../../../core/observable';
import { errorMessage, isOffline } from '../../../../core/server/api_exception';
import { num } from '../../../format/amounts';
import type { TypedGrades } from '../../../shared/grades/typed_grades';
import type { Paper } from './paper';
import { parseScore, scoreProblem } from './score';

interface Copy {
  code: string;
  /** The mark that the school is known to have had. */
  recorded: number | null;
  /** A save had no answer: the school may have another one by now. */
  unsure: boolean;
  /** What the field shows. */
  readonly typed: string;
  /** Why the last save failed. */
  failure: string | null;
  saving: Promise<boolean> | null;
}

type Send = (code: string, value: number) => Promise<unknown>;

/** Whether the school has what the field shows. An emptied field keeps the mark that was recorded. */
export function isMarked({ recorded, unsure, typed }: Pick<Copy, 'recorded' | 'unsure' | 'typed'>): boolean {
  if (recorded === null || unsure) return false;
  const value = parseScore(typed);
  return value === null || value === recorded || typed === num(recorded);
}

const markAsTyped = (recorded: number | null) => (recorded === null ? '' : num(recorded));

/** As other grades of a school are told. */
const gradeOf = ({ recorded }: Pick<Copy, 'recorded'>) =>
  recorded === null ? null : { kind: 'NOTE', value: recorded };

/** Whether leaving would lose what was typed: an emptied field has nothing to save. */
const isUnsaved = (copy: Copy) => parseScore(copy.typed) !== null && !isMarked(copy);

/** The marks of one paper while they are typed, and their way to the school, one by one. */
export class Marking extends Observable {
  readonly scale: number;
  readonly step: number;
  readonly copies: readonly Copy[];
  /** The place of the copy shown alone. */
  place: number;
  savedAt: Date | null = null;
  readonly grades: TypedGrades;
  private readonly _send: Send;
  /** The copy shown, where nobody asked for it or has touched it since. */
  private _cameByItself = false;

  constructor({ scale, step, copies }: Paper, send: Send, grades: TypedGrades) {
    super();
    this._send = send;
    this.grades = grades;
    this.scale = scale;
    this.step = step;
    this.copies = copies.map(({ code, recorded }) => ({
      code,
      recorded,
      unsure: false,
      get typed() {
        return grades.of(code)?.typed ?? markAsTyped(this.recorded);
      },
      failure: null,
      saving: null,
    }));
    this.place = Math.max(
      0,
      copies.findIndex(({ recorded }) => recorded === null),
    );
  }

  /** The codes of the copies that hold back the submission. */
  get missing(): string[] {
    return this.copies.filter((copy) => !isMarked(copy)).map(({ code }) => code);
  }

  get unsaved(): boolean {
    return this.copies.some(isUnsaved);
  }

  get saving(): boolean {
    return this.copies.some((copy) => copy.saving);
  }

  problem(copy: Copy): string | null {
    return copy.failure ?? (isMarked(copy) ? null : scoreProblem(copy.typed, this.scale, this.step));
  }

  /** What is on its way can't be changed. */
  type(copy: Copy, typed: string): void {
    if (copy.saving) return;
    copy.failure = null;
    this._cameByItself = false;
    this.grades.type(copy.code, { typed });
    this.notifyListeners();
  }

  show(place: number): void {
    this.place = place;
    this._cameByItself = false;
    this.notifyListeners();
  }

  /** Resolves with whether nothing is left to send. One save at a time, or an earlier mark could arrive last. */
  async save(copy: Copy): Promise<boolean> {
    if (copy.saving) return copy.saving;
    if (scoreProblem(copy.typed, this.scale, this.step) && !isMarked(copy)) return false;
    const value = parseScore(copy.typed);
    if (value === null || isMarked(copy)) return true;
    copy.saving = this._save(copy, value);
    this.notifyListeners();
    return copy.saving;
  }

  /** Resolves with whether nothing is left to send; else the first copy that holds it back is shown. */
  async saveAll(): Promise<boolean> {
    const saved = await Promise.all(this.copies.map((copy) => this.save(copy)));
    if (saved.includes(false)) this.show(saved.indexOf(false));
    return !saved.includes(false);
  }

  /**
   * Takes over the marks that the school tells, also those that it may have taken, and then their failures back. What is
   * typed stays, unless the correction is no longer `open`: then every copy shows the mark that the school has.
   */
  follow({ copies }: Paper, open: boolean): void {
    const { place } = this;
    const failed = Boolean(this.copies[place]?.failure);
    const held = new Map(copies.map(({ code, recorded }) => [code, recorded]));
    const settled = this.copies.filter(({ saving }) => !saving);
    for (const copy of settled) {
      if (!this.grades.isTold(copy.code)) continue;
      copy.recorded = held.get(copy.code) ?? null;
      copy.unsure = false;
    }
    const unsaved = this.copies.filter(isUnsaved).map(({ code }) => code);
    this.grades.compare(new Map(this.copies.map((copy) => [copy.code, gradeOf(copy)])), unsaved);
    if (!open) this.grades.drop();
    for (const copy of settled) {
      if (!open || isMarked(copy)) copy.failure = null;
    }
    this.notifyListeners();
    // It had arrived all the same: what is typed now is the mark of the next copy.
    if (open && failed && !this.copies[place]!.failure) {
      this._leave(place);
      this._cameByItself = this.place !== place;
    }
  }

  /** Saves the copy shown alone, then shows the next one, unless the person has moved on meanwhile. */
  async next(): Promise<void> {
    const { place } = this;
    // Pressed for the copy before, which has just gone.
    if (this._cameByItself) {
      this._cameByItself = false;
      return;
    }
    if (await this.save(this.copies[place]!)) this._leave(place);
  }

  /** Once no mark is on its way any more. */
  async settled(): Promise<void> {
    await Promise.all(this.copies.map((copy) => copy.saving));
  }

  private _leave(place: number): void {
    if (this.place === place && place < this.copies.length - 1) this.show(place + 1);
  }

  private async _save(copy: Copy, value: number): Promise<boolean> {
    try {
      await this._send(copy.code, value);
      copy.recorded = value;
      this.grades.drop((code) => code === copy.code);
      copy.failure = null;
      this.savedAt = new Date();
      return true;
    } catch (failure) {
      copy.failure = isOffline(failure)
        ? 'Pas de réseau : note non enregistrée. Réessayez dès que la connexion revient.'
        : errorMessage(failure);
      return false;
    } finally {
      copy.unsure = this.grades.isUnsure(copy.code);
      copy.saving = null;
      this.notifyListeners();
    }
  }
}
