interface Size {
  width: number;
  height: number;
}

interface Box extends Size {
  left: number;
  top: number;
}

/** A rectangle of a page, in the page's own units, and how many pixels to draw for each of them. */
export interface PagePart extends Box {
  layer: 'whole' | 'close';
  density: number;
}

/** A cheap phone has no memory for more, and some browsers refuse larger drawings. */
const MOST_PIXELS = 8_000_000;

/**
 * What to draw of a page, given where it stands on the screen and where the area that shows it does. A page less than
 * one screen away is drawn whole, at the size that it has before any zoom; when it is shown larger, the part in view is
 * drawn over it at its real size, so that memory doesn't grow with the zoom.
 */
export function partsToDraw(page: Size, place: Box, area: Box, pixelRatio: number): PagePart[] {
  const { left, width, height } = area;
  const near = { left, top: area.top - height, width, height: height * 3 };
  if (!overlap(place, near)) return [];
  const scale = place.width / page.width;
  const all = { left: 0, top: 0, ...page };
  const whole = withDensity('whole', all, Math.min(scale, width / page.width) * pixelRatio);

  const seen = overlap(place, area);
  if (!seen || scale * pixelRatio <= whole.density * 1.01) return [whole];
  const close = {
    left: (seen.left - place.left) / scale,
    top: (seen.top - place.top) / scale,
    width: seen.width / scale,
    height: seen.height / scale,
  };
  return [whole, withDensity('close', close, scale * pixelRatio)];
}

function withDensity(layer: PagePart['layer'], box: Box, density: number): PagePart {
  const most = Math.sqrt(MOST_PIXELS / (box.width * box.height));
  return { layer, ...box, density: Math.min(density, most) };
}

function overlap(a: Box, b: Box): Box | null {
  const left = Math.max(a.left, b.left);
  const top = Math.max(a.top, b.top);
  const width = Math.min(a.left + a.width, b.left + b.width) - left;
  const height = Math.min(a.top + a.height, b.top + b.height) - top;
  return width > 0 && height > 0 ? { left, top, width, height } : null;
}
