/*
 * Shows the banner of the home with the one button that leads into the game. `resumes` changes
 * only the words on that button, so the caller must pass an `onGo` that does what they say.
 */
import PlayArrow from '@mui/icons-material/PlayArrow';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { lifeAccent, lifeDawn } from '../../../shared/life/life_pieces';
import { PK } from '../../../theme/palette';

/** What the game is, and the way into it. */
export function LifeHero({ resumes, onGo }: { resumes: boolean; onGo: () => void }) {
  return (
    <Hero data-testid="vie-hero">
      <b>Le jeu de la vie</b>
      <span>5 minutes environ · sans note ni classement</span>
      <Go data-testid="vie-continuer" onClick={onGo}>
        <PlayArrow />
        {resumes ? 'Continuer ma mission' : 'Choisir une mission'}
      </Go>
    </Hero>
  );
}

/**
 * `flex-start` keeps the button as wide as its words instead of stretching it across the banner.
 */
const Hero = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'flex-start',
  gap: 4,
  padding: 18,
  borderRadius: 24,
  color: '#FFFFFF',
  background: lifeDawn,
  fontSize: 14.5,
  '& > b': { fontSize: 22, fontWeight: 800 },
});

const Go = styled(ButtonBase)({
  gap: 8,
  minHeight: 48,
  marginTop: 12,
  padding: '8px 18px',
  borderRadius: 14,
  backgroundColor: PK.surface,
  color: lifeAccent,
  fontSize: 15,
  fontWeight: 700,
});
