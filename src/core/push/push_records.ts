import type { SecretStorage } from '../platform/platform';
import { list, object, parseJson, textOrNull } from '../server/readers';

/** The token that a school server knows for this device, and the account that it serves. */
interface PushSubscription {
  token: string;
  account: string;
}

const SUBSCRIPTION = 'push_fcm_token';
const TO_RESUME = 'push_resume';
/** More accounts than a device keeps: the oldest mark is then of no use to anybody. */
const MOST_MARKS = 10;

/** What the device remembers of its subscription: one at a time, and the accounts whose own must come back. */
export class PushRecords {
  private readonly _secrets: SecretStorage;

  constructor(secrets: SecretStorage) {
    this._secrets = secrets;
  }

  async subscription(): Promise<PushSubscription | null> {
    const stored = object(parseJson(await this._secrets.read(SUBSCRIPTION)));
    const token = textOrNull(stored.token);
    const account = textOrNull(stored.account);
    return token !== null && account !== null ? { token, account } : null;
  }

  subscribed(subscription: PushSubscription): Promise<void> {
    return this._secrets.write(SUBSCRIPTION, JSON.stringify(subscription));
  }

  withdrawn(): Promise<void> {
    return this._secrets.delete(SUBSCRIPTION);
  }

  async mustResume(account: string): Promise<boolean> {
    return (await this._marks()).includes(account);
  }

  async markToResume(account: string): Promise<void> {
    const others = (await this._marks()).filter((other) => other !== account);
    await this._writeMarks([...others, account].slice(-MOST_MARKS));
  }

  async clearMark(account: string): Promise<void> {
    const marks = await this._marks();
    if (marks.includes(account)) await this._writeMarks(marks.filter((other) => other !== account));
  }

  private async _marks(): Promise<unknown[]> {
    return list(parseJson(await this._secrets.read(TO_RESUME)));
  }

  private async _writeMarks(marks: unknown[]): Promise<void> {
    if (marks.length > 0) await this._secrets.write(TO_RESUME, JSON.stringify(marks));
    else await this._secrets.delete(TO_RESUME);
  }
}
