import { Button } from '@mui/material';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useSnack } from '../navigation/messenger_host';
import type { AppState } from '../state/app_state';
import { PK } from '../theme/palette';

/** Stands where a home is not built yet: its name, and a way to sign out. */
export function MissingHome({ app, name }: { app: AppState; name: string }) {
  const snack = useSnack();
  const [busy, setBusy] = useState(false);
  const signOut = async () => {
    setBusy(true);
    await app.session.logout().catch(snack.error);
    setBusy(false);
  };
  return (
    <Place>
      <h1>{name}</h1>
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
  '& h1': { fontSize: 22 },
  '& p': { color: PK.body },
});
