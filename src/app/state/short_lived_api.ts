import { BrindeloApi } from '../../core/server/api';
import { createServerClient } from '../../core/server/server_trust';
import type { AppState } from './app_state';

interface ShortLivedOptions {
  trustedCa?: string | null;
  token?: string | null;
  timeout?: number;
}

/** Runs one task with a client of its own: another establishment's page, or the server of a parked account. */
export async function shortLivedApi<T>(
  { platform }: AppState,
  baseUrl: string,
  { trustedCa = null, token = null, timeout }: ShortLivedOptions,
  task: (api: BrindeloApi) => Promise<T>,
): Promise<T> {
  const api = new BrindeloApi({ client: createServerClient(platform, trustedCa), baseUrl, token, timeout });
  try {
    return await task(api);
  } finally {
    api.close();
  }
}
