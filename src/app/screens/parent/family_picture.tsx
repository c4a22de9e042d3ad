/*
 * Picks one of three bundled pictures by the day and shows it in a frame that gets darker by
 * night. A picture that fails to load removes the whole frame for as long as the component stays
 * mounted.
 */
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import first from '../../../assets/famille/famille-1.webp';
import second from '../../../assets/famille/famille-2.webp';
import third from '../../../assets/famille/famille-3.webp';
import { turnOfDay } from '../../../core/rules/days';
import { dayNight } from '../../theme/palette';

const pictures = [first, second, third];

/** A family, another one each day; nothing when the picture does not come. */
export function FamilyPicture({ className }: { className?: string }) {
  const [broken, setBroken] = useState(false);
  if (broken) return null;
  const picture = pictures[turnOfDay(pictures.length, new Date())];
  return (
    <Frame className={className}>
      <img src={picture} alt="" onError={() => setBroken(true)} />
    </Frame>
  );
}

/**
 * Sets no `position` itself: the caller's class must, as the veil fills the nearest positioned
 * ancestor.
 */
const Frame = styled('span')({
  display: 'block',
  overflow: 'hidden',
  '& > img': {
    display: 'block',
    width: '100%',
    height: '100%',
    objectFit: 'cover',
    objectPosition: 'right',
  },
  // Less bright by night.
  '&::after': {
    content: '""',
    position: 'absolute',
    inset: 0,
    backgroundColor: dayNight('transparent', '#0B102066'),
  },
});
