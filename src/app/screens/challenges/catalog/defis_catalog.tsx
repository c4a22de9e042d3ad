import TrackChanges from '@mui/icons-material/TrackChangesOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { type Challenge, gameCatalog } from '../../../../core/server/endpoints/challenges';
import { objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { gameLevels } from '../../../kit/game/game_words';
import { PageIntro } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { Online } from '../../../kit/load_frame';
import { LongList } from '../../../kit/long_list';
import { EmptyState } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { ChallengeScreen } from '../solo/challenge_screen';
import { ChallengeTile } from './challenge_tile';

/** All that can be played alone, by level. */
export function DefisCatalog({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const [level, setLevel] = useState<string | null>(null);
  return (
    <Online app={app} title="Défis" load={gameCatalog}>
      {(catalog, reload) => {
        const all = objects<Challenge>(catalog.challenges);
        const shown = level === null ? all : all.filter((challenge) => challenge.level === level);
        const open = async (challenge: Challenge) => {
          await navigator.push(
            <ChallengeScreen app={app} theme={ds(challenge.themeCode)} level={ds(challenge.level)} />,
          );
          await reload();
        };
        return (
          <Scroll maxWidth={820}>
            <PageIntro title="Défis" text="Choisissez un thème et un niveau, à votre rythme." />
            <ChoiceChips>
              <ChoiceChip
                label="Tous"
                chosen={level === null}
                onTap={() => setLevel(null)}
                data-testid="niveau-tous"
              />
              {gameLevels.map(([code, name]) => (
                <ChoiceChip
                  key={code}
                  label={name}
                  chosen={level === code}
                  onTap={() => setLevel(code)}
                  data-testid={`niveau-${code}`}
                />
              ))}
            </ChoiceChips>
            {shown.length === 0 && (
              <EmptyState
                icon={TrackChanges}
                title="Aucun défi à afficher"
                text="Aucun défi ne correspond à ce niveau pour le moment."
              />
            )}
            <Tiles>
              <LongList items={shown} of={level ?? ''}>
                {(challenge) => (
                  <Tile key={`${ds(challenge.themeCode)} ${ds(challenge.level)}`}>
                    <ChallengeTile challenge={challenge} onTap={() => void open(challenge)} />
                  </Tile>
                )}
              </LongList>
            </Tiles>
          </Scroll>
        );
      }}
    </Online>
  );
}

const Tiles = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10, marginTop: 12 });

/** What is out of sight costs nothing. */
const Tile = styled('div')({ contentVisibility: 'auto', containIntrinsicSize: 'auto 92px' });
