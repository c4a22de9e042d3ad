import { useEffect, useState } from 'react';
import { OneAtATime } from '../../../core/one_at_a_time';
import type { ScanFeedback } from '../../../core/sync/gate_service';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';

const SHOWN = 3000;

/** Records what is read at the gate, one reading after the other, and keeps the last result for three seconds. */
export function useReadings(app: AppState) {
  const snack = useSnack();
  const [turns] = useState(() => new OneAtATime());
  const [feedback, setFeedback] = useState<ScanFeedback | null>(null);

  useEffect(() => {
    if (!feedback) return;
    const timer = setTimeout(() => setFeedback(null), SHOWN);
    return () => clearTimeout(timer);
  }, [feedback]);

  const refused = (failure: unknown) => {
    // What was said of the reading before must not stand for this one.
    setFeedback(null);
    snack.error(failure);
  };

  /** A reading made while another is being recorded waits for its turn. */
  const read = (code: string, typed: boolean) =>
    turns.run(() => app.sync.gateRead(code, typed)).then(setFeedback, refused);
  return { feedback, read };
}
