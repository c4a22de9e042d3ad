/*
 * Draws the bracket of a tournament: the student's next match with a button to play it, then a
 * column per round, or an empty state while there is no round. Everything is derived anew on each
 * render from the tournament passed in, through the functions of `bracket`, and no state is kept
 * here. Playing opens the duel on the navigator; once that push resolves, the tournament is
 * reloaded, so that a new winner can come back through the props and move both the next match and
 * the current round on.
 */
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import MilitaryTech from '@mui/icons-material/MilitaryTechOutlined';
import TrackChanges from '@mui/icons-material/TrackChangesOutlined';
import VolunteerActivism from '@mui/icons-material/VolunteerActivismOutlined';
import { styled } from '@mui/material/styles';
import { ds } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { EmptyState } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { gameMuted, gameViolet } from '../../../shared/game/game_colors';
import { BigButton } from '../../../shared/game/game_pieces';
import { linec, PK, tonec } from '../../../theme/palette';
import { DuelPlay } from '../live_duel/duel_play';
import { championOf, currentRound, nextMatch, roundsOf, sidesOf } from './bracket';
import type { TournamentViewProps } from './registration_view';
import { RoundColumn } from './round_column';

/** A tournament whose matches are drawn, or will be. */
export function BracketView({ app, tournament, reload }: TournamentViewProps) {
  const navigator = useNavigator();
  const rounds = roundsOf(tournament);
  // `nextMatch` passes over matches whose duel id reads as empty, so the id handed to `play` below
  // is never ''.
  const next = nextMatch(rounds);
  // Compared by identity further down, in `round === playing`. That works because `currentRound`
  // returns an element of this same `rounds` array; a second call of `roundsOf` would make new
  // objects, and no column would count as current. Null unless the status is EN_COURS, so a
  // cancelled tournament with undecided matches marks no round.
  const playing = tournament.status === 'EN_COURS' ? currentRound(rounds) : null;
  // The reload has to wait for the push: started together with it, it would read the match as it
  // was before the duel.
  const play = async (duelId: string) => {
    await navigator.push(<DuelPlay app={app} id={duelId} />);
    await reload();
  };
  return (
    <>
      {next && (
        <Next data-testid="tournoi-prochain-match">
          <div>
            <IconTile icon={EventAvailable} color={gameViolet} size={44} />
            <p>
              <b>{`Votre prochain match : ${next.round.label.toLowerCase()}`}</b>
              {`${sidesOf(next.match)
                .map(({ name }) => name)
                .join(' contre ')} · ${ds(tournament.themeTitle)}`}
            </p>
          </div>
          <BigButton
            icon={TrackChanges}
            label="Jouer le match"
            onTap={() => void play(ds(next.match.duelId))}
            data-testid="tournoi-jouer"
          />
        </Next>
      )}
      {rounds.length === 0 ? (
        <EmptyState
          icon={MilitaryTech}
          title="Le tableau n’est pas encore établi"
          text="Il apparaît au début du tournoi."
        />
      ) : (
        <>
          <Rounds data-testid="tournoi-tableau">
            {rounds.map((round, place) => {
              // Of three rounds, place 2 is the last and is drawn as the final. A single round is
              // also the last, and may name a champion, but isn't marked as a final. `championOf`
              // looks at the last round by itself, so it is asked for that column only; otherwise
              // the same winner would stand under every round.
              const last = place === rounds.length - 1;
              return (
                <RoundColumn
                  key={ds(round.round)}
                  round={round}
                  current={round === playing}
                  final={last && rounds.length > 1}
                  champion={last ? championOf(tournament, rounds) : null}
                  reward={ds(tournament.reward)}
                />
              );
            })}
          </Rounds>
          <Note>
            <VolunteerActivism />
            Les joueurs éliminés gardent leurs points de jeu.
          </Note>
        </>
      )}
    </>
  );
}

/**
 * The paragraph may shrink below its longest word next to the icon, and `anywhere` then breaks a
 * long name instead of widening the section.
 */
const Next = styled('section')({
  padding: 16,
  border: `1px solid ${linec('#C7D2FE')}`,
  borderRadius: 18,
  backgroundColor: tonec('#EEF2FF'),
  '& > div': { display: 'flex', alignItems: 'center', gap: 12, marginBottom: 12 },
  '& p': { flex: 1, minWidth: 0, margin: 0, fontSize: 14, overflowWrap: 'anywhere' },
  '& b': { display: 'block', fontSize: 16 },
});

/** The rounds stand side by side where there is room; those of many players go on below, so that no name is cut short. */
const Rounds = styled('section')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: '20px 14px',
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  '@media (min-width: 760px)': {
    gridTemplateColumns: 'repeat(auto-fit, minmax(170px, 1fr))',
    alignItems: 'start',
  },
});

const Note = styled('p')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  color: gameMuted,
  fontSize: 13.5,
});
