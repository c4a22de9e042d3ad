/*
 * Checks how `Sendings` treats what fails on its way to the school: which identifier a repeated
 * content gets, and when a `proof` may turn a failure into a success. The school is played by
 * callbacks that resolve or reject at once, except for one that stays silent.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ApiException } from '../../core/server/api_exception';
import { Sendings } from './sendings';

afterEach(() => void vi.useRealTimers());

const lost = new ApiException(0, 'UNREACHABLE', 'Pas de connexion.');
const refused = new ApiException(409, 'SLOT_TAKEN', 'Ce créneau est pris.');
const broken = new ApiException(503, 'PANNE', 'Panne.');

test('what is sent keeps its identifier until it has arrived, even when something else was tried meanwhile', async () => {
  const sendings = new Sendings();
  const identifiers: string[] = [];
  const send = (text: string, arrives: boolean) =>
    sendings
      .once({ text }, async ({ operationId }) => {
        identifiers.push(operationId);
        if (!arrives) throw lost;
      })
      .catch(() => {});
  await send('Absent lundi', false);
  await send('Absent mardi', false);
  await send('Absent lundi', true);
  // The third try arrived and ended that sending, so the same text now counts as a new one.
  await send('Absent lundi', true);
  // A page shows later that this one has arrived.
  sendings.end({ text: 'Absent mardi' });
  await send('Absent mardi', true);
  const [monday, tuesday, mondayAgain, nextMonday, nextTuesday] = identifiers;
  // Each call passes a new object, so the sending is recognised by its content.
  expect(mondayAgain).toBe(monday);
  expect(new Set([monday, tuesday, nextMonday, nextTuesday]).size).toBe(4);
});

test.each([
  ['a refusal stands, whatever somebody else has done alike', [refused], refused],
  ['without an answer, the school is asked what it holds', [lost], 'fait'],
  ['a server that failed may have done it', [broken], 'fait'],
  ['a refusal after a try without an answer may be about what that one did', [lost, refused], 'fait'],
])('%s', async (_, failures, outcome) => {
  // Shared by all tries of a row, since a refusal is judged by what came before it. After `lost`,
  // whose proof fails too, the sending stays unsure; `refused` then leaves it so, and the proof is
  // asked again and gives "fait". Alone, `refused` never leads to a proof.
  const sendings = new Sendings();
  // Only after the last try can the school be asked.
  const asked = (last: boolean) => (last ? Promise.resolve('fait') : Promise.reject(lost));
  let result: unknown;
  for (const failure of failures)
    result = await sendings
      .once({ hour: '10:00' }, () => Promise.reject(failure), {
        proof: () => asked(failure === failures.at(-1)),
      })
      .catch((told: unknown) => told);
  expect(result).toBe(outcome);
});

test('what the school doesn’t hold, or doesn’t say, has failed as it was told, and soon', async () => {
  const sendings = new Sendings();
  const send = (proof: () => Promise<string | null>) =>
    sendings.once({}, () => Promise.reject(broken), { proof });
  // The very error of the sending must come back, neither null nor the failure of the proof.
  await expect(send(async () => null)).rejects.toBe(broken);
  await expect(send(() => Promise.reject(lost))).rejects.toBe(broken);
  vi.useFakeTimers();
  const told = expect(send(() => new Promise(() => {}))).rejects.toBe(broken);
  // More than the five seconds that a proof is given.
  await vi.advanceTimersByTimeAsync(6000);
  await told;
});
