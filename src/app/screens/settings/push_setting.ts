import { Observable } from '../../../core/observable';
import type { PushDeviceState } from '../../../core/push/push_device';
import { ApiException } from '../../../core/server/api_exception';
import { pushContent, pushSetContent } from '../../../core/server/endpoints/sync';
import type { AppState } from '../../state/app_state';

/** The account's notifications on this device, as the settings show and change them: one change at a time. */
export class PushSetting extends Observable {
  /** Null until the first answer. */
  state: PushDeviceState | null = null;
  /** Whether notifications say what they are about; null as long as the server hasn't told. */
  content: boolean | null = null;
  busy = false;
  private readonly _app: AppState;

  constructor(app: AppState) {
    super();
    this._app = app;
  }

  async read(): Promise<void> {
    const { push } = this._app.notifications;
    await this._alone('', async () => this._show(await push.status().catch(() => 'serverInactive' as const)));
  }

  /** Gives what to tell the person when it failed. */
  toggle(): Promise<string | null> {
    const { push } = this._app.notifications;
    return this._alone('Ce navigateur n’a pas pu activer les notifications. Réessayez plus tard.', async () =>
      this._show(await (this.state === 'on' ? push.disable() : push.enable())),
    );
  }

  /** Shown at once, and taken back if the server refuses. Gives what to tell the person then. */
  showContent(shown: boolean): Promise<string | null> {
    const before = this.content;
    return this._alone('Réglage non enregistré. Réessayez plus tard.', async () => {
      this.content = shown;
      this.notifyListeners();
      try {
        await pushSetContent(this._app.session.client(), shown);
      } catch (failure) {
        this.content = before;
        throw failure;
      }
    });
  }

  private async _show(state: PushDeviceState): Promise<void> {
    this.state = state;
    this.notifyListeners();
    if (state !== 'on') return;
    const answer = pushContent(this._app.session.client());
    this.content = await answer.catch(() => this.content);
  }

  private async _alone(failed: string, change: () => Promise<void>): Promise<string | null> {
    if (this.busy) return null;
    this.busy = true;
    this.notifyListeners();
    try {
      await change();
      return null;
    } catch (failure) {
      return failure instanceof ApiException ? failure.message : failed;
    } finally {
      this.busy = false;
      this.notifyListeners();
    }
  }
}
