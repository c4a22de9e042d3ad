/*
 * Lays out the pieces shared by the games, then those of the life game, with fixed content and no
 * state. Colours, level names and initials come from the same helpers as the pieces' own modules,
 * so a change there shows here.
 */
import EmojiEvents from '@mui/icons-material/EmojiEventsOutlined';
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import { gameMuted, gameViolet } from '../shared/game/game_colors';
import {
  BigButton,
  CautionBanner,
  GameBox,
  GameCard,
  GameChip,
  GameOnly,
  GameSteps,
  GameTitle,
  PlayerDisc,
} from '../shared/game/game_pieces';
import { levelName, playerColor, playerInitials } from '../shared/game/game_words';
import { LifeCard, LifeNote, lifeMuted } from '../shared/life/life_pieces';

/**
 * Stands in for every tap handler here, so the buttons and the card can be pressed without effect.
 */
const nothing = () => {};

/** What the games are made of. */
export function GameSamples() {
  // The same full name goes to the initials, the disc colour and the visible text; change all
  // three together or the disc will no longer match the name. The steps show a partial state, 2
  // done out of 5.
  return (
    <>
      <GameTitle>Les jeux</GameTitle>
      <GameBox
        icon={EmojiEvents}
        title="Défi du jour"
        text="Droit"
        trailing={<GameChip label={levelName('AVANCE')} />}
      >
        <GameSteps done={2} total={5} />
      </GameBox>
      <GameCard onTap={nothing}>
        <PlayerDisc initials={playerInitials('Awa Koné')} size={44} color={playerColor('Awa Koné')} />
        <span style={{ color: gameMuted }}>Awa Koné</span>
      </GameCard>
      <BigButton label="Commencer" icon={EmojiEvents} onTap={nothing} />
      <BigButton label="Défier" color={gameViolet} outlined onTap={nothing} />
      <CautionBanner
        caution={{
          text: 'Ceci ne remplace pas un avis médical.',
          context: 'Côte d’Ivoire',
          whereToAsk: 'Infirmerie',
        }}
      />
      <GameOnly />
      <LifeCard>
        <span style={{ color: lifeMuted }}>Une carte du jeu de la vie</span>
      </LifeCard>
      <LifeNote icon={Lightbulb}>Aucune mission n’est obligatoire ni notée.</LifeNote>
    </>
  );
}
