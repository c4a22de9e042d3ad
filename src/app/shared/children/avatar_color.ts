const colours = ['#2F6BF0', '#8B5CF6', '#14A37F', '#F08C1A', '#E11D48', '#0EA5E9'] as const;

/** A name keeps its colour on every page and every device. */
export function avatarColor(name: string): string {
  let sum = 0;
  for (let place = 0; place < name.length; place += 1) {
    sum = (sum * 31 + name.charCodeAt(place)) & 0x7fffffff;
  }
  return colours[sum % colours.length]!;
}
