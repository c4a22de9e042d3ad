/*
 * Shows a full page with the camera and settles the caller's promise when that page closes. The
 * cross, a code that was read and the button at the foot all end in the same `close`; the value
 * given there is the whole result, so no other state is kept. The layout is a column that becomes
 * a grid of two columns on a phone held sideways.
 */
import CloseIcon from '@mui/icons-material/Close';
import KeyboardOutlined from '@mui/icons-material/KeyboardOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { usePage } from '../../navigation/navigator';
import type { PageStack } from '../../navigation/page_stack';
import { CameraScanner } from '../../shared/camera/camera_scanner';
import { fgc, fillc, pagec } from '../../theme/palette';
import { TYPE_CODE } from './first_run';
import { Viewfinder } from './viewfinder';

/** A QR code's text, `TYPE_CODE` when the person would rather type the code, nothing when they closed the page. */
export function scanWelcomeQr(navigator: PageStack, academy: boolean): Promise<string | undefined> {
  return navigator.push<string>(<WelcomeScanPage academy={academy} />);
}

function WelcomeScanPage({ academy }: { academy: boolean }) {
  // Typed like the push above, since what `close` receives is what that promise gives.
  const page = usePage<string>();
  const hint = academy
    ? 'Il figure sur le document remis par votre université.'
    : 'Il figure sur la fiche remise par l’établissement.';
  return (
    <Page data-testid="scan-page">
      <header>
        <Tooltip title="Fermer">
          <IconButton color="inherit" data-testid="scan-close" onClick={() => page.close()}>
            <CloseIcon />
          </IconButton>
        </Tooltip>
        <h1>Scanner le QR code</h1>
      </header>
      <View>
        <CameraScanner instead="saisissez le code à la place" onCode={(code) => page.close(code)}>
          <Viewfinder />
          <Guide>
            <strong>Placez le QR code dans le cadre</strong>
            {`${hint} La lecture est automatique.`}
          </Guide>
        </CameraScanner>
      </View>
      <TypeButton data-testid="scan-to-code" onClick={() => page.close(TYPE_CODE)}>
        <KeyboardOutlined />
        Saisir le code à la place
      </TypeButton>
    </Page>
  );
}

/** On a phone held sideways the picture takes the whole height, and the rest stands beside it. */
const SIDEWAYS = '@media (orientation: landscape) and (max-height: 560px)';

/**
 * The insets count within the 100% height, so header and button stay clear of the screen's edges
 * without making the page scroll. Sideways the second column is fixed: of 800px, 260 go to header
 * and button and 540 to the picture, less the right inset.
 */
const Page = styled('main')({
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  height: '100%',
  padding: 'env(safe-area-inset-top) 0 env(safe-area-inset-bottom)',
  backgroundColor: pagec('#0B1220'),
  color: '#FFFFFF',
  '& > header': { display: 'flex', alignItems: 'center', flex: 'none', padding: '6px 8px' },
  '& h1': { margin: 0, fontSize: 16.5, fontWeight: 700 },
  [SIDEWAYS]: {
    display: 'grid',
    gridTemplate: 'auto 1fr / minmax(0, 1fr) 260px',
    paddingRight: 'env(safe-area-inset-right)',
  },
});

/**
 * Without `minHeight: 0` a tall picture could not shrink and would push the button off the page.
 * Sideways it takes both rows of the first column, so header and button fall into the second by
 * themselves.
 */
const View = styled('div')({
  flex: 1,
  minHeight: 0,
  [SIDEWAYS]: { gridArea: '1 / 1 / span 2 / 1' },
  background: `radial-gradient(circle at 50% 42%, ${fillc('#3A4356')}, ${fillc('#1B2230')} 50%, ${fillc('#0B1220')} 90%)`,
});

/**
 * The shade is full from 45% of the height down; the 48px above the words leave room for it to
 * fade in. Taps pass through to what lies beneath.
 */
const Guide = styled('p')({
  position: 'absolute',
  inset: 'auto 0 0',
  margin: 0,
  padding: '48px 24px 26px',
  // The picture behind may be a white sheet of paper.
  background: `linear-gradient(transparent, ${fillc('#0B1220CC')} 45%)`,
  color: fgc('#CBD5E1'),
  fontSize: 13,
  textAlign: 'center',
  pointerEvents: 'none',
  [SIDEWAYS]: { padding: '20px 24px 12px' },
  '& strong': { display: 'block', marginBottom: 5, color: '#FFFFFF', fontSize: 17, fontWeight: 700 },
});

/**
 * Sideways it rests at the foot of the second column, whose last row takes the height that is
 * left.
 */
const TypeButton = styled(ButtonBase)({
  gap: 8,
  flex: 'none',
  height: 48,
  margin: '14px 18px 22px',
  [SIDEWAYS]: { alignSelf: 'end' },
  borderRadius: 14,
  backgroundColor: fillc('#FFFFFF1F'),
  fontSize: 15,
  fontWeight: 700,
});
