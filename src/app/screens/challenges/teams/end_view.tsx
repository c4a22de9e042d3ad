/*
 * Shows the outcome of a team's play: a heading with its title, a correction card for each answer,
 * and a button that closes the page. A cancelled team gets another icon and no score, but whatever
 * it had answered is still listed. The view holds no state and reads everything from `team`.
 */
import Block from '@mui/icons-material/Block';
import EmojiEvents from '@mui/icons-material/EmojiEventsOutlined';
import { styled } from '@mui/material/styles';
import type { GameTeam } from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { groupInt } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { InView } from '../../../kit/in_view';
import { usePage } from '../../../navigation/navigator';
import { gameInk, gameMuted } from '../../../shared/game/game_colors';
import { GameStack } from '../../../shared/game/game_cols';
import { BigButton, GameOnly } from '../../../shared/game/game_pieces';
import { tonec } from '../../../theme/palette';
import { CorrectionCard } from '../solo/correction_card';
import { answersOf, endTitle } from './team';

/** What a team's play has come to. */
export function EndView({ team }: { team: GameTeam }) {
  const page = usePage();
  // Decides the icon and the score line alone; the title comes from `endTitle`, which gets the
  // whole team and words the outcome itself.
  const cancelled = team.status === 'ANNULEE';
  return (
    <GameStack>
      <InView>
        <Head>
          <IconTile icon={cancelled ? Block : EmojiEvents} color={tonec('#D97706')} size={76} />
          <h2 data-testid="equipe-fin">{endTitle(team)}</h2>
          {!cancelled && `Score de l’équipe : ${groupInt(whole(team.score))} XP, partagés entre les membres.`}
        </Head>
      </InView>
      {answersOf(team).map((answer) => (
        <CorrectionCard key={ds(answer.position)} correction={answer} />
      ))}
      <GameOnly />
      <BigButton outlined label="Retour aux équipes" onTap={() => page.close()} data-testid="equipe-retour" />
    </GameStack>
  );
}

/**
 * The score is a bare text node beside the heading, so it takes its muted colour from here, while
 * the `h2` sets its own.
 */
const Head = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 10,
  color: gameMuted,
  textAlign: 'center',
  textWrap: 'balance',
  '& > h2': { margin: 0, color: gameInk, fontSize: 22, fontWeight: 800, lineHeight: 1.25 },
});
