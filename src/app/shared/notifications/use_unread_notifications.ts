import { useState } from 'react';
import { myNotifications } from '../../../core/server/endpoints/notifications';
import { onAccountChange } from '../../account_caches';
import { ds } from '../../format/texts';
import { usePage } from '../../navigation/navigator';
import { sight } from '../../sight';
import type { AppState } from '../../state/app_state';
import { useLatest } from '../../use_latest';
import { isUnread } from './notification_actions';
import { useShowNotification } from './show_notification';

/** Those that a home has already put in front of this person, read or not: each comes up once until the sign-out. */
const poppedUp = new Set<string>();

onAccountChange(() => poppedUp.clear());

interface UnreadNotificationsOptions {
  /** Whether they open the places of the parent's home. */
  parent?: boolean;
  /** False where they are only counted. */
  popUp?: boolean;
}

/**
 * For a home: how many notifications are unread, and `recount`, which asks the school again and shows the first one
 * that is new, unless nobody looks, something lies over the home or its section, or is written there: it would take the
 * keyboard away. It tells whether one was held back so.
 */
export function useUnreadNotifications(app: AppState, options: UnreadNotificationsOptions = {}) {
  const page = usePage();
  const begin = useLatest();
  const { popUp = true, ...reader } = options;
  const showNotification = useShowNotification(app, reader);
  const [unread, setUnread] = useState(0);

  const busy = () =>
    !sight.looked ||
    page.stack.top !== page ||
    page.nested.some((stack) => stack.canGoBack) ||
    document.activeElement?.matches(':read-write');
  const recount = async (): Promise<boolean> => {
    if (!app.api) return false;
    const latest = begin();
    const waiting = (await myNotifications(app.api)).filter(isUnread);
    if (!latest()) return false;
    setUnread(waiting.length);
    const fresh = waiting.filter(({ id }) => !poppedUp.has(ds(id)));
    if (!popUp || fresh.length === 0) return false;
    if (busy()) return true;
    for (const { id } of fresh) poppedUp.add(ds(id));
    void showNotification(fresh[0]!);
    return false;
  };
  return { unread, recount };
}
