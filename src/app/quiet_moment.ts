/** Resolves once the processor has nothing more pressing to do; soon, in a browser that can't tell. */
export function quietMoment(): Promise<unknown> {
  return new Promise((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve);
    else setTimeout(resolve, 200);
  });
}
