/** Pulls a page down by a finger, far enough to read it again. */
export function pullDown(element: Element): void {
  const touch = (type: string, y: number) => {
    const finger = new Touch({ identifier: 0, target: element, clientX: 100, clientY: y });
    const touches = type === 'touchend' ? [] : [finger];
    element.dispatchEvent(new TouchEvent(type, { touches, bubbles: true }));
  };
  touch('touchstart', 100);
  touch('touchmove', 150);
  touch('touchmove', 300);
  touch('touchend', 300);
}
