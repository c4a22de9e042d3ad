import { useState } from 'react';
import first from '../../../assets/famille/famille-1.webp';
import second from '../../../assets/famille/famille-2.webp';
import third from '../../../assets/famille/famille-3.webp';
import { pictureOfDay } from './greeting';

const pictures = [first, second, third];

/** A family, another one each day; nothing when the picture does not come. */
export function FamilyPicture({ className }: { className?: string }) {
  const [broken, setBroken] = useState(false);
  if (broken) return null;
  const picture = pictures[pictureOfDay(pictures.length, new Date())];
  return <img className={className} src={picture} alt="" onError={() => setBroken(true)} />;
}
