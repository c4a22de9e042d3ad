/*
 * Draws the coloured panel at the top of the home: the level with its bar, the run of days and the
 * button for the challenge of the day. It holds no state and reads nothing itself; the numbers
 * come with the player, and the button only calls what it was given.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { GamePlayer } from '../../../../core/server/endpoints/challenges';
import { whole } from '../../../../core/server/readers';
import { counted, groupInt } from '../../../format/amounts';
import { fillc } from '../../../theme/palette';
import { levelPart } from '../level_part';

/**
 * `onDaily` alone decides between the button and the sentence that there is no challenge today.
 */
interface HomeHeroProps {
  player: GamePlayer;
  /** Leads to the challenge of the day; null without one. */
  onDaily: (() => void) | null;
}

/** The player's level, and the challenge of the day. */
export function HomeHero({ player, onDaily }: HomeHeroProps) {
  // With 0 days the line about the streak is left out.
  const streak = whole(player.streakDays);
  return (
    <Hero data-testid="defis-hero">
      <h2>Votre prochaine mission commence ici</h2>
      <Level>
        <b>{`Niveau ${whole(player.level)}`}</b>
        <span>
          <i style={{ width: `${levelPart(player) * 100}%` }} />
        </span>
        <b>{`${groupInt(whole(player.xp))} / ${groupInt(whole(player.xpNextLevel))} XP`}</b>
      </Level>
      {streak > 0 && <p>{`Série : ${counted(streak, 'jour')} de suite`}</p>}
      {onDaily ? (
        <Daily data-testid="defis-du-jour" onClick={onDaily}>
          Lancer le défi du jour
          <ChevronRight />
        </Daily>
      ) : (
        <p>Pas de défi du jour pour le moment : choisissez un défi ci-dessous.</p>
      )}
    </Hero>
  );
}

const Hero = styled('div')({
  padding: 18,
  borderRadius: 24,
  background: `linear-gradient(135deg, ${fillc('#5B3FD6')}, ${fillc('#3B5BDB')})`,
  color: '#FFFFFF',
  fontSize: 14.5,
  '& > h2': { margin: 0, fontSize: 20, fontWeight: 800, lineHeight: 1.25 },
  '& > p': { margin: '8px 0 0' },
});

/**
 * The bar starts at the level's own first point, while the figures beside it count from zero: 150
 * points in a level from 100 to 300 read 150 / 300 but fill 25%. The outer span clips the fill to
 * its round ends.
 */
const Level = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 10px',
  marginTop: 12,
  '& > span': {
    flex: '1 1 70px',
    height: 9,
    overflow: 'hidden',
    borderRadius: 5,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  '& i': { display: 'block', height: '100%', backgroundColor: '#FBBF24' },
});

/**
 * Needs a text colour of its own, as it would otherwise take the panel's white on a white ground.
 */
const Daily = styled(ButtonBase)({
  gap: 6,
  minHeight: 48,
  marginTop: 14,
  padding: '8px 16px',
  borderRadius: 14,
  backgroundColor: '#FFFFFF',
  color: '#3B3BB8',
  fontSize: 15,
  fontWeight: 800,
});
