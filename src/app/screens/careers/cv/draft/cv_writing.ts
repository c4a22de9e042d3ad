import { Observable } from '../../../../../core/observable';
import { OneAtATime } from '../../../../../core/one_at_a_time';
import type { ServerVerbs } from '../../../../../core/server/api';
import { ApiException, isRefusal } from '../../../../../core/server/api_exception';
import type { DownloadedFile } from '../../../../../core/server/downloaded_file';
import {
  type CvContent,
  type CvDocument,
  cvGet,
  cvPdf,
  cvRemovePhoto,
  cvSave,
  cvSetPhoto,
} from '../../../../../core/server/endpoints/careers';
import type { Draft } from '../../../../exchange/draft';
import {
  asWritten,
  type CvDraft,
  mostIn,
  type NameSection,
  readsAlike,
  savedAs,
  withTyped,
} from './cv_draft';
import { type KeptCv, NOTHING_KEPT, stillUnsaved } from './kept_cv';

/** What is on its way for a CV, also from a page that was left, by its identifier. */
const underWay = new Map<string, Promise<unknown>>();

/** A CV to write, once nothing of an earlier page changes it any more: its stamp would be the one before. */
export async function openCv(api: ServerVerbs, id: string): Promise<CvDocument> {
  while (underWay.has(id)) await underWay.get(id);
  return cvGet(api, id);
}

/** A CV while it is written: what the school holds, what the student has changed since, and what is under way. */
export class CvWriting extends Observable {
  /** As the school last gave it. */
  document: CvDocument;
  draft: CvDraft;
  /** The CV itself is on its way. What is written meanwhile is not part of it, and stays to be saved. */
  sending = false;
  /** Why the last thing asked for did not pass. */
  failure: unknown = null;
  /** What stands here was written earlier, and not saved. */
  restored = false;
  /** Written earlier over another state of the CV, which is saved whole: only offered. */
  offered: CvDraft | null;
  /** The draft that the school holds. */
  private _saved: CvDraft;
  private readonly _api: ServerVerbs;
  private readonly _id: string;
  private readonly _kept: Draft<KeptCv> | null;
  private readonly _exchanges = new OneAtATime();
  private _saving: Promise<void> | null = null;
  private _attempts = 0;
  /** The school may have taken what it didn't answer, and given the CV another stamp. */
  private _oldStamp = false;
  /** What has left since its last answer: it may hold one of them. */
  private _sent: readonly CvDraft[] = [];
  /** The CV was changed elsewhere: what is written here can't be saved any more. */
  private _refused = false;
  /** The student has left without saving. */
  private _givenUp = false;

  /** `kept` outlives the page, the application and the session. */
  constructor(api: ServerVerbs, id: string, document: CvDocument, kept: Draft<KeptCv> | null = null) {
    super();
    this._api = api;
    this._id = id;
    this.document = document;
    this._saved = asWritten(document);
    this.draft = this._saved;
    this._kept = kept;
    const { written, offered } = stillUnsaved(kept?.values ?? NOTHING_KEPT, document);
    this.offered = offered;
    this.restored = written !== null;
    if (written) this.draft = written;
    // What the school has by now would be offered once the CV has changed again.
    else if (kept?.values.written) this._keep();
  }

  /** Something is not saved yet. */
  get changed(): boolean {
    return this.draft !== this._saved;
  }

  get busy(): boolean {
    return this._attempts > 0;
  }

  change(part: Partial<CvDraft>): void {
    this.draft = { ...this.draft, ...part };
    this._keep();
    this.notifyListeners();
  }

  /** Puts what was offered in the place of what stands here. */
  takeOffered(): void {
    const { offered } = this;
    this.offered = null;
    this.restored = false;
    if (offered) this.change(offered);
  }

  /** Back to what the school holds. */
  undo(): void {
    this.draft = this._saved;
    this.restored = false;
    this._refused = false;
    this._keep();
    this.notifyListeners();
  }

  /** Nothing more is kept or sent from here. What the school has refused is found again. */
  giveUp(): void {
    if (!this._refused) this.undo();
    this._givenUp = true;
  }

  write(part: Partial<CvContent>): void {
    this.change({ content: { ...this.draft.content, ...part } });
  }

  type(section: NameSection, name: string): void {
    this.change({ typed: { ...this.draft.typed, [section]: name } });
  }

  addTyped(section: NameSection): void {
    const added = withTyped(this.draft, section, mostIn(this.document, section));
    if (added !== this.draft) this.change(added);
  }

  /** Does what the student asked for; false when it failed, and `failure` then says why. */
  async attempt(work: () => Promise<unknown>): Promise<boolean> {
    this._attempts += 1;
    this.failure = null;
    this.notifyListeners();
    const working = work();
    const ended = Promise.allSettled([underWay.get(this._id), working]);
    underWay.set(this._id, ended);
    try {
      await working;
      return true;
    } catch (failure) {
      this.failure = failure;
      return false;
    } finally {
      void ended.then(() => underWay.get(this._id) === ended && underWay.delete(this._id));
      this._attempts -= 1;
      this.notifyListeners();
    }
  }

  /** Who asks during a save waits for that one: the school would refuse a second one with the same stamp. */
  async save(): Promise<void> {
    await this._saving;
    if (!this.changed) return;
    this._saving ??= this._exchange(async () => {
      if (this._oldStamp) this.document = this._restamped(await cvGet(this._api, this._id));
      if (this._givenUp) return this.document;
      this.addTyped('skills');
      this.addTyped('interests');
      const { draft } = this;
      this._sent = [...this._sent, { ...draft, typed: {} }];
      const document = await cvSave(this._api, this._id, savedAs(draft, this.document));
      this._saved = draft;
      this.offered = null;
      return document;
    }).finally(() => {
      this._saving = null;
    });
    await this._saving;
  }

  async setPhoto(contentBase64: string): Promise<void> {
    await this.save();
    await this._exchange(async () => this._restamped(await cvSetPhoto(this._api, this._id, contentBase64)));
  }

  async removePhoto(): Promise<void> {
    await this.save();
    await this._exchange(async () => this._restamped(await cvRemovePhoto(this._api, this._id)));
  }

  /** As it was last saved. */
  pdf(): Promise<DownloadedFile> {
    return cvPdf(this._api, this._id);
  }

  /**
   * The new stamp is taken where the CV reads as before, or as it was sent from here. With the old one, the school refuses
   * to replace what another device has written.
   */
  private _restamped(document: CvDocument): CvDocument {
    const held = asWritten(document);
    const known = [asWritten(this.document), ...this._sent];
    if (!this.changed || known.some((one) => readsAlike(one, held))) return document;
    return { ...this.document, hasPhoto: document.hasPhoto };
  }

  private _exchange(send: () => Promise<CvDocument>): Promise<void> {
    return this._exchanges.run(async () => {
      if (this._givenUp) return;
      this.sending = true;
      this.notifyListeners();
      try {
        this._received(await send());
      } catch (failure) {
        this._oldStamp ||= !isRefusal(failure);
        this._refused ||= failure instanceof ApiException && failure.status === 409;
        throw failure;
      } finally {
        this.sending = false;
        this.notifyListeners();
      }
    });
  }

  private _received(document: CvDocument): void {
    this.document = document;
    this._oldStamp = false;
    this._sent = [];
    this._refused = false;
    this.restored = false;
    // Written meanwhile.
    if (this.changed) {
      this._keep();
      return;
    }
    const unplaced = Object.entries(this.draft.typed).filter(([, name]) => name.trim() !== '');
    this._saved = asWritten(document);
    this.draft = unplaced.length > 0 ? { ...this._saved, typed: Object.fromEntries(unplaced) } : this._saved;
    this._keep();
  }

  private _keep(): void {
    if (this._givenUp) return;
    const written = this.changed && { written: this.draft, rowVersion: this.document.rowVersion };
    this._kept?.change({ ...NOTHING_KEPT, ...written, offered: this.offered });
  }
}
