import { brandingFromJson, brandingToStored } from '../../core/rules/branding';
import { directionSpaceToStored } from '../../core/rules/direction';
import { editionOf } from '../../core/rules/edition';
import type { BrindeloApi } from '../../core/server/api';
import { ApiException } from '../../core/server/api_exception';
import { vacationMe } from '../../core/server/endpoints/lecturer';
import { me as readMe, type SignedInUser, schools } from '../../core/server/endpoints/session';
import { text } from '../../core/server/readers';
import { forgetWhenLeft } from './account_traces';
import type { AppState } from './app_state';
import { detectStaffRole, type StaffRole } from './staff_detection';

/** Set while the server has not yet said what a member of staff is: asked again until it has answered. */
const ROLE_UNKNOWN = 'staff_role_unknown';
const NO_ROLE: StaffRole = { direction: null, staff: null };

/** Writes down who has just signed in, and of which establishment. */
export function recordIdentity(
  app: AppState,
  me: SignedInUser,
  username: string,
  role: StaffRole | null,
): void {
  const { store } = app;
  if (!store) return;
  const sameUser = app.userId === me.userId;
  if (!sameUser && !app.api?.deviceToken) forgetPreviousUser(app);
  const branding = brandingFromJson(me.branding);
  store.transaction(() => {
    store.setMeta('username', username);
    store.setMeta('user_id', text(me.userId));
    store.setMeta('user_name', text(me.displayName));
    store.setMeta('edition', editionOf(me.edition));
    if (branding) store.setMeta('branding', brandingToStored(branding));
    // Without an answer, the same person keeps the role that was known.
    if (role || !sameUser) recordRole(app, role ?? NO_ROLE);
    store.setMeta(ROLE_UNKNOWN, role ? null : '1');
  });
  if (branding) app.branding = branding;
}

/** Another person signs in: nothing of the previous one may serve them, and their profile stays their own. */
function forgetPreviousUser(app: AppState): void {
  const previous = app.userId;
  forgetWhenLeft(app);
  if (previous === null) return;
  const { active, adding } = app.profiles;
  if (!adding && active?.meta.user_id === previous) app.store?.setMeta('profile_id', null);
}

function recordRole({ store }: AppState, { direction, staff }: StaffRole): void {
  store?.setMeta('direction', direction && directionSpaceToStored(direction));
  store?.setMeta('acad_staff', staff && JSON.stringify(staff));
}

/** Null when the server could not say: the question stays open. */
export async function staffRole(
  app: AppState,
  api: BrindeloApi,
  me: SignedInUser,
): Promise<StaffRole | null> {
  if (me.kind !== 'STAFF' || app.mode !== 'enseignant') return NO_ROLE;
  const reads = {
    schools: () => schools(api).catch(unlessRefused([])),
    lecturer: (schoolId: string) => vacationMe(api, schoolId).catch(unlessRefused(null)),
  };
  return detectStaffRole(me, reads).catch(() => null);
}

/** A refusal is an answer: asking again would change nothing. */
function unlessRefused<T>(value: T) {
  return (failure: unknown): T => {
    if (failure instanceof ApiException && (failure.status === 403 || failure.status === 404)) return value;
    throw failure;
  };
}

/** Asks again when a failure left the question open: a head would otherwise keep a teacher's home. */
export async function detectAgain(app: AppState): Promise<void> {
  const { api, store } = app;
  if (!api || !store || !app.signedIn || app.meta(ROLE_UNKNOWN) !== '1') return;
  const role = await readMe(api)
    .then((me) => staffRole(app, api, me))
    .catch(() => null);
  if (!role || app.api !== api) return;
  store.transaction(() => {
    recordRole(app, role);
    store.setMeta(ROLE_UNKNOWN, null);
  });
  app.notifyListeners();
}
