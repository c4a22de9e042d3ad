/*
 * Checks the path from an HTTP answer to a named file or an error, with `ScriptedClient` standing
 * in for the network beneath the real `LocalNetworkClient` and `BrindeloApi`. `apiOver` builds
 * that stack from scripted answers, used up one per request, and returns the network too, so that
 * tests can inspect what was sent.
 */
import { describe, expect, it } from 'vitest';
import { ScriptedClient } from '../../testing/scripted_client';
import { BrindeloApi } from './api';
import { LocalNetworkClient } from './reseau_local';

function apiOver(...steps: ConstructorParameters<typeof ScriptedClient>) {
  const network = new ScriptedClient(...steps);
  const client = new LocalNetworkClient(network);
  return { network, api: new BrindeloApi({ client, baseUrl: 'https://ecole.test', retryDelay: 0 }) };
}

/**
 * The two names differ on purpose: `file` must pick the encoded one and `postFile` the plain one,
 * so the result shows which was read.
 */
const BOTH = 'attachment; filename="recu.pdf"; filename*=UTF-8\'\'Re%C3%A7u%20mars.pdf';

describe('a downloaded file', () => {
  // In the third row "%.p" is no valid escape, so decoding throws and the raw text stays as the
  // name.
  it.each([
    [BOTH, 'Reçu mars.pdf'],
    ['inline; FILENAME=note.pdf; size=3', 'note.pdf'],
    ["attachment; filename*=UTF-8''50%.pdf", '50%.pdf'],
    ['inline', 'document.pdf'],
  ])('with the header %j is named %s', async (disposition, fileName) => {
    const headers = { 'content-disposition': disposition, 'content-type': 'image/png; charset=binary' };
    const { api } = apiOver({ status: 200, headers, body: 'octets' });
    const file = await api.file('/recu?mode=view');
    expect(file).toMatchObject({ fileName, mimeType: 'image/png' });
    expect(new TextDecoder().decode(file.bytes)).toBe('octets');
  });

  it('without any header is a PDF', async () => {
    const { api, network } = apiOver({ status: 200 });
    expect(await api.file('/x')).toMatchObject({ fileName: 'document.pdf', mimeType: 'application/pdf' });
    expect(network.requests[0]).toMatchObject({ timeout: 40_000, headers: { Accept: '*/*' } });
  });

  it('that the server refuses has a message of its own', async () => {
    await expect(apiOver({ status: 404 }).api.file('/x')).rejects.toMatchObject({
      status: 404,
      code: 'HTTP_404',
      message: 'Document indisponible.',
    });
  });
});

it('prints badges in one try, and hands on the headers with the file', async () => {
  const headers = { 'content-disposition': BOTH, 'x-print-batch-id': 'lot-7' };
  // The 503 is for the second call; a resend after it would raise the count of requests above two.
  const { api, network } = apiOver({ status: 200, headers }, { status: 503 });
  expect(await api.postFile({ studentIds: ['el-1'] })).toMatchObject({
    file: { fileName: 'recu.pdf' },
    headers,
  });
  expect(network.requests[0]).toMatchObject({
    method: 'POST',
    url: 'https://ecole.test/api/v1/badges/print',
    body: '{"studentIds":["el-1"]}',
  });
  await expect(api.postFile({})).rejects.toMatchObject({ status: 503, message: 'Fichier indisponible.' });
  expect(network.requests).toHaveLength(2);
});
