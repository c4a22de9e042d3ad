import { useSyncExternalStore } from 'react';
import { Tag } from '../../../kit/marks';
import { amber } from '../duels/duel_tones';
import { timeLeft } from './duel_clock';

/** The time left until an instant of the device's clock. It alone is drawn again, and nobody hears each second. */
export function Countdown({ until }: { until: number }) {
  const left = useSyncExternalStore(watchSeconds, () => timeLeft(until - Date.now()));
  return (
    <span role="timer" data-testid="duel-temps">
      <Tag label={left} tone={amber} />
    </span>
  );
}

/** Often enough for none to be missed. */
function watchSeconds(changed: () => void): () => void {
  const timer = setInterval(changed, 250);
  return () => clearInterval(timer);
}
