/*
 * Loads the student's game profile and lets them change their pseudonym, whether their name is
 * shown, and whether they accept duels. The form starts from the loaded profile, then lives on its
 * own state, from which the card at the top is drawn before anything is saved. Saving sends the
 * three values together. It also gives `useChange` the means to write them into the known profile
 * and to recognise them in one that is read.
 */
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { type GameProfile, gameProfile, saveGameProfile } from '../../../../core/server/endpoints/challenges';
import { whole } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { groupInt } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { Fields } from '../../../kit/fields/fields';
import { SwitchRow } from '../../../kit/fields/switch_row';
import { Scroll } from '../../../kit/layout';
import { useSnack } from '../../../navigation/messenger_host';
import { gameInk, gameViolet } from '../../../shared/game/game_colors';
import { gameFailure } from '../../../shared/game/game_failure';
import { BigButton, GameCard, GameTitle, PlayerDisc } from '../../../shared/game/game_pieces';
import { playerInitials } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { TellXp } from '../home/defis_home';

interface DefisProfileProps {
  app: AppState;
  /** Tells the player's points, once known. */
  onXp: (xp: number) => void;
}

/** How other players see the student. */
export function DefisProfile({ app, onXp }: DefisProfileProps) {
  return (
    <Online app={app} title="Votre profil" load={gameProfile}>
      {(profile, reload) => (
        <Scroll maxWidth={640}>
          <TellXp player={profile} onXp={onXp} />
          <ProfileForm app={app} profile={profile} reload={reload} />
        </Scroll>
      )}
    </Online>
  );
}

interface ProfileFormProps {
  app: AppState;
  profile: GameProfile;
  reload: Reload<GameProfile>;
}

/** Keeps what the student has begun to change when the page reads again. */
function ProfileForm({ app, profile, reload }: ProfileFormProps) {
  const snack = useSnack();
  // A refused or failed change is told in a snack bar; the fields keep what was typed, since
  // nothing here resets them.
  const saving = useChange(profile, reload, (failure) => snack.show(gameFailure(failure)));
  // The profile only gives the first value: a later one, from a reload, does not replace what is
  // in the field.
  const [pseudonym, setPseudonym] = useState(ds(profile.pseudonym));
  // Only a true value turns the switch on; a missing one counts as off. `isDone` below compares in
  // the same way.
  const [showName, setShowName] = useState(profile.showName === true);
  const [acceptsDuels, setAcceptsDuels] = useState(profile.acceptsDuels === true);
  // Trimmed for the preview, the sending and the comparison, but not in the field, where a space
  // between two words must be possible while typing.
  const chosen = pseudonym.trim();
  // With the name hidden, "  Comète " is previewed as "Comète", and a field of spaces only as
  // "Joueur masqué". With the name shown, the pseudonym plays no part here.
  const name = showName ? ds(profile.displayName) : chosen || 'Joueur masqué';
  const save = () => {
    // An empty pseudonym is sent as null. The object is built once, so that what is sent and what
    // `done` writes into the profile cannot differ.
    const content = { pseudonym: chosen || null, showName, acceptsDuels };
    return saving.make({
      content,
      send: () => saveGameProfile(app.api!, content),
      done: (now) => ({ ...now, ...content }),
      // Tells whether a profile already holds this change. All three values must match, read as
      // the form reads them: a missing `acceptsDuels` equals a switch that is off, and does not
      // pass for a difference.
      isDone: (now) =>
        ds(now.pseudonym) === chosen &&
        (now.showName === true) === showName &&
        (now.acceptsDuels === true) === acceptsDuels,
      after: () => snack.show('Profil enregistré.'),
    });
  };
  // The card shows `name`, which follows the fields at each key, while level and points come from
  // the profile. The counter under the field counts what was typed, spaces included, as
  // `maxLength` does: "Comète " gives 7/24, although 6 characters are sent.
  return (
    <Column>
      <GameCard>
        <Person>
          <PlayerDisc initials={playerInitials(name)} size={56} color={gameViolet} />
          <span>
            <b data-testid="profil-nom">{name}</b>
            <small>{`Niveau ${whole(profile.level)} · ${groupInt(whole(profile.xp))} XP`}</small>
          </span>
        </Person>
      </GameCard>
      <Fields sending={saving.busy}>
        <Column>
          <GameTitle id="profil-pseudo-titre">Mon pseudonyme</GameTitle>
          <TextField
            fullWidth
            placeholder="Choisissez un pseudonyme"
            value={pseudonym}
            onChange={(event) => setPseudonym(event.target.value)}
            helperText={`${pseudonym.length}/24`}
            slotProps={{
              htmlInput: {
                maxLength: 24,
                'data-testid': 'profil-pseudo',
                'aria-labelledby': 'profil-pseudo-titre',
              },
            }}
          />
          <Switches>
            <SwitchRow
              title="Afficher mon nom"
              subtitle="Désactivé : les autres joueurs voient seulement votre pseudonyme."
              on={showName}
              onChange={setShowName}
              data-testid="profil-nom-visible"
            />
            <SwitchRow
              title="J’accepte les duels"
              subtitle="Les autres étudiants peuvent vous inviter à un duel."
              on={acceptsDuels}
              onChange={setAcceptsDuels}
              data-testid="profil-duels"
            />
          </Switches>
        </Column>
      </Fields>
      <BigButton
        label="Enregistrer"
        busy={saving.busy}
        onTap={() => void save()}
        data-testid="profil-enregistrer"
      />
    </Column>
  );
}

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10 });

/**
 * The line is drawn above each label that follows another, so between the two switches and not at
 * the top. It relies on each row having a label as its outer element.
 */
const Switches = styled('div')({
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  '& > label + label': { borderTop: `1px solid ${PK.line}` },
});

/**
 * The text takes the width that the disc leaves. Without `minWidth: 0` and the breaking anywhere,
 * a long pseudonym without spaces would push out of the card.
 */
const Person = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 14,
  color: gameInk,
  '& > span:last-child': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', fontSize: 17 },
  '& small': { color: PK.sub, fontSize: 13 },
});
