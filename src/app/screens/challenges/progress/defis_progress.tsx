/*
 * Shows how far the student has come in the game, from a single read: level and points first, then
 * a way to the rankings, the themes and the badges. The answer is taken apart once, at the top,
 * with the tolerant readers, and each part goes to a small component that only draws. Nothing is
 * kept in state here, and the rankings are opened by the caller through `onRankings`.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import Leaderboard from '@mui/icons-material/LeaderboardOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import MilitaryTech from '@mui/icons-material/MilitaryTechOutlined';
import { styled } from '@mui/material/styles';
import {
  type GameBadge,
  type GamePlayer,
  gameProgress,
  type ThemeProgress,
} from '../../../../core/server/endpoints/challenges';
import { object, objects, whole } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { counted, groupInt } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { PartBar } from '../../../kit/figures/part_bar';
import { Scroll } from '../../../kit/layout';
import { Tag } from '../../../kit/marks';
import { gameBlue, gameInk } from '../../../shared/game/game_colors';
import { GameCard, GameTitle } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';
import { TellXp } from '../home/defis_home';
import { levelPart } from '../level_part';

interface DefisProgressProps {
  app: AppState;
  /** Tells the player's points, once known. */
  onXp: (xp: number) => void;
  /**
   * Called when the rankings card is tapped; where that leads is up to the caller.
   */
  onRankings: () => void;
}

/** The player's level, themes and badges. */
export function DefisProgress({ app, onXp, onRankings }: DefisProgressProps) {
  return (
    <Online app={app} title="Votre progression" load={gameProgress}>
      {(progress) => {
        const player = object<GamePlayer>(progress.player);
        // These are only the two counts for the title of the section. The badges themselves come
        // from `progress.badges`, a list apart, so the title does not depend on its length.
        const badges = object<{ earned?: unknown; total?: unknown }>(player.badges);
        return (
          <Scroll maxWidth={820}>
            <TellXp player={player} onXp={onXp} />
            <Column>
              <LevelCard player={player} />
              <GameCard data-testid="progres-classements" onTap={onRankings}>
                <Line>
                  <Leaderboard sx={{ color: gameBlue }} />
                  <span>
                    <b>Classements</b>
                    <small>Points de jeu · noms masqués par défaut</small>
                  </span>
                  <ChevronRight />
                </Line>
              </GameCard>
              <Themes themes={objects<ThemeProgress>(progress.themes)} />
              <GameTitle>{`Mes badges (${whole(badges.earned)} sur ${whole(badges.total)})`}</GameTitle>
              <Badges badges={objects<GameBadge>(progress.badges)} />
            </Column>
          </Scroll>
        );
      }}
    </Online>
  );
}

const amber = { background: fillc('#FFF3D6'), foreground: fgc('#8A5A00') };

/**
 * The line of points gives those of the player over those of the next level, while the filled part
 * of the bar is worked out by `levelPart`, from the same player.
 */
function LevelCard({ player }: { player: GamePlayer }) {
  // A streak of zero days shows no tag, rather than "Série 0 j".
  const streak = whole(player.streakDays);
  return (
    <GameCard data-testid="progres-niveau">
      <Line>
        <Disc>{whole(player.level)}</Disc>
        <span>
          <b>{`Niveau ${whole(player.level)}`}</b>
          <small>{`${groupInt(whole(player.xp))} / ${groupInt(whole(player.xpNextLevel))} XP`}</small>
        </span>
        {streak > 0 && <Tag label={`Série ${streak} j`} tone={amber} />}
      </Line>
      <Under>
        <PartBar part={levelPart(player)} />
      </Under>
    </GameCard>
  );
}

/**
 * The title stays when there is no theme yet, with a sentence that says how to get one.
 */
function Themes({ themes }: { themes: ThemeProgress[] }) {
  return (
    <>
      <GameTitle>Mes thèmes</GameTitle>
      {themes.length === 0 && <Muted>Jouez un premier défi pour voir votre progression ici.</Muted>}
      {themes.map(({ title, percent, correct, answered, levelReached }) => {
        // The loose comparison takes null and undefined alike: a theme without a reached level
        // simply ends after the number of answers. The name is put in lower case because it stands
        // in the middle of a sentence.
        const reached =
          levelReached == null ? '' : ` · niveau ${levelName(levelReached).toLowerCase()} atteint`;
        // One percentage serves twice: 40 is written "40 %", and goes to the bar as 0.4, since
        // `PartBar` takes a fraction. The title is the key of the card, so two themes of one list
        // must not share it.
        return (
          <GameCard key={ds(title)}>
            <Line>
              <span>
                <b>{ds(title)}</b>
              </span>
              <Percent>{`${whole(percent)} %`}</Percent>
            </Line>
            <Under>
              <PartBar part={whole(percent) / 100} />
              <small>{`${counted(whole(correct), 'bonne réponse', 'bonnes réponses')} sur ${whole(answered)}${reached}`}</small>
            </Under>
          </GameCard>
        );
      })}
    </>
  );
}

/**
 * `earnedAt` alone tells a badge that is won from one still to win; the date itself is not shown.
 * A badge to win is paler and has a lock. The titles of the icons say the same in words, for those
 * who do not see them.
 */
function Badges({ badges }: { badges: GameBadge[] }) {
  if (badges.length === 0) return <Muted>Aucun badge pour le moment.</Muted>;
  return badges.map(({ label, description, earnedAt }) => (
    <GameCard key={ds(label)}>
      <Line style={{ opacity: earnedAt == null ? 0.7 : 1 }}>
        {earnedAt == null ? (
          <Lock titleAccess="À gagner" sx={{ color: fgc('#64748B') }} />
        ) : (
          <MilitaryTech titleAccess="Gagné" sx={{ color: fgc('#B45309') }} />
        )}
        <span>
          <b>{ds(label)}</b>
          <small>{ds(description)}</small>
        </span>
      </Line>
    </GameCard>
  ));
}

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10 });

/**
 * The first span directly inside takes the free width, which pushes a tag, a percentage or a
 * chevron to the right edge. `nth-of-type` counts spans only, so an icon or a `strong` may stand
 * before it.
 */
const Line = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  color: gameInk,
  '& > span:nth-of-type(1)': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', fontSize: 15 },
  '& small': { color: PK.sub, fontSize: 13 },
});

/**
 * Must not become a span: it stands first in its `Line`, and would then take the rule meant for
 * the text beside it. `flex: 'none'` keeps it round when that text is long.
 */
const Disc = styled('strong')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 52,
  height: 52,
  borderRadius: '50%',
  backgroundColor: fillc('#E7ECFF'),
  color: gameBlue,
  fontSize: 22,
});

/**
 * Also a `strong`, so that the rules for the spans of a `Line` leave it alone. It does not shrink
 * beside a long title.
 */
const Percent = styled('strong')({ flex: 'none', color: gameBlue });

const Under = styled('div')({
  marginTop: 10,
  '& small': { display: 'block', marginTop: 6, color: PK.sub, fontSize: 13 },
});

const Muted = styled('p')({ margin: 0, color: PK.sub });
