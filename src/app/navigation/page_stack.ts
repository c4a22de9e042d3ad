import type { ReactNode } from 'react';
import { Observable } from '../../core/observable';

type EntryKind = 'page' | 'dialog' | 'sheet' | 'drawer';

/** Answers whether the page may close. One that answers false has usually done something else instead. */
export type BackGuard = () => boolean | Promise<boolean>;

let numbered = 0;
const nextNumber = () => ++numbered;

/** A page, a dialog, a sheet or a drawer of a stack. It closes itself, never "whatever is on top". */
export class PageEntry<T = unknown> {
  readonly id = `page-${nextNumber()}`;
  readonly stack: PageStack;
  readonly kind: EntryKind;
  readonly content: ReactNode;
  /** What had the focus when this entry opened, and takes it back when it closes. */
  opener: Element | null = document.activeElement;
  /** What takes the focus when this entry comes back on top. */
  refocus: Element | null = null;
  /** Closed, and still drawn while it fades. */
  leaving = false;
  guards: BackGuard[] = [];
  /** Page stacks drawn inside this page. */
  nested: PageStack[] = [];
  private readonly _closed: (result: T | undefined) => void;
  /** Answers for this entry once what it tried has ended. */
  private _tried: Promise<unknown> | undefined;
  private _asking = false;

  constructor(
    stack: PageStack,
    kind: EntryKind,
    content: ReactNode,
    closed: (result: T | undefined) => void = () => {},
  ) {
    this.stack = stack;
    this.kind = kind;
    this.content = content;
    this._closed = closed;
  }

  /** False for the first page of a stack: nothing lies under it. */
  get canGoBack(): boolean {
    return this.stack.entries[0] !== this;
  }

  /** Closes this entry, wherever it stands in the stack. The first page stays. */
  close(result?: T): void {
    if (this.stack.remove(this)) this._closed(result ?? (this._tried as T | undefined));
  }

  /**
   * For a form: the school may have done what it didn't answer. From the first try on this entry closes with `result`
   * however it is left, once the last try has ended, so that whoever opened it reads again. Gives the try back.
   */
  tries<R>(sending: Promise<R>, result: T): Promise<R> {
    const tried = () => result;
    this._tried = sending.then(tried, tried);
    return sending;
  }

  /** Puts another page in the place of this one. */
  replace<R>(page: ReactNode): Promise<R | undefined> {
    const answer = this.stack.push<R>(page);
    this.close();
    return answer;
  }

  /** Asks this guard before the person leaves. Returns what ends it. */
  guard(guard: BackGuard): () => void {
    this.guards = [...this.guards, guard];
    this.stack.changed();
    return () => {
      this.guards = this.guards.filter((other) => other !== guard);
      this.stack.changed();
    };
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
    return this._open<T>('page', page);
  }

  /** Dialogs, sheets and drawers cover the whole application, whichever stack opens them. */
  dialog<T = void>(content: ReactNode): Promise<T | undefined> {
    return this.root._open<T>('dialog', content);
  }

  sheet<T = void>(content: ReactNode): Promise<T | undefined> {
    return this.root._open<T>('sheet', content);
  }

  /** From the left side, as high as the screen. */
  drawer<T = void>(content: ReactNode): Promise<T | undefined> {
    return this.root._open<T>('drawer', content);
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

  private _open<T>(kind: EntryKind, content: ReactNode): Promise<T | undefined> {
    return new Promise((resolve) => {
      const entry = new PageEntry<T>(this, kind, content, resolve);
      this.entries = [...this.entries, entry as PageEntry];
      this.changed();
    });
  }
}
