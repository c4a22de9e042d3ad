import { localIso } from '../rules/days';
import { type JsonObject, list, object, objects, parseJson } from '../server/readers';
import type { LocalStore } from './local_store';
import {
  type Autoeval,
  type AutoevalSend,
  exportVie,
  MDJ_DEFAULTS,
  type MdjSettings,
  type Reflection,
  type VieAction,
} from './vie_records';

const OF_THE_GAME = ['reflexions', 'actions', 'choix', 'reperes'];
const OF_THE_WORD = ['mdj-favoris', 'mdj-reglages', 'mdj-tirage'];

/** What the student-life game and the word of the day keep for one user, on this device alone. */
export class VieLocal {
  readonly store: LocalStore;
  readonly user: string;

  constructor(store: LocalStore, user: string) {
    this.store = store;
    this.user = user;
  }

  get actions(): VieAction[] {
    return objects<VieAction>(this._read('actions'));
  }

  /** The last one chosen among those not tried yet. */
  get currentAction(): VieAction | null {
    return this.actions.findLast((action) => !action.triedAt) ?? null;
  }

  async addAction(now: Date, action: Pick<VieAction, 'mission' | 'text' | 'when'>): Promise<string> {
    const { mission, text, when } = action;
    const actions = this.actions;
    let microseconds = now.getTime() * 1000;
    while (actions.some(({ id }) => id === String(microseconds))) microseconds += 1;
    const id = String(microseconds);
    await this._save('actions', [...actions, { id, mission, text, when, at: localIso(now), triedAt: null }]);
    return id;
  }

  setTried(id: string, time: Date | null): Promise<void> {
    return this._changeAction(id, { triedAt: time && localIso(time) });
  }

  setReminder(id: string, time: Date | null): Promise<void> {
    return this._changeAction(id, { reminderAt: time && localIso(time) });
  }

  get reflections(): Reflection[] {
    return objects<Reflection>(this._read('reflexions'));
  }

  /** What was written in a play; empty before. */
  reflectionOf(play: string): string {
    return this.reflections.find((one) => one.play === play)?.text ?? '';
  }

  /** Takes the place of what was written in the same play; an empty text only drops that. */
  addReflection(now: Date, reflection: Omit<Reflection, 'at'>): Promise<void> {
    const { mission, play, title, question, text } = reflection;
    const others = this.reflections.filter((one) => !play || one.play !== play);
    const added = { mission, play, title, question, text, at: localIso(now) };
    return this._save('reflexions', text ? [...others, added] : others);
  }

  /** What was chosen at each step of a mission that is not finished. */
  choicesOf(play: string): Record<string, string> {
    return object(object(this._read('choix'))[play]) as Record<string, string>;
  }

  setChoice(play: string, step: string, value: string | null): Promise<void> {
    const { [step]: _replaced, ...others } = this.choicesOf(play);
    const choices = value === null ? others : { ...others, [step]: value };
    return this._save('choix', { ...object(this._read('choix')), [play]: choices });
  }

  clearChoices(play: string): Promise<void> {
    const { [play]: _cleared, ...others } = object(this._read('choix'));
    return this._save('choix', others);
  }

  /** The plays whose end the server does not know yet. */
  get pendingFinishes(): string[] {
    return list(this._read('fins')) as string[];
  }

  /** The codes of their missions. */
  get endedMissions(): unknown[] {
    const missions = object(this._read('fins-missions'));
    return this.pendingFinishes.flatMap((play) => missions[play] ?? []);
  }

  addPendingFinish(play: string, mission: string): Promise<void> {
    const pending = [...new Set([...this.pendingFinishes, play])];
    const missions = { ...object(this._read('fins-missions')), [play]: mission };
    this._write('fins-missions', Object.fromEntries(pending.map((one) => [one, missions[one]])));
    return this._save('fins', pending);
  }

  removePendingFinish(play: string): Promise<void> {
    return this._save(
      'fins',
      this.pendingFinishes.filter((pending) => pending !== play),
    );
  }

  get allAutoevals(): Record<string, Autoeval> {
    return object(this._read('reperes')) as Record<string, Autoeval>;
  }

  autoeval(theme: string): Partial<Autoeval> {
    return object(this.allAutoevals[theme]);
  }

  /** Also queues it for the server, between one and six hours later so that nobody can tell when the answers were given. */
  saveAutoeval(theme: string, version: number, moment: string, answers: unknown, now: Date): Promise<void> {
    const evaluation = { ...this.autoeval(theme), version, [moment]: answers };
    this._write('reperes', { ...this.allAutoevals, [theme]: evaluation });
    const minutes = 60 + (crypto.getRandomValues(new Uint32Array(1))[0]! % 300);
    const notBefore = localIso(new Date(now.getTime() + minutes * 60_000));
    const sending: AutoevalSend = { themeCode: theme, version, moment, answers, notBefore };
    return this._save('envois', [...this._sends, sending]);
  }

  deleteAutoeval(theme: string): Promise<void> {
    const { [theme]: _deleted, ...others } = this.allAutoevals;
    return this._save('reperes', others);
  }

  dueAutoevals(now: Date): AutoevalSend[] {
    return this._sends.filter(({ notBefore }) => !(Date.parse(notBefore) > now.getTime()));
  }

  removeAutoevalSend(sending: AutoevalSend): Promise<void> {
    const sent = JSON.stringify(sending);
    return this._save(
      'envois',
      this._sends.filter((queued) => JSON.stringify(queued) !== sent),
    );
  }

  get favorites(): JsonObject[] {
    return objects(this._read('mdj-favoris'));
  }

  isFavorite(id: string): boolean {
    return this.favorites.some((word) => String(word.id) === id);
  }

  toggleFavorite(word: JsonObject): Promise<void> {
    const id = String(word.id);
    const others = this.favorites.filter((favorite) => String(favorite.id) !== id);
    return this._save('mdj-favoris', this.isFavorite(id) ? others : [...others, word]);
  }

  get mdjSettings(): MdjSettings {
    return { ...MDJ_DEFAULTS, ...object(this._read('mdj-reglages')) };
  }

  setMdj<Name extends keyof MdjSettings>(name: Name, value: MdjSettings[Name]): Promise<void> {
    return this._save('mdj-reglages', { ...this.mdjSettings, [name]: value });
  }

  /** A second word of the day was drawn on that day. */
  extraDrawFor(day: string): boolean {
    return object(this._read('mdj-tirage')).day === day;
  }

  useExtraDraw(day: string): Promise<void> {
    return this._save('mdj-tirage', { day });
  }

  /** What the person wrote and chose. What waits for the server stays, and so does the word of the day. */
  eraseAll(): Promise<void> {
    return this._erase(OF_THE_GAME);
  }

  /** When this person leaves the device: only what waits for the server stays. */
  forgetPerson(): Promise<void> {
    return this._erase([...OF_THE_GAME, ...OF_THE_WORD]);
  }

  get exportText(): string {
    return exportVie(this.reflections, this.actions);
  }

  private get _sends(): AutoevalSend[] {
    return objects<AutoevalSend>(this._read('envois'));
  }

  private async _erase(names: readonly string[]): Promise<void> {
    for (const name of names) this._write(name, null);
    await this.store.flush();
  }

  private _changeAction(id: string, change: Partial<VieAction>): Promise<void> {
    return this._save(
      'actions',
      this.actions.map((action) => (action.id === id ? { ...action, ...change } : action)),
    );
  }

  private _read(name: string): unknown {
    return parseJson(this.store.meta(this._k(name)));
  }

  private _write(name: string, value: unknown): void {
    this.store.setMeta(this._k(name), stored(value));
  }

  private _save(name: string, value: unknown): Promise<void> {
    return this.store.recordMeta(this._k(name), stored(value));
  }

  private _k(name: string): string {
    return `vie:${this.user}:${name}`;
  }
}

const stored = (value: unknown) => (value === null ? null : JSON.stringify(value));
