import type { ServerVerbs } from '../server/api';
import { me, type Permission } from '../server/endpoints/session';
import { objects } from '../server/readers';

/** What the signed-in person may do, as the server said it last. The server still checks every request. */
export class UserRights {
  private _permissions: ReadonlySet<string> = new Set();
  private _accounts = 0;
  private _loaded = false;

  /** The server has answered for this account. */
  get loaded(): boolean {
    return this._loaded;
  }

  can(permission: string): boolean {
    return this._permissions.has(permission);
  }

  /** Never fails: the network comes back, and the next page that asks will load them. */
  load(api: ServerVerbs): Promise<void> {
    return this.ask(api).catch(() => {});
  }

  /** When this fails, the rights already known stay. */
  async ask(api: ServerVerbs): Promise<void> {
    const account = this._accounts;
    const names = objects<Permission>((await me(api)).permissions).map(nameOf);
    // The answer may come after a change of account: one account's rights never serve another.
    if (account !== this._accounts) return;
    this._permissions = new Set(names);
    this._loaded = true;
  }

  /** Called whenever the account changes. */
  clear(): void {
    this._permissions = new Set();
    this._loaded = false;
    this._accounts += 1;
  }
}

function nameOf({ permission }: Permission): string {
  if (typeof permission !== 'string') throw new TypeError('A permission without a name');
  return permission;
}
