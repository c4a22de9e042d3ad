/*
 * Lists the profiles of the device with the active one marked, and lets the person open, remove or
 * add one. Switching, removing and adding all go through the same run of useAction, whose busy
 * flag turns off the taps of the page while one is under way. A removal passes two gates first: no
 * operation may be waiting to be sent, and the person must agree in the dialog.
 */
import { styled } from '@mui/material/styles';
import { type AppProfile, sortedProfiles } from '../../../core/rules/profiles';
import { plural } from '../../format/texts';
import { MBtn } from '../../kit/buttons';
import { Callout } from '../../kit/notices';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator, usePage } from '../../navigation/navigator';
import { ProfileCard } from '../../shared/profiles/profile_card';
import { useProfileSessions } from '../../shared/profiles/profile_sessions';
import { managedStatus } from '../../shared/profiles/profile_status';
import type { AppState } from '../../state/app_state';
import { MOST_PROFILES } from '../../state/profiles';
import { PK } from '../../theme/palette';
import { useObservable } from '../../use_observable';
import { AddProfileCard } from './add_profile_card';
import { ProfilePage } from './profile_page';
import { RemoveProfileDialog } from './remove_profile_dialog';

/** The profiles kept on the device: opens one, removes one, adds one. */
export function ProfilesScreen({ app }: { app: AppState }) {
  const { available, list, activeId } = useObservable(app).profiles;
  const page = usePage();
  const navigator = useNavigator();
  const snack = useSnack();
  const [sessions, readSessions] = useProfileSessions(app);
  const { busy, run } = useAction(snack.error);

  const remove = async (profile: AppProfile) => {
    // Counted at the moment of the tap. With operations waiting, the message is shown and the
    // dialog doesn't open, because a removal erases the data kept on the device.
    const waiting = app.profiles.pendingFor(profile.meta).length;
    if (waiting > 0) return snack.error(stillWaiting(waiting));
    const agreed = await navigator.dialog<boolean>(<RemoveProfileDialog profile={profile} />);
    // Closing the dialog with Annuler gives undefined, which counts as a refusal just as false
    // would.
    if (agreed) await run(() => app.profiles.remove(profile.id), readSessions);
  };

  // One instant for all the cards of a drawing, so that their statuses are told against the same
  // time.
  const now = new Date();
  const card = (profile: AppProfile) => {
    const { id } = profile;
    const active = id === activeId;
    // Undefined as long as nothing is known of this profile's session, which is why the relogin
    // mark below compares with false instead of testing for a falsy value.
    const signedIn = sessions[id];
    const waiting = app.profiles.pendingFor(profile.meta).length;
    // The tap of a card is undefined for the active profile, false while an action runs, and
    // otherwise the switch. The hidden elements show nothing; they carry the state for tests.
    return (
      <ProfileCard
        key={id}
        data-testid={`profile-${id}`}
        profile={profile}
        status={managedStatus(profile, waiting, { active, signedIn, now })}
        onTap={active ? undefined : !busy && (() => run(() => app.profiles.switchProfile(id)))}
        trailing={
          <>
            {active && <i hidden data-testid={`profile-active-${id}`} />}
            {!active && signedIn === false && <i hidden data-testid={`profile-relogin-${id}`} />}
            <MBtn
              secondary
              compact
              label="Retirer"
              color={PK.danger}
              data-testid={`profile-remove-${id}`}
              onTap={!busy && (() => void remove(profile))}
            />
          </>
        }
      />
    );
  };

  // Once the list holds MOST_PROFILES, the card for adding goes away. A device where profiles
  // aren't available shows a notice in place of the cards.
  return (
    <ProfilePage
      title="Gérer les profils"
      subtitle={`${list.length} profil${plural(list.length)} sur cet appareil`}
      onBack={() => void page.back()}
    >
      {available ? (
        <Cards>
          {sortedProfiles(list, activeId).map(card)}
          {list.length < MOST_PROFILES && (
            <AddProfileCard
              data-testid="profile-add"
              onTap={!busy && (() => run(() => app.profiles.beginAdd()))}
            />
          )}
        </Cards>
      ) : (
        <Callout kind="surveiller" data-testid="profiles-unavailable">
          Cet appareil est enregistré pour le pointage du portail : il n’accueille pas de profils personnels.
        </Callout>
      )}
    </ProfilePage>
  );
}

/**
 * A count of 1 gives « un appel en attente », 3 gives « 3 opérations en attente ». Called with
 * counts above zero.
 */
function stillWaiting(count: number): string {
  const operations = count === 1 ? 'un appel' : `${count} opérations`;
  return `Ce profil a ${operations} en attente d’envoi : ouvrez-le et synchronisez avant de le retirer.`;
}

const Cards = styled('div')({ display: 'grid', gap: 9 });
