/*
 * Reads typed options and ports, and throws a readable sentence at the first mistake.
 */
import { parseArgs } from 'node:util';

/** What was typed after a command, as `--name value`. Fails with a sentence that says what to mend. */
export function readOptions<Name extends string>(
  args: string[],
  names: readonly Name[],
): Partial<Record<Name, string>> {
  const options = Object.fromEntries(names.map((name) => [name, { type: 'string' as const }]));
  // Without `strict: false`, `parseArgs` would throw its own messages before the loop could word
  // them.
  const { values, tokens } = parseArgs({ args, options, strict: false, tokens: true });
  for (const token of tokens) {
    if (token.kind === 'positional') throw new Error(`Argument inattendu : ${token.value}.`);
    if (token.kind !== 'option') continue;
    if (!(token.name in options)) throw new Error(`Option inconnue : ${token.rawName}.`);
    // In `--port --address ::1`, the parser takes `--address` as the port's value.
    if (!token.value || token.value.startsWith('--')) {
      throw new Error(`Il manque une valeur après ${token.rawName}.`);
    }
  }
  return values as Partial<Record<Name, string>>;
}

export function readPort(typed: string): number {
  // Five digits still allow 70000, hence the second test; 0 passes.
  if (!/^\d{1,5}$/.test(typed) || Number(typed) > 65_535) throw new Error(`Port invalide : ${typed}.`);
  return Number(typed);
}
