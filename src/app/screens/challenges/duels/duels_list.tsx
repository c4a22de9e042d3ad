import SportsMartialArts from '@mui/icons-material/SportsMartialArtsOutlined';
import { styled } from '@mui/material/styles';
import type { ReactElement } from 'react';
import type { GamePerson } from '../../../../core/server/endpoints/challenges';
import type { DuelInShort } from '../../../../core/server/endpoints/duels';
import { isObject, object } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { ds, joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { Tag } from '../../../kit/marks';
import { EmptyState } from '../../../kit/notices';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { gameViolet } from '../../../shared/game/game_colors';
import { BigButton, GameChip, GameTitle } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { DuelPlay } from '../live_duel/duel_play';
import { DuelCard } from './duel_card';
import { duelGroups, outcomeOf } from './duel_groups';
import { amber, green, grey } from './duel_tones';
import { OpponentSearch } from './opponent_search';
import { useInvitations } from './use_invitations';

interface DuelsListProps {
  app: AppState;
  duels: DuelInShort[];
  reload: Reload<DuelInShort[]>;
}

export function DuelsList({ app, duels, reload }: DuelsListProps) {
  const navigator = useNavigator();
  const page = usePage();
  const open = async (next: ReactElement) => {
    const sent = await navigator.push<unknown[]>(next);
    await reload((now) => now.filter(({ id }) => !sent?.includes(ds(id))));
  };
  const { answering, accept, refuse } = useInvitations(app, duels, reload, (id, duel) => {
    if (page.inFront) void open(<DuelPlay app={app} id={id} first={duel} />);
  });
  const { received, underWay, sent, finished } = duelGroups(duels);
  const play = ({ id }: DuelInShort) => void open(<DuelPlay app={app} id={ds(id)} />);
  return (
    <Column>
      <BigButton
        icon={SportsMartialArts}
        label="Défier un camarade"
        color={gameViolet}
        data-testid="duel-nouveau"
        onTap={() => void open(<OpponentSearch app={app} />)}
      />
      {received.length > 0 && <GameTitle>Invitations reçues</GameTitle>}
      {received.map((duel) => {
        const id = ds(duel.id);
        const about = joined(ds(object<GamePerson>(duel.opponent).name), ds(duel.themeTitle));
        return (
          <DuelCard key={id} duel={duel} data-testid={`duel-recu-${id}`}>
            <Answers>
              <MBtn
                secondary
                label="Refuser"
                about={about}
                color={gameViolet}
                data-testid={`duel-refuser-${id}`}
                onTap={!answering && (() => refuse(id))}
              />
              <MBtn
                label="Accepter"
                about={about}
                color={gameViolet}
                data-testid={`duel-accepter-${id}`}
                onTap={!answering && (() => accept(id))}
              />
            </Answers>
          </DuelCard>
        );
      })}
      {underWay.length > 0 && <GameTitle>Duels en cours</GameTitle>}
      {underWay.map((duel) => (
        <DuelCard
          key={ds(duel.id)}
          duel={duel}
          chip={<GameChip label="Reprendre" />}
          data-testid={`duel-cours-${ds(duel.id)}`}
          onTap={() => play(duel)}
        />
      ))}
      {sent.length > 0 && <GameTitle>Invitations envoyées</GameTitle>}
      {sent.map((duel) => (
        <DuelCard
          key={ds(duel.id)}
          duel={duel}
          chip={<Tag label="En attente" tone={amber} />}
          data-testid={`duel-envoye-${ds(duel.id)}`}
          onTap={() => play(duel)}
        />
      ))}
      {finished.length > 0 && <GameTitle>Duels terminés</GameTitle>}
      {finished.map((duel) => (
        <DuelCard
          key={ds(duel.id)}
          duel={duel}
          chip={isObject(duel.result) && <Outcome result={duel.result} />}
          data-testid={`duel-fini-${ds(duel.id)}`}
        />
      ))}
      {duels.length === 0 && (
        <EmptyState
          icon={SportsMartialArts}
          title="Aucun duel pour le moment"
          text="Défiez un camarade : vous recevrez les mêmes questions, à armes égales."
        />
      )}
    </Column>
  );
}

function Outcome({ result }: { result: object }) {
  const { label, won } = outcomeOf(result);
  return <Tag label={label} tone={won ? green : grey} />;
}

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10 });

const Answers = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  marginTop: 12,
  '& > *': { flex: '1 1 8em', minHeight: 48 },
});
