/*
 * Shows the notifications of the signed-in account, with a summary of what is unread, a switch
 * between two orders and a card for each. `Online` loads the list and hands it over with a
 * `reload` function. The counts and the sorted list are worked out afresh from that answer at each
 * render, so only the chosen order is kept as state. Tapping a card shows the notification, and
 * the list is read again afterwards.
 */
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import PriorityHigh from '@mui/icons-material/PriorityHigh';
import Schedule from '@mui/icons-material/Schedule';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { myNotifications, type NotificationRecord } from '../../../core/server/endpoints/notifications';
import { Online } from '../../exchange/load_frame';
import { ds, plural } from '../../format/texts';
import { PageIntro } from '../../kit/headings';
import { AdaptiveGrid, Scroll } from '../../kit/layout';
import { LongList } from '../../kit/long_list';
import { Callout, EmptyState } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { Segments } from '../../kit/segments';
import { useShowNotification } from '../../shared/notifications/show_notification';
import { FamilyTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { NotifCard } from './notif_card';
import { countUnread, sortNotifications, type UnreadCounts } from './sort_notifications';

interface NotificationsPageProps {
  app: AppState;
  /** Opened by a family: its tabs stand below, and a notification leads to the places of its home. */
  parent?: boolean;
  /**
   * The order to begin with. It is only the first value of the state, so changing it later on a
   * mounted page has no effect.
   */
  urgentFirst?: boolean;
}

/** What the school has told this person, whoever it is. */
export function NotificationsPage({
  app,
  parent = false,
  urgentFirst: atFirst = false,
}: NotificationsPageProps) {
  // Kept here, above `Online`, so that the choice outlives a reload of the list.
  const [urgentFirst, setUrgentFirst] = useState(atFirst);
  const showNotification = useShowNotification(app, { parent });
  // The reload waits for the promise of `showNotification`: asking earlier could bring back the
  // list as it was before the reading, with the dot and the count unchanged. The two orders are
  // the booleans themselves, so `setUrgentFirst` serves as the handler without any mapping. A card
  // is keyed by its id, which lets it keep its identity when the order changes; its place stands
  // in only when the id is empty.
  return (
    <PageFrame title="Notifications" foot={<FamilyTabs app={app} selected={4} />}>
      <Online app={app} title="Notifications" load={myNotifications}>
        {(notifications: readonly NotificationRecord[], reload) =>
          notifications.length === 0 ? (
            <EmptyState
              icon={NotificationsNone}
              title="Rien de nouveau pour le moment"
              text="Aucune notification pour le moment."
            />
          ) : (
            <Scroll padding="16px">
              <Introduction {...countUnread(notifications)} />
              <Segments
                data-testid="notif-sort"
                name="Ordre des notifications"
                items={[
                  { value: false, label: 'Plus récentes', icon: Schedule },
                  { value: true, label: 'Plus urgentes', icon: PriorityHigh },
                ]}
                selected={urgentFirst}
                onSelect={setUrgentFirst}
              />
              <Cards>
                <AdaptiveGrid>
                  <LongList items={sortNotifications(notifications, urgentFirst)} of={`${urgentFirst}`}>
                    {(notification, place) => (
                      <NotifCard
                        key={ds(notification.id) || place}
                        notification={notification}
                        onTap={() => void showNotification(notification).then(() => reload())}
                      />
                    )}
                  </LongList>
                </AdaptiveGrid>
              </Cards>
            </Scroll>
          )
        }
      </Online>
    </PageFrame>
  );
}

/**
 * Says how much is unread and warns apart about the urgent ones. `urgent` is a part of `unread`,
 * so the warning can't appear when nothing is new.
 */
function Introduction({ unread, urgent }: UnreadCounts) {
  // One ending serves three words, as they all agree with the same number: 2 gives "2
  // notifications urgentes non lues." The word "nouvelle" follows `unread` instead, and so needs
  // its own call.
  const more = plural(urgent);
  return (
    <>
      <PageIntro
        title="Notifications"
        text={
          unread === 0
            ? 'Touchez une notification pour la lire en entier.'
            : `${unread} nouvelle${plural(unread)} · touchez une notification pour la lire en entier.`
        }
      />
      {urgent > 0 && (
        <Callout kind="alerte" title="À lire en priorité">
          {`${urgent} notification${more} urgente${more} non lue${more}.`}
        </Callout>
      )}
    </>
  );
}

const Cards = styled('div')({ marginTop: 12 });
