/*
 * Reads the school bus alerts that a person may receive and shows a switch for each.
 * `readTransportAlerts` is for the page's own read, which stores the result under `alerts`; the
 * panel then works on any page that has this field. A switch goes through `useChange`, which gets
 * the request to send, the page as it will be, and a test of whether a page already holds the
 * change.
 */
import NotificationsActive from '@mui/icons-material/NotificationsActive';
import { styled } from '@mui/material/styles';
import type { ServerVerbs } from '../../../core/server/api';
import {
  type NotificationPreference,
  notificationPreferences,
  saveNotificationPreference,
} from '../../../core/server/endpoints/child_services';
import { text } from '../../../core/server/readers';
import { type OptionalRead, optional } from '../../exchange/optional_read';
import { useChange } from '../../exchange/use_change';
import type { Reload } from '../../exchange/use_page_load';
import { Panel } from '../../kit/cards';
import { SwitchRow } from '../../kit/fields/switch_row';
import { Section } from '../../kit/headings';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';

interface WithAlerts {
  /** Null where no child takes the school bus. */
  alerts: OptionalRead<NotificationPreference[]> | null;
}

/** Of all that this person may be told, what concerns the school bus. */
export const readTransportAlerts = (api: ServerVerbs) =>
  optional(
    notificationPreferences(api).then((all) => all.filter(({ type }) => text(type).startsWith('TRANSPORT_'))),
  );

/**
 * No school bus and a read without an answer both give an empty list, so the panel is absent in
 * either case.
 */
const alertsOf = ({ alerts }: WithAlerts) => alerts?.answer ?? [];

interface TransportAlertsProps<Page> {
  app: AppState;
  page: Page;
  title: string;
  /** What they are for. */
  about: string;
  reload: Reload<Page>;
}

/** Lets a family choose what it is told of the school bus. */
export function TransportAlerts<Page extends WithAlerts>(props: TransportAlertsProps<Page>) {
  const { app, page, title, about, reload } = props;
  const alerts = alertsOf(page);
  const snack = useSnack();
  const saving = useChange(page, reload, (failure) => snack.error(failure, { plain: true }));
  // Stays below the hooks: React needs them called in the same order at each render, even when
  // nothing is drawn.
  if (alerts.length === 0) return null;
  const save = (type: unknown, enabled: boolean) =>
    saving.make({
      content: { type, enabled },
      send: () => saveNotificationPreference(app.api!, text(type), enabled),
      // Replaces one alert and keeps the others in their order: with A off and B on, switching A
      // on gives A on, B on. It starts from the page it is given, not from the one drawn when the
      // switch was touched.
      done: (now) => ({
        ...now,
        alerts: {
          answer: alertsOf(now).map((one) => (one.type === type ? { ...one, enabled } : one)),
          problem: null,
        },
      }),
      isDone: (now) => alertsOf(now).some((one) => one.type === type && one.enabled === enabled),
    });
  // One save at a time: while it runs, all the switches are disabled. Only an explicit `false`
  // from the school locks a row; a missing `schoolEnabled` leaves it usable.
  return (
    <Panel>
      <Section icon={NotificationsActive} title={title} />
      <About>{about}</About>
      <Rows>
        {alerts.map(({ type, label, enabled, schoolEnabled }) => (
          <SwitchRow
            key={text(type)}
            title={text(label)}
            subtitle={schoolEnabled === false ? 'Non proposée par l’établissement' : undefined}
            on={enabled === true}
            disabled={saving.busy || schoolEnabled === false}
            onChange={(on) => void save(type, on)}
          />
        ))}
      </Rows>
    </Panel>
  );
}

/** As wide as the panel: each row has an edge of its own. */
const Rows = styled('div')({ margin: '4px -14px -8px' });

const About = styled('p')({ margin: 0, color: PK.muted, lineHeight: 1.4 });
