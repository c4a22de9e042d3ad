import { useLayoutEffect, useRef } from 'react';
import type { PedRegistrations } from '../../../../core/server/endpoints/ped_registrations';
import { useAnswerTime } from '../../../exchange/load_frame';
import type { Selection } from '../../../kit/selection';
import { isValidated } from './registrations';

/**
 * The university gives its list batch by batch. Once it shows that those `awaited` are validated, also after a try without
 * an answer, what comes with that answer is ticked, as the first batch was.
 */
export function useNextBatch(registrations: PedRegistrations, { ticks, offered }: Selection) {
  const awaited = useRef<readonly string[]>(null);
  const before = useRef(offered);
  const answered = useAnswerTime();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer is looked at once.
  useLayoutEffect(() => {
    const added = offered.filter((id) => !before.current.includes(id));
    before.current = offered;
    if (!awaited.current || !isValidated(awaited.current)(registrations)) return;
    awaited.current = null;
    ticks.set(added, true);
  }, [answered]);
  return awaited;
}
