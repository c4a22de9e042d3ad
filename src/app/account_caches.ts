const clearings: (() => void)[] = [];

/** For what a screen keeps in memory beyond its own life: names what empties it when another account may follow. */
export function onAccountChange(clear: () => void): void {
  clearings.push(clear);
}

/** At every sign-out, and when another account is opened. */
export function forgetAccountCaches(): void {
  for (const clear of clearings) clear();
}
