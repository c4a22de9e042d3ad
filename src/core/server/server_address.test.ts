import { describe, expect, it } from 'vitest';
import { ScriptedClient } from '../../testing/scripted_client';
import { isLocalNetworkHost, isPrivateHost, LocalNetworkClient } from './reseau_local';
import { normalizeServerUrl } from './server_address';

describe('a server address', () => {
  it.each([
    [' 192.168.1.10:8600/ ', 'http://192.168.1.10:8600'],
    ['localhost:3000', 'http://localhost:3000'],
    ['10.0.0.5', 'http://10.0.0.5'],
    ['Ecole.Example.org/lycee//', 'https://ecole.example.org/lycee'],
    ['https://ecole.example.org:443/?a=1#b', 'https://ecole.example.org'],
    ['https://nom:secret@ecole.example.org', 'https://ecole.example.org'],
    ['http://serveur-ecole:8600', 'http://serveur-ecole:8600'],
    ['http://ecole.home.arpa:80', 'http://ecole.home.arpa'],
    ['http://[fe80::1]:8600/', 'http://[fe80::1]:8600'],
  ])('%j becomes %s', (typed, address) => {
    expect(normalizeServerUrl(typed)).toBe(address);
    expect(normalizeServerUrl(address)).toBe(address);
  });

  it.each([
    ['  ', 'URL_EMPTY'],
    ['ftp://192.168.1.10', 'URL_INVALID'],
    ['https:///chemin', 'URL_INVALID'],
    ['mon école', 'URL_INVALID'],
    ['http://ecole.example.org', 'HTTPS_REQUIRED'],
    ['8.8.8.8', 'HTTPS_REQUIRED'],
    ['http://[2001:db8::1]', 'HTTPS_REQUIRED'],
  ])('%j is refused with %s', (typed, code) => {
    expect(() => normalizeServerUrl(typed)).toThrow(expect.objectContaining({ status: 0, code }));
  });
});

describe('the local network', () => {
  it.each([
    // What the wording of a failure calls private, and where plain http may go, differ on some hosts.
    ['localhost', true, true],
    ['10.1.2.3', true, true],
    ['172.16.0.1', true, true],
    ['172.32.0.1', false, false],
    ['169.254.1.1', true, true],
    ['192.168.300.1', true, false],
    ['192.169.1.1', false, false],
    ['serveur', true, true],
    ['ecole.lan', true, true],
    ['ecole.test', false, true],
    ['ecole.localhost', false, true],
    ['ecole.example.org', false, false],
    ['[::1]', true, true],
    ['[fd12::1]', true, true],
    ['[2001:db8::1]', true, false],
    ['', true, false],
  ])('%s', (host, isPrivate, isLocal) => {
    expect([isPrivateHost(host), isLocalNetworkHost(host)]).toEqual([isPrivate, isLocal]);
  });

  it('is as far as a request in clear goes', async () => {
    const network = new ScriptedClient({ status: 200 });
    const client = new LocalNetworkClient(network);
    const send = (url: string) => client.send({ method: 'GET', url, headers: {}, timeout: 1000 });

    await expect(send('http://ecole.example.org/x')).rejects.toThrow('Connexion non chiffrée refusée');
    await send('http://192.168.1.10/x');
    await send('https://ecole.example.org/x');
    expect(network.requests).toHaveLength(2);
  });
});
