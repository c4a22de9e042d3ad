import { Observable } from '../../../core/observable';
import type { ServerVerbs } from '../../../core/server/api';
import type { StaleReads } from '../../../core/server/stale_reads';
import type { AppState } from '../../state/app_state';
import type { LinkFacts } from '../sync_bar_text';

interface SampleFacts extends Partial<LinkFacts> {
  syncing?: boolean;
  signedIn?: boolean;
  /** Whether the device keeps several profiles. */
  profiles?: boolean;
  /** Answers every read. */
  answer?: (path: string, reads: StaleReads) => Promise<unknown>;
}

/** Just enough of the application's state to show the components that read it. */
export function sampleApp(facts: SampleFacts = {}): AppState {
  // Defaults replace what is `undefined`: `sampleApp()` is signed in, online, with nothing
  // pending, and its reads give an empty list.
  const { pending = 0, syncing = false, signedIn = true, profiles = true, answer = async () => [] } = facts;
  const { linkState = 'enLigne', offlineSince = null, lastSyncAt = null } = facts;
  const verbs = (reads: StaleReads): Partial<ServerVerbs> => ({ get: (path) => answer(path, reads) });
  const state = {
    syncing,
    signedIn,
    syncEngine: { linkState, offlineSince, lastSyncAt },
    outbox: { pendingCount: pending },
    profiles: { available: profiles },
    api: { withStaleReads: verbs, post: async () => null },
    sync: { syncNow: async () => null },
  };
  // The cast skips the type check, so a component that reads another member needs it added to
  // `state`.
  return Object.assign(new Observable(), state) as unknown as AppState;
}
