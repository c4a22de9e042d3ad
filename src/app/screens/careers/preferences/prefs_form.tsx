/*
 * Edits the student's preferences for offers and saves them together. The answer from the server
 * fills two local states: the choices that will be sent, and the cities drawn as chips. Each
 * control merges its change into the choices; nothing leaves the page until the save button is
 * touched, which sends all of them and closes the page. The student's file is shown above the
 * fields for reading only.
 */
import Add from '@mui/icons-material/Add';
import Lock from '@mui/icons-material/LockOutlined';
import Notifications from '@mui/icons-material/NotificationsNone';
import School from '@mui/icons-material/SchoolOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { type CareersPreferences, carrSavePreferences } from '../../../../core/server/endpoints/careers';
import { object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { Fields } from '../../../kit/fields/fields';
import { SwitchRow } from '../../../kit/fields/switch_row';
import { toggled } from '../../../kit/fields/toggled';
import { useAction } from '../../../kit/use_action';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { gameInk } from '../../../shared/game/game_colors';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton, GameTitle } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { fillc, PK } from '../../../theme/palette';
import { CareersError, careersBlue, careersFailure } from '../careers_pieces';
import { offerKinds } from '../offer_looks';
import { choicesOf, shownCities } from './choices';
import { CityDialog } from './city_dialog';
import { NotifyModes } from './notify_modes';

interface PrefsFormProps {
  app: AppState;
  /**
   * Read only when the form first appears, except for the profile and the weekly summary, which
   * are drawn from it directly.
   */
  answer: CareersPreferences;
}

export function PrefsForm({ app, answer }: PrefsFormProps) {
  const page = usePage();
  const navigator = useNavigator();
  const saving = useAction();
  // The initial function runs on the first render alone, so a later answer does not overwrite what
  // the student is editing.
  const [choices, setChoices] = useState(() => choicesOf(answer));
  // Kept apart from choices.cities: a city that is deselected leaves the choices but keeps its
  // chip, and can be chosen again.
  const [cities, setCities] = useState(() => shownCities(answer));
  // Merges into the latest state rather than the one of this render, so two changes in a row do
  // not undo each other. Fields not named in the change stay as they are.
  const change = (changed: Partial<typeof choices>) => setChoices((now) => ({ ...now, ...changed }));

  // Waits for the dialog, then both shows the city and selects it.
  const addCity = async () => {
    const city = await navigator.dialog<string>(<CityDialog />);
    // Cancelling and an empty entry both end here, with nothing changed.
    if (!city) return;
    // The city may already have a chip, and the chips use the name as their key, so doubles must
    // not get in. The comparison is exact: with Man and Abidjan shown, typing Man adds no chip,
    // while man adds a third.
    setCities((now) => [...new Set([...now, city])]);
    // Builds on the choices of this moment, since the dialog may have been open for a while.
    // Typing a city that is shown but not chosen thus selects it; one already chosen stays chosen,
    // where a toggle would have removed it.
    setChoices((now) => ({ ...now, cities: [...new Set([...now.cities, city])] }));
  };
  const save = () => {
    const { api } = app;
    // Without an api there is nothing to send to: the touch has no effect and the page stays open.
    if (!api) return;
    // The whole of choices is sent, not just what changed, so kinds and cities left untouched go
    // along too.
    void saving.run(
      () => page.tries(carrSavePreferences(api, choices)),
      () => page.close(),
    );
  };
  // An error stands above the fields, and the choices stay in state, so the student can try again
  // without entering them anew.
  return (
    <GamePage
      title="Préférences"
      subtitle="Offres et notifications"
      backTestId="opp-retour"
      foot={
        <BigButton
          label="Enregistrer"
          color={careersBlue}
          busy={saving.busy}
          onTap={save}
          data-testid="opp-enregistrer"
        />
      }
    >
      <Student profile={answer.profile} />
      {saving.error !== null && <CareersError>{careersFailure(saving.error)}</CareersError>}
      <Fields sending={saving.busy}>
        <div>
          <GameTitle>Types d’offres</GameTitle>
          <ChoiceChips>
            {[...offerKinds].map(([kind, { label }]) => (
              <ChoiceChip
                key={label}
                label={label}
                color={careersBlue}
                chosen={choices.kinds.includes(ds(kind))}
                onTap={() => change({ kinds: toggled(choices.kinds, ds(kind)) })}
                data-testid={`opp-type-${ds(kind)}`}
              />
            ))}
          </ChoiceChips>
          <GameTitle>Villes</GameTitle>
          <ChoiceChips>
            {cities.map((city) => (
              <ChoiceChip
                key={city}
                label={city}
                color={careersBlue}
                chosen={choices.cities.includes(city)}
                onTap={() => change({ cities: toggled(choices.cities, city) })}
                data-testid={`opp-ville-${city}`}
              />
            ))}
            <Button startIcon={<Add />} onClick={() => void addCity()} data-testid="opp-ville-ajouter">
              Ajouter
            </Button>
          </ChoiceChips>
          <Remote>
            <SwitchRow
              title="Accepter le télétravail"
              on={choices.acceptRemote}
              onChange={(acceptRemote) => change({ acceptRemote })}
              data-testid="opp-teletravail"
            />
          </Remote>
          <GameTitle>
            <Notifications sx={{ verticalAlign: 'bottom' }} /> Notifications
          </GameTitle>
          <NotifyModes
            mode={choices.notifyMode}
            dailyMax={choices.dailyMax}
            weekly={ds(answer.weeklySummary, 'Le lundi à 8 h')}
            onChange={change}
          />
        </div>
      </Fields>
    </GamePage>
  );
}

/** What the university knows, and only the university changes. */
function Student({ profile }: { profile: unknown }) {
  // The label of the level is preferred; its bare value serves only when the label is null or
  // undefined.
  const { programName, levelLabel, level } = object<Record<string, unknown>>(profile);
  return (
    <File data-testid="opp-dossier">
      <School />
      <span>
        <small>Votre dossier</small>
        <b>{`${ds(programName)} · ${ds(levelLabel ?? level)}`}</b>
      </span>
      <Lock />
    </File>
  );
}

/**
 * Within this module the name hides the browser's own File. The text may shrink and break
 * anywhere, so a long programme name wraps instead of pushing the lock out of the row.
 */
const File = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  marginBottom: 12,
  padding: 14,
  borderRadius: 18,
  backgroundColor: fillc('#EAEFF8'),
  color: gameInk,
  '& > span': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& small': { display: 'block', color: PK.sub, fontSize: 13 },
});

/**
 * The negative sides make the row 14 pixels wider than its column on both the left and the right.
 */
const Remote = styled('div')({ margin: '12px -14px 0' });
