const CARD_NUMBER = /^B(\d{2})-(\d{7})-(\d)$/;
const BADGE_TOKEN = /^S1\.[A-Za-z0-9_-]{22,24}\.[A-Za-z0-9_-]{16}$/;

/** The number printed on a card, as typed by hand: any case, blanks around and between. Null when it isn't one. */
export function normalizeBadgeNumber(typed: string): string | null {
  const number = typed.trim().toUpperCase().replaceAll(' ', '');
  return CARD_NUMBER.test(number) ? number : null;
}

export function isValidBadgeNumber(typed: string): boolean {
  const [, year, serial, check] = CARD_NUMBER.exec(normalizeBadgeNumber(typed) ?? '') ?? [];
  return check !== undefined && luhnDigit(`${year}${serial}`) === Number(check);
}

/** The check digit that follows these digits. */
export function luhnDigit(digits: string): number {
  let sum = 0;
  for (const [position, digit] of [...digits].reverse().entries()) {
    const value = Number(digit) * (position % 2 === 0 ? 2 : 1);
    sum += value > 9 ? value - 9 : value;
  }
  return (10 - (sum % 10)) % 10;
}

/** The text of a badge's QR code. Its signature is for the server to check: the device only looks at its shape. */
export function looksLikeBadgeToken(scanned: string): boolean {
  return BADGE_TOKEN.test(scanned.trim());
}

/** The badge was read so recently, before or after, that this is the same passage. */
export function isLocalReplay(previous: Date | null, at: Date, delaySeconds: number): boolean {
  return previous !== null && Math.abs(at.getTime() - previous.getTime()) < delaySeconds * 1000;
}
