import EngineWorker from './engine_worker?worker&inline';

/**
 * Has a worker run the database engine once: the page, busy with its start until it needs the engine, then finds it
 * compiled. `script`: the engine's own file.
 */
export function compileEngine(script: string): void {
  const worker = new EngineWorker();
  globalThis.engineOfWorker = new Promise((resolve) => {
    worker.onmessage = ({ data }: MessageEvent<WebAssembly.Module>) => resolve(data);
  });
  worker.postMessage(new URL(script, location.href).href);
}
