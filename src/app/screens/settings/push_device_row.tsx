/*
 * Shows whether this device receives notifications and lets the person change it. The row draws
 * what a `PushSetting` holds and observes it for changes; that object talks to the device and the
 * server. Touches go through `change`, which shows whatever sentence the setting gives back.
 */
import NotificationsActiveOutlined from '@mui/icons-material/NotificationsActiveOutlined';
import VisibilityOutlined from '@mui/icons-material/VisibilityOutlined';
import Button from '@mui/material/Button';
import Switch from '@mui/material/Switch';
import { useEffect, useState } from 'react';
import type { PushDeviceState } from '../../../core/push/push_device';
import { useSnack } from '../../navigation/messenger_host';
import { useCovered } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { PushSetting } from './push_setting';
import { SetRow } from './set_card';

/**
 * One sentence per state, demanded by the `Record` type. Only « on » and « off » come with a
 * button; the others tell why there is none or what to do first.
 */
const STATES: Record<PushDeviceState, string> = {
  on: 'Activées : un avis s’affiche, même écran verrouillé. Le détail se lit ici.',
  off: 'Désactivées. Un avis s’affichera, même écran verrouillé.',
  blocked:
    'Notifications refusées pour TORQUELIN : rétablissez-les dans les réglages du navigateur ou du téléphone.',
  unavailable: 'Cet appareil ne permet pas encore les notifications.',
  serverInactive: 'Pas encore proposé par le serveur de votre établissement.',
  homeScreenFirst:
    'Sur iPhone et iPad, ajoutez d’abord TORQUELIN à l’écran d’accueil (Partager, puis « Sur l’écran d’accueil ») et ouvrez-la depuis son icône.',
};

/**
 * Both the visible title and the switch's spoken name, so that they can't drift apart.
 */
const CONTENT = 'Afficher le contenu des notifications';

/** Lets this device receive the account's notifications, and say what they are about. */
export function PushDeviceRow({ app }: { app: AppState }) {
  // The initialiser runs once per mounted row. A new setting at each render would forget the state
  // just read and start again from « Vérification… ».
  const [setting] = useState(() => new PushSetting(app));
  const { state, content, busy } = useObservable(setting);
  const snack = useSnack();
  const covered = useCovered();
  // Two pages hold this row: what is changed on the one above must be seen on this one.
  useEffect(() => {
    // Reads at the first display, and again each time the page above goes away.
    if (!covered) void setting.read();
  }, [covered, setting]);

  const change = async (failure: Promise<string | null>) => {
    // Null means that there is nothing to tell: the change was made, refused at the device's own
    // question, or ignored because another was running.
    const words = await failure;
    if (words) snack.show(words);
  };
  const on = state === 'on';
  // The second row needs both conditions. After a deactivation the setting still holds its last
  // `content`, so without `on` the switch would remain under disabled notifications; while
  // `content` is null, its position isn't known.
  return (
    <>
      <SetRow
        icon={NotificationsActiveOutlined}
        title="Notifications sur cet appareil"
        subtitle={state ? STATES[state] : 'Vérification…'}
        data-testid="setting-push-device"
        trailing={
          (on || state === 'off') && (
            <Button
              data-testid="push-device-toggle"
              disabled={busy}
              onClick={() => void change(setting.toggle())}
            >
              {on ? 'Désactiver' : 'Activer'}
            </Button>
          )
        }
      />
      {on && content !== null && (
        <SetRow
          icon={VisibilityOutlined}
          title={CONTENT}
          subtitle={
            content
              ? 'Messages et demandes : l’expéditeur et le début du texte s’affichent. Notes, discipline, santé et paiements restent sans détail.'
              : 'Toutes les notifications restent sans détail : le contenu se lit seulement dans l’application.'
          }
          data-testid="setting-push-content"
          trailing={
            <Switch
              checked={content}
              disabled={busy}
              onChange={(_, shown) => void change(setting.showContent(shown))}
              data-testid="push-content-switch"
              slotProps={{ input: { 'aria-label': CONTENT } }}
            />
          }
        />
      )}
    </>
  );
}
