import { useEffect, useEffectEvent } from 'react';
import type { NotificationRecord } from '../../../core/server/endpoints/notifications';
import type { OptionalRead } from '../../exchange/optional_read';
import { ds } from '../../format/texts';
import { notificationClosed } from './notifications_changed';

/**
 * Reads again once the person has read a notification that came after these, wherever that was: what it tells isn't on
 * the page yet.
 */
export function useLaterNotification(
  { answer, problem }: OptionalRead<NotificationRecord[]>,
  reload: () => unknown,
): void {
  const look = useEffectEvent(() => {
    const known = answer?.some(({ id }) => ds(id) === notificationClosed.value);
    if (!known && problem !== 'waiting') void reload();
  });
  useEffect(() => notificationClosed.addListener(() => look()), []);
}
