import { styled } from '@mui/material/styles';
import university from '../../../assets/accueil/fond-academy-1.webp';
import school from '../../../assets/accueil/fond-ecole.webp';
import type { AppMode } from '../../../core/rules/app_mode';
import type { WelcomeTexts } from '../../shared/welcome/welcome_texts';
import { alpha, fillc, pagec } from '../../theme/palette';
import { FitLine } from './fit_line';
import { SMALL_PHONE, Title, WIDE } from './look';

/** The promise of the application, over a picture that melts into the page. */
export function Hero({ texts, role }: { texts: WelcomeTexts; role: AppMode }) {
  const { academy } = texts;
  return (
    <Banner data-academy={academy || undefined}>
      <Picture src={academy ? university : school} alt="" />
      <Shade />
      <Words>
        <HeroTitle>
          <FitLine>Toute votre {texts.place}</FitLine>{' '}
          <FitLine>
            dans <span style={{ color: '#FFD21F' }}>votre poche</span>
          </FitLine>
        </HeroTitle>
        <p data-testid="welcome-p1-text">{texts.p1Text(role)}</p>
      </Words>
    </Banner>
  );
}

const Banner = styled('div')({
  containerType: 'inline-size',
  // How far below the banner's top a phone begins the picture, and how much larger than the banner it is.
  '--fall': '6cqw',
  '--excess': '36%',
  '&[data-academy]': { '--fall': '10cqw', '--excess': '18%' },
  position: 'relative',
  flex: 'none',
  overflow: 'hidden',
  aspectRatio: '1 / 1.1',
  // Where the column is narrower than the screen, the picture melts into its sides too.
  '@media (min-width: 592px)': {
    maskImage: 'linear-gradient(to right, transparent, #000 24px calc(100% - 24px), transparent)',
  },
  [WIDE]: { height: '100%', aspectRatio: 'auto', maskImage: 'none' },
});

/** On a phone, larger than the banner and to its left, so that the faces stand free on the right. */
const Picture = styled('img')({
  position: 'absolute',
  top: 'var(--fall)',
  left: 'calc(-1 * var(--excess))',
  width: 'calc(100% + var(--excess))',
  maskImage: 'linear-gradient(#000 72%, transparent)',
  [WIDE]: {
    inset: 0,
    width: '100%',
    height: '100%',
    objectFit: 'cover',
    objectPosition: '85% 25%',
    maskImage: 'none',
    '[data-academy] > &': { objectPosition: '67.5% 30%' },
  },
});

const tint = pagec('#F7F8FE');
const veil = `linear-gradient(${tint}, ${alpha(tint, 0.97)} calc(8px + var(--fall)), ${alpha(tint, 0)})`;

const Shade = styled('div')({
  position: 'absolute',
  inset: 0,
  background: `linear-gradient(transparent 36%, ${fillc('#182070A6')} 62%, ${fillc('#1E2678EB')} 80%, ${fillc('#4A50B8D9')} 88%, ${pagec('#F4F5FD')} 99%)`,
  // Under the product's name and "Passer".
  '&::before': {
    content: '""',
    position: 'absolute',
    insetInline: 0,
    top: 0,
    height: 'calc(90px + var(--fall))',
    background: veil,
  },
  [WIDE]: {
    background: `linear-gradient(transparent 36%, ${fillc('#18207099')} 66%, ${fillc('#1C2478EB')})`,
    '&::before': { display: 'none' },
  },
});

const Words = styled('div')({
  position: 'absolute',
  right: 20,
  bottom: 0,
  left: 24,
  paddingBottom: '8.5%',
  color: '#FFFFFF',
  textShadow: '0 2px 12px #141B5ACC',
  '& p': { margin: '11px 0 0', fontSize: 15.5, fontWeight: 500, lineHeight: 1.3 },
  [WIDE]: { right: 40, left: 40, paddingBottom: 44, '& p': { marginTop: 16, fontSize: 20 } },
});

const HeroTitle = styled(Title)({
  color: 'inherit',
  fontSize: 32,
  [SMALL_PHONE]: { fontSize: 29.5 },
  [WIDE]: { fontSize: 46 },
});
