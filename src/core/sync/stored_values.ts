/** Numbers and moments that the store keeps as texts; null when there is none, or when it doesn't read back. */
export function storedInteger(text: string | null): number | null {
  return text !== null && /^-?\d+$/.test(text) ? Number(text) : null;
}

export function storedMoment(text: string | null): Date | null {
  const moment = new Date(text ?? '');
  return Number.isNaN(moment.getTime()) ? null : moment;
}
