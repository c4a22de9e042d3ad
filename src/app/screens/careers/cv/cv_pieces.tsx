/*
 * Holds the small pieces that the CV pages share: a title with its icon, a card of advice, a note
 * and a background colour. The advice card is built from the title, which sizes and colours its
 * icon itself, so callers pass only the bare icon.
 */
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { Icon } from '../../../kit/icon';
import { gameInk, gameMuted } from '../../../shared/game/game_colors';
import { GameCard } from '../../../shared/game/game_pieces';
import { PK, tonec } from '../../../theme/palette';
import { careersBlue } from '../careers_pieces';

export function CvTitle({ icon: TitleIcon, children }: { icon: Icon; children: ReactNode }) {
  return (
    <Title>
      <TitleIcon />
      {children}
    </Title>
  );
}

/**
 * Each tip serves as its own key, so the tips of one card must differ from one another. What is
 * left of the props, the test id, goes on to the card.
 */
export function CvAdvice({ tips, ...keyed }: { tips: readonly string[]; 'data-testid'?: string }) {
  return (
    <GameCard {...keyed}>
      <CvTitle icon={Lightbulb}>Conseils</CvTitle>
      <Tips>
        {tips.map((tip) => (
          <li key={tip}>{tip}</li>
        ))}
      </Tips>
    </GameCard>
  );
}

/**
 * The browser's paragraph margins are removed, so the spacing is up to the parent.
 */
export const CvNote = styled('p')({ margin: 0, color: gameMuted, fontSize: 13.5, lineHeight: 1.4 });

/** Under what the university itself knows of the student. */
export const verifiedFill = tonec('#EEF4FF');

/**
 * The icon may not shrink, so a long title wraps beside it instead of squeezing it.
 */
const Title = styled('h2')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: '0 0 10px',
  color: gameInk,
  fontSize: 18,
  fontWeight: 800,
  '& svg': { flex: 'none', color: careersBlue, fontSize: 22 },
});

const Tips = styled('ul')({
  display: 'grid',
  gap: 6,
  margin: 0,
  paddingLeft: 18,
  color: PK.ink,
  fontSize: 14.5,
  lineHeight: 1.35,
});
