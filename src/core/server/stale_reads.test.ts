import { beforeEach, describe, expect, it } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';
import { ScriptedClient } from '../../testing/scripted_client';
import { HttpFailure } from '../platform/platform';
import { OfflineCache } from '../store/offline_cache';
import { BrindeloApi } from './api';
import { LocalNetworkClient } from './reseau_local';
import { StaleReads } from './stale_reads';

const ok = { status: 200, body: { grade: 15 } };
const noAnswer = new HttpFailure('timeout');

let account: string | null;
let now: Date;
let cache: OfflineCache;

beforeEach(async () => {
  account = 'famille';
  now = new Date('2025-03-05T08:00:00Z');
  const scope = () => account;
  cache = new OfflineCache(await openMemoryStore(), scope, scope, () => now);
});

function page(...steps: ConstructorParameters<typeof ScriptedClient>) {
  const network = new ScriptedClient(...steps);
  const client = new LocalNetworkClient(network);
  const api = new BrindeloApi({ client, baseUrl: 'https://ecole.test', cache, retryDelay: 0 });
  const collector = new StaleReads();
  return { network, collector, api, reads: api.withStaleReads(collector) };
}

async function save(path: string, at: string) {
  now = new Date(at);
  await page(ok).reads.get(path);
}

describe('the reads of a page', () => {
  it('fall back on their copies and tell the age of the oldest', async () => {
    await save('/notes', '2025-03-05T08:00:00Z');
    await save('/absences', '2025-03-04T07:00:00Z');
    await save('/devoirs', '2025-03-06T09:00:00Z');

    const { reads, collector } = page(new HttpFailure('refused'));
    expect(await reads.get('/notes')).toEqual(ok.body);
    expect(collector.oldest).toEqual(new Date('2025-03-05T08:00:00Z'));
    await reads.get('/absences');
    await reads.get('/devoirs');
    expect(collector.oldest).toEqual(new Date('2025-03-04T07:00:00Z'));
  });

  it('come from the server when it answers', async () => {
    await save('/notes', '2025-03-05T08:00:00Z');
    const { reads, collector } = page({ status: 200, body: 'null' });
    expect(await reads.get('/notes')).toBeNull();
    expect(collector.oldest).toBeNull();
  });

  it.each([
    ['a server in trouble', { status: 500 }, 'HTTP_500'],
    ['a refused certificate', new HttpFailure('certificate'), 'CERT_UNTRUSTED'],
  ])('never hide %s behind a copy', async (_, answer, code) => {
    await save('/notes', '2025-03-05T08:00:00Z');
    await expect(page(answer).reads.get('/notes')).rejects.toMatchObject({ code });
  });

  it('forget what the account may no longer see', async () => {
    await save('/notes', '2025-03-05T08:00:00Z');
    await expect(page({ status: 403 }).reads.get('/notes')).rejects.toMatchObject({ status: 403 });
    await expect(page(noAnswer).reads.get('/notes')).rejects.toMatchObject({ code: 'UNREACHABLE' });
  });

  it('find their copy by the name that it was given, where the query changes from day to day', async () => {
    const since = (day: string, name: string) => [{ day }, { name }] as const;
    await page(ok).reads.get('/devoirs', ...since('5', 'tous'));
    await page({ status: 200, body: 'null' }).reads.get('/devoirs', ...since('5', 'demain'));
    const offline = page(new HttpFailure('refused')).reads;
    expect(await offline.get('/devoirs', ...since('6', 'tous'))).toEqual(ok.body);
    await expect(offline.get('/devoirs', ...since('5', 'demain'))).rejects.toMatchObject({
      code: 'UNREACHABLE',
    });
  });

  it('stop waiting for a silent server where there is a copy, and still try where there is none', async () => {
    await save('/notes', '2025-03-05T08:00:00Z');
    await save('/absences', '2025-03-05T08:00:00Z');

    const { reads, network } = page(noAnswer, noAnswer, ok);
    await reads.get('/notes');
    expect(network.requests).toHaveLength(2);
    await reads.get('/absences');
    expect(network.requests).toHaveLength(2);
    expect(await reads.get('/devoirs')).toEqual(ok.body);
  });

  it('never show one account the copies of another', async () => {
    await save('/notes', '2025-03-05T08:00:00Z');
    account = 'autre';
    const late = page(noAnswer).reads.get('/notes');
    account = 'famille';
    await expect(late).rejects.toMatchObject({ code: 'UNREACHABLE' });
  });
});

it('keeps and serves copies for the load of a page alone', async () => {
  await page(ok).api.get('/notes');
  await expect(page(noAnswer).reads.get('/notes')).rejects.toMatchObject({ code: 'UNREACHABLE' });
  await save('/notes', '2025-03-05T08:00:00Z');
  await expect(page(noAnswer).api.get('/notes')).rejects.toMatchObject({ code: 'UNREACHABLE' });
  await expect(page(noAnswer).reads.direct('/notes')).rejects.toMatchObject({ code: 'UNREACHABLE' });
});
