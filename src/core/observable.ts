type Listener = () => void;

/** Something that screens watch: they read its getters while drawing, and draw again when it notifies. */
export class Observable {
  /** Grows with every notification, so that a component can tell that it must draw again. */
  version = 0;
  private readonly _listeners = new Set<Listener>();

  /** Returns what ends the subscription. */
  addListener(listener: Listener): () => void {
    this._listeners.add(listener);
    return () => this._listeners.delete(listener);
  }

  notifyListeners(): void {
    this.version += 1;
    for (const listener of [...this._listeners]) listener();
  }

  protected get isObserved(): boolean {
    return this._listeners.size > 0;
  }

  protected releaseListeners(): void {
    this._listeners.clear();
  }
}
