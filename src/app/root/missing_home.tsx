/*
 * Lays out a plain page from the application state: a settings button, a header area around the
 * given name, the profile banner and the user's name.
 */
import { styled } from '@mui/material/styles';
import { SettingsButton } from '../kit/app_bar';
import { HeaderSpaceLabel, HeaderSwitchArea, ProfileBanner } from '../kit/profiles/profile_header';
import type { AppState } from '../state/app_state';
import { PK } from '../theme/palette';

/** Stands where a home is not built yet: its name, the other profiles, and the settings. */
export function MissingHome({ app, name }: { app: AppState; name: string }) {
  // The label falls back to an empty text where there is no branding, so the header can be drawn
  // without it.
  return (
    <Place>
      <SettingsButton app={app} />
      <HeaderSwitchArea app={app}>
        <h1>{name}</h1>
        <HeaderSpaceLabel app={app} label={app.branding?.name ?? ''} />
      </HeaderSwitchArea>
      <ProfileBanner app={app} />
      <p>{app.userName}</p>
    </Place>
  );
}

const Place = styled('main')({
  padding: 24,
  color: PK.ink,
  '& h1': { marginRight: 12, fontSize: 22 },
  '& p': { color: PK.body },
});
