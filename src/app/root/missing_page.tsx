/*
 * Draws a plain page from the application state, with one action of its own: the button ends the
 * session through `app.session`, and a failure goes to the snack messages.
 */
import { Button } from '@mui/material';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { HeaderSpaceLabel, HeaderSwitchArea, ProfileBanner } from '../kit/profiles/profile_header';
import { useSnack } from '../navigation/messenger_host';
import type { AppState } from '../state/app_state';
import { PK } from '../theme/palette';

/** Stands where a home is not built yet: its name, the other profiles, and a way to sign out. */
export function MissingHome({ app, name }: { app: AppState; name: string }) {
  const snack = useSnack();
  const [busy, setBusy] = useState(false);
  // The failure is caught before `busy` is cleared, so the button can be pressed again after a
  // failed attempt too. While the call runs the button is disabled, which keeps a second press
  // from starting another logout.
  const signOut = async () => {
    setBusy(true);
    await app.session.logout().catch(snack.error);
    setBusy(false);
  };
  return (
    <Place>
      <HeaderSwitchArea app={app}>
        <h1>{name}</h1>
        <HeaderSpaceLabel app={app} label={app.branding?.name ?? ''} />
      </HeaderSwitchArea>
      <ProfileBanner app={app} />
      <p>{app.userName}</p>
      <Button variant="outlined" disabled={busy} onClick={signOut}>
        Se déconnecter
      </Button>
    </Place>
  );
}

const Place = styled('main')({
  padding: 24,
  color: PK.ink,
  '& h1': { marginRight: 12, fontSize: 22 },
  '& p': { color: PK.body },
});
