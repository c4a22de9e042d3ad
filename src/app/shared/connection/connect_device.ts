import type { AppMode } from '../../../core/rules/app_mode';
import type { CertificateProposal } from '../../../core/server/server_trust';
import type { AppState } from '../../state/app_state';

export interface Connection {
  /** As typed, scanned or found. */
  server: string;
  tenant: string;
  /** Read last: a person may still change it while the server answers. */
  readonly mode: AppMode;
  /** Nobody has named the mode: the sign-in screen may correct it. */
  modeGuessed?: boolean;
  /** The establishment's name, where it is known. */
  name?: string | null;
}

/**
 * Settles the device on an establishment. A server that has moved to https offers its own certificate, which a person
 * must approve first. Gives the address that was stored, or null when the certificate was refused.
 */
export async function connectDevice(
  app: AppState,
  connection: Connection,
  approve: (proposal: CertificateProposal) => Promise<boolean>,
): Promise<string | null> {
  const { server, tenant } = connection;
  await app.opened;
  const restore = introduce(app, connection);
  try {
    const proposal = await app.configuration.checkServer(server);
    if (proposal && !(await approve(proposal))) {
      restore();
      return null;
    }
    const address = proposal?.httpsUrl ?? server;
    // It was read where the device is connected: the sign-in that comes next would say it again.
    app.notice = null;
    await app.configuration.configure(connection.mode, address, tenant, proposal?.pem);
    return address;
  } catch (failure) {
    restore();
    throw failure;
  }
}

/** What the sign-in screen goes by until the server has said more. */
const INTRODUCTION = ['accueil_nom', 'accueil_edition_serveur', 'accueil_mode_suppose'];

/** Puts what is known of this establishment in place of the last one's. Returns what undoes it. */
function introduce(app: AppState, { tenant, name, modeGuessed = false }: Connection): () => void {
  const before = INTRODUCTION.map((key) => [key, app.meta(key)] as const);
  const { notice } = app;
  const another = tenant !== app.tenant;
  if (another || name) app.store?.setMeta('accueil_nom', name ?? null);
  if (another) app.store?.setMeta('accueil_edition_serveur', null);
  app.welcome.modeGuessed = modeGuessed;
  return () => {
    for (const [key, value] of before) app.store?.setMeta(key, value);
    app.notice ??= notice;
  };
}
