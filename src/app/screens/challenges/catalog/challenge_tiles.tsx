import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { Challenge } from '../../../../core/server/endpoints/challenges';
import { objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { LongList } from '../../../kit/long_list';
import { useNavigator } from '../../../navigation/navigator';
import { gameLevels } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { ChallengeScreen } from '../solo/challenge_screen';
import { ChallengeTile } from './challenge_tile';

interface ChallengeTilesProps {
  app: AppState;
  /** As the university gave them. */
  challenges: unknown;
  reload: () => Promise<void>;
}

/** The challenges of every level. Another level draws none of them again: see `OfLevel`. */
export const ChallengeTiles = memo(function ChallengeTiles({ app, challenges, reload }: ChallengeTilesProps) {
  const navigator = useNavigator();
  const open = async (theme: string, level: string) => {
    await navigator.push(<ChallengeScreen app={app} theme={theme} level={level} />);
    await reload();
  };
  return (
    <LongList items={objects<Challenge>(challenges)}>
      {(challenge) => {
        const [theme, level] = [ds(challenge.themeCode), ds(challenge.level)];
        return (
          <Tile key={`${theme} ${level}`} data-level={level}>
            <ChallengeTile challenge={challenge} onTap={() => void open(theme, level)} />
          </Tile>
        );
      }}
    </LongList>
  );
});

/** Hides the tiles of other levels than `data-only`: to remove hundreds of them would keep the person waiting. */
export const OfLevel = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 10,
  marginTop: 12,
  ...Object.fromEntries(
    gameLevels.map(([code]) => [`&[data-only=${code}] > :not([data-level=${code}])`, { display: 'none' }]),
  ),
});

/** What is out of sight costs nothing. */
const Tile = styled('div')({ contentVisibility: 'auto', containIntrinsicSize: 'auto 92px' });
