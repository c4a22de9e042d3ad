import NotificationsActive from '@mui/icons-material/NotificationsActive';
import { styled } from '@mui/material/styles';
import type { ServerVerbs } from '../../../core/server/api';
import { errorMessage } from '../../../core/server/api_exception';
import {
  type NotificationPreference,
  notificationPreferences,
  saveNotificationPreference,
} from '../../../core/server/endpoints/child_services';
import { text } from '../../../core/server/readers';
import { optional } from '../../exchange/optional_read';
import type { Reload } from '../../exchange/use_page_load';
import { Panel } from '../../kit/cards';
import { SwitchRow } from '../../kit/fields/switch_row';
import { Section } from '../../kit/headings';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';

interface WithAlerts {
  alerts: readonly NotificationPreference[];
}

/** Of all that this person may be told, what concerns the school bus; nothing while that can't be read. */
export async function readTransportAlerts(api: ServerVerbs): Promise<NotificationPreference[]> {
  const { answer } = await optional(notificationPreferences(api));
  return (answer ?? []).filter(({ type }) => text(type).startsWith('TRANSPORT_'));
}

interface TransportAlertsProps<Page extends WithAlerts> extends WithAlerts {
  app: AppState;
  title: string;
  /** What they are for. */
  about: string;
  reload: Reload<Page>;
}

/** Lets a family choose what it is told of the school bus. */
export function TransportAlerts<Page extends WithAlerts>(props: TransportAlertsProps<Page>) {
  const { app, title, about, alerts, reload } = props;
  const snack = useSnack();
  const saving = useAction((failure) => {
    snack.show(errorMessage(failure));
    // It may have reached the school without an answer.
    void reload();
  });
  if (alerts.length === 0) return null;
  const save = (type: unknown, enabled: boolean) =>
    saving.run(
      () => saveNotificationPreference(app.api!, text(type), enabled),
      () =>
        void reload((page) => ({
          ...page,
          alerts: page.alerts.map((one) => (one.type === type ? { ...one, enabled } : one)),
        })),
    );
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
