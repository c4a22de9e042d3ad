/*
 * Lets a member choose an answer, propose it to the team and, once allowed, lock one for
 * everybody. A tap on a tile only calls `play.choose`; sending takes the separate button for
 * proposing or locking. While `play.busy` holds, tiles and buttons are all off. The notes on the
 * tiles and the member's own proposal are read from `team`, the current selection from `play`.
 */
import HelpOutline from '@mui/icons-material/HelpOutlineOutlined';
import HowToVote from '@mui/icons-material/HowToVoteOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import Send from '@mui/icons-material/SendOutlined';
import { styled } from '@mui/material/styles';
import type { GameChoice, GameQuestion } from '../../../../core/server/endpoints/challenges';
import type { GameTeam } from '../../../../core/server/endpoints/game_teams';
import { objects, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { AcadInfo } from '../../../kit/notices';
import { gameBlue, gameMuted, gameViolet } from '../../../shared/game/game_colors';
import { GameStack } from '../../../shared/game/game_cols';
import { BigButton, GameCard } from '../../../shared/game/game_pieces';
import { fgc, fillc } from '../../../theme/palette';
import { ChoiceTile } from '../solo/choice_tile';
import { QuestionText } from '../solo/question_text';
import { letterOf, lockThreshold, ownProposal, proposalsOf, proposedBy } from './team';
import type { TeamPlay } from './use_team_play';

interface ProposalCardProps {
  play: TeamPlay;
  team: GameTeam;
  question: GameQuestion;
}

/** The question, what each member proposes, and the answer that one of them locks for all. */
export function ProposalCard({ play, team, question }: ProposalCardProps) {
  // Two values with different parts: `shown` marks the selected tile and is required for locking,
  // while `chosen` is what enables proposing.
  const { busy, chosen, shown } = play;
  const own = ownProposal(team);
  // Proposing needs a choice that differs from the member's own proposal: with 1 proposed,
  // choosing 1 again leaves the button off and choosing 2 turns it on. Locking follows
  // `team.canLock`, not the counts in the notice, which only explain the wait. Null is tested
  // explicitly because 0 is a number a choice can have.
  return (
    <GameCard data-testid="equipe-proposition">
      <GameStack>
        <Kicker>
          <HelpOutline />
          VOTRE PROPOSITION À L’ÉQUIPE
        </Kicker>
        <QuestionText question={question} data-testid="equipe-enonce" />
        {objects<GameChoice>(question.choices).map(({ index, letter, text }) => {
          // Read once as a whole number, so that the key, the selection, the note and the tap all
          // speak of the same choice.
          const choice = whole(index);
          return (
            <ChoiceTile
              key={choice}
              letter={ds(letter)}
              text={ds(text)}
              selected={choice === shown}
              note={proposedBy(team, choice)}
              onTap={!busy && (() => play.choose(choice))}
              data-testid={`equipe-choix-${choice}`}
            />
          );
        })}
        <Proposing>
          <span>
            {own === null
              ? 'L’équipe verrouille ensuite une seule réponse.'
              : `Votre proposition : ${letterOf(own)}. Vous pouvez la changer.`}
          </span>
          <MBtn
            icon={Send}
            color={gameBlue}
            label="Proposer"
            onTap={!busy && chosen !== null && chosen !== own && play.propose}
            data-testid="equipe-proposer"
          />
        </Proposing>
        {team.canLock === true ? (
          <BigButton
            icon={Lock}
            color={gameViolet}
            label="Verrouiller la réponse de l’équipe"
            onTap={!busy && shown !== null && play.lock}
            data-testid="equipe-verrouiller"
          />
        ) : (
          <AcadInfo
            icon={HowToVote}
            fg={fgc('#4338CA')}
            bg={fillc('#EEF0FF')}
            data-testid="equipe-attente-propositions"
          >
            {`Le verrouillage s’ouvre quand la moitié de l’équipe a proposé une réponse (${proposalsOf(team).length} sur ${lockThreshold(team)}).`}
          </AcadInfo>
        )}
      </GameStack>
    </GameCard>
  );
}

/**
 * The capitals are typed in the text itself; only spacing and weight are set here.
 */
const Kicker = styled('p')({
  display: 'flex',
  alignItems: 'center',
  gap: 6,
  color: gameViolet,
  fontSize: 13,
  fontWeight: 800,
  letterSpacing: 0.6,
  '& svg': { fontSize: 18 },
});

/**
 * The sentence starts from 150px and takes the free width, so on a narrow card the button wraps
 * below it. The minimum height keeps the button easy to tap.
 */
const Proposing = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  color: gameMuted,
  fontSize: 13.5,
  '& > span': { flex: '1 1 150px' },
  '& > button': { minHeight: 52 },
});
