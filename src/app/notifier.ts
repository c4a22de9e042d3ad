import { Observable } from '../core/observable';

/** One value that screens of different spaces watch or leave for each other. */
export class Notifier<T> extends Observable {
  private _value: T;

  constructor(value: T) {
    super();
    this._value = value;
  }

  get value(): T {
    return this._value;
  }

  set value(value: T) {
    if (value === this._value) return;
    this._value = value;
    this.notifyListeners();
  }
}
