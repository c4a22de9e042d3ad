/*
 * Lets the student pick one of the mission's suggested actions or write one, say when to try it,
 * and ask for a reminder. Nothing is stored here: the choices live in component state until the
 * student ends the step, and then go to the parent as one action, or as null for none. The
 * reminder switch has a hook of its own, because turning it on may first need a permission.
 */
import Lock from '@mui/icons-material/LockOutlined';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { Fields } from '../../../kit/fields/fields';
import { SwitchRow } from '../../../kit/fields/switch_row';
import { InView } from '../../../kit/in_view';
import { useSnack } from '../../../navigation/messenger_host';
import { LifeCard, LifeNote, lifeAccent, lifeInk } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { LifeButtons } from '../life_buttons';
import { LifeList } from '../life_frame';
import type { Mission } from '../mission/mission';
import type { SmallAction } from './finish';
import { Option, RunHead } from './run_pieces';

/**
 * The const assertion keeps the values as literals, so setWhen accepts them as SmallAction['when']
 * and not as mere strings.
 */
const moments = [
  { value: 'aujourdhui', label: 'Aujourd’hui' },
  { value: 'semaine', label: 'Cette semaine' },
  { value: 'sans', label: 'Sans date' },
] as const;

interface ActionViewProps {
  app: AppState;
  mission: Mission;
  busy: boolean;
  /** Null when the student wants to try nothing. */
  onFinish: (action: SmallAction | null) => void;
}

/** A small thing to try in the coming days. */
export function ActionView({ app, mission, busy, onFinish }: ActionViewProps) {
  const { title, actions } = mission;
  /** The university marks with these words the place of the student's own. */
  const own = actions.findIndex((action) => action.toLowerCase().includes('choisir ma propre action'));
  // An index into actions, for the student's own words too. If the third of three entries is the
  // marker, own is 2, the first two become ordinary options and the third becomes the writing
  // option. Without a marker own is -1, which no option ever selects, so the field never opens.
  const [selected, setSelected] = useState<number | null>(null);
  // Kept apart from the selection: the field goes away when another option is tapped, but the
  // words are there again on return.
  const [written, setWritten] = useState('');
  const [when, setWhen] = useState<SmallAction['when']>('semaine');
  const { available, remind, setRemind } = useReminder(app);

  const finish = () => {
    // Nothing selected gives no text, the own option gives the trimmed words, and any other gives
    // the suggestion at that place. The assertion holds because an index is only set by an option
    // drawn from actions. Own words made of spaces alone come out empty and end as null, like "Pas
    // maintenant".
    const text = selected === null ? '' : selected === own ? written.trim() : actions[selected]!;
    // The switch keeps its value while its row is hidden, so the moment is tested once more: a
    // reminder turned on for "semaine" and followed by a change to "sans" is sent as false.
    onFinish(text ? { text, when, remind: remind && available && when === 'semaine' } : null);
  };
  return (
    <>
      <RunHead part={3} title={title} subtitle="Une petite action à essayer" />
      <LifeList data-testid="vie-action-ecran">
        <Fields sending={busy} gap={12}>
          <Question>Qu’aimeriez-vous essayer dans les prochains jours ?</Question>
          {actions.map(
            (action, place) =>
              place !== own && (
                <Option
                  key={action}
                  place={place}
                  text={action}
                  selected={selected === place}
                  onTap={() => setSelected(place)}
                  data-testid={`vie-action-${place}`}
                />
              ),
          )}
          {own >= 0 && (
            <Option
              own
              place={own}
              text="Ma propre action"
              selected={selected === own}
              onTap={() => setSelected(own)}
              data-testid="vie-action-propre"
            />
          )}
          {own >= 0 && selected === own && (
            <InView>
              <TextField
                fullWidth
                placeholder="Votre action…"
                value={written}
                onChange={({ target }) => setWritten(target.value)}
                slotProps={{
                  htmlInput: { 'aria-label': 'Ma propre action', 'data-testid': 'vie-action-texte' },
                }}
              />
            </InView>
          )}
          <ChoiceChips>
            {moments.map(({ value, label }) => (
              <ChoiceChip
                color={lifeAccent}
                key={value}
                label={label}
                chosen={value === when}
                onTap={() => setWhen(value)}
                data-testid={`vie-quand-${value}`}
              />
            ))}
          </ChoiceChips>
          {when === 'semaine' && available && (
            <LifeCard padding={0} data-testid="vie-rappel">
              <SwitchRow
                title="Me le rappeler cette semaine"
                subtitle="Facultatif. Rappel discret, jamais affiché en public, jamais noté."
                on={remind}
                onChange={setRemind}
                switchTestId="vie-rappel-interrupteur"
              />
            </LifeCard>
          )}
        </Fields>
        <LifeNote icon={Lock} bold>
          Reste sur ce téléphone
        </LifeNote>
      </LifeList>
      <LifeButtons
        left={{
          label: 'Pas maintenant',
          onTap: !busy && (() => onFinish(null)),
          testId: 'vie-pas-maintenant',
        }}
        right={{ busy, label: 'Terminer', onTap: finish, testId: 'vie-terminer' }}
      />
    </>
  );
}

/** Whether the device shall remind the student, which it may have to ask first. */
function useReminder(app: AppState) {
  const { reminders } = app.notifications;
  const snack = useSnack();
  // Off at first, so no permission is asked for until the student turns the switch on.
  const [remind, setOn] = useState(false);
  const setRemind = async (on: boolean) => {
    // Only turning on asks; turning off goes straight through. A request that rejects counts as a
    // refusal, so the student sees the same message in both cases.
    if (on && !(await reminders.requestPermission().catch(() => false))) {
      snack.show(
        'Notifications refusées : autorisez-les dans les réglages du téléphone pour recevoir le rappel.',
      );
      // Leaving before setOn keeps the switch off after a refusal.
      return;
    }
    // When turning on, this runs after the awaited answer, so the switch moves only once the
    // permission is there.
    setOn(on);
  };
  return { available: reminders.available, remind, setRemind };
}

const Question = styled('h2')({ margin: 0, color: lifeInk, fontSize: 19, fontWeight: 800, lineHeight: 1.3 });
