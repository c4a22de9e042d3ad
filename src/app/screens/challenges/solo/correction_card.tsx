/*
 * Shows how an answer was judged, with the points won, the explanation, the trap and the source.
 * Nothing but `correct === true` gives the green card with the tick; every other case, a missing
 * value included, gets the amber one with the light bulb. Texts that come out empty take their
 * heading or label away with them, except for the explanation, whose paragraph is always there.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import Lightbulb from '@mui/icons-material/Lightbulb';
import { styled } from '@mui/material/styles';
import type { Correction } from '../../../../core/server/endpoints/challenges';
import { whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { gameInk } from '../../../shared/game/game_colors';
import { alpha, fgc, fillc, PK } from '../../../theme/palette';

const right = { color: fgc('#15803D'), background: fillc('#E9F9EF') };
const other = { color: fgc('#9A5B00'), background: fillc('#FFF8E6') };
const points = { background: fillc('#FFF3D6'), foreground: fgc('#8A5A00') };

/** What an answer was worth, and why. */
export function CorrectionCard({ correction }: { correction: Correction }) {
  const { correct, timedOut, trap, source } = correction;
  const { color, background } = correct === true ? right : other;
  // A tag appears from 1 point on; an answer worth 0 shows none rather than "+0 XP".
  const won = whole(correction.points);
  // Being right is tested first, so a correction marked both correct and timed out still reads
  // "Bonne réponse !". The timeout has a heading of its own but shares the amber colours with a
  // wrong answer.
  const heading =
    correct === true ? 'Bonne réponse !' : timedOut === true ? 'Temps écoulé' : 'Pas tout à fait';
  // `role="status"` makes the card a polite live region: assistive technology can announce it
  // without the focus being moved. The trap is told to those who were not right, as it explains
  // why a wrong choice was attractive.
  return (
    <Card
      role="status"
      data-testid="defis-correction"
      style={{ backgroundColor: background, borderColor: alpha(color, 0.35) }}
    >
      <h2 style={{ color }}>
        {correct === true ? <CheckCircle /> : <Lightbulb />}
        <span>{heading}</span>
        {won > 0 && <Tag label={`+${won} XP`} tone={points} />}
      </h2>
      <p data-testid="defis-explication">{ds(correction.explanation)}</p>
      {correct !== true && ds(trap) !== '' && (
        <>
          <h3 style={{ color }}>Pourquoi c’était tentant</h3>
          <p data-testid="defis-piege">{ds(trap)}</p>
        </>
      )}
      {ds(source) !== '' && <small>{`Source : ${ds(source)}`}</small>}
    </Card>
  );
}

/**
 * The border names no colour here, since the card sets it inline from the colour of its heading.
 * In the heading the first span takes the free width, which pushes the points to the right edge.
 */
const Card = styled('div')({
  padding: 16,
  border: '1px solid',
  borderRadius: 18,
  color: gameInk,
  fontSize: 15,
  lineHeight: 1.45,
  overflowWrap: 'anywhere',
  '& > h2': { display: 'flex', alignItems: 'center', gap: 8, margin: 0, fontSize: 17, fontWeight: 800 },
  '& > h2 > span:first-of-type': { flex: 1 },
  '& > h3': { margin: '12px 0 0', fontSize: 15, fontWeight: 800 },
  '& > p': { margin: '6px 0 0' },
  '& > small': { display: 'block', marginTop: 8, color: PK.sub, fontSize: 13 },
});
