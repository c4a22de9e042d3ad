import { useEffect, useState } from 'react';
import type { ServerVerbs } from '../../core/server/api';
import { isOffline } from '../../core/server/api_exception';
import type { DownloadedFile } from '../../core/server/downloaded_file';
import { onAccountChange } from '../account_caches';
import type { AppState } from '../state/app_state';

/** The address of each picture in this page, or null when there is none: one download for every view of it. */
const pictures = new Map<string, Promise<string | null>>();

onAccountChange(() => {
  for (const one of pictures.values()) void one.then((address) => address && URL.revokeObjectURL(address));
  pictures.clear();
});

/**
 * A picture that only the session may fetch, as an address for `<img>`. Undefined while it is on its way, null when
 * there is none. `name` tells it from all others; null asks for nothing.
 */
export function usePicture(
  app: Pick<AppState, 'api'>,
  name: string | null,
  fetch: (api: ServerVerbs) => Promise<DownloadedFile>,
): string | null | undefined {
  const [loaded, setLoaded] = useState<{ name: string; address: string | null }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the name says which picture it is.
  useEffect(() => {
    if (name === null) return;
    let shown = true;
    void pictureOf(app, name, fetch).then((address) => shown && setLoaded({ name, address }));
    return () => {
      shown = false;
    };
  }, [app, name]);
  if (name === null) return null;
  return loaded?.name === name ? loaded.address : undefined;
}

function pictureOf(
  { api }: Pick<AppState, 'api'>,
  name: string,
  fetch: (api: ServerVerbs) => Promise<DownloadedFile>,
): Promise<string | null> {
  const known = pictures.get(name);
  if (known) return known;
  if (!api) return Promise.resolve(null);
  const picture = fetch(api).then(
    ({ bytes, mimeType }) => URL.createObjectURL(new Blob([bytes], { type: mimeType })),
    (failure: unknown) => {
      // The next view asks again for what only lacked the network.
      if (isOffline(failure) && pictures.get(name) === picture) pictures.delete(name);
      return null;
    },
  );
  pictures.set(name, picture);
  return picture;
}
