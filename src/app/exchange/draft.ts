import { Attachment } from '../../core/files/attachment';
import { Observable } from '../../core/observable';
import type { BrindeloApi } from '../../core/server/api';
import { AlreadyReceived, type ApiException, isRefusal } from '../../core/server/api_exception';
import { type JsonObject, parseJson } from '../../core/server/readers';
import { ds } from '../format/texts';
import { stillOpen } from '../state/account_traces';
import type { AppState } from '../state/app_state';
import { formDraft, saveFormDraft } from '../state/form_drafts';
import { besideMessage, messageDraft, saveBesideMessage, saveMessageDraft } from '../state/message_drafts';
import { digestOf, Sendings, sinceOf, type Traces, type Tried } from './sendings';

/** How a form asks the school. What it reads and sends goes through the client that it is handed. */
export interface Asking<Content extends object, Answer> {
  post: (api: BrindeloApi, body: Content & { operationId: string }) => Promise<Answer>;
  /** As in `Traces`. */
  look?: (api: BrindeloApi, content: Content, since: Date) => Promise<unknown>;
  proof?: (api: BrindeloApi, content: Content) => Promise<Answer | null>;
}

/** What is special about some of the members. */
export interface Members<Values extends object> {
  /** The one that is a text to somebody: all then waits for a month. */
  letter?: keyof Values & string;
  /** Those that are only chosen: without a file, or anything else, they are no draft. */
  choices?: readonly (keyof Values & string)[];
}

export interface UnderWay<Content = object, Answer = unknown> {
  content: Content;
  answer: Promise<Answer>;
}

interface Kept {
  values: object;
  /** A device keeps texts, not files. */
  hadFile: boolean;
  tried: readonly Tried[];
}

/**
 * What a person fills in, from the first letter until the school has it: one object for an account and a key, whichever
 * page shows it. What is typed outlives the application and a session that ends, for twelve hours after the last change; a
 * letter for a month. Files don't.
 */
export class Draft<Values extends object> extends Observable {
  values: Values;
  /** It was there before the page was opened. */
  restored = false;
  /** A file that went with it has gone with the application. */
  fileGone = false;
  /** Something was changed since it was last sent, perhaps a file for another one of that name. */
  edited = false;
  /** On its way: nothing of it can be changed. */
  sending: UnderWay | null = null;
  /** Why the last sending failed, until the next change. */
  error: unknown = null;
  key: string;
  private _blank: Values;
  /** What is in memory is what the device keeps, with the files. */
  private _living = false;
  /** The school has it. */
  private _arrived = false;
  private _sendings = new Sendings();
  private readonly _app: AppState;
  private readonly _api: BrindeloApi | null;
  private readonly _letter: (keyof Values & string) | undefined;
  private readonly _choices: readonly (keyof Values & string)[];

  constructor(app: AppState, key: string, blank: Values, { letter, choices = [] }: Members<Values> = {}) {
    super();
    this._app = app;
    this._api = app.api;
    this.key = key;
    this._letter = letter;
    this._choices = choices;
    this._blank = blank;
    this.values = blank;
  }

  override addListener(listener: () => void): () => void {
    const stop = super.addListener(listener);
    return () => {
      stop();
      if (this._arrived && !this.isObserved) this._forget();
    };
  }

  /** A page begins to show it, or a part of one that shows it already. */
  open(blank: Values): void {
    if (this.sending || (this._living && this.isObserved)) return;
    const kept = this._read();
    this._blank = blank;
    // What waited for too long has gone; a device that keeps nothing has nothing from page to page.
    if (!kept) this._forget();
    else if (!this._living) this._restore(kept);
    this.restored = !this.isBlank;
    this.error = null;
  }

  change(changed: Partial<Values>): void {
    if (this.sending) return;
    const wasWritten = this.fileGone && this._isWritten;
    this.values = { ...this.values, ...changed };
    this.error = null;
    // Whoever empties a text gives up what went with it.
    this.fileGone &&= !written(this.values).hasFile && (this._isWritten || !wasWritten);
    this.restored &&= !this.isBlank;
    this._living = true;
    this._arrived = false;
    this.edited = true;
    this._keep();
    this.notifyListeners();
  }

  /** What was sent and had no answer is remembered: whoever begins anew may send the same. */
  clear(): void {
    if (this.sending) return;
    const { tried } = this._sendings;
    this._forget();
    this._sendings = this._sendingsOf(tried);
    this._keep();
    this.notifyListeners();
  }

  /** Something else was changed that goes with it. */
  clearError(): void {
    if (this.error === null) return;
    this.error = null;
    this.notifyListeners();
  }

  /** What was sent and had no answer, without its files. */
  get unsure(): unknown {
    const { unsure } = this._sendings;
    return unsure && parseJson(unsure.content);
  }

  /**
   * What became of an earlier sending is known: the same again is another one. `isIt` tells which it is, by what was sent and
   * since when.
   */
  settle<Content>(isIt: (content: Content, since: Date) => boolean = () => true): void {
    const { tried } = this._sendings;
    const left = tried.filter((one) => !isIt(parseJson(one.content) as Content, sinceOf(one)));
    if (this.sending || left.length === tried.length) return;
    this._sendings = this._sendingsOf(left);
    this._keep();
    this.notifyListeners();
  }

  get isBlank(): boolean {
    return !this._isWritten && !this.fileGone;
  }

  private get _isWritten(): boolean {
    const unchosen = Object.fromEntries(this._choices.map((name) => [name, this._blank[name]]));
    const { text } = written({ ...this.values, ...unchosen });
    return text !== written(this._blank).text || written(this.values).hasFile;
  }

  /** What is written goes along to the key of another one, with what was tried there. */
  take(other: Draft<Values>): void {
    this._write(null);
    this.key = other.key;
    const { tried } = this._sendings;
    const isElsewhere = ({ digest }: Tried) => !tried.some((one) => one.digest === digest);
    this._sendings = this._sendingsOf([...other._sendings.tried.filter(isElsewhere), ...tried]);
    this._keep();
  }

  /**
   * For what is sent otherwise than by this draft: call what this gives once it has arrived. What was typed then goes, unless
   * it was changed since.
   */
  leaves(): () => void {
    const { text } = written(this.values);
    return () => {
      if (written(this.values).text === text) this.clear();
    };
  }

  /**
   * What was corrected after a try without an answer is looked for before anything else leaves: where the school shows it,
   * the person learns so, and only sending again sends the correction.
   */
  send<Content extends object, Answer>(
    content: Content,
    asking: Asking<Content, Answer>,
  ): UnderWay<Content, Answer> {
    if (this.sending) return this.sending as UnderWay<Content, Answer>;
    const sending = { content, answer: this._send(content, asking) };
    this.sending = sending;
    this.edited = false;
    this.error = null;
    this.notifyListeners();
    return sending;
  }

  private async _send<Content extends object, Answer>(
    content: Content,
    { post, look, proof }: Asking<Content, Answer>,
  ): Promise<Answer> {
    // Also at a second asking, when the application may have turned to somebody else.
    const api = (stillOpen(this._app, this._api) ? this._app.api : this._api)!;
    const traces: Traces<Content, Answer> = {
      look: look && ((asked, since) => look(api, asked, since)),
      proof: proof && ((asked) => proof(api, asked)),
    };
    try {
      const earlier = await this._earlier(content, traces);
      const answer = earlier ?? (await this._sendings.once(content, (body) => post(api, body), traces));
      // What was sent stays in sight until its page has gone; then it leaves the memory, with its files.
      this._living = false;
      this._arrived = true;
      this._sendings = this._sendingsOf([]);
      this._write(null);
      if (!this.isObserved) this._forget();
      return answer;
    } catch (failure) {
      this.error = failure;
      throw failure;
    } finally {
      this.sending = null;
      this.notifyListeners();
    }
  }

  /** Gives what became of an earlier try of the same, where the school shows that. */
  private async _earlier<Content extends object, Answer>(
    content: Content,
    { look, proof }: Traces<Content, Answer>,
  ): Promise<Answer | null> {
    const { tried, unsure } = this._sendings;
    const digest = digestOf(content);
    // Who may not read it may still ask. A session that is over tells nothing.
    const refused = (failure: unknown) =>
      isRefusal(failure) && !(failure as ApiException).sessionExpired ? null : Promise.reject(failure);
    // With an identifier it can be sent again as it is.
    const isDoubtful = tried.some((one) => one.digest === digest && (one.unsure || one.settled));
    const made = proof && isDoubtful ? await proof(content).catch(refused) : null;
    if (made !== null || !unsure || unsure.digest === digest) return made;
    const earlier = parseJson(unsure.content) as Content;
    const found = await (proof ?? look)?.(earlier, sinceOf(unsure)).catch(refused);
    this._sendings.settle(unsure);
    if (found) throw new AlreadyReceived();
    return null;
  }

  private _restore({ values, hadFile, tried }: Kept): void {
    this.values = { ...this._blank, ...values };
    this.fileGone = hadFile;
    this._sendings = this._sendingsOf(tried);
  }

  private _forget(): void {
    this.values = this._blank;
    this.restored = false;
    this.fileGone = false;
    this.edited = false;
    this.error = null;
    this._living = false;
    this._arrived = false;
    this._sendings = this._sendingsOf([]);
  }

  private _sendingsOf(tried: readonly Tried[]): Sendings {
    return new Sendings(tried, async () => {
      this._keep();
      // On the disk before it leaves. A device that can't keep it may still send.
      await this._app.store?.flush().catch(() => undefined);
    });
  }

  private _keep(): void {
    const { tried, unsure } = this._sendings;
    const { text, hasFile } = written(this.values);
    const kept = { values: JSON.parse(text) as object, hadFile: hasFile || this.fileGone, tried };
    this._write(this.isBlank && !unsure ? null : kept);
  }

  private _read(): Kept | null {
    const { _app: app, key, _letter: letter } = this;
    if (!letter) return formDraft<Kept>(app, key);
    const text = messageDraft(app, key);
    const rest = besideMessage<Kept>(app, key);
    if (text === null && !rest) return null;
    return { hadFile: false, tried: [], ...rest, values: { ...rest?.values, [letter]: text ?? '' } };
  }

  private _write(kept: Kept | null): void {
    const { _app: app, key, _letter: letter } = this;
    // What comes after a sign-out or a change of account would wait here for somebody else.
    if (!stillOpen(app, this._api)) return;
    if (!letter) {
      saveFormDraft(app, key, kept);
      return;
    }
    const { [letter]: text, ...values } = (kept?.values ?? {}) as JsonObject;
    saveMessageDraft(app, key, ds(text));
    saveBesideMessage(app, key, kept && { ...kept, values });
  }
}

/** All but the files, which may lie deeper down. */
function written(values: object): { text: string; hasFile: boolean } {
  let hasFile = false;
  const text = JSON.stringify(values, (_, part) => {
    if (!(part instanceof Attachment)) return part;
    hasFile = true;
    return null;
  });
  return { text, hasFile };
}
