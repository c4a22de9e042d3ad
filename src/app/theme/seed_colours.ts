import { argbFromHex, Hct, hexFromArgb } from '@material/material-color-utilities';

/** The quiet colours of a Material 3 scheme by day, each with a breath of the seed's hue. */
export function seedColours(seed: string) {
  const { hue } = Hct.fromInt(argbFromHex(seed));
  const tones = (chroma: number) => (tone: number) => hexFromArgb(Hct.from(hue, chroma, tone).toInt());
  const [neutral, variant, secondary] = [tones(6), tones(8), tones(16)];
  return {
    onSurface: neutral(10),
    onSurfaceVariant: variant(30),
    outline: variant(50),
    outlineVariant: variant(80),
    surfaceContainerHighest: neutral(90),
    inverseSurface: neutral(20),
    onInverseSurface: neutral(95),
    inversePrimary: tones(36)(80),
    secondary: secondary(40),
    secondaryContainer: secondary(90),
    onSecondaryContainer: secondary(10),
  };
}

export type SeedColours = ReturnType<typeof seedColours>;
