/*
 * Shows the device's profiles as cards and opens the one that is touched. The application state is
 * observed, whereas the state of the sessions is read separately, and again after a failure or a
 * return from the management page. Opening and adding share one `run`, whose `busy` turns the
 * cards off so that two such actions can't overlap.
 */
import { type AppProfile, sortedProfiles } from '../../../core/rules/profiles';
import { useDestinations } from '../../destinations';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator } from '../../navigation/navigator';
import { ProfileCard } from '../../shared/profiles/profile_card';
import { useProfileSessions } from '../../shared/profiles/profile_sessions';
import { parkedStatus } from '../../shared/profiles/profile_status';
import type { AppState } from '../../state/app_state';
import { MOST_PROFILES } from '../../state/profiles';
import { useIsWide } from '../../use_is_wide';
import { useObservable } from '../../use_observable';
import { AddProfileCard } from './add_profile_card';
import { PhoneChoice } from './phone_choice';
import { TabletChoice } from './tablet_choice';

/** Asks at launch which of the device's profiles to open. */
export function ProfileChoiceScreen({ app }: { app: AppState }) {
  const { profiles } = useObservable(app);
  const { list, activeId } = profiles;
  const navigator = useNavigator();
  const { ProfilesScreen } = useDestinations();
  const snack = useSnack();
  const [sessions, readSessions] = useProfileSessions(app);
  const wide = useIsWide(840);
  const { busy, run } = useAction((failure) => {
    snack.error(failure);
    readSessions();
  });

  const open = async ({ id }: AppProfile) => {
    // The active profile needs no switch, so ending the choice is enough; any other one has to be
    // switched to first.
    if (id === activeId) profiles.finishChoice();
    else await profiles.switchProfile(id, { announce: false });
  };
  const manage = async () => {
    await navigator.push(<ProfilesScreen app={app} />);
    readSessions();
  };

  // One instant for all the cards, so that their statuses are worked out against the same time.
  const now = new Date();
  const cards = sortedProfiles(list, null).map((profile) => (
    <ProfileCard
      key={profile.id}
      data-testid={`choice-${profile.id}`}
      look={wide ? 'large' : 'card'}
      profile={profile}
      status={parkedStatus(profile, { signedIn: sessions[profile.id], now })}
      onTap={!busy && (() => void run(() => open(profile)))}
    />
  ));
  // At the limit the card for adding is left out. It joins `cards` but not `list`, which is why
  // the count below is taken from the list.
  if (list.length < MOST_PROFILES) {
    cards.push(
      <AddProfileCard
        key="add"
        data-testid="choice-add"
        large={wide}
        onTap={!busy && (() => void run(() => profiles.beginAdd()))}
      />,
    );
  }
  // Crossing the width limit mounts the other layout, but the sessions and `busy` are held in this
  // component and survive the change.
  const Layout = wide ? TabletChoice : PhoneChoice;
  return (
    <Layout app={app} count={list.length} onManage={() => void manage()}>
      {cards}
    </Layout>
  );
}
