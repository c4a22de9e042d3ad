/*
 * Leads through adding a profile, first finding the establishment, then connecting to it. The
 * progress lives in a `ProfileAddition`, which this screen observes to choose the step to draw;
 * the steps act on that same object. Whatever needs a page or a dialog is handed to it as
 * callbacks, so it doesn't touch the navigator itself.
 */
import { useState } from 'react';
import { useDestinations } from '../../destinations';
import { useSnack } from '../../navigation/messenger_host';
import { useBackGuard, useNavigator } from '../../navigation/navigator';
import { confirmCertificate } from '../../shared/connection/certificate_dialog';
import { scanConfigQr } from '../../shared/connection/scan_page';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { ConnectionStep } from './connection_step';
import { EstablishmentStep } from './establishment_step';
import { ProfileAddition } from './profile_addition';
import { ProfilePage } from './profile_page';
import { SearchProblemStep } from './search_problem_step';

/** Shown while a profile is being added; the others wait, with their sessions. */
export function AddProfileScreen({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const snack = useSnack();
  const { ActivationScreen, ProvisionalPasswordScreen } = useDestinations();
  // The initialiser runs on the first render alone, so one addition lasts as long as the screen;
  // built in the body, it would lose its progress at each redraw.
  const [addition] = useState(
    () =>
      new ProfileAddition(app, {
        scan: () => scanConfigQr(navigator),
        approve: (proposal) => confirmCertificate(navigator, proposal),
        activate: (username) => navigator.push(<ActivationScreen app={app} username={username} />),
        replaceProvisional: (username, provisional) =>
          navigator.push(
            <ProvisionalPasswordScreen app={app} username={username} provisional={provisional} />,
          ),
      }),
  );
  const { step, problem, found, tenant } = useObservable(addition);
  // Going back may fail, and the error is then shown as a snack.
  const back = () => void addition.back().catch(snack.error);
  // The guard always answers `false`: where back leads is left to the addition, as with the page's
  // own button.
  useBackGuard(() => {
    back();
    return false;
  });

  // A problem is only looked at in this step; past it, the connection step shows whatever
  // `problem` holds.
  const finding = step === 'establishment';
  return (
    <ProfilePage
      title="Ajouter un profil"
      subtitle={finding ? 'Un autre rôle ou un autre établissement' : (found?.name ?? tenant.trim())}
      onBack={back}
    >
      {!finding ? (
        <ConnectionStep app={app} addition={addition} />
      ) : problem ? (
        <SearchProblemStep addition={addition} problem={problem} />
      ) : (
        <EstablishmentStep addition={addition} />
      )}
    </ProfilePage>
  );
}
