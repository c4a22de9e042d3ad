import { styled } from '@mui/material/styles';
import { useRef, useState } from 'react';
import { announcementImage } from '../../core/server/endpoints/announcements';
import type { AppState } from '../state/app_state';
import { fillc } from '../theme/palette';
import { useSeen } from '../use_seen';
import { usePicture } from './pictures';

interface AnnImageProps {
  app: AppState;
  /** Of the announcement. */
  id: string;
  width?: number;
  height: number;
}

/** The picture of an announcement, fetched when its place comes into sight; a grey place until then, and without one. */
export function AnnImage({ app, id, width, height }: AnnImageProps) {
  const place = useRef<HTMLDivElement>(null);
  const seen = useSeen(place);
  const picture = usePicture(app, seen ? `annonce ${id}` : null, (api) => announcementImage(api, id));
  const [broken, setBroken] = useState<string | null>(null);
  return (
    <Place ref={place} style={{ width: width ?? '100%', height }} data-empty={!picture || undefined}>
      {picture && picture !== broken && (
        // biome-ignore lint/a11y/noRedundantAlt: it says whose image this is.
        <img src={picture} alt="Image de l’annonce" onError={() => setBroken(picture)} />
      )}
    </Place>
  );
}

const Place = styled('div')({
  flex: 'none',
  overflow: 'hidden',
  borderRadius: 12,
  '&[data-empty]': { backgroundColor: fillc('#EFF3F8') },
  '& > img': { display: 'block', width: '100%', height: '100%', objectFit: 'cover' },
});
