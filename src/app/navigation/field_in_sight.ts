/** Turned, or with its keyboard just open, a phone goes on showing the field that is written in. Returns what ends it. */
export function keepFieldInSight(): () => void {
  const show = () => {
    const field = document.activeElement;
    if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'nearest' });
  };
  // Once the pages have taken the new size.
  const resized = () => void requestAnimationFrame(show);
  window.addEventListener('resize', resized);
  return () => window.removeEventListener('resize', resized);
}
