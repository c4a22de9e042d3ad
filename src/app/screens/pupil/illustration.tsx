import { useState } from 'react';
import girl from '../../../assets/eleve/eleve-fille.webp';
import boy from '../../../assets/eleve/eleve-garcon.webp';

const pictures = new Map<unknown, string>([
  ['F', girl],
  ['M', boy],
]);

/** Where the drawing of a pupil lies, by the `sex` of its record; null where that tells nothing. */
export const studentIllustration = (sex: unknown): string | null => pictures.get(sex) ?? null;

interface IllustrationProps {
  sex: unknown;
  height: number;
  'data-testid': string;
}

/** A pupil, drawn; nothing when the picture does not come. */
export function Illustration({ sex, height, ...keyed }: IllustrationProps) {
  const [broken, setBroken] = useState(false);
  const picture = studentIllustration(sex);
  if (!picture || broken) return null;
  return <img {...keyed} src={picture} alt="Illustration" height={height} onError={() => setBroken(true)} />;
}
