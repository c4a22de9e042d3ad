/*
 * Lays out the home from a single answer of the school, which is first read part by part, so that
 * a missing part is left out instead of breaking the page. Pages opened from here are pushed, and
 * the home is reloaded once the student is back. The resume and invitation cards open their own
 * pages and report the outcome, on which `reload` gets a function that takes the finished play or
 * the answered invitation out of the home.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import MilitaryTech from '@mui/icons-material/MilitaryTechOutlined';
import PauseCircle from '@mui/icons-material/PauseCircleOutlined';
import { styled } from '@mui/material/styles';
import type { ReactElement } from 'react';
import type {
  Challenge,
  DuelInvitation,
  GameHome,
  GameResume,
} from '../../../../core/server/endpoints/challenges';
import { isObject, object, objects } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { AcadInfo } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { GameStack } from '../../../shared/game/game_cols';
import { GameCard, GameTitle } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, PK } from '../../../theme/palette';
import { ChallengeTile } from '../catalog/challenge_tile';
import { ChallengeScreen } from '../solo/challenge_screen';
import { DefisTeams } from '../teams/defis_teams';
import { DefisTournaments } from '../tournaments/defis_tournaments';
import { HomeHero } from './home_hero';
import { InvitationCard } from './invitation_card';
import { Modes } from './modes';
import { ResumeCard } from './resume_card';

/**
 * `home` is what was read last, and `reload` the only way to change it: nothing here keeps a copy
 * of its own.
 */
interface HomeContentProps {
  app: AppState;
  home: GameHome;
  /** Also back from anything that may have changed what shows. */
  reload: Reload<GameHome | null>;
  /**
   * For the solo tile. The caller decides where it leads, and no reload follows from here, unlike
   * for the pages that `open` pushes.
   */
  onChallenges: () => void;
  onDuels: () => void;
}

export function HomeContent({ app, home, reload, onChallenges, onDuels }: HomeContentProps) {
  const navigator = useNavigator();
  // Waits until the page is left before it reloads. Without the wait the home would be read while
  // the student is still playing, and would miss the result.
  const open = async (page: ReactElement) => {
    await navigator.push(page);
    await reload();
  };
  // The challenge of the day and the recommended ones both start here, from their theme and level
  // alone.
  const openChallenge = ({ themeCode, level }: Challenge) =>
    void open(<ChallengeScreen app={app} theme={ds(themeCode)} level={ds(level)} />);
  // Null unless the school sent an object. That takes the button out of the hero, and lets the
  // hint at the end show if there is nothing else to play.
  const daily = isObject<Challenge>(home.dailyChallenge) ? home.dailyChallenge : null;
  const resume = isObject<GameResume>(home.resume) ? home.resume : null;
  const invitations = objects<DuelInvitation>(home.invitations);
  const recommended = objects<Challenge>(home.recommended);
  // Stands in as an object even when nothing is paused, so `duels` can be read at once. Only a
  // plain `true` shows the notice, with the school's reason or else a general sentence.
  const paused = object<{ duels?: unknown; reason?: unknown }>(home.paused);
  return (
    <GameStack>
      <HomeHero player={object(home.player)} onDaily={daily && (() => openChallenge(daily))} />
      <Modes onSolo={onChallenges} onDuel={onDuels} onTeam={() => void open(<DefisTeams app={app} />)} />
      {paused.duels === true && (
        <AcadInfo icon={PauseCircle} data-testid="defis-pause">
          {ds(paused.reason) || 'Les duels sont en pause pour le moment.'}
        </AcadInfo>
      )}
      {resume && (
        <ResumeCard
          app={app}
          resume={resume}
          onPlayed={(over) => void reload((now) => (now && over ? { ...now, resume: null } : now))}
        />
      )}
      {invitations.length > 0 && <GameTitle>Invitations reçues</GameTitle>}
      {invitations.map((invitation) => (
        <InvitationCard
          key={ds(invitation.duelId)}
          app={app}
          invitation={invitation}
          onAnswered={() => void reload((now) => now && withoutInvitation(now, invitation))}
        />
      ))}
      <GameCard data-testid="mode-tournois" onTap={() => void open(<DefisTournaments app={app} />)}>
        <Line>
          <IconTile icon={MilitaryTech} color={fgc('#B45309')} size={46} />
          <span>
            <b>Tournois</b>
            <small>Inscriptions, tableau et résultats</small>
          </span>
          <ChevronRight />
        </Line>
      </GameCard>
      {recommended.length > 0 && <GameTitle>Défis conseillés</GameTitle>}
      {recommended.slice(0, 4).map((challenge) => (
        <ChallengeTile
          key={`${ds(challenge.themeCode)} ${ds(challenge.level)}`}
          challenge={challenge}
          onTap={() => openChallenge(challenge)}
        />
      ))}
      {!daily && !resume && invitations.length + recommended.length === 0 && (
        <Hint>Choisissez un défi dans l’onglet « Défis » pour commencer.</Hint>
      )}
    </GameStack>
  );
}

/**
 * Gives a new home and leaves the old one as it was. With invitations to duels 7 and 9, answering
 * 7 leaves 9; an id that isn't in the list removes nothing.
 */
const withoutInvitation = (home: GameHome, { duelId }: DuelInvitation): GameHome => ({
  ...home,
  invitations: objects<DuelInvitation>(home.invitations).filter((one) => one.duelId !== duelId),
});

/**
 * The rule for the text counts spans: it must stay the second one in the line, after the icon
 * tile, to take the free width and be able to shrink.
 */
const Line = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', fontSize: 15.5 },
  '& small': { color: PK.sub, fontSize: 13 },
});

/**
 * Seen only without a challenge of the day, a play to resume, an invitation or a recommendation.
 */
const Hint = styled('p')({ color: PK.sub, textAlign: 'center' });
