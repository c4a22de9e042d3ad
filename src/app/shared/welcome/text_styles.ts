import { PK, tonec } from '../../theme/palette';

/** How the welcome, connection and administration pages write, for `sx`. */
export const welcomeTitle = (size = 23) => ({
  margin: 0,
  color: PK.ink,
  fontSize: size,
  fontWeight: 800,
  letterSpacing: '-0.015em',
  lineHeight: 1.15,
});

export const welcomeText = { margin: 0, color: PK.text2, fontSize: 14, lineHeight: 1.45 } as const;

/** The small capitals over a title or a group; the text is written in capitals. */
export const welcomeKicker = {
  margin: 0,
  color: tonec('#5E46B0'),
  fontSize: 11.5,
  fontWeight: 700,
  letterSpacing: 0.69,
} as const;
