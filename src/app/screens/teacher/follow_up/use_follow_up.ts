import { useEffect, useState } from 'react';
import { usePageLoad } from '../../../exchange/use_page_load';
import type { AppState } from '../../../state/app_state';
import { type FollowUp, loadFollowUp } from './follow_up_load';

/** How long the first answers wait for the others, so that nothing moves under the finger. */
const PATIENCE = 3000;

/** What is left to do, null until it is known. `around`: when the page around it was last read again, and this with it. */
export function useFollowUp(app: AppState, around: number): { read: FollowUp | null; reload: () => void } {
  const { loading, reload } = usePageLoad(app, (api) => loadFollowUp(api, app), undefined, around);
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  const read = loading.state === 'shown' ? loading.data : null;
  return { read: read?.problem === 'waiting' && !late ? null : read, reload: () => void reload() };
}
