/*
 * Asks whether the person is in a school or a university and passes the answer on as an edition.
 * Nothing is stored here: each card calls onChoice with its own fixed value, and onSkip goes
 * straight to the top line. The title, the cards and the note form one column, which spreads over
 * the height of a phone and is centred on a wide screen.
 */
import InfoOutlineRounded from '@mui/icons-material/InfoOutlineRounded';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import { styled } from '@mui/material/styles';
import university from '../../../assets/accueil/fond-academy-1.webp';
import school from '../../../assets/accueil/fond-ecole.webp';
import { SchoolIcon } from '../../shared/brand';
import { useWelcomeWide } from '../../shared/welcome/use_welcome_wide';
import { WelcomeFill } from '../../shared/welcome/welcome_fill';
import { fgc, fillc, linec, tonec } from '../../theme/palette';
import { Swoosh, Waves } from './artwork';
import { FitLine } from './fit_line';
import { Backdrop, BLUE, GREY, GradText, LINK, Title, WIDE } from './look';
import { QuestionCard } from './question_card';
import { TopLine } from './top_line';

interface QuestionScreenProps {
  /**
   * Receives SCOLAIRE from the first card and ACADEMY from the second. It is called at every tap,
   * so the caller has to leave this screen or accept a second answer.
   */
  onChoice: (edition: 'SCOLAIRE' | 'ACADEMY') => void;
  onSkip: () => void;
}

/** Asks what the person is in, so that the presentation speaks their language. */
export function QuestionScreen({ onChoice, onSkip }: QuestionScreenProps) {
  // Needed in code only for SchoolIcon, whose size is a prop, 32 or 27; the other sizes change
  // through media queries.
  const wide = useWelcomeWide();
  // The widths are written as sums because they include the side paddings: 34 is twice 17 and 160
  // is twice 80, next to 560 and 1040 for the content. A change of padding needs the same change
  // in the sum. Nothing has been chosen yet at this point, so the top line gets a fixed false for
  // academy.
  return (
    <Backdrop>
      <Waves />
      <Top academy={false} skipColour={LINK} onSkip={onSkip} />
      <WelcomeFill
        padding={{ xs: '16px 17px 70px', md: '18px 80px 60px' }}
        maxWidth={{ xs: 560 + 34, md: 1040 + 160 }}
      >
        <Question>
          <Pill>BIENVENUE</Pill>
          <QuestionTitle>
            <FitLine>
              Vous êtes dans une <span style={{ color: BLUE }}>école</span>
            </FitLine>{' '}
            <FitLine>
              ou une{' '}
              <Underlined>
                <GradText>université</GradText>
                <Swoosh />
              </Underlined>
              <span style={{ color: tonec('#5A35E6') }}> ?</span>
            </FitLine>
          </QuestionTitle>
          <Lead>Choisissez votre environnement pour découvrir l’application avec les bons repères.</Lead>
          <Cards>
            <QuestionCard
              data-testid="welcome-ecole"
              title="École"
              subtitle="Maternelle, primaire, collège, lycée"
              picture={school}
              crop="77.5% 19%"
              icon={<SchoolIcon size={wide ? 32 : 27} color={BLUE} />}
              iconFill={tonec('#E6EEFF')}
              border={linec('#8DB0FF')}
              onTap={() => onChoice('SCOLAIRE')}
            />
            <QuestionCard
              data-testid="welcome-universite"
              title="Université"
              subtitle="Licence, master, doctorat"
              picture={university}
              crop="81% 22.5%"
              icon={<SchoolOutlined sx={{ color: fgc('#6A2FE0') }} />}
              iconFill={tonec('#EDE6FD')}
              border={linec('#C3A7F6')}
              onTap={() => onChoice('ACADEMY')}
            />
          </Cards>
          <Note>
            <InfoOutlineRounded />
            <p>
              Ce choix sert uniquement à la présentation. L’application s’adapte à votre établissement une
              fois celui-ci identifié.
            </p>
          </Note>
        </Question>
      </WelcomeFill>
    </Backdrop>
  );
}

/**
 * The 80px sides repeat the wide padding given to WelcomeFill above; change both together.
 */
const Top = styled(TopLine)({ [WIDE]: { padding: '26px 80px 0' } });

/**
 * On a phone it may grow beyond its content, which gives Note's auto margin some height to take
 * up. On a wide screen it keeps its own height, and the auto margins share the space above and
 * below it.
 */
const Question = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  [WIDE]: { flex: 'none', margin: 'auto 0' },
});

/**
 * A flex column stretches its children, so without alignSelf the coloured background would run
 * across the whole width.
 */
const Pill = styled('span')({
  alignSelf: 'flex-start',
  padding: '5px 12px',
  borderRadius: 10,
  backgroundColor: fillc('#E8E4FC'),
  color: fgc('#4A2CD0'),
  fontSize: 13.5,
  fontWeight: 700,
  letterSpacing: 1.1,
  [WIDE]: { borderRadius: 12, fontSize: 16, letterSpacing: 1.4 },
});

const QuestionTitle = styled(Title)({
  marginTop: 10,
  lineHeight: 1.16,
  [WIDE]: { marginTop: 16, fontSize: 44 },
});

/**
 * Makes the word the box that the underline is placed against. The drawing is 0.3em high and its
 * bottom lies 0.32em below that box, which leaves a gap of 0.02em. It starts 0.35em in and is
 * 0.25em wider than the word, so it ends 0.6em past it, beneath the question mark.
 */
const Underlined = styled('span')({
  position: 'relative',
  display: 'inline-block',
  '& svg': {
    position: 'absolute',
    left: '0.35em',
    bottom: '-0.32em',
    width: 'calc(100% + 0.25em)',
    height: '0.3em',
  },
});

const Lead = styled('p')({
  margin: '12px 0 24px',
  color: GREY,
  fontSize: 16,
  lineHeight: 1.32,
  [WIDE]: { margin: '18px 0 28px', fontSize: 19 },
});

/**
 * The bottom margin is the least distance to Note, whose own auto margin falls to 0 once the
 * content fills the height.
 */
const Cards = styled('div')({
  display: 'grid',
  gap: 18,
  marginBottom: 30,
  [WIDE]: { gridTemplateColumns: '1fr 1fr', gap: 24, marginBottom: 24 },
});

/**
 * On a phone the auto margin pushes the note to the bottom of the column, away from the cards.
 */
const Note = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  marginTop: 'auto',
  padding: '12px 14px',
  borderRadius: 16,
  backgroundColor: fillc('#EBEDF9'),
  color: fgc('#1E2A6B'),
  fontSize: 13.5,
  lineHeight: 1.3,
  '& svg': { flex: 'none', fontSize: 22 },
  '& p': { margin: 0, paddingLeft: 12, borderLeft: `1px solid ${fillc('#C9CEE3')}` },
  [WIDE]: { fontSize: 16, '& svg': { fontSize: 26 } },
});
