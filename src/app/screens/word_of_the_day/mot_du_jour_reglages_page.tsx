/*
 * Lets a person choose whether the word is shown, when it is announced and which kinds of message
 * may come. Every switch writes to the local store and shows what the store holds, so this page
 * has no state of its own. Settings that bear on the notification are also followed by a new plan
 * for it; the others are only stored. The categories and the notification rules come from the
 * opener and are checked here, since they may be missing.
 */
import Shield from '@mui/icons-material/ShieldOutlined';
import { formatHm, parseHm } from '../../../core/reminders/reminders_logic';
import { object, objects } from '../../../core/server/readers';
import type { MdjSettings } from '../../../core/store/vie_records';
import { ds } from '../../format/texts';
import { TimeButton } from '../../kit/calendar/time_button';
import { SwitchRow } from '../../kit/fields/switch_row';
import { useSnack } from '../../navigation/messenger_host';
import { LifeCard, LifeNote } from '../../shared/life/life_pieces';
import { useVieLocal } from '../../shared/life/use_vie_local';
import type { AppState } from '../../state/app_state';
import { Rows, WordSection } from './week_card';
import { planNotification } from './word/read_word';
import { WordFrame, WordList } from './word_frame';

/**
 * Typed as unknown because the values come from the school unchecked; ds turns them into text
 * where they are used.
 */
interface Category {
  code?: unknown;
  label?: unknown;
}

/**
 * Offered when the school's list is missing or empty. The codes are what gets stored when a type
 * is switched off, so changing one would detach it from choices already made.
 */
const usualCategories: Category[] = [
  { code: 'conseil', label: 'Conseils pratiques' },
  { code: 'encouragement', label: 'Encouragements' },
  { code: 'citation', label: 'Citations et proverbes' },
  { code: 'question', label: 'Questions de réflexion' },
];

interface MotDuJourReglagesPageProps {
  app: AppState;
  /** As the school gave them with the word of the day; nothing where it could not be read. */
  categories?: unknown;
  /**
   * Read here for its permission only, and otherwise passed on unchanged to planNotification.
   */
  notification?: unknown;
}

/** What a person decides about the word of the day, on this device alone. */
export function MotDuJourReglagesPage({ app, categories, notification }: MotDuJourReglagesPageProps) {
  const snack = useSnack();
  const { local: words, change } = useVieLocal(app);
  // The list holds the types that are switched off, not those that are on, so a category the
  // school adds later starts switched on.
  const { show, notify, time, hideLock, off, spiritual } = words.mdjSettings;
  const { reminders } = app.notifications;
  // The device must be able to remind and the school must allow it with an explicit true. If
  // either is lacking, the notification rows are not drawn at all.
  const notifiable = reminders.available && object<{ allowed?: unknown }>(notification).allowed === true;
  const offered = objects<Category>(categories);

  // The type parameter ties the value to its setting, so a time can't be stored under a switch's
  // name. The promise is returned for callers that must wait until it is stored.
  const set = <Name extends keyof MdjSettings>(name: Name, value: MdjSettings[Name]) =>
    change((store) => store.setMdj(name, value));
  // Used for the switch, the time and the hidden text, which all shape the notification.
  // planNotification isn't handed the new value, so that has to be in the store before it is
  // called.
  const plan = async <Name extends keyof MdjSettings>(name: Name, value: MdjSettings[Name]) => {
    await set(name, value);
    // This page has no word of the day, so a minimal one is passed that carries only the two
    // fields known here.
    await planNotification(app, { enabled: true, notification });
  };
  // Permission is asked only when switching on. If it is refused nothing is stored, and the switch
  // stays off because it shows the stored value; the message says where to allow it. Switching off
  // goes straight to the store and plans again.
  const setNotify = async (on: boolean) => {
    if (on && !(await reminders.requestPermission())) {
      snack.show(
        'Notifications refusées : autorisez-les dans les réglages du téléphone pour recevoir le mot du jour.',
      );
    } else {
      await plan('notify', on);
    }
  };
  // The code is taken out first and put back only when switching off, so it can't be listed twice.
  // From ["citation"], switching "question" off gives ["citation", "question"], and switching
  // "citation" on gives an empty list.
  const setType = (code: string, on: boolean) => {
    const others = off.filter((one) => one !== code);
    return set('off', on ? others : [...others, code]);
  };
  return (
    <WordFrame title="Le mot du jour" subtitle="Réglages">
      <WordList data-testid="mdj-reglages-ecran">
        <LifeCard padding={0}>
          <Rows>
            <SwitchRow
              title="Afficher sur mon accueil"
              on={show}
              onChange={(on) => void set('show', on)}
              data-testid="mdj-afficher"
            />
            {notifiable && (
              <SwitchRow
                title="Notification quotidienne"
                subtitle="Une par jour, à l’heure choisie."
                on={notify}
                onChange={(on) => void setNotify(on)}
                data-testid="mdj-notification"
                end={
                  <TimeButton
                    title="Heure de la notification"
                    value={formatHm(parseHm(time))}
                    disabled={!notify}
                    onChange={(chosen) => void plan('time', chosen)}
                    data-testid="mdj-heure"
                  />
                }
              />
            )}
            {notifiable && (
              <SwitchRow
                title="Masquer le texte sur l’écran verrouillé"
                on={hideLock}
                onChange={(on) => void plan('hideLock', on)}
                data-testid="mdj-masquer"
              />
            )}
          </Rows>
        </LifeCard>
        <WordSection>TYPES DE MESSAGES</WordSection>
        <LifeCard padding={0}>
          <Rows>
            {(offered.length > 0 ? offered : usualCategories).map(({ code, label }) => (
              <SwitchRow
                key={ds(code)}
                title={ds(label)}
                on={!off.includes(ds(code))}
                onChange={(on) => void setType(ds(code), on)}
                data-testid={`mdj-type-${ds(code)}`}
              />
            ))}
            <SwitchRow
              title="Messages spirituels"
              subtitle="Désactivés par défaut, jamais imposés."
              on={spiritual}
              onChange={(on) => void set('spiritual', on)}
              data-testid="mdj-spirituels"
            />
          </Rows>
        </LifeCard>
        <LifeNote icon={Shield}>
          Rien n’est mesuré ni classé : ni série, ni lecture comptée. Réglages et favoris restent sur ce
          téléphone.
        </LifeNote>
      </WordList>
    </WordFrame>
  );
}
