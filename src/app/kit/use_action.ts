import { useCallback, useRef, useState } from 'react';
import { useShown } from '../use_shown';

export interface Action {
  readonly busy: boolean;
  /** What the last run failed with; null before, while it runs, and after a success. */
  readonly error: unknown;
  /** Waits for the work, then goes on with `done` if the screen is still shown. Does nothing while busy. */
  run<T>(work: () => Promise<T>, done?: (result: T) => void): Promise<void>;
  clearError(): void;
}

/**
 * The busy flag of an action that waits for the server, with its error. A screen that shows its failures as short
 * messages gives `snack.error`; one that shows them in the page reads `error`.
 */
export function useAction(onFailure?: (failure: unknown) => void): Action {
  const shown = useShown();
  const running = useRef(false);
  const [state, setState] = useState<{ busy: boolean; error: unknown }>({ busy: false, error: null });

  const run = async <T>(work: () => Promise<T>, done?: (result: T) => void) => {
    if (running.current) return;
    running.current = true;
    setState({ busy: true, error: null });
    let error: unknown = null;
    try {
      const result = await work();
      if (shown()) done?.(result);
    } catch (failure) {
      error = failure;
      if (shown()) onFailure?.(failure);
    }
    running.current = false;
    setState({ busy: false, error });
  };
  const clearError = useCallback(() => setState((now) => ({ ...now, error: null })), []);
  return { ...state, run, clearError };
}
