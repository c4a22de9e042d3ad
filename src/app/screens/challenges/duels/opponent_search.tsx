import PersonSearch from '@mui/icons-material/PersonSearchOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { type Opponent, opponents } from '../../../../core/server/endpoints/duels';
import { whole } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { ds } from '../../../format/texts';
import { SearchField } from '../../../kit/fields/search_field';
import { LongList } from '../../../kit/long_list';
import { Tag } from '../../../kit/marks';
import { EmptyState } from '../../../kit/notices';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { GamePage } from '../../../shared/game/game_page';
import { GameCard } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { green } from './duel_tones';
import { FairnessScreen } from './fairness_screen';
import { OpponentLine } from './opponent_line';

/** The classmates who accept duels. Closes once one of them was invited. */
export function OpponentSearch({ app }: { app: AppState }) {
  const page = usePage();
  const navigator = useNavigator();
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');
  const challenge = async (opponent: Opponent) => {
    const invited = await navigator.push<unknown[]>(<FairnessScreen app={app} opponent={opponent} />);
    if (invited?.length) page.close();
  };
  return (
    <GamePage title="Choisir un adversaire">
      <SearchField
        hint="Rechercher un camarade"
        value={typed}
        onChange={setTyped}
        onSearch={() => setSearch(typed.trim())}
        data-testid="adversaire-recherche"
      />
      <Online app={app} title="Les adversaires" load={(api) => opponents(api, search)} choice={search}>
        {(found) => (
          <Cards>
            {found.length === 0 && (
              <EmptyState
                icon={PersonSearch}
                title="Aucun adversaire trouvé"
                text="Seuls les camarades qui acceptent les duels sont proposés."
              />
            )}
            <LongList items={found} of={search}>
              {(opponent) => (
                <Card key={ds(opponent.studentId)}>
                  <GameCard
                    data-testid={`adversaire-${ds(opponent.studentId)}`}
                    onTap={() => void challenge(opponent)}
                  >
                    <OpponentLine
                      person={opponent}
                      about={`${ds(opponent.programTitle, 'Filière non indiquée')} · niveau ${whole(opponent.level)}`}
                    >
                      {opponent.sameProgram === true && <Tag label="Même filière" tone={green} />}
                    </OpponentLine>
                  </GameCard>
                </Card>
              )}
            </LongList>
          </Cards>
        )}
      </Online>
    </GamePage>
  );
}

const Cards = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10, marginTop: 12 });

/** What is out of sight costs nothing. */
const Card = styled('div')({ contentVisibility: 'auto', containIntrinsicSize: 'auto 74px' });
