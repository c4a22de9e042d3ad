/*
 * Builds a partial application state from a few facts, filling in defaults for the rest, so
 * components can be drawn without a server or a device store. Reads go to one answer function; the
 * other operations do nothing.
 */
import { Observable } from '../../core/observable';
import { type AppProfile, profileMeta } from '../../core/rules/profiles';
import type { ServerVerbs } from '../../core/server/api';
import { StaleReads } from '../../core/server/stale_reads';
import type { LinkFacts } from '../shared/sync/sync_bar_text';
import type { AppState } from '../state/app_state';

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
  const { pending = 0, syncing = false, signedIn = true, profiles = true, answer = async () => [] } = facts;
  const { linkState = 'enLigne', offlineSince = null, lastSyncAt = null } = facts;
  // Binds get to a given StaleReads. As withStaleReads is this same function, a caller's own
  // collector reaches answer, while plain calls share one created with the state.
  const verbs = (reads: StaleReads): Partial<ServerVerbs> => ({ get: (path) => answer(path, reads) });
  const state = {
    syncing,
    signedIn,
    syncEngine: { linkState, offlineSince, lastSyncAt },
    outbox: { pendingCount: pending },
    branding: null,
    meta: () => null,
    profiles: {
      available: profiles,
      list: profiles ? SAMPLE_PROFILES : [],
      activeId: 'college',
      showBanner: profiles,
      // Only the second sample profile lacks a session: 'college' gives true, 'universite' gives
      // false.
      hasSession: async (id: string) => id !== 'universite',
      beginAdd: async () => {},
      switchProfile: async () => {},
    },
    api: { ...verbs(new StaleReads()), withStaleReads: verbs, post: async () => null },
    sync: { syncNow: async () => null },
  };
  // Copies the facts onto a real Observable, so components can subscribe. The double cast turns
  // off checking: a member not set above is undefined when read.
  return Object.assign(new Observable(), state) as unknown as AppState;
}

/**
 * Metadata goes through profileMeta like stored values, with null for a missing key.
 */
const sampleProfile = (id: string, lastUsedAt: string, meta: Partial<AppProfile['meta']>): AppProfile => ({
  id,
  lastUsedAt,
  meta: profileMeta((key) => meta[key] ?? null),
});

/**
 * Structured values are JSON text, not objects. Order matters to code that takes these profiles by
 * position.
 */
export const SAMPLE_PROFILES = [
  sampleProfile('college', '2026-03-09T07:45:00.000Z', {
    mode: 'parent',
    user_name: 'Awa Kouassi',
    branding: '{"name":"Collège Les Palmiers","accent":"#0b7285"}',
  }),
  sampleProfile('universite', '2026-03-02T16:20:00.000Z', {
    mode: 'enseignant',
    edition: 'ACADEMY',
    acad_staff: '{"category":"VACATAIRE"}',
    user_name: 'Awa Kouassi',
    branding: '{"name":"Université des Lagunes","accent":"#c2571a"}',
  }),
];
