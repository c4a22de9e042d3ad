/*
 * Lays the pages side by side in a strip that scrolls and snaps, with the top line and the
 * controls standing outside it. The scroll position decides which page is current: the button
 * moves the strip, the scroll handler sets the index, and the dots, the button's label, the waves
 * and the inert pages follow from that index. The picked role is kept here and reported to the
 * caller at once. Skipping and the button on the last page both lead to onDone.
 */
import ArrowForward from '@mui/icons-material/ArrowForward';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useDeferredValue, useRef, useState } from 'react';
import type { AppMode } from '../../../core/rules/app_mode';
import { useWelcomeWide } from '../../shared/welcome/use_welcome_wide';
import { WelcomeTexts } from '../../shared/welcome/welcome_texts';
import type { DataHosting } from '../../state/welcome';
import { fillc } from '../../theme/palette';
import { Waves } from './artwork';
import { Backdrop, FADING_OUT, INK, LINK, WIDE } from './look';
import { NotificationsPage, ProtectionPage, WelcomePage } from './presentation_pages';
import { TopLine } from './top_line';

/** The same at the first start and again from the settings: `app.welcome.presentation`, and what follows it. */
export interface PresentationProps {
  academy: boolean;
  hosting: DataHosting;
  /** The role chosen before. */
  role: AppMode | null;
  /** The establishment's name, where it is known. */
  school: string | null;
  /**
   * Called at every pick, not at the end. The role marked at the start is not reported unless the
   * person picks it.
   */
  onRole: (role: AppMode) => void;
  onDone: () => void;
}

/**
 * Counted from 0. The list of dots, the "sur 3" of their label and the pages drawn below must
 * change along with it.
 */
const LAST = 2;

/** Three pages that present the application, in the words of a school or of a university. */
export function PresentationScreen(props: PresentationProps) {
  const { academy, hosting, school, onRole, onDone } = props;
  const texts = new WelcomeTexts(academy);
  // Turns a missing role into one that can be marked. The initialiser runs on the first render
  // only, so a later change of props.role does not move the choice.
  const [role, setRole] = useState(() => texts.role(props.role));
  const [index, setIndex] = useState(0);
  const pages = useRef<HTMLDivElement>(null);
  const wide = useWelcomeWide();
  // A slow phone shows the first page before it draws the others.
  const drawsOthers = useDeferredValue(true, false);

  // Keeps the choice here as well, so the mark and the tiles change even if the caller passes no
  // new role back.
  const choose = (chosen: AppMode) => {
    setRole(chosen);
    onRole(chosen);
  };

  // Leaves the index alone: on a strip 390px wide, page 0 scrolls to 390 and the scroll handler
  // then finds 390 / 390 = 1. Setting it here as well would give the index two sources that can
  // disagree during the movement.
  const next = () => {
    const { clientWidth = 0 } = pages.current ?? {};
    if (index === LAST) onDone();
    else pages.current?.scrollTo({ left: (index + 1) * clientWidth });
  };

  // Rounding changes the current page halfway through a swipe: at 390px wide, 194 / 390 still
  // gives 0 and 195 / 390 gives 1.
  return (
    <Backdrop>
      <LowWaves sx={{ opacity: index === 0 ? 1 : 0 }} />
      <Top academy={academy} skipColour={index === 0 && !wide ? INK : LINK} onSkip={onDone} />
      <Pages
        ref={pages}
        data-testid="welcome-pages"
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) =>
          setIndex(Math.round(scrollLeft / clientWidth))
        }
      >
        <WelcomePage texts={texts} current={index === 0} role={role} onRole={choose} />
        {drawsOthers ? (
          <>
            <NotificationsPage texts={texts} current={index === 1} school={school} />
            <ProtectionPage texts={texts} current={index === LAST} hosting={hosting} />
          </>
        ) : (
          <OthersToCome />
        )}
      </Pages>
      <Controls>
        <Dots role="img" aria-label={`Page ${index + 1} sur 3`} data-testid="welcome-dots">
          {[0, 1, LAST].map((each) => (
            <span key={each} data-current={each === index || undefined} />
          ))}
        </Dots>
        <Button data-testid="welcome-next" onClick={next}>
          {index === LAST ? 'Commencer' : 'Suivant'}
          <ArrowForward />
        </Button>
      </Controls>
    </Backdrop>
  );
}

/**
 * Stays mounted on every page and changes only its opacity, since an element that is removed could
 * not fade.
 */
const LowWaves = styled(Waves)({
  height: 'calc(120px + env(safe-area-inset-bottom))',
  transition: 'opacity 250ms',
  [WIDE]: { display: 'none' },
});

/** Swiped from side to side; what is too high for its page fades out above the button. */
const Pages = styled('div')({
  display: 'flex',
  flex: 1,
  minHeight: 0,
  overflow: 'auto hidden',
  scrollBehavior: 'smooth',
  scrollSnapType: 'x mandatory',
  scrollbarWidth: 'none',
  maskImage: FADING_OUT,
  '@media (prefers-reduced-motion: reduce)': { scrollBehavior: 'auto' },
  [WIDE]: { maskImage: 'none' },
});

/**
 * Holds the place of the two pages not yet drawn, 100 * 2 = 200% of the strip, so the strip can be
 * scrolled just as far before they arrive.
 */
const OthersToCome = styled('div')({ flex: 'none', width: `${100 * LAST}%` });

/**
 * Lies over the strip, so the first page can reach the top of a phone. On a wide screen the 80px
 * is the panel's margin of 24 plus the 40 and 16 before the text in PresentationFrame, which lines
 * both up; change them together.
 */
const Top = styled(TopLine)({
  position: 'absolute',
  zIndex: 1,
  top: 0,
  insetInline: 0,
  [WIDE]: {
    top: 'calc(26px + env(safe-area-inset-top))',
    right: 48,
    left: 'calc(46% + 80px)',
    padding: 0,
  },
});

/**
 * On a wide screen this floats over the 150px margin that PresentationFrame leaves below the text:
 * 34 + 58 for the button + 22 + 7.5 for the dots is 121.5, safe area aside. A taller button or gap
 * must still fit there.
 */
const Controls = styled('div')({
  position: 'relative',
  display: 'grid',
  gap: 20,
  padding: '20px 16px calc(8px + env(safe-area-inset-bottom))',
  [WIDE]: {
    position: 'absolute',
    right: 48,
    bottom: 'calc(34px + env(safe-area-inset-bottom))',
    left: 'calc(46% + 80px)',
    gap: 22,
    padding: 0,
  },
});

/**
 * The selector matches the attribute whatever its value, so the dots that are not current must
 * leave it out, which is why false becomes undefined above.
 */
const Dots = styled('div')({
  display: 'flex',
  justifyContent: 'center',
  gap: 6,
  '& span': {
    width: 7.5,
    height: 7.5,
    borderRadius: 4,
    backgroundColor: fillc('#CAD0E0'),
    transition: 'width 220ms, background-color 220ms',
    '&[data-current]': { width: 16, backgroundColor: '#1F55F0' },
  },
});

const Button = styled(ButtonBase)({
  gap: 12,
  height: 46,
  borderRadius: 17,
  background: 'linear-gradient(to right, #1C52F2, #3550F4 55%, #8E3CF5)',
  boxShadow: '0 8px 18px #2350F04D',
  color: '#FFFFFF',
  fontSize: 18,
  fontWeight: 700,
  '& svg': { fontSize: 23 },
  [WIDE]: { height: 58, borderRadius: 20, fontSize: 20, '& svg': { fontSize: 26 } },
});
