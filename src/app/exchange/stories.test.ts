import { beforeAll, expect, test } from 'vitest';
import { AlreadyReceived, ApiException } from '../../core/server/api_exception';
import type { LocalStore } from '../../core/store/local_store';
import { OfflineCache } from '../../core/store/offline_cache';
import { openMemoryStore } from '../../testing/memory_store';
import { forgetAccountCaches } from '../account_caches';
import type { AppState } from '../state/app_state';
import type { Asking, Draft } from './draft';
import { draftOf } from './drafts';
import { Sendings } from './sendings';

/*
 * Short stories, each drawn from its seed: somebody types, corrects and sends, requests get lost on their way there or
 * back, or are refused, the application is closed, somebody else does something alike. Whatever happens, what the page says
 * is what the school holds.
 */

const STORIES = 600;
const TEXTS = ['Lundi', 'Mardi'];

/** Draws the same for the same seed. */
function dice(seed: number) {
  let state = seed;
  const roll = () => {
    state = Math.imul(state ^ (state >>> 15), 0x2c1b3c6d) + 0x9e3779b9;
    return ((state ^ (state >>> 13)) >>> 0) / 2 ** 32;
  };
  return <T>(...from: readonly T[]): T => from[Math.floor(roll() * from.length)]!;
}
type Dice = ReturnType<typeof dice>;

interface Made {
  by: string;
  text: string;
  operationId: string | null;
}

const lost = () => new ApiException(0, 'UNREACHABLE', 'Pas de connexion.');
const refused = () => new ApiException(409, 'REFUS', 'Non.');

/** A school that makes what it is asked for, once for each identifier that it takes. */
class School {
  readonly made: Made[] = [];
  /** What somebody decided, the last one. */
  decision = '';
  private readonly _pick: Dice;

  constructor(pick: Dice) {
    this._pick = pick;
  }

  async make(text: string, operationId: string | null): Promise<Made> {
    const fate = this._pick('done', 'answer lost', 'request lost', 'refused');
    if (fate === 'refused') throw refused();
    if (fate === 'request lost') throw lost();
    let one = this.made.find((known) => operationId !== null && known.operationId === operationId);
    if (!one) {
      one = { by: 'me', text, operationId };
      this.made.push(one);
    }
    if (fate === 'answer lost') throw lost();
    return one;
  }

  /** The second one to decide is refused. */
  async decide(chosen: string): Promise<string> {
    const fate = this._pick('done', 'answer lost', 'request lost');
    if (fate === 'request lost') throw lost();
    if (this.decision !== '') throw refused();
    this.decision = chosen;
    if (fate === 'answer lost') throw lost();
    return chosen;
  }

  async read<T>(what: () => T): Promise<T> {
    if (this._pick(true, true, false)) return what();
    throw lost();
  }
}

let store: LocalStore;
beforeAll(async () => {
  store = await openMemoryStore();
});

/** Told with its seed, a story that fails can be played again. */
async function tell(story: (pick: Dice, seed: number) => Promise<void>): Promise<void> {
  for (let seed = 1; seed <= STORIES; seed += 1) {
    await story(dice(seed), seed).catch((failure: Error) => {
      failure.message = `Story ${seed}: ${failure.message}`;
      throw failure;
    });
  }
}

interface Letter {
  text: string;
}

/** What the school makes of a form, with or without an identifier; `isAlike` is all that its list can tell. */
const askings: [string, (school: School) => Asking<Letter, Made>][] = [
  [
    'with an identifier',
    (school) => ({
      post: (_, { text, operationId }) => school.make(text, operationId),
      look: (_, { text }) => school.read(() => school.made.some((one) => one.text === text)),
    }),
  ],
  [
    'without one',
    (school) => ({
      post: (_, { text }) => school.make(text, null),
      proof: (_, { text }) =>
        school.read(() => school.made.find((one) => one.text === text && one.by === 'me') ?? null),
    }),
  ],
];

test.each(askings)('a form whose school makes things %s says what the school holds', async (_, askingOf) => {
  await tell(async (pick, seed) => {
    const school = new School(pick);
    const asking = askingOf(school);
    const cache = new OfflineCache(
      store,
      () => null,
      () => `story ${seed}`,
    );
    const app = { api: {}, signedIn: true, offlineCache: cache, store } as unknown as AppState;
    const opened = (): Draft<Letter> => {
      const draft = draftOf<Letter>(app, 'form', { text: '' });
      draft.open({ text: '' });
      return draft;
    };
    let draft = opened();
    draft.change({ text: 'Lundi' });
    for (let step = 0; step < 9; step += 1) {
      const { text } = draft.values;
      switch (pick('send', 'send', 'send', 'correct', 'begin anew', 'restart', 'somebody else')) {
        case 'begin anew':
          draft.clear();
          draft.change({ text });
          break;
        case 'correct':
          draft.change({ text: pick(...TEXTS) });
          break;
        case 'restart':
          forgetAccountCaches();
          draft = opened();
          expect(draft.values.text).toBe(text);
          break;
        case 'somebody else':
          school.made.push({ by: 'other', text: pick(...TEXTS), operationId: null });
          break;
        case 'send': {
          const before = school.made.length;
          const sent = await draft.send({ text }, asking).answer.catch((failure: unknown) => failure);
          if (sent instanceof Error) {
            // Nothing typed is lost, and a correction waits for who reads that the earlier one is there.
            expect(draft.values.text).toBe(text);
            if (sent instanceof AlreadyReceived) expect(school.made).toHaveLength(before);
            break;
          }
          expect(school.made).toContain(sent);
          expect(sent).toMatchObject({ by: 'me', text });
          step = 9;
        }
      }
      const mine = school.made.filter(({ by }) => by === 'me').map((one) => one.text);
      expect(mine, 'made twice').toHaveLength(new Set(mine).size);
    }
  });
});

test('a decision that is said to be taken is the one that the school has', async () => {
  await tell(async (pick) => {
    const school = new School(pick);
    const { once } = new Sendings();
    for (let step = 0; step < 5; step += 1) {
      if (pick(true, false, false) && school.decision === '') school.decision = pick('VALIDER', 'REFUSER');
      const chosen = pick('VALIDER', 'REFUSER');
      const proof = () => school.read(() => (school.decision === chosen ? chosen : null));
      const told = await once({ chosen }, () => school.decide(chosen), { proof }).catch(() => null);
      if (told !== null) expect(told).toBe(school.decision);
    }
  });
});
