/* What the application and its libraries use, and not every browser of the last four years has. */

URL.canParse ??= (url, base) => {
  try {
    return Boolean(new URL(url, base));
  } catch {
    return false;
  }
};

AbortSignal.any ??= (signals) => {
  const all = new AbortController();
  for (const signal of signals) {
    if (signal.aborted) all.abort(signal.reason);
    else signal.addEventListener('abort', () => all.abort(signal.reason), { signal: all.signal });
  }
  return all.signal;
};

// Texts of PDF pages are read so.
ReadableStream.prototype[Symbol.asyncIterator] ??= async function* (this: ReadableStream) {
  const reader = this.getReader();
  for (let part = await reader.read(); !part.done; part = await reader.read()) yield part.value;
  return undefined;
};

const copying = {
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
  toSorted(this: unknown[], compare?: (one: unknown, other: unknown) => number) {
    return [...this].sort(compare);
  },
  toSpliced(this: unknown[], ...change: [from: number, removed: number, ...added: unknown[]]) {
    const copy = [...this];
    copy.splice(...change);
    return copy;
  },
  with(this: unknown[], place: number, value: unknown) {
    return this.toSpliced(place, 1, value);
  },
};
for (const [name, value] of Object.entries(copying)) {
  if (name in []) continue;
  // Unlike what is simply set, it stays out of `for … in`.
  Object.defineProperty(Array.prototype, name, { value, configurable: true, writable: true });
}

export {};
