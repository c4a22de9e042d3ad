import SportsEsports from '@mui/icons-material/SportsEsportsOutlined';
import { useEffect } from 'react';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { type GameHome, type GamePlayer, gameHome } from '../../../../core/server/endpoints/challenges';
import { object, whole } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { Scroll } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { HomeContent } from './home_content';

interface DefisHomeProps {
  app: AppState;
  /** Tells the player's points, once known. */
  onXp: (xp: number) => void;
  onChallenges: () => void;
  onDuels: () => void;
}

/** Null where the university refuses the game to this student. */
async function load(api: ServerVerbs): Promise<GameHome | null> {
  try {
    return await gameHome(api);
  } catch (failure) {
    if (failure instanceof ApiException && failure.status === 403) return null;
    throw failure;
  }
}

/** What a player finds first: the level, what was left, who invites, and what to play. */
export function DefisHome({ app, onXp, ...leads }: DefisHomeProps) {
  return (
    <Online app={app} title="Défis" load={load}>
      {(home, reload) =>
        home === null || home.enabled === false ? (
          <EmptyState
            icon={SportsEsports}
            title="Aucun défi pour le moment"
            text="Les défis ne sont pas ouverts pour votre compte. Revenez plus tard."
          />
        ) : (
          <Scroll maxWidth={820}>
            <TellXp player={object(home.player)} onXp={onXp} />
            <HomeContent app={app} home={home} reload={reload} {...leads} />
          </Scroll>
        )
      }
    </Online>
  );
}

/** The header of the space shows the points that its pages have read. */
export function TellXp({ player, onXp }: { player: GamePlayer; onXp: (xp: number) => void }) {
  const { xp } = player;
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once for each answer.
  useEffect(() => {
    if (xp != null) onXp(whole(xp));
  }, [xp]);
  return null;
}
