interface Fingers {
  distance: number;
  /** Between the two, from the corner of the area. */
  x: number;
  y: number;
}

/**
 * Follows two fingers, or the wheel with the control key, which is how touch pads pinch. Sets `--zoom` on the area and
 * keeps under the fingers what was there. Returns what ends it.
 */
export function followPinch(area: HTMLElement, max: number): () => void {
  let zoom = 1;
  let before: Fingers | null = null;

  const follow = (from: Fingers, to: Fingers) => {
    const next = Math.min(max, Math.max(1, (zoom * to.distance) / from.distance));
    const left = ((area.scrollLeft + from.x) * next) / zoom - to.x;
    const top = ((area.scrollTop + from.y) * next) / zoom - to.y;
    zoom = next;
    area.style.setProperty('--zoom', `${zoom}`);
    area.scrollTo(left, top);
  };

  const onTouch = (event: TouchEvent) => {
    const now = fingers(event, area);
    if (now) event.preventDefault();
    if (now && before) follow(before, now);
    before = now;
  };

  const onWheel = (event: WheelEvent) => {
    if (!event.ctrlKey) return;
    event.preventDefault();
    const { left, top } = area.getBoundingClientRect();
    const at = { x: event.clientX - left, y: event.clientY - top };
    follow({ ...at, distance: 1 }, { ...at, distance: Math.exp(-event.deltaY / 100) });
  };

  const end = new AbortController();
  // Not passive: the browser would zoom the whole application.
  const options = { passive: false, signal: end.signal };
  for (const name of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
    area.addEventListener(name, onTouch, options);
  }
  area.addEventListener('wheel', onWheel, options);
  return () => end.abort();
}

function fingers({ touches }: TouchEvent, area: HTMLElement): Fingers | null {
  const [a, b] = touches;
  if (!a || !b || touches.length !== 2) return null;
  const { left, top } = area.getBoundingClientRect();
  return {
    distance: Math.max(1, Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY)),
    x: (a.clientX + b.clientX) / 2 - left,
    y: (a.clientY + b.clientY) / 2 - top,
  };
}
