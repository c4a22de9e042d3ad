/*
 * Draws one challenge as a card that can be tapped: its theme with a tag for the student's status,
 * then its level, size and highest gain. A note follows when the theme lies outside the student's
 * programme. The tile keeps no state; the list that holds it decides what a tap opens.
 */
import { styled } from '@mui/material/styles';
import type { Challenge } from '../../../../core/server/endpoints/challenges';
import { whole } from '../../../../core/server/readers';
import { ds, unbroken } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { gameInk } from '../../../shared/game/game_colors';
import { GameCard, GameChip } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import { fgc, PK, tonec } from '../../../theme/palette';

/**
 * Keyed by the status as the server spells it; label and tone are spread straight into Tag, so the
 * field names must match its props.
 */
const statuses = new Map([
  [
    'EN_COURS',
    { label: 'À reprendre', tone: { foreground: tonec('#1D4ED8'), background: tonec('#DBEAFE') } },
  ],
  ['TERMINE', { label: 'Terminé', tone: { foreground: tonec('#15803D'), background: tonec('#DCFCE7') } }],
  [
    'INSUFFISANT',
    { label: 'Questions déjà vues', tone: { foreground: tonec('#9A3412'), background: tonec('#FFEDD5') } },
  ],
]);
/**
 * Stands in for a missing status and also for one the map does not know, so such a challenge reads
 * as new.
 */
const unplayed = { label: 'Nouveau', tone: { foreground: tonec('#4338CA'), background: tonec('#EEF0FF') } };

/** One theme at one level, in a list of them. */
export function ChallengeTile({ challenge, onTap }: { challenge: Challenge; onTap: () => void }) {
  const { themeCode, level, themeTitle, questions, minutes, xpMax, outsideProgram } = challenge;
  // The note needs an exact true, so a missing value shows none. With 10 questions, 5 minutes and
  // 50 points, the small line reads 10 questions · 5 min · jusqu’à 50 XP.
  return (
    <GameCard data-testid={`defi-${ds(themeCode)}-${ds(level)}`} onTap={onTap}>
      <Line>
        <b>{ds(themeTitle)}</b>
        <Tag {...(statuses.get(ds(challenge.status)) ?? unplayed)} />
      </Line>
      <Line>
        <GameChip label={levelName(level)} />
        <small>
          {unbroken(`${whole(questions)} questions · ${whole(minutes)} min · jusqu’à ${whole(xpMax)} XP`)}
        </small>
      </Line>
      {outsideProgram === true && (
        <Aside>Hors de votre filière : libre d’accès, des défis plus simples sont conseillés avant.</Aside>
      )}
    </GameCard>
  );
}

/**
 * The title asks for 8em of its own 15.5 pixel size, 124 pixels; where the tag does not fit beside
 * that, it wraps below. Only a line that follows another gets the margin on top.
 */
const Line = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 8px',
  '& + &': { marginTop: 6 },
  '& > b': {
    // Room for its longest word, also enlarged.
    flex: '1 1 8em',
    maxWidth: '100%',
    color: gameInk,
    fontSize: 15.5,
    lineHeight: 1.3,
    overflowWrap: 'break-word',
  },
  '& > small': { color: PK.sub, fontSize: 13.5 },
});

/**
 * A span is inline by default; as a block, the note takes a line of its own and its top margin
 * counts.
 */
const Aside = styled('span')({
  display: 'block',
  marginTop: 6,
  color: fgc('#7C3A02'),
  fontSize: 13,
  lineHeight: 1.4,
});
