/*
 * Shows a child's photo, or coloured initials while it loads and when there is none to show.
 * `KidPhoto` asks `usePhoto`, which reads through `photoOf`; that starts `download` only for a
 * child missing from `photos`. The map is shared by every view in the page and holds promises of
 * object URLs, which stay allocated until they are revoked. An account change revokes them and
 * empties the map, so the next account starts from nothing.
 */
import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import { childPhoto } from '../../../core/server/endpoints/family';
import { onAccountChange } from '../../account_caches';
import { deMot, initials } from '../../format/texts';
import type { AppState } from '../../state/app_state';
import { solidc } from '../../theme/palette';
import { avatarColor } from './avatar_color';

/** The address of each child's photo in this page, or null when there is none: one download for every view of it. */
const photos = new Map<string, Promise<string | null>>();

onAccountChange(() => {
  // Going through the promises also reaches a download still under way: its address is revoked as
  // soon as it arrives.
  for (const photo of photos.values()) void photo.then((address) => address && URL.revokeObjectURL(address));
  photos.clear();
});

interface KidPhotoProps {
  app: AppState;
  studentId: string;
  /** Shown as initials until there is a photo. */
  name: string;
  /** The school has a photo of this child. */
  hasPhoto: boolean;
  /**
   * In pixels, for both sides of the disc. The initials take 0.34 of it: 50 gives letters of 17.
   */
  size: number;
}

/** A child's photo in a disc. */
export function KidPhoto({ app, studentId, name, hasPhoto, size }: KidPhotoProps) {
  const photo = usePhoto(app, hasPhoto ? studentId : null);
  // Holds the address that failed rather than a flag, so a different photo is still tried.
  const [broken, setBroken] = useState<string | null>(null);
  const who = deMot(name, true);
  if (photo && photo !== broken) {
    return (
      <Picture
        src={photo}
        alt={`Photo ${who}`}
        onError={() => setBroken(photo)}
        sx={{ width: size, height: size }}
      />
    );
  }
  // Screen readers skip the initials while a photo may still replace them. With null or a broken
  // photo they are final, and are announced.
  const expected = photo === undefined;
  return (
    <Initials
      role="img"
      aria-hidden={expected || undefined}
      aria-label={expected ? undefined : `Initiales ${who}`}
      sx={{ width: size, height: size, fontSize: size * 0.34, backgroundColor: solidc(avatarColor(name)) }}
    >
      {initials(name)}
    </Initials>
  );
}

/** Undefined while the photo is on its way; null when there is none. */
function usePhoto(app: AppState, studentId: string | null): string | null | undefined {
  const [loaded, setLoaded] = useState<{ studentId: string; photo: string | null }>();
  useEffect(() => {
    if (studentId === null) return;
    // Drops an answer that comes after the child changed or the view went. The download itself
    // goes on and stays in `photos` for others.
    let shown = true;
    void photoOf(app, studentId).then((photo) => shown && setLoaded({ studentId, photo }));
    return () => {
      shown = false;
    };
  }, [app, studentId]);
  if (studentId === null) return null;
  // After a change of child, `loaded` still holds the previous one until the new answer comes;
  // comparing ids keeps that face from showing under the wrong name.
  return loaded?.studentId === studentId ? loaded.photo : undefined;
}

function photoOf(app: AppState, studentId: string): Promise<string | null> {
  const known = photos.get(studentId);
  if (known) return known;
  // Stored before it settles, so views drawn together share one request. A failure becomes null
  // and is kept like any answer: it isn't asked again before the account changes.
  const photo = download(app, studentId).catch(() => null);
  photos.set(studentId, photo);
  return photo;
}

async function download({ api }: AppState, studentId: string): Promise<string | null> {
  if (!api) return null;
  const { bytes, mimeType } = await childPhoto(api, studentId);
  return URL.createObjectURL(new Blob([bytes], { type: mimeType }));
}

const Picture = styled('img')({ display: 'block', flex: 'none', borderRadius: '50%', objectFit: 'cover' });

const Initials = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  borderRadius: '50%',
  color: '#FFFFFF',
  fontWeight: 800,
});
