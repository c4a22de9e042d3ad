import { useEffect, useEffectEvent, useState } from 'react';
import { unreadMessages } from '../../../../core/server/endpoints/conversations';
import { familyOverview } from '../../../../core/server/endpoints/family';
import { objects, text } from '../../../../core/server/readers';
import { notificationsChanged } from '../../../kit/notifications/notifications_changed';
import { useUnreadNotifications } from '../../../kit/notifications/use_unread_notifications';
import type { AppState } from '../../../state/app_state';
import { useLatest } from '../../../use_latest';
import { useShown } from '../../../use_shown';

export type Counts = ReturnType<typeof useCounts>;

/**
 * What the bars of the home tell: unread notifications and messages, and the school year, which only the tablet's
 * shows. Each figure that can't be read keeps its last value.
 */
export function useCounts(app: AppState, tablet: boolean) {
  const shown = useShown();
  const begin = useLatest();
  const notifications = useUnreadNotifications(app);
  const [messages, setMessages] = useState(0);
  const [yearLabel, setYearLabel] = useState<string | null>(null);

  const readYear = async () => {
    if (!app.api || !tablet || yearLabel !== null) return;
    const { schools } = await familyOverview(app.api);
    const year = objects<{ yearLabel?: unknown }>(schools)
      .map((school) => text(school.yearLabel))
      .find(Boolean);
    if (year && shown()) setYearLabel(year);
  };
  const readMessages = async () => {
    if (!app.api) return;
    const latest = begin();
    const unread = await unreadMessages(app.api);
    if (latest()) setMessages(unread);
  };
  const recount = () => {
    if (app.api && !app.rights.loaded) void app.rights.load(app.api);
    for (const read of [readYear, notifications.recount, readMessages]) void read().catch(() => undefined);
  };

  const changed = useEffectEvent(recount);
  useEffect(() => notificationsChanged.addListener(() => changed()), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a tablet shows more, so that turning the phone asks again.
  useEffect(() => changed(), [tablet]);

  return {
    unreadNotifications: notifications.unread,
    unreadMessages: messages,
    yearLabel,
    recount,
  };
}
