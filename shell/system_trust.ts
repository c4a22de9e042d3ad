import tls from 'node:tls';

/** Node has them from its versions 22.19 and 24.5 on. */
interface AuthorityLists {
  getCACertificates(of: 'default' | 'system'): string[];
  setDefaultCACertificates(certificates: string[]): void;
}

/** Node trusts a list of its own; a school's authority may be installed on this machine beside it. */
export function trustSystemAuthorities(): void {
  const lists = tls as Partial<AuthorityLists>;
  if (!lists.getCACertificates || !lists.setDefaultCACertificates) return;
  const trusted = [...lists.getCACertificates('default'), ...lists.getCACertificates('system')];
  lists.setDefaultCACertificates(trusted);
}
