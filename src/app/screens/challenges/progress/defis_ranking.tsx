/*
 * Shows a ranking for a scope and a period, both chosen with chips. The choice belongs to the
 * caller: a chip only calls `onChoose` with the new pair, and the props that come back change the
 * request, the copy that is looked up and the chosen chips together. What is loaded goes to
 * `Ranking`, which puts the rows first, then the student's own place and the notes.
 */
import TrendingUp from '@mui/icons-material/TrendingUp';
import VisibilityOff from '@mui/icons-material/VisibilityOffOutlined';
import { styled } from '@mui/material/styles';
import {
  type Leaderboard,
  leaderboard,
  type RankedPlayer,
} from '../../../../core/server/endpoints/game_teams';
import { objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { Scroll } from '../../../kit/layout';
import { AcadInfo } from '../../../kit/notices';
import { gameBlue, gameMuted } from '../../../shared/game/game_colors';
import { GameStack } from '../../../shared/game/game_cols';
import { copyKey } from '../../../shared/game/game_copies';
import { KeptGame } from '../../../shared/game/kept_game';
import type { AppState } from '../../../state/app_state';
import { fgc, PK, tonec } from '../../../theme/palette';
import { RankedRows } from './ranked_rows';
import { standingOf } from './standing';

/**
 * The codes go to the server, to the key of the copy and to the test ids; only the words are for
 * the student. The chips follow the order of this table.
 */
const scopes = { FILIERE: 'Ma filière', PROMOTION: 'Ma promotion', ETABLISSEMENT: 'Mon université' };

/**
 * `label` stands alone on a chip; `words` ends the line that `rankingWords` makes, hence its lower
 * case.
 */
const periods = {
  SEMAINE: { label: 'Semaine', words: 'cette semaine' },
  MOIS: { label: 'Mois', words: 'ce mois-ci' },
  TOUT: { label: 'Depuis le début', words: 'depuis le début' },
};

/**
 * Taken from the tables, so that an entry added there gets its type, its chip and its words at
 * once.
 */
type Scope = keyof typeof scopes;
type Period = keyof typeof periods;

/** Who is compared, and since when. */
export interface RankingChoice {
  scope: Scope;
  period: Period;
}

/**
 * One constant object, to start from before the student has chosen.
 */
export const firstRanking: RankingChoice = { scope: 'PROMOTION', period: 'MOIS' };

/** Ma promotion · ce mois-ci */
export const rankingWords = ({ scope, period }: RankingChoice): string =>
  `${scopes[scope]} · ${periods[period].words}`;

interface DefisRankingProps {
  app: AppState;
  /** The space keeps it: its header tells it. */
  choice: RankingChoice;
  /**
   * Receives the whole pair: a chip of one group carries over the current value of the other, so
   * that changing the period keeps the scope.
   */
  onChoose: (choice: RankingChoice) => void;
}

/** How the student's points compare with those of others. */
export function DefisRanking({ app, choice, onChoose }: DefisRankingProps) {
  const { scope, period } = choice;
  // Given to `KeptGame` as its head, outside the function that draws a loaded ranking, so the
  // chips do not depend on there being any row.
  const filters = (
    <Filters>
      <ChoiceChips role="group" aria-label="Classement">
        {(Object.keys(scopes) as Scope[]).map((code) => (
          <ChoiceChip
            key={code}
            label={scopes[code]}
            chosen={code === scope}
            color={gameBlue}
            onTap={() => onChoose({ scope: code, period })}
            data-testid={`classement-portee-${code}`}
          />
        ))}
      </ChoiceChips>
      <ChoiceChips role="group" aria-label="Période">
        {(Object.keys(periods) as Period[]).map((code) => (
          <ChoiceChip
            key={code}
            label={periods[code].label}
            chosen={code === period}
            color={gameBlue}
            onTap={() => onChoose({ scope, period: code })}
            data-testid={`classement-periode-${code}`}
          />
        ))}
      </ChoiceChips>
    </Filters>
  );
  // The key must name all that the request depends on. Without the period, for instance, the copy
  // of the month could be shown for the week.
  return (
    <Scroll maxWidth={820}>
      <KeptGame
        app={app}
        title="Le classement"
        copy={copyKey('leaderboard', { scope, period })}
        load={(api) => leaderboard(api, scope, period)}
        head={filters}
      >
        {(ranking) => <Ranking ranking={ranking} />}
      </KeptGame>
    </Scroll>
  );
}

/**
 * The note of the server has one of two places: under the rows when there are any, otherwise
 * instead of them, where a default sentence replaces an empty note. The words about hidden names
 * also need rows. The student's own place depends on neither, and may stand under an empty list.
 */
function Ranking({ ranking }: { ranking: Leaderboard }) {
  const players = objects<RankedPlayer>(ranking.rows);
  const note = ds(ranking.note);
  // Null when the ranking tells nothing of the student; the card is then left out.
  const standing = standingOf(ranking);
  return (
    <GameStack>
      {players.length > 0 ? (
        <RankedRows players={players} />
      ) : (
        <Empty data-testid="classement-vide">{note || 'Aucun joueur classé sur cette période.'}</Empty>
      )}
      {standing && (
        <Own data-testid="classement-moi">
          <TrendingUp />
          <span>
            <b>{standing.title}</b>
            {standing.text}
          </span>
        </Own>
      )}
      {players.length > 0 && (
        <AcadInfo icon={VisibilityOff} bg={PK.surface2} fg={fgc('#475569')} data-testid="classement-masque">
          Noms masqués par défaut : pseudonyme ou « Joueur anonyme ». Chacun choisit dans son profil
          d’afficher son nom.
        </AcadInfo>
      )}
      {players.length > 0 && note && <Note>{note}</Note>}
    </GameStack>
  );
}

const Filters = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10, marginBottom: 14 });

const Empty = styled('p')({ padding: 24, color: gameMuted, textAlign: 'center' });

/**
 * The text, with its title on a line of its own, takes the width beside the icon and may shrink to
 * wrap within it.
 */
const Own = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: 14,
  borderRadius: 16,
  backgroundColor: tonec('#E7ECFF'),
  fontSize: 13.5,
  '& svg': { color: gameBlue },
  '& span': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', fontSize: 15.5 },
});

const Note = styled('p')({ color: gameMuted, fontSize: 13 });
