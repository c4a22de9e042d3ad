/**
 * Turned, or with its keyboard just open, a phone goes on showing the field that is written in. With the keyboard put
 * away it stays where the person has scrolled to. Returns what ends it.
 */
export function keepFieldInSight(): () => void {
  let { innerWidth: width, innerHeight: height } = window;
  const show = () => {
    const field = document.activeElement;
    if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'nearest' });
  };
  const resized = () => {
    const onlyHigher = innerWidth === width && innerHeight >= height;
    ({ innerWidth: width, innerHeight: height } = window);
    // Once the pages have taken the new size.
    if (!onlyHigher) requestAnimationFrame(show);
  };
  window.addEventListener('resize', resized);
  return () => window.removeEventListener('resize', resized);
}
