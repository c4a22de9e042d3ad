/*
 * Assembles the samples into one scrolling page, under the providers that shared components
 * expect: theme, destinations, camera, messages and navigation. A switch at the top changes the
 * colour scheme on the document's root element, and the styles follow from there without the theme
 * being rebuilt. The samples sit inside the navigator, so they can open pages over the showroom
 * and send messages to its host.
 */
import CssBaseline from '@mui/material/CssBaseline';
import FormControlLabel from '@mui/material/FormControlLabel';
import Switch from '@mui/material/Switch';
import { styled, ThemeProvider } from '@mui/material/styles';
import { type ReactNode, useEffect, useState } from 'react';
import { browserCamera } from '../../core/platform/camera';
import { type Branding, defaultBranding } from '../../core/rules/branding';
import { type Destinations, DestinationsProvider } from '../destinations';
import { Scroll } from '../kit/layout';
import { PageFrame } from '../kit/page_frame';
import { Messenger } from '../navigation/messenger';
import { MessengerHost } from '../navigation/messenger_host';
import { Navigator } from '../navigation/navigator';
import { CameraProvider } from '../shared/camera/camera_scanner';
import { PK } from '../theme/palette';
import { themeOf } from '../theme/theme';
import { ActionSamples } from './action_samples';
import { DaySamples } from './day_samples';
import { EntrySamples } from './entry_samples';
import { FormSamples } from './form_samples';
import { GameSamples } from './game_samples';
import { HomeSamples } from './home_samples';
import { NoticeSamples } from './notice_samples';
import { PageSamples } from './page_samples';
import { PaymentSamples } from './payment_samples';
import { ProfileSamples } from './profile_samples';
import { StaffSamples } from './staff_samples';
import { ThemeSamples } from './theme_samples';

/**
 * Both are optional: without them the page opens by day in the default branding. The tests pass a
 * branding to try other accents.
 */
interface ShowroomProps {
  night?: boolean;
  branding?: Branding;
}

/** Every shared component on one page, by day and by night. For developers: open the application at `/?showroom`. */
export function Showroom({ night = false, branding = defaultBranding }: ShowroomProps) {
  // Created in a state initialiser so that the same messenger survives re-renders; a new one each
  // time would separate the host from messages already sent.
  const [messenger] = useState(() => new Messenger());
  // The theme is asked for with false whatever the value of night, which travels separately to
  // Samples.
  return (
    <ThemeProvider theme={themeOf(branding, false)}>
      <CssBaseline />
      <DestinationsProvider value={destinations}>
        <CameraProvider value={browserCamera}>
          <MessengerHost messenger={messenger}>
            <Navigator>
              <Samples night={night} />
            </Navigator>
          </MessengerHost>
        </CameraProvider>
      </DestinationsProvider>
    </ThemeProvider>
  );
}

/**
 * The prop only sets the starting position. Afterwards the switch owns the state, and a later
 * change of the prop has no effect.
 */
function Samples({ night: atFirst }: { night: boolean }) {
  const [night, setNight] = useState(atFirst);
  // Writes to the document in an effect because the root element lies outside what React renders
  // here. It runs after the first render too, so the scheme is set before anyone touches the
  // switch.
  useEffect(() => {
    document.documentElement.style.colorScheme = night ? 'dark' : 'light';
  }, [night]);
  return (
    <Scroll maxWidth={1000}>
      <Heading>
        <h1>Composants partagés</h1>
        <FormControlLabel
          control={<Switch checked={night} onChange={() => setNight(!night)} />}
          label="Nuit"
          sx={{ gap: 1 }}
        />
      </Heading>
      <Group title="Pages">
        <PageSamples />
      </Group>
      <Group title="Accueils et enfants">
        <HomeSamples />
      </Group>
      <Group title="Journée et choses à faire">
        <DaySamples />
      </Group>
      <Group title="Notices">
        <NoticeSamples />
      </Group>
      <Group title="Actions">
        <ActionSamples />
      </Group>
      <Group title="Formulaires">
        <FormSamples />
      </Group>
      <Group title="Paiements">
        <PaymentSamples />
      </Group>
      <Group title="Accueils du personnel">
        <StaffSamples />
      </Group>
      <Group title="Jeux et mot du jour">
        <GameSamples />
      </Group>
      <Group title="Avant l’accueil">
        <EntrySamples />
      </Group>
      <Group title="Profils">
        <ProfileSamples />
      </Group>
      <Group title="Couleurs, contrôles et chiffres">
        <ThemeSamples />
      </Group>
    </Scroll>
  );
}

function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Block>
      <h2>{title}</h2>
      {children}
    </Block>
  );
}

/**
 * Holds the one destination provided here, an empty settings page. The cast hides the others, so a
 * sample that opened another destination would find undefined.
 */
const destinations = {
  SettingsScreen: () => <PageFrame title="Paramètres">{null}</PageFrame>,
} as unknown as Destinations;

const Heading = styled('header')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  '& h1': { fontSize: 22, color: PK.ink },
});

/**
 * The minimum of 0 lets the single column become narrower than its content. With a plain 1fr, one
 * wide sample would stretch the column past the page.
 */
const Block = styled('section')({
  display: 'grid',
  gap: 16,
  gridTemplateColumns: 'minmax(0, 1fr)',
  '& > h2': { margin: '28px 0 0', fontSize: 17, color: PK.title },
});
