import Balance from '@mui/icons-material/BalanceOutlined';
import Send from '@mui/icons-material/SendOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { uuid } from '../../../../core/rules/uuid';
import type { ServerVerbs } from '../../../../core/server/api';
import { type Challenge, gameCatalog } from '../../../../core/server/endpoints/challenges';
import {
  duelFairness,
  type Fairness,
  inviteToDuel,
  type Opponent,
} from '../../../../core/server/endpoints/duels';
import { isObject, objects, whole } from '../../../../core/server/readers';
import { Loaded } from '../../../exchange/load_frame';
import { together } from '../../../exchange/together';
import { usePageLoad } from '../../../exchange/use_page_load';
import { ds, joined } from '../../../format/texts';
import { Fields } from '../../../kit/fields/fields';
import { AcadInfo } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { gameViolet } from '../../../shared/game/game_colors';
import { gameFailure } from '../../../shared/game/game_failure';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton, GameTitle } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc } from '../../../theme/palette';
import { ChallengeOption } from './challenge_option';

/** How many challenges a duel offers. */
const OFFERED = 30;

/** Why a duel is even, and what it is about. Closes with the invitation once it has arrived. */
export function FairnessScreen({ app, opponent }: { app: AppState; opponent: Opponent }) {
  const page = usePage();
  const snack = useSnack();
  const reads = usePageLoad(app, (api: ServerVerbs) =>
    together(duelFairness(api, ds(opponent.studentId)), gameCatalog(api)),
  );
  const [chosen, setChosen] = useState<Challenge | null>(null);
  /** One for the life of the page, whatever is chosen: nobody is invited twice. */
  const [operationId] = useState(uuid);
  const sending = useAction((failure) => snack.show(gameFailure(failure)));

  const known = reads.loading.state === 'shown' ? reads.loading.data : null;
  const suggested = suggestionOf(known?.[0]);
  const selected = chosen ?? suggested;
  const name = ds(opponent.name);
  const send = ({ themeCode, level }: Challenge) => {
    const invite = {
      opponentId: opponent.studentId,
      themeCode: ds(themeCode),
      level: ds(level),
      operationId,
    };
    void sending.run(
      () => page.tries(inviteToDuel(app.api!, invite)),
      () => {
        snack.show(`Invitation envoyée à ${name}.`);
        page.close();
      },
    );
  };
  const option = (challenge: Challenge, about: string, testId: string) => (
    <ChallengeOption
      key={testId}
      title={ds(challenge.themeTitle)}
      about={about}
      selected={selected !== null && keyOf(selected) === keyOf(challenge)}
      data-testid={testId}
      onTap={() => setChosen(challenge)}
    />
  );
  return (
    <GamePage
      title={`Duel contre ${name}`}
      foot={
        <BigButton
          icon={Send}
          label="Envoyer l’invitation"
          color={gameViolet}
          data-testid="duel-envoyer"
          busy={sending.busy}
          onTap={selected && (() => send(selected))}
        />
      }
    >
      <Loaded title="Le duel" page={reads}>
        {([fairness, catalog]) => (
          <Fields sending={sending.busy} gap={10}>
            <Explained fairness={fairness} />
            {suggested && (
              <>
                <GameTitle>Défi proposé</GameTitle>
                {option(suggested, levelName(suggested.level), 'duel-propose')}
              </>
            )}
            <GameTitle>{suggested ? 'Ou choisir un autre défi' : 'Choisir le défi'}</GameTitle>
            {objects<Challenge>(catalog.challenges)
              .slice(0, OFFERED)
              .map((challenge) =>
                option(
                  challenge,
                  joined(levelName(challenge.level), `${whole(challenge.questions)} questions`),
                  `duel-defi-${keyOf(challenge)}`,
                ),
              )}
          </Fields>
        )}
      </Loaded>
    </GamePage>
  );
}

const suggestionOf = (fairness?: Fairness) =>
  isObject<Challenge>(fairness?.suggested) ? fairness.suggested : null;

const keyOf = ({ themeCode, level }: Challenge) => `${ds(themeCode)}-${ds(level)}`;

function Explained({ fairness }: { fairness: Fairness }) {
  return (
    <AcadInfo icon={Balance} bg={fillc('#EEF0FF')} fg={fgc('#3730A3')} data-testid="duel-equite">
      <Title>Un duel à armes égales</Title>
      {ds(fairness.explanation)}
      {ds(fairness.advantage) !== '' && <Advantage>{ds(fairness.advantage)}</Advantage>}
    </AcadInfo>
  );
}

const Title = styled('b')({ display: 'block', fontWeight: 800 });
const Advantage = styled('b')({ display: 'block', marginTop: 4, color: fgc('#7C3A02') });
