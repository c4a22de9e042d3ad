import {
  type AppProfile,
  decodeProfiles,
  profileMeta,
  sessionSecretKey,
  sortedProfiles,
} from '../../core/rules/profiles';
import { ApiException } from '../../core/server/api_exception';
import { establishmentKey } from '../../core/server/server_address';
import type { QueuedOp } from '../../core/sync/queued_op';
import { forgetWhenRemoved } from './account_traces';
import { forgetActive, loadProfile, parkActive, registerActive } from './active_profile';
import type { AppState } from './app_state';
import { joinFromElsewhere } from './establishment_move';
import { closeParkedSession } from './parked_session';
import { knownSnack, openedSnack, type ProfileSnack } from './profile_snack';

export const MOST_PROFILES = 5;

/**
 * The accounts kept on this device. The active one lives in the ordinary keys, as if it were alone; the others are
 * parked: a copy of their keys in one list, their secrets under the same names followed by `@` and their identifier.
 */
export class Profiles {
  /** The choice of a profile is due, at launch. */
  askProfile = false;
  /** Resolves once the page of an addition is on the device: every start shows it until the addition ends. */
  additionPage = async (): Promise<void> => {};

  private readonly _app: AppState;
  private _switched = false;
  private _snack: ProfileSnack | null = null;

  constructor(app: AppState) {
    this._app = app;
  }

  get list(): AppProfile[] {
    return decodeProfiles(this._app.meta('profiles'));
  }

  get activeId(): string | null {
    return this._app.meta('profile_id');
  }

  get active(): AppProfile | undefined {
    return this.list.find(({ id }) => id === this.activeId);
  }

  /** A gate device belongs to the establishment: it has no profiles. */
  get available(): boolean {
    return this._app.store !== null && !this._app.api?.deviceToken;
  }

  /** The profile to reopen if the addition under way is cancelled; empty when there was none. */
  get addingFrom(): string | null {
    return this._app.meta('profile_return');
  }

  get adding(): boolean {
    return this.addingFrom !== null;
  }

  get askAtLaunch(): boolean {
    return (this._app.meta('profiles_ask_at_launch') ?? '1') === '1';
  }

  set askAtLaunch(ask: boolean) {
    this._app.store?.setMeta('profiles_ask_at_launch', ask ? '1' : '0');
    this._app.notifyListeners();
  }

  get bannerPermanent(): boolean {
    return this._app.meta('profiles_banner') === 'permanent';
  }

  set bannerPermanent(permanent: boolean) {
    this._app.store?.setMeta('profiles_banner', permanent ? 'permanent' : 'bascule');
    this._app.notifyListeners();
  }

  get showBanner(): boolean {
    return this.available && this.list.length >= 2 && (this.bannerPermanent || this._switched);
  }

  /** What is said for a moment of the profile in use: it goes with the profiles that it speaks of. */
  get snack(): ProfileSnack | null {
    const { _snack: snack, list } = this;
    if (!snack || Date.now() >= snack.until || snack.openedId !== this.activeId) return null;
    return snack.previousId === null || list.some(({ id }) => id === snack.previousId) ? snack : null;
  }

  /** Whether the next start asks first who uses the device. */
  get chosenAtLaunch(): boolean {
    return this.available && this.list.length >= 2 && this.askAtLaunch;
  }

  decideChoiceAtLaunch(): void {
    this.askProfile = this.chosenAtLaunch && !this.adding;
  }

  finishChoice(): void {
    this.askProfile = false;
    this._app.notifyListeners();
  }

  async hasSession(id: string): Promise<boolean> {
    if (id === this.activeId) return this._app.signedIn;
    return (await this._app.platform.secrets.read(sessionSecretKey(id))) !== null;
  }

  /** What an account recorded and its server has not received yet. */
  pendingFor(account: Pick<AppProfile['meta'], 'user_id' | 'server_url' | 'tenant'>): QueuedOp[] {
    const establishment = establishmentKey(account.server_url, account.tenant);
    return (account.user_id && this._app.outbox?.pending(account.user_id, 100, establishment)) || [];
  }

  async switchProfile(id: string, { announce = true } = {}): Promise<void> {
    if (id === this.activeId) return;
    await this._change('Ouverture du profil…', () => this._switch(id, announce));
    await this._opened();
  }

  /** Its session may have ended meanwhile, and its class lists are to be read again. */
  private async _opened(): Promise<void> {
    await this._app.session.check();
    void this._app.sync.quietly();
  }

  private async _switch(id: string, announce: boolean): Promise<void> {
    // Asked for twice.
    if (id === this.activeId) return;
    const target = this.list.find((profile) => profile.id === id);
    if (!target) throw refusal('PROFILE_UNKNOWN', 'Profil introuvable sur cet appareil.');
    this._mayLeave();
    const previousId = this.activeId;
    await this._leaveActive();
    await loadProfile(this._app, target);
    await parkActive(this._app);
    this.askProfile = false;
    if (previousId && announce) {
      this._switched = true;
      this._snack = openedSnack(target, previousId);
    }
    this._app.showAnew();
  }

  /** Makes room for another account: the root view then shows the addition of a profile. */
  beginAdd(): Promise<void> {
    return this._change('Ajout d’un profil…', async () => {
      // Asked for twice.
      if (this.adding) return;
      if (this.list.length >= MOST_PROFILES) {
        throw refusal(
          'PROFILES_MAX',
          'Cet appareil garde déjà 5 profils : retirez-en un pour en ajouter un autre.',
        );
      }
      await this.additionPage();
      this._mayLeave();
      this.askProfile = false;
      const returnTo = this.activeId ?? '';
      await this._leaveActive();
      await forgetActive(this._app, { profile_return: returnTo });
      this._app.showAnew();
    });
  }

  /** Back to the account that was in use, or else to the one used last. */
  cancelAdd(): Promise<void> {
    return this._change('Retour au profil…', async () => {
      if (!this.adding) return;
      await this._app.session.abandonSignIn();
      const [target] = sortedProfiles(this.list, this.addingFrom);
      if (target) await loadProfile(this._app, target);
      else this._app.store?.setMeta('profile_return', null);
      this._app.showAnew();
    });
  }

  async remove(id: string): Promise<void> {
    const active = id === this.activeId;
    await this._change('Retrait du profil…', async () => {
      const profile = this.list.find((candidate) => candidate.id === id);
      if (!profile) return;
      if (this.pendingFor(profile.meta).length > 0) {
        throw refusal(
          'PENDING',
          'Ce profil a des envois en attente (appel fait hors ligne) : ouvrez-le et synchronisez avant de le retirer.',
        );
      }
      if (active) {
        this._mayLeave();
        await this._app.session.close();
      } else {
        await closeParkedSession(this._app, profile);
      }
      await this._app.quickUnlock.forgetOnServer(profile);
      await forgetWhenRemoved(this._app, profile);
      if (active) {
        await this._openMostRecent();
        this._app.showAnew();
      } else {
        this._app.notifyListeners();
      }
    });
    if (active) await this._opened();
  }

  /** What is being sent may first arrive. */
  private _change(name: string, change: () => Promise<void>): Promise<void> {
    return this._app.longWork.run(name, async () => {
      await this._app.sync.settled();
      await this._app.exclusive(change);
    });
  }

  private async _openMostRecent(): Promise<void> {
    const next = sortedProfiles(this.list, null)[0];
    if (next) await loadProfile(this._app, next);
    else await forgetActive(this._app);
  }

  /** Registers the account that has just signed in; an account added a second time keeps one profile. */
  async registerActive(): Promise<void> {
    const { adding } = this;
    const replaced = await registerActive(this._app);
    const joined = await joinFromElsewhere(this._app);
    if ((replaced.length > 0 || joined) && adding) this._snack = knownSnack(this.activeId);
  }

  private async _leaveActive(): Promise<void> {
    await this._app.session.abandonSignIn();
    if (this._app.signedIn) await this._app.notifications.leave({ server: true, resume: true });
    await parkActive(this._app);
  }

  private _mayLeave(): void {
    if (this._app.api?.deviceToken) {
      throw refusal(
        'PROFILES_UNAVAILABLE',
        'Appareil enregistré pour le pointage du portail : les profils ne sont pas disponibles.',
      );
    }
    if (this.pendingFor(profileMeta((key) => this._app.meta(key))).length > 0) {
      throw refusal(
        'PENDING',
        'Des opérations de ce profil attendent encore leur envoi : synchronisez avant de changer de profil.',
      );
    }
  }
}

function refusal(code: string, message: string): ApiException {
  return new ApiException(0, code, message);
}
