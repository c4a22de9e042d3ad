import type { AppMode } from '../../../core/rules/app_mode';
import type { CertificateProposal } from '../../../core/server/server_trust';
import type { AppState } from '../../state/app_state';

export interface Connection {
  /** As typed, scanned or found. */
  server: string;
  tenant: string;
  /** Read last: a person may still change it while the server answers. */
  readonly mode: AppMode;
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
  const proposal = await app.configuration.checkServer(server);
  if (proposal && !(await approve(proposal))) return null;
  const address = proposal?.httpsUrl ?? server;
  await app.configuration.configure(connection.mode, address, tenant, proposal?.pem);
  return address;
}
