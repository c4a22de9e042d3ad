const PERIOD = 2_000;

export interface LivePollsOptions<State> {
  read: () => Promise<State>;
  /** Nothing is asked after such a state, and none follows it. */
  isOver: (state: State) => boolean;
  onState: (state: State) => void;
  /** What the latest read failed with; null once a state has come. */
  onProblem: (failure: unknown) => void;
}

/** Asks the school how a game stands that is played with others: at once, then every two seconds, until its end. */
export class LivePolls<State> {
  private readonly _options: LivePollsOptions<State>;
  private _timer: ReturnType<typeof setInterval> | null = null;
  /** The only read whose answer counts. */
  private _underWay: object | null = null;
  private _told = 0;
  private _over = false;

  constructor(options: LivePollsOptions<State>) {
    this._options = options;
  }

  /** Waits for no read that was under way before a `stop`: the device may have frozen it. */
  start(): void {
    if (this._over || this._timer) return;
    this._timer = setInterval(() => void this.ask(), PERIOD);
    void this.ask();
  }

  stop(): void {
    if (this._timer) clearInterval(this._timer);
    this._timer = null;
    this._underWay = null;
  }

  async ask(): Promise<void> {
    if (!this._timer || this._underWay) return;
    const poll = {};
    this._underWay = poll;
    try {
      const state = await this._options.read();
      if (this._underWay === poll) this._tell(state);
    } catch (failure) {
      if (this._underWay === poll) this._options.onProblem(failure);
    }
    if (this._underWay === poll) this._underWay = null;
  }

  /**
   * Sends something that the school answers with a state. A read that was under way when the answer came, or was
   * lost, may be of before: it counts no more. Fails as the sending does.
   */
  async send(sending: () => Promise<State>): Promise<void> {
    const told = this._told;
    let state: State;
    try {
      state = await sending();
    } finally {
      this._underWay = null;
    }
    // What a read told meanwhile may be newer than this answer.
    if (this._told === told) this._tell(state);
    else await this.ask();
  }

  private _tell(state: State): void {
    if (this._over) return;
    this._told += 1;
    this._over = this._options.isOver(state);
    if (this._over) this.stop();
    this._options.onProblem(null);
    this._options.onState(state);
  }
}
