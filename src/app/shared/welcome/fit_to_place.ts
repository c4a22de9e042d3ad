/** Makes a line smaller where its place is too narrow for it. */
export function fitToPlace(line: HTMLElement): void {
  const scale = Math.min(1, line.parentElement!.clientWidth / line.offsetWidth);
  line.style.transform = scale < 1 ? `scale(${scale})` : '';
}
