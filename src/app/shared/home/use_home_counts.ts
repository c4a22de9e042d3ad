import { useEffect, useRef, useState } from 'react';
import { isOffline } from '../../../core/server/api_exception';
import { unreadMessages } from '../../../core/server/endpoints/conversations';
import { useReadAgain } from '../../exchange/use_read_again';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { useLatest } from '../../use_latest';
import { useStable } from '../../use_stable';
import { notificationsChanged } from '../notifications/notifications_changed';
import { useUnreadNotifications } from '../notifications/use_unread_notifications';

interface HomeCountsOptions {
  /** Whether notifications open the places of the parent's home. */
  parent: boolean;
  /** False where new ones don't come up by themselves. */
  popUp?: boolean;
  /** What else the bars of this home tell: read with the rest. */
  readMore: () => Promise<void>;
}

/**
 * What the bars of a home tell: unread notifications and messages, and what the home reads besides. Each figure that
 * can't be read keeps its last value. They are counted again when a notification changes, once the application is back in
 * sight or the network is back, and by `recount`.
 */
export function useHomeCounts(app: AppState, { parent, popUp, readMore }: HomeCountsOptions) {
  const begin = useLatest();
  const tablet = useIsWide(600);
  const notifications = useUnreadNotifications(app, { parent, popUp });
  const [messages, setMessages] = useState(0);

  const readMessages = async () => {
    if (!app.api) return;
    const latest = begin();
    const unread = await unreadMessages(app.api);
    if (latest()) setMessages(unread);
  };
  const begun = useRef<number | null>(null);
  const [missed, setMissed] = useState(false);
  const recount = useStable(() => {
    begun.current = performance.now();
    setMissed(false);
    const note = (failure: unknown) => {
      if (isOffline(failure)) setMissed(true);
    };
    void notifications.recount().then((heldBack) => heldBack && setMissed(true), note);
    for (const read of [readMore, readMessages]) void read().catch(note);
  });
  useReadAgain(recount, { begun: () => begun.current, missed });

  useEffect(() => notificationsChanged.addListener(recount), [recount]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a tablet shows more, so that turning the phone asks again.
  useEffect(recount, [recount, tablet]);

  return { unreadNotifications: notifications.unread, unreadMessages: messages, recount };
}
