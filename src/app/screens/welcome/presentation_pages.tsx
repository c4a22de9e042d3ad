/*
 * Builds the three pages of the presentation, each by handing PresentationFrame a panel and a
 * body. The pages keep no state: texts, role and current come down from the caller, and a picked
 * role goes back up through onRole. The notifications and protection pages pass sides, which makes
 * the frame leave room at the top on a phone; the welcome page passes none, so its hero starts at
 * the very edge of the screen.
 */
import { styled } from '@mui/material/styles';
import type { AppMode } from '../../../core/rules/app_mode';
import type { WelcomeTexts } from '../../shared/welcome/welcome_texts';
import type { DataHosting } from '../../state/welcome';
import { fillc } from '../../theme/palette';
import { Swoosh } from './artwork';
import { FeatureTiles } from './feature_tiles';
import { FitLine } from './fit_line';
import { Guarantees } from './guarantees';
import { Hero } from './hero';
import { GREY, GradText, SMALL_PHONE, Title, WIDE } from './look';
import { NotifCard } from './notif_card';
import { PhoneAndBell } from './phone_and_bell';
import { PresentationFrame } from './presentation_frame';
import { RolePicker } from './role_picker';
import { ShieldBanner } from './shield_banner';

interface PageProps {
  texts: WelcomeTexts;
  /**
   * The frame makes a page inert while this is false, so its buttons can't take focus while it is
   * scrolled out of view.
   */
  current: boolean;
}

interface WelcomePageProps extends PageProps {
  role: AppMode;
  onRole: (role: AppMode) => void;
}

/** What the application gives, and who the person is. */
export function WelcomePage({ texts, current, role, onRole }: WelcomePageProps) {
  return (
    <PresentationFrame current={current} panel={<Hero texts={texts} role={role} />}>
      <Choices>
        <FeatureTiles academy={texts.academy} role={role} />
        <RolePicker texts={texts} role={role} onRole={onRole} />
      </Choices>
    </PresentationFrame>
  );
}

/** What its notifications look like. */
export function NotificationsPage({ texts, current, school }: PageProps & { school: string | null }) {
  const card = (
    <CardPanel>
      <NotifCard texts={texts} school={school} />
    </CardPanel>
  );
  // JSX drops the line break between the two FitLines, so the explicit space is what keeps the
  // words apart in the heading's text.
  return (
    <PresentationFrame current={current} panel={card} sides={19}>
      <Heading>
        <FitLine>Suivez ce qui compte,</FitLine>{' '}
        <FitLine>
          <GradText>au bon moment</GradText>
        </FitLine>
        <Swoosh />
      </Heading>
      <Lead>{texts.p2Text}</Lead>
      <Picture>
        <PhoneAndBell />
      </Picture>
    </PresentationFrame>
  );
}

/** Why one's data is safe. */
export function ProtectionPage({ texts, current, hosting }: PageProps & { hosting: DataHosting }) {
  return (
    <PresentationFrame current={current} panel={<ShieldBanner />} sides={16}>
      <ProtectionHeading>
        <FitLine>Vos données restent</FitLine> <FitLine>protégées</FitLine>
        <Swoosh />
      </ProtectionHeading>
      <Guarantees texts={texts} hosting={hosting} />
    </PresentationFrame>
  );
}

const Choices = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 18,
  padding: '0 16px 12px',
  [WIDE]: { gap: 26, padding: 0 },
});

/**
 * On a wide screen the card sits in the middle of the panel. With "safe", a card taller than the
 * panel starts at the top instead, so its upper part can still be reached by scrolling.
 */
const CardPanel = styled('div')({
  paddingTop: 10,
  [WIDE]: {
    display: 'grid',
    alignItems: 'safe center',
    boxSizing: 'border-box',
    height: '100%',
    padding: 28,
    overflow: 'hidden auto',
    background: `linear-gradient(to bottom right, ${fillc('#E3EAFF')}, ${fillc('#EDE5FD')})`,
  },
});

/**
 * On a phone this auto margin shares the page's spare height with Picture's: 60px to spare puts 30
 * above the heading and 30 above the picture. On a wide screen the content takes its own height,
 * so both come to 0.
 */
const Heading = styled(Title)({
  marginTop: 'auto',
  paddingTop: 28,
  textAlign: 'center',
  '& > svg': { display: 'block', width: '4.6em', height: '0.3em', margin: '2px auto 0' },
  [WIDE]: { paddingTop: 0 },
});

/**
 * The underline is measured in em and so follows the font size: 5em is 155px at 31 and 210px at
 * 42. Setting marginTop alone keeps the auto side margins from Heading, which centre it.
 */
const ProtectionHeading = styled(Heading)({
  marginBottom: 18,
  paddingTop: 22,
  fontSize: 31,
  '& > svg': { width: '5em', marginTop: 4 },
  [SMALL_PHONE]: { fontSize: 28 },
  [WIDE]: { marginBottom: 24, paddingTop: 0, fontSize: 42 },
});

const Lead = styled('p')({
  margin: '14px 0 0',
  color: GREY,
  fontSize: 15,
  lineHeight: 1.35,
  textAlign: 'center',
  [WIDE]: { margin: '18px 0 26px', fontSize: 19, lineHeight: 1.4 },
});

const Picture = styled('div')({ marginTop: 'auto', padding: '10px 0 6px', [WIDE]: { padding: 0 } });
