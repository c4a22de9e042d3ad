declare global {
  /** The database engine, compiled by a worker since before the application was there. */
  var engineOfWorker: Promise<WebAssembly.Module> | undefined;
}

/** A worker that has much to do may take longer than the page itself. */
const PATIENCE_MS = 200;

/** Null where nobody has compiled the engine, or not in time. */
export async function compiledEngine(): Promise<WebAssembly.Module | null> {
  const late = new Promise<null>((resolve) => setTimeout(resolve, PATIENCE_MS, null));
  return globalThis.engineOfWorker ? Promise.race([globalThis.engineOfWorker, late]) : null;
}
