/*
 * Lays out the connect page in two forms, one column or a dark panel beside the choices, depending
 * on the room there is. Both take the same props and draw their words from `connectTexts` and
 * their controls from the same components, so only the arrangement differs. State lives in `flow`:
 * its error and busy state are read at each render, and taps go back to it.
 */
import VerifiedUserOutlined from '@mui/icons-material/VerifiedUserOutlined';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { MInfo } from '../../kit/notices';
import { EdBrand } from '../../shared/brand';
import { welcomeKicker, welcomeText, welcomeTitle } from '../../shared/welcome/text_styles';
import { useWelcomeWide } from '../../shared/welcome/use_welcome_wide';
import { WelcomeFill } from '../../shared/welcome/welcome_fill';
import { WelcomeColumn } from '../../shared/welcome/welcome_page';
import { fgc, fillc, PK } from '../../theme/palette';
import { Choices } from './choices';
import { BackButton, FootLinks, TechnicalButton } from './connect_controls';
import { connectTexts } from './connect_texts';
import type { FirstRun } from './first_run';

interface ConnectViewProps {
  flow: FirstRun;
  academy: boolean;
  /**
   * Only adds the back arrow; without it there is no page to return to from here.
   */
  fromInside: boolean;
  /** The last word of the establishment that the device served before. */
  notice: string | null;
  onAdministration: () => void;
}

/** Asks what the establishment gave out to connect a device: a QR code, a code, or nothing yet. */
export function ConnectView(props: ConnectViewProps) {
  // The two forms are different components, so crossing the limit mounts the page afresh. Nothing
  // is lost by it, as neither form keeps state of its own.
  return useWelcomeWide() ? <WideView {...props} /> : <NarrowView {...props} />;
}

/**
 * Shows a spinner under the choices while `flow` is busy; the wide form relies on its disabled
 * controls alone.
 */
function NarrowView({ flow, academy, fromInside, notice, onAdministration }: ConnectViewProps) {
  const texts = connectTexts(academy, flow.deviceMode);
  return (
    <WelcomeColumn as="main">
      <TopRow>
        {fromInside && <BackButton />}
        <EdBrand academy={academy} />
        <TechnicalButton flow={flow} />
      </TopRow>
      <WelcomeFill maxWidth={560} padding="8px 18px 16px">
        <Kicker>{texts.kicker}</Kicker>
        <NarrowTitle data-testid="connect-title">{texts.title}</NarrowTitle>
        <Lead>{texts.lead}</Lead>
        <Choices flow={flow} academy={academy} large={false}>
          <Notice error={flow.error} notice={notice} />
        </Choices>
        {flow.busy && (
          <CircularProgress
            size={22}
            thickness={4.8}
            aria-label="Connexion en cours"
            sx={{ margin: '16px auto 0' }}
          />
        )}
        <FootLinks flow={flow} large={false} onAdministration={onAdministration} />
      </WelcomeFill>
    </WelcomeColumn>
  );
}

/**
 * `TechnicalButton` has to stay the last child of `Side`, which places its last child in the
 * corner.
 */
function WideView({ flow, academy, fromInside, notice, onAdministration }: ConnectViewProps) {
  const texts = connectTexts(academy, flow.deviceMode);
  return (
    <Wide>
      <Panel>
        <div>
          {fromInside && <BackButton onDark />}
          <EdBrand academy={academy} large onDark />
        </div>
        <WideTitle data-testid="connect-title">{texts.title}</WideTitle>
        <p>{texts.promise}</p>
        <Reassurance>
          <VerifiedUserOutlined />
          Vous pourrez ajouter d’autres établissements ou d’autres profils plus tard, depuis les réglages.
        </Reassurance>
      </Panel>
      <Side>
        <WelcomeFill padding="56px 52px 44px">
          <Kicker>{texts.kicker}</Kicker>
          <Question>{texts.question}</Question>
          <Hint>Choisissez ce que vous avez sous la main.</Hint>
          <Choices flow={flow} academy={academy} large>
            <Notice error={flow.error} notice={notice} />
          </Choices>
          <FootLinks flow={flow} large onAdministration={onAdministration} />
        </WelcomeFill>
        <TechnicalButton flow={flow} />
      </Side>
    </Wide>
  );
}

/** What went wrong here comes before what happened earlier. */
function Notice({ error, notice }: { error: string | null; notice: string | null }) {
  // Both values are compared with null, so an empty string would still open a box. With an error
  // and a notice together only the error shows; once it is cleared, the notice is seen again.
  if (error !== null) {
    return (
      <MInfo kind="bad" title="Établissement non connecté" data-testid="connect-error">
        {error}
      </MInfo>
    );
  }
  // Yields `false` when there is no notice, which React draws as nothing.
  return (
    notice !== null && (
      <MInfo kind="warn" data-testid="notice">
        {notice}
      </MInfo>
    )
  );
}

/**
 * The automatic left margin sends the last child, the technical button, to the far end whether or
 * not the back arrow is there. The inset keeps the row clear of a notch or status bar.
 */
const TopRow = styled('header')({
  display: 'flex',
  alignItems: 'center',
  flex: 'none',
  padding: 'calc(6px + env(safe-area-inset-top)) 8px 8px',
  '& > span:first-of-type': { marginLeft: 8 },
  '& > :last-child': { marginLeft: 'auto' },
});

const Kicker = styled('p')(welcomeKicker);
const NarrowTitle = styled('h1')({ ...welcomeTitle(), marginTop: 4 });
const Lead = styled('p')({ ...welcomeText, margin: '12px 0' });

const Wide = styled('main')({ display: 'flex', height: '100%', backgroundColor: PK.bg });

/**
 * The width is a share, 440 of 1180 or about 37.3 %, so a window of 1000 pixels gives the panel
 * about 373. `border-box` counts the 42 pixels of side padding within that share, and the panel
 * scrolls by itself when its text is taller than the window.
 */
const Panel = styled('section')({
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  flex: 'none',
  width: `${(440 / 1180) * 100}%`,
  padding: '44px 42px',
  overflow: 'auto',
  background: `linear-gradient(165deg, ${fillc('#0F1E3D')}, ${fillc('#1E3A8A')})`,
  '& > div:first-of-type': { display: 'flex', alignItems: 'center' },
  '& > p': { margin: '18px 0', color: fgc('#C9D6EE'), fontSize: 17, lineHeight: 1.5 },
});

const WideTitle = styled('h1')({
  margin: '52px 0 0',
  color: '#FFFFFF',
  fontSize: 36,
  fontWeight: 800,
  lineHeight: 1.12,
});

/**
 * The automatic top margin holds this box at the bottom of the panel, below the free space.
 */
const Reassurance = styled('div')({
  display: 'flex',
  gap: 12,
  marginTop: 'auto',
  padding: 18,
  borderRadius: 18,
  backgroundColor: fillc('#FFFFFF14'),
  color: fgc('#DBE5F5'),
  fontSize: 15,
  lineHeight: 1.45,
  '& svg': { flex: 'none', color: fgc('#93C5FD'), fontSize: 22 },
});

/**
 * `relative` makes this section the frame for the technical button, which would otherwise be
 * placed against some outer element. `minWidth: 0` lets the column shrink below the natural width
 * of its content instead of overflowing.
 */
const Side = styled('section')({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minWidth: 0,
  '& > :last-child': { position: 'absolute', top: 8, right: 8 },
});

const Question = styled('h2')({
  margin: '22px 0 10px',
  color: PK.ink,
  fontSize: 26,
  fontWeight: 800,
  lineHeight: 1.3,
});

const Hint = styled('p')({ margin: '0 0 22px', color: PK.text2, fontSize: 16 });
