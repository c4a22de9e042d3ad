import { alpha } from '../../theme/palette';

/** The establishment's colour, lit by its accent from beyond two corners: a CSS background. */
export function adminBackdrop(base: string, glow: string): string {
  const light = (place: string, opacity: number, reach: string) =>
    `radial-gradient(circle at ${place}, ${alpha(glow, opacity)}, ${alpha(glow, 0)} ${reach})`;
  return [light('-15% 112.5%', 0.35, '66vmin'), light('120% -10%', 0.55, '78vmin'), base].join(', ');
}
