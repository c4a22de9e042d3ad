/*
 * Loads the result of a finished play by its identifier and shows it in three parts. `Summary`,
 * `Badges` and `Review` all draw from the same loaded result, so there is one request for the
 * whole page. The two lists are narrowed to objects before they are handed down, and their parts
 * put out nothing at all when empty. The foldable answers rely on the browser's own `details`
 * element and need no state here.
 */
import Cancel from '@mui/icons-material/CancelOutlined';
import CheckCircle from '@mui/icons-material/CheckCircle';
import ExpandMore from '@mui/icons-material/ExpandMore';
import MilitaryTech from '@mui/icons-material/MilitaryTechOutlined';
import { styled } from '@mui/material/styles';
import {
  type GameBadge,
  gamePlayResult,
  type PlayResult,
  type ReviewedAnswer,
} from '../../../../core/server/endpoints/challenges';
import { list, objects, whole } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { groupInt } from '../../../format/amounts';
import { ds, plural } from '../../../format/texts';
import { usePage } from '../../../navigation/navigator';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton, GameCard, GameTitle } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';

interface ResultScreenProps {
  app: AppState;
  /** Its identifier. */
  play: string;
}

/** What a play alone has brought, and each question again with its answer. */
export function ResultScreen({ app, play }: ResultScreenProps) {
  const page = usePage();
  return (
    <GamePage title="Résultats" quitting>
      <Online app={app} title="Les résultats" load={(api) => gamePlayResult(api, play)}>
        {(result) => (
          <>
            <Summary result={result} />
            <Badges badges={objects<GameBadge>(result.newBadges)} />
            <Review answers={objects<ReviewedAnswer>(result.corrections)} />
            <BigButton label="Retour aux défis" onTap={() => page.close()} data-testid="resultats-retour" />
          </>
        )}
      </Online>
    </GamePage>
  );
}

function Summary({ result }: { result: PlayResult }) {
  // This one number sets both plural endings, so that the adjective and the noun agree with each
  // other.
  const right = whole(result.correctCount);
  // A new level is announced when it exceeds the one before the play: going from 2 to 3 gives
  // "Niveau 3 atteint !", and staying at 3 gives no line.
  const level = whole(result.level1);
  // A revision replaces the points by its own wording, whatever `xpGained` holds.
  return (
    <Card data-testid="defis-resultats">
      <span>{ds(result.themeTitle)}</span>
      <h2>{`${right} bonne${plural(right)} réponse${plural(right)} sur ${whole(result.count)}`}</h2>
      <b>{result.revision === true ? 'Révision : sans points' : `+${groupInt(whole(result.xpGained))} XP`}</b>
      {level > whole(result.level0) && <strong>{`Niveau ${level} atteint !`}</strong>}
    </Card>
  );
}

function Badges({ badges }: { badges: GameBadge[] }) {
  // Leaves before the heading, which would otherwise stand over an empty list.
  if (badges.length === 0) return null;
  return (
    <>
      <GameTitle>Nouveaux badges</GameTitle>
      <List>
        {badges.map((badge) => (
          <GameCard key={ds(badge.label)}>
            <Line>
              <MilitaryTech sx={{ color: fgc('#B45309') }} />
              <span>
                <b>{ds(badge.label)}</b>
                <small>{ds(badge.description)}</small>
              </span>
            </Line>
          </GameCard>
        ))}
      </List>
    </>
  );
}

/**
 * Keeps the order of the server's corrections. The position in the list counts from 0 and the
 * number shown from 1, so the first answer is headed "1.".
 */
function Review({ answers }: { answers: ReviewedAnswer[] }) {
  if (answers.length === 0) return null;
  return (
    <>
      <GameTitle>Revoir mes réponses</GameTitle>
      <List>
        {answers.map((answer, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a question is its place in the play.
          <GameCard key={place}>
            <Answer place={place + 1} answer={answer} />
          </GameCard>
        ))}
      </List>
    </>
  );
}

/**
 * One answer, folded to its statement until it is opened. The trap is added for those who were not
 * right; the explanation is there in both cases.
 */
function Answer({ place, answer }: { place: number; answer: ReviewedAnswer }) {
  const { correct, statement, correctIndex, explanation, trap } = answer;
  // `correctIndex` is used as a place in the list: 2 picks the third choice. A place beyond the
  // end gives undefined, and the line with the right answer is then left out.
  const right = list(answer.choices)[whole(correctIndex)];
  // `Line` is rendered as the `summary`, which has to be a direct child of `details` for a click
  // on it to open and close the rest.
  return (
    <details>
      <Line as="summary">
        {correct === true ? (
          <CheckCircle titleAccess="Juste" sx={{ color: fgc('#15803D') }} />
        ) : (
          <Cancel titleAccess="Faux" sx={{ color: fgc('#B45309') }} />
        )}
        <span>
          <b>{`${place}. ${ds(statement)}`}</b>
        </span>
        <ExpandMore sx={{ color: PK.faint }} />
      </Line>
      <Why>
        {right !== undefined && <b style={{ color: fgc('#15803D') }}>{`Bonne réponse : ${ds(right)}`}</b>}
        <p>{ds(explanation)}</p>
        {correct !== true && ds(trap) !== '' && <p style={{ color: fgc('#7C3A02') }}>{ds(trap)}</p>}
      </Why>
    </details>
  );
}

/**
 * The selectors reach direct children alone, so each line of the summary gets its look from its
 * tag: changing a tag in `Summary` changes its style too.
 */
const Card = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 6,
  padding: 20,
  borderRadius: 22,
  background: `linear-gradient(135deg, ${fillc('#5B3FD6')}, ${fillc('#3B5BDB')})`,
  color: '#FFFFFF',
  textAlign: 'center',
  '& > span': { opacity: 0.8 },
  '& > h2': { margin: 0, fontSize: 24, fontWeight: 800, lineHeight: 1.25 },
  '& > b': { color: '#FDE68A', fontSize: 18 },
});

const List = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10, marginBottom: 16 });

/**
 * Used as a span for a badge and as the `summary` of an answer. The flex display drops the
 * browser's own marker from a summary, so the last icon plays that part and is turned by half when
 * its `details` is open. The `:is(summary)` rule keeps the hand cursor away from the badges, which
 * cannot be opened.
 */
const Line = styled('span')({
  display: 'flex',
  alignItems: 'flex-start',
  gap: 10,
  '&:is(summary)': { minHeight: 28, cursor: 'pointer' },
  '[open] > & > svg:last-of-type': { transform: 'rotate(180deg)' },
  '& > svg': { flex: 'none' },
  '& > span': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& small': { display: 'block', color: PK.sub, fontSize: 13 },
});

/**
 * The left padding of 34 is the icon's default 24 pixels plus the gap of 10 in `Line`, so the text
 * starts under the statement.
 */
const Why = styled('div')({ padding: '8px 0 0 34px', fontSize: 14.5, '& p': { margin: '6px 0 0' } });
