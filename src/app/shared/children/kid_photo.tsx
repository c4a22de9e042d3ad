import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { childPhoto } from '../../../core/server/endpoints/family';
import { deMot, initials } from '../../format/texts';
import { InitialsDisc } from '../../kit/initials_disc';
import type { AppState } from '../../state/app_state';
import { solidc } from '../../theme/palette';
import { usePicture } from '../pictures';
import { avatarColor } from './avatar_color';

interface KidPhotoProps {
  app: AppState;
  studentId: string;
  /** Shown as initials until there is a photo. */
  name: string;
  /** The school has a photo of this child. */
  hasPhoto: boolean;
  size: number;
}

/** A child's photo in a disc. */
export function KidPhoto({ app, studentId, name, hasPhoto, size }: KidPhotoProps) {
  const photo = usePicture(app, hasPhoto ? `enfant ${studentId}` : null, (api) => childPhoto(api, studentId));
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
  return (
    <InitialsDisc
      initials={initials(name)}
      size={size}
      letters={0.34}
      color="#FFFFFF"
      background={solidc(avatarColor(name))}
      // While the photo is on its way they stand for nothing.
      label={photo === undefined ? undefined : `Initiales ${who}`}
    />
  );
}

const Picture = styled('img')({ display: 'block', flex: 'none', borderRadius: '50%', objectFit: 'cover' });
