import type { ReactNode } from 'react';
import { Observable } from '../../core/observable';

type EntryKind = 'page' | 'dialog' | 'sheet' | 'drawer';

/** Answers whether the page may close. One that answers false has usually done something else instead. */
export type BackGuard = () => boolean | Promise<boolean>;

/** Told when something that was sent from a page above this one has ended. */
type ChangeListener = (endedAt: number) => void;

let numbered = 0;
const nextNumber = () => ++numbered;

/** A page, a dialog, a sheet or a drawer of a stack. It closes itself, never "whatever is on top". */
export class PageEntry<T = unknown> {
  readonly id = `page-${nextNumber()}`;
  readonly stack: PageStack;
  readonly kind: EntryKind;
  readonly content: ReactNode;
  /** The page that this one was opened from. */
  readonly from: PageEntry | null;
  /** What had the focus when this entry opened, and takes it back when it closes. */
  opener: Element | null = document.activeElement;
  /** What takes the focus when this entry comes back on top. */
  refocus: Element | null = null;
  /** Something was typed here, or in a dialog that asked for it, and nothing has been sent since. */
  typed = false;
  /** Closed, and still drawn while it fades. */
  leaving = false;
  guards: BackGuard[] = [];
  /** Page stacks drawn inside this page. */
  nested: PageStack[] = [];
  private readonly _closed: (result: T | undefined) => void;
  /** What was sent from here, each with what of it the opener is to know. */
  private _tries: Promise<unknown[]>[] = [];
  private readonly _listeners = new Set<ChangeListener>();
  /** The guards that are asked whichever way this page goes. */
  private readonly _unsaved = new Set<BackGuard>();
  private _asking = false;

  constructor(
    stack: PageStack,
    kind: EntryKind,
    content: ReactNode,
    from: PageEntry | null = null,
    closed: (result: T | undefined) => void = () => {},
  ) {
    this.stack = stack;
    this.kind = kind;
    this.content = content;
    this.from = from;
    this._closed = closed;
  }

  /** False for the first page of a stack: nothing lies under it. */
  get canGoBack(): boolean {
    return this.stack.entries[0] !== this;
  }

  /** Whether the person has gone on to nothing else: what an answer opens, opens only here. */
  get inFront(): boolean {
    const { parent } = this.stack;
    return this.stack.top === this && (parent === null || parent.inFront);
  }

  /**
   * Closes this entry, wherever it stands in the stack. The first page stays. If something was sent from here, the page
   * that it was opened from reads again once that has ended.
   */
  close(result?: T): void {
    if (!this.stack.remove(this)) return;
    if (this.from && this.typed && result !== undefined) this.from.typed = true;
    const arrived = this._arrived();
    if (arrived && this.from) this.from._follow(arrived);
    this._closed(result ?? (arrived as T | undefined));
  }

  /** Told when what this page shows may have changed. Returns what ends it. */
  onChange(listener: ChangeListener): () => void {
    this._listeners.add(listener);
    return () => void this._listeners.delete(listener);
  }

  /**
   * For a form: the school may have done what it didn't answer. From the first try on this entry closes, however it is
   * left, with the list of what has arrived, once every try has ended. An empty one says that nothing is sure: whoever
   * opened it reads again in any case. `sent` says what stands in that list for an answer: the answer itself, if left
   * out. Gives the try back.
   */
  tries<Answer>(
    sending: Promise<Answer>,
    sent: (answer: Answer) => unknown = (answer) => answer,
  ): Promise<Answer> {
    this._keep(
      sending.then(
        (answer) => [sent(answer)],
        () => [],
      ),
    );
    return sending;
  }

  /**
   * For a page that shows by itself what it changes: only whoever opened it reads again, once that has ended. Gives the
   * work back.
   */
  changes<Answer>(work: Promise<Answer>): Promise<Answer> {
    const sent = () => {
      this.typed = false;
      return [];
    };
    this._keep(work.then(sent, () => []));
    return work;
  }

  /** The first page never closes: what was sent from there would be held for ever, with its files. */
  private _keep(tried: Promise<unknown[]>): void {
    if (this.canGoBack) this._tries.push(tried);
  }

  /** What a page opened from here has sent concerns this one too, and whoever opened it. */
  private _follow(work: Promise<unknown>): void {
    if (!this.canGoBack && this.stack.parent) {
      this.stack.parent._follow(work);
      return;
    }
    this._keep(work.then(() => []));
    // Whoever waited for that page goes first, and may read again with what it knows.
    void work.then(() => setTimeout((endedAt) => this.tell(endedAt), 0, Date.now()));
  }

  /** What this page shows has changed at its school: whatever was read before is read again. */
  tell(endedAt = Date.now()): void {
    for (const listener of this._listeners) listener(endedAt);
    for (const entry of this.nested.flatMap(({ entries }) => entries)) entry.tell(endedAt);
  }

  /**
   * Puts another page in the place of this one, unless the person has left it. Whoever waits for this one waits for that
   * page.
   */
  replace(page: ReactNode): void {
    if (this.leaving) return;
    const next = this.stack.open(this.kind, page, this.from, this._closed);
    next._tries = this._tries;
    this.stack.remove(this);
  }

  private _arrived(): Promise<unknown[]> | undefined {
    if (this._tries.length > 0) return Promise.all(this._tries).then((lists) => lists.flat());
  }

  /**
   * Asks this guard before the person goes back; one of something `unsaved` also before another section of a home takes
   * the place of this page. Returns what ends it.
   */
  guard(guard: BackGuard, unsaved = false): () => void {
    this.guards = [...this.guards, guard];
    if (unsaved) this._unsaved.add(guard);
    this.stack.changed();
    return () => {
      this.guards = this.guards.filter((other) => other !== guard);
      this._unsaved.delete(guard);
      this.stack.changed();
    };
  }

  /** Whether nothing unsaved holds this page: asks the person. */
  async mayClose(): Promise<boolean> {
    if (this._asking) return false;
    this._asking = true;
    try {
      for (const guard of this._unsaved) if (!(await guard())) return false;
    } finally {
      this._asking = false;
    }
    return true;
  }

  /** Closes this entry if its guards allow it. Answers false when it could neither close nor keep itself. */
  async back(): Promise<boolean> {
    if (this._asking) return true;
    this._asking = true;
    try {
      for (const guard of this.guards.toReversed()) if (!(await guard())) return true;
    } finally {
      this._asking = false;
    }
    if (!this.canGoBack) return false;
    this.close();
    return true;
  }
}

/** The pages of one navigator: the first is its own content, the others were opened over it. */
export class PageStack extends Observable {
  entries: PageEntry[] = [new PageEntry(this, 'page', null)];
  /** The page that this stack is drawn in; null for the application's own stack. */
  parent: PageEntry | null = null;

  get root(): PageStack {
    return this.parent ? this.parent.stack.root : this;
  }

  get top(): PageEntry {
    return this.entries.findLast((entry) => !entry.leaving)!;
  }

  get canGoBack(): boolean {
    return this.top.canGoBack;
  }

  /** Opens a page over the others; the answer is what it closes with, `undefined` when the person went back. */
  push<T = void>(page: ReactNode): Promise<T | undefined> {
    return this._ask<T>('page', page);
  }

  /** Dialogs, sheets and drawers cover the whole application, whichever stack opens them. */
  dialog<T = void>(content: ReactNode): Promise<T | undefined> {
    return this.root._ask<T>('dialog', content, this.top);
  }

  sheet<T = void>(content: ReactNode): Promise<T | undefined> {
    return this.root._ask<T>('sheet', content, this.top);
  }

  /** From the left side, as high as the screen. */
  drawer<T = void>(content: ReactNode): Promise<T | undefined> {
    return this.root._ask<T>('drawer', content, this.top);
  }

  /** Whether nothing unsaved holds the pages opened here. */
  async mayClose(): Promise<boolean> {
    for (const entry of this.entries.slice(1).toReversed()) if (!(await entry.mayClose())) return false;
    return true;
  }

  /** Closes all but the first page, at once and without asking. */
  popUntilFirst(): void {
    for (const entry of this.entries.slice(1).toReversed()) entry.close();
    this.entries = this.entries.slice(0, 1);
    this.changed();
  }

  /** Takes an entry out; false when it is the first page or has already gone. */
  remove(entry: PageEntry<never>): boolean {
    const place = this.entries.indexOf(entry as PageEntry);
    if (place < 1 || entry.leaving) return false;
    entry.leaving = true;
    const above = this.entries.slice(place).find((other) => !other.leaving);
    if (above) above.opener = entry.opener;
    else this.top.refocus = entry.opener;
    this.changed();
    return true;
  }

  /** Called once a closed entry has faded. */
  forget(entry: PageEntry): void {
    this.entries = this.entries.filter((other) => other !== entry);
    this.notifyListeners();
  }

  /** How many times the back gesture finds something to do here, and in the stacks inside. */
  get depth(): number {
    const open = this.entries.filter((entry) => !entry.leaving);
    const inside = open.flatMap((entry) => entry.nested).reduce((sum, stack) => sum + stack.depth, 0);
    return open.length - 1 + (open[0]!.guards.length > 0 ? 1 : 0) + inside;
  }

  /** The back gesture: closes what is on top, innermost first. False when there was nothing to close. */
  async back(): Promise<boolean> {
    const top = this.top;
    for (const stack of top.nested.toReversed()) if (await stack.back()) return true;
    return top.back();
  }

  /** Ties this stack to the page that it is drawn in. Returns what ends it, and closes what is open here. */
  drawnIn(page: PageEntry): () => void {
    this.parent = page;
    page.nested = [...page.nested, this];
    return () => {
      page.nested = page.nested.filter((other) => other !== this);
      this.popUntilFirst();
      this.parent = null;
    };
  }

  /** Tells those who draw this stack, and those who count its depth. */
  changed(): void {
    this.notifyListeners();
    this.parent?.stack.changed();
  }

  /** Puts an entry over the others. */
  open<T>(
    kind: EntryKind,
    content: ReactNode,
    from: PageEntry | null,
    closed: (result: T | undefined) => void,
  ): PageEntry<T> {
    const entry = new PageEntry<T>(this, kind, content, from, closed);
    this.entries = [...this.entries, entry as PageEntry];
    this.changed();
    return entry;
  }

  private _ask<T>(kind: EntryKind, content: ReactNode, from = this.top): Promise<T | undefined> {
    return new Promise((resolve) => void this.open<T>(kind, content, from, resolve));
  }
}
