/**
 * The number that a person typed: 12, 12,5, 12.5 or ",5"; null for anything else. Not the browser's own reading, which
 * takes "1e1", "0x10" and an empty text for numbers.
 */
export function readDecimal(typed: string): number | null {
  const written = typed.trim().replaceAll(',', '.');
  return /^-?(\d+\.?\d*|\.\d+)$/.test(written) ? Number(written) : null;
}
